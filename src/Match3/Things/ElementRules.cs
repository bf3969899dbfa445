using static MatchGame.ElementAbilities;

namespace MatchGame;

[Flags]
public enum ElementAbilities
{
    None = 0,

    /// <summary>A hit destroys it.</summary>
    Dies = 1,

    /// <summary>Falls down and slides into free cells.</summary>
    Falls = 1 << 1,

    /// <summary>The player may pick it up.</summary>
    Selectable = 1 << 2,

    /// <summary>Changes places when the board is shuffled.</summary>
    Shuffled = 1 << 3,

    /// <summary>Passes a portal from its entry to its exit.</summary>
    EntersPortals = 1 << 4,

    /// <summary>Passes a portal the other way.</summary>
    LeavesPortals = 1 << 5,

    /// <summary>A hit that it survives still reaches the carpet below.</summary>
    LetsHitsThrough = 1 << 6,

    /// <summary>Passes a hit on to its neighbours.</summary>
    TouchesOthers = 1 << 7,

    /// <summary>Feels what is matched beside it.</summary>
    Touchable = 1 << 8,

    /// <summary>The hammer may be used on it.</summary>
    Hammered = 1 << 9,

    /// <summary>A full lamp may light it up. What never dies would keep the light.</summary>
    TakesSuns = 1 << 10,

    /// <summary>A bonus star may take its place.</summary>
    TakesStars = 1 << 11,

    /// <summary>Wobbles when a bonus star lands nearby.</summary>
    Shakes = 1 << 12,
}

/// <summary>
/// What each kind of element can do, one row a kind. Where the answer hangs on an element's state, its class gives it;
/// an ability under NeverAsked is answered by the element's view, and asking the model for it is a mistake.
/// </summary>
public sealed record ElementRules(ElementAbilities Can, ElementAbilities NeverAsked = None)
{
    private const ElementAbilities Touch = TouchesOthers | Touchable;

    private static readonly ElementType[] Movable =
    [
        ElementType.Color6, ElementType.Stone, ElementType.Super, ElementType.Balloon, ElementType.Weight, ElementType.StarBonus,
        ElementType.CrystalBall, ElementType.ChipMoves, ElementType.MultilevelStone, ElementType.Flower, ElementType.SandBank,
        ElementType.SecretsBox, ElementType.Paw,
    ];

    private static readonly ElementType[] MovableOrEmpty = [ElementType.Empty, .. Movable];

    private static readonly ElementType[] BoxSwaps =
    [
        ElementType.Color6, ElementType.Stone, ElementType.Super, ElementType.StarBonus, ElementType.Box, ElementType.MultilevelStone,
    ];

    private static readonly ElementType[] BoosterSwaps = [.. BoxSwaps, ElementType.ChipMoves, ElementType.Flower];

    /// <summary>What the player may move the element onto; Empty is a free cell.</summary>
    public ElementType[] SwapsWith { get; init; } = [];

    /// <summary>What the swap booster may exchange it with.</summary>
    public ElementType[] BoosterSwapsWith { get; init; } = [];

    private static readonly Dictionary<ElementType, ElementRules> Table = new()
    {
        [ElementType.Color6] = new(Dies | Falls | Selectable | Shuffled | EntersPortals | Touch | Hammered | TakesSuns | TakesStars | Shakes)
        {
            SwapsWith = MovableOrEmpty,
            BoosterSwapsWith = BoosterSwaps,
        },
        [ElementType.Stone] = new(Dies | Falls | Selectable | EntersPortals | Touch | Hammered | TakesStars | Shakes)
        {
            SwapsWith = Movable,
            BoosterSwapsWith = BoosterSwaps,
        },
        [ElementType.Super] = new(Dies | Falls | Selectable | Shuffled | EntersPortals | Touch | Hammered | Shakes)
        {
            SwapsWith = MovableOrEmpty,
            BoosterSwapsWith = BoosterSwaps,
        },
        [ElementType.Balloon] = new(Selectable | LeavesPortals | LetsHitsThrough | Touch | Shakes)
        {
            SwapsWith = Without(ElementType.CrystalBall, ElementType.SandBank, ElementType.SecretsBox, ElementType.Paw),
        },
        [ElementType.Weight] = new(Falls | Selectable | EntersPortals | LetsHitsThrough | Touch | Hammered | Shakes)
        {
            SwapsWith = Without(ElementType.CrystalBall, ElementType.SecretsBox),
        },
        [ElementType.Lamp] = new(Touch | Hammered | Shakes),
        [ElementType.StarBonus] = new(Falls | Selectable | EntersPortals | LetsHitsThrough | Touch | Hammered)
        {
            SwapsWith = Movable,
            BoosterSwapsWith = BoosterSwaps,
        },
        [ElementType.Box] = new(Touch | Hammered | Shakes, NeverAsked: Dies) { BoosterSwapsWith = BoxSwaps },
        [ElementType.Granite] = new(Touch | Hammered | Shakes),
        [ElementType.Ice] = new(Falls | EntersPortals | Hammered | Shakes),
        [ElementType.Diamond] = new(Touch | Hammered | Shakes, NeverAsked: Dies),
        [ElementType.Sand] = new(Touch | Hammered, NeverAsked: Dies),
        [ElementType.CrystalBall] = new(
            Falls | Selectable | EntersPortals | LeavesPortals | LetsHitsThrough | Touch | Hammered | Shakes, NeverAsked: Dies)
        {
            SwapsWith = MovableOrEmpty,
        },
        [ElementType.Gun] = new(Touch | Hammered | Shakes, NeverAsked: Dies),
        [ElementType.PearlBank] = new(Touch | Hammered | Shakes, NeverAsked: Dies),
        [ElementType.Bee] = new(
            Falls | Selectable | Shuffled | EntersPortals | LeavesPortals | Touch | Hammered | Shakes, NeverAsked: Dies)
        {
            SwapsWith =
            [
                ElementType.Empty, ElementType.Color6, ElementType.Stone, ElementType.Super, ElementType.StarBonus, ElementType.CrystalBall,
                ElementType.Bee, ElementType.ChipMoves, ElementType.MultilevelStone, ElementType.Flower,
            ],
        },
        [ElementType.Bear] = new(Falls | Selectable | EntersPortals | LetsHitsThrough | Touch | Hammered | Shakes),
        [ElementType.ChipMoves] = new(Dies | Falls | Selectable | Shuffled | EntersPortals | Touch | Hammered | TakesSuns | Shakes)
        {
            SwapsWith = MovableOrEmpty,
        },
        [ElementType.MultilevelStone] = new(Dies | Falls | Selectable | EntersPortals | Touch | Hammered | Shakes)
        {
            SwapsWith = Movable,
            BoosterSwapsWith = BoosterSwaps,
        },
        [ElementType.Flower] = new(Dies | Falls | Selectable | EntersPortals | LeavesPortals | LetsHitsThrough | Hammered | Shakes)
        {
            SwapsWith = MovableOrEmpty,
            BoosterSwapsWith = BoosterSwaps,
        },
        [ElementType.Gift] = new(Touch | Shakes),
        [ElementType.SandBank] = new(Dies | Falls | Selectable | EntersPortals | LeavesPortals | LetsHitsThrough | Touch | Hammered | Shakes)
        {
            SwapsWith = Without(ElementType.SandBank),
        },
        [ElementType.SecretsBox] = new(
            Falls | Selectable | Shuffled | EntersPortals | LeavesPortals | LetsHitsThrough | TouchesOthers | Hammered | TakesSuns | Shakes)
        {
            SwapsWith = MovableOrEmpty,
            BoosterSwapsWith = Enum.GetValues<ElementType>(),
        },
        [ElementType.Crowd] = new(Dies | Touchable | Hammered | Shakes),
        [ElementType.Converter] = new(Touchable | Hammered),
        [ElementType.Paw] = new(
            Dies | Falls | Selectable | Shuffled | EntersPortals | LeavesPortals | LetsHitsThrough | Touch | Hammered | TakesSuns | Shakes)
        {
            SwapsWith = MovableOrEmpty,
        },
        [ElementType.Fox] = new(None),
        [ElementType.Chest] = new(None),
        [ElementType.Clock] = new(Touchable | Hammered),
    };

    public static ElementRules Of(ElementType kind) => Table[kind];

    private static ElementType[] Without(params ElementType[] kinds) => [.. Movable.Except(kinds)];
}
