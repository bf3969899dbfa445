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

    private static readonly ElementType[] Hidden =
    [
        ElementType.Empty, ElementType.Color6, ElementType.Super, ElementType.StarBonus, ElementType.RandomColor, ElementType.Bear,
        ElementType.RandomColorAndBear, ElementType.ChipMoves, ElementType.Flower,
    ];

    public SandType Type => description.m_sandType;
    public int Row => description.m_Row;
    public int Column => description.m_Column;

    /// <summary>Sand may spread over an element of this kind.</summary>
    public static bool CanHideInSand(ElementType kind) => Hidden.Contains(kind);

    public override ElementDescription GetDescription() => description;
}
