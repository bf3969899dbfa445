using static MatchGame.ElementAbilities;

namespace MatchGame;

/// <summary>A plain chip of one of the six colours.</summary>
public sealed class GameElementColor(GameElementColor.Color color) : GameElementBase(Kind)
{
    public static ElementKind Kind { get; } = new(ElementType.Color6, static element => new GameElementColor(element.m_colour),
        Dies | Falls | Movable | EntersFreeCells | Exchanged | Shuffled | AvoidsFoxes | EntersPortals | TouchesOthers | Hammered | TakesSuns | TakesStars | Shakes)
    {
        Layer = static layers => layers.m_GameObjectsView,
        FindProblem = ElementCheck.NeedsColor,
    };

    public enum Color
    {
        None,
        Blue,
        Green,
        Red,
        Yellow,
        Black,
        White,
    }

    /// <summary>How far the town has refined a colour; it decides which picture its chips have.</summary>
    public enum Level
    {
        First,
        Second,
        Third,
        Fourth,
        Fifth,
        Sixth,
    }

    public readonly Color m_Color = color;

    public override Color GetColorForMatch() => m_Color;

    public override string StatisticsKey => GameFieldControllerStatsKeyGenerator.GenerateKey(m_Color);

    public override ElementDescription GetDescription() => new() { m_type = ElementType.Color6, m_colour = m_Color };
}
