/*
 * Holds a gun's direction, colour and remaining charge, while its view decides when they change.
 * Each hit the view accepts takes one from CurrentCharge; at zero the view fires and sets it back
 * to ChargeCount. Rotate replaces the description with one that points a quarter further, and the
 * view then shows the parts that belong to the new direction.
 */
using static MatchGame.ElementAbilities;

namespace MatchGame;

/// <summary>Fires along its row or column when enough of its colour was matched beside it, and stays where it is.</summary>
public sealed class GameElementGun(GunDescription description) : GameElementSuper(Kind, SuperElementType.SmallLightning_h)
{
    public static new ElementKind Kind { get; } = new(ElementType.Gun, static element => element.m_gunDescription is { } gun ? new GameElementGun(gun) : null,
        HitsItsView | Touches | Hammered | Shakes)
    {
        Layer = static layers => layers.m_gunObjectsView,
        Hammer = HammerBlow.HitsElement,
        FindProblem = static (element, _) => element.m_gunDescription is { TouchColor: not GameElementColor.Color.None, Rotate: not GunRotate.None, ChargeCount: > 0 }
            ? null : "needs a colour, a direction and a charge",
    };

    public enum GunType
    {
        None,
        Static,
        RotateClockwise,
        RotateAntiClockwise,
    }

    public enum GunRotate
    {
        None,
        North,
        South,
        East,
        West,
    }

    /// <summary>
    /// Neighbours here lie a quarter turn apart, which Rotate relies on; the enum's own order would
    /// not do.
    /// </summary>
    private static readonly GunRotate[] Clockwise = [GunRotate.North, GunRotate.East, GunRotate.South, GunRotate.West];

    public GunDescription Description { get; private set; } = description;

    /// <summary>Touches still missing until it fires.</summary>
    public int CurrentCharge { get; set; } = description.ChargeCount;

    public override string Template => nameof(ElementType.Gun);

    public override bool EmptyCellAfterRemove() => false;

    public override bool FeelsMatch(GameElementColor.Color color) => color == Description.TouchColor;

    /// <summary>Turns by a quarter, when the gun is of a turning kind.</summary>
    public void Rotate()
    {
        int turn = Description.Type switch
        {
            GunType.RotateClockwise => 1,
            GunType.RotateAntiClockwise => -1,
            _ => 0,
        };
        if (turn == 0)
            return;
        int at = Array.IndexOf(Clockwise, Description.Rotate);
        // IndexOf gives -1 for None; unchecked, a clockwise turn would make that 0 and quietly
        // point the gun North.
        if (at < 0)
            throw new InvalidOperationException("A turning gun needs a direction.");
        // Adding the length keeps the index from going negative, since % keeps the sign: North
        // turned anticlockwise is (0 - 1 + 4) % 4 = 3, which is West.
        Description = Description with { Rotate = Clockwise[(at + turn + Clockwise.Length) % Clockwise.Length] };
    }

    public override string StatisticsKey => GameFieldControllerStatsKeyGenerator.GenerateKey(ElementType.Gun);

    public override ElementDescription GetDescription() => new() { m_type = ElementType.Gun, m_gunDescription = Description };
}
