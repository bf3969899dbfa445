namespace MatchGame;

/// <summary>Knows what each kind of element needs in a level, whether it stands there from the start or comes later.</summary>
public sealed class ElementCheck(GameFieldDescription level)
{
    private readonly HashSet<(int Row, int Column)> gifts =
        [.. (level.m_Elements ?? []).Where(static element => element.m_type == ElementType.Gift).Select(static element => (element.m_Row, element.m_Column))];

    /// <summary>A gift is one thing over four cells, so none of them may go anywhere.</summary>
    public bool IsGiftAt(int row, int column) => gifts.Contains((row, column));

    /// <summary>What is wrong with an element, said of it; null for a good one.</summary>
    public string? FindProblem(ElementDescription element) => element.m_type switch
    {
        ElementType.Color6 or ElementType.ChipMoves or ElementType.Flower or ElementType.Bee when element.m_colour == GameElementColor.Color.None => "has no colour",
        ElementType.Super when element.m_SuperType is SuperElementType.None or SuperElementType.TwoStarBonus => "has no kind",
        ElementType.Gun when element.m_gunDescription is not { TouchColor: not GameElementColor.Color.None, Rotate: not GameElementGun.GunRotate.None, ChargeCount: > 0 } =>
            "needs a colour, a direction and a charge",
        ElementType.Gift when element.m_giftDescription is not { Colors.Count: 5 } => "must have five colours",
        ElementType.Gift when !CellsOf(element.m_giftDescription!).All(cell => IsGiftAt(cell.Row, cell.Column)) => "must lie in each of its four cells",
        ElementType.Clock when SpawnListOf(element.m_clockSetting ?? new()) is not { Length: 1 } => "needs exactly one kind of element to put on the board",
        ElementType.Box or ElementType.SecretsBox or ElementType.Sand when FindProblem(element.GetStoredElement()) is { } problem =>
            $"holds a {element.m_storedType} that {problem}",
        ElementType.Lamp when level.m_levelSettings is not { m_LightStarsCount: > 0 } => "lights up no elements",
        ElementType.PearlBank when element.m_pearlCount <= 0 => "holds no pearls",
        _ => null,
    };

    /// <summary>What a clock can show on its dial: a single element whose kind is already decided.</summary>
    public static bool IsSingleThing(ElementDescription element) => element.m_type is not (ElementType.Empty or ElementType.Ice or ElementType.Clock or ElementType.Gift
        or ElementType.RandomColor or ElementType.RandomColorAndBear or ElementType.RandomElement)
        && element is not { m_type: ElementType.Box, m_BoxLevel: BoxModel.BoxLevels.None } and not { m_type: ElementType.SecretsBox, m_containerColour: GameElementColor.Color.None };

    private ElementQuantity[]? SpawnListOf(ClockSetting clock) =>
        clock.Type == GameElementClock.ClockType.White ? level.m_WhiteClock : level.m_BlackClock;

    private static GiftCellDescription[] CellsOf(GiftDescription gift) => [gift.TopLeftCell, gift.TopRightCell, gift.BottomRightCell, gift.BottomLeftCell];
}
