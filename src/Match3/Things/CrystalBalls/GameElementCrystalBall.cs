/*
 * Models a ball whose state is its colour alone. While that is None, it feels matches beside it
 * and its view refuses to be killed. Once GameElementCrystalBallView has passed a chip's colour to
 * SetColoredType, the ball stops feeling matches, and shuffling, suns and stars may reach it.
 */
using static MatchGame.ElementAbilities;

namespace MatchGame;

/// <summary>A clear ball that takes the colour of the first match beside it and is then matched like a chip.</summary>
public sealed class GameElementCrystalBall() : GameElementBase(Kind)
{
    public static ElementKind Kind { get; } = new(ElementType.CrystalBall, static _ => new GameElementCrystalBall(),
        HitsItsView | Falls | Movable | EntersFreeCells | AvoidsFoxes | EntersPortals | LeavesPortals | LetsHitsThrough | Touches | Hammered | Shakes)
    {
        Layer = static layers => layers.m_GameObjectsView,
        Flight = "MatchGame.GameElementCrystalBall",
    };

    public enum CrystalBallType
    {
        None,
        Colored,
        Transparent,
    }

    /// <summary>
    /// Worked out from Color, so the two can't disagree; the enum's None is never returned.
    /// </summary>
    public CrystalBallType Type => Color == GameElementColor.Color.None ? CrystalBallType.Transparent : CrystalBallType.Colored;
    public GameElementColor.Color Color { get; private set; }

    private bool IsColored => Type == CrystalBallType.Colored;

    /// <summary>
    /// Overwrites without a check; that a ball is coloured only once rests on FeelsMatch.
    /// </summary>
    public void SetColoredType(GameElementColor.Color color) => Color = color;

    /// <summary>It takes a colour only once.</summary>
    public override bool FeelsMatch(GameElementColor.Color color) => !IsColored;

    public override bool CanShuffled() => IsColored;
    public override bool CanFlySunToElement() => IsColored;
    public override bool CanStarFallOnThisElement() => IsColored;
    public override GameElementColor.Color GetColorForMatch() => Color;
}
