namespace MatchGame;

/// <summary>Covers a cell and what stands in it.</summary>
public sealed class GameElementSand(ElementDescription description) : GameElementBase(ElementType.Sand)
{
    public enum SandType
    {
        None,
        Simple,

        /// <summary>Can't be cleared and spreads without end.</summary>
        Generative,
    }

    public SandType Type => description.m_sandType;
    public int Row => description.m_Row;
    public int Column => description.m_Column;

    public override bool FeelsHammer => Type != SandType.Generative;

    public override ElementDescription GetDescription() => description;
}
