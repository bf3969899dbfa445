namespace MatchGame;

/// <summary>A place of the board's grid: playable, or a hole in its shape.</summary>
public abstract class CellBase(CellBase.CellType type, int row, int column)
{
    public enum CellType
    {
        None,
        Hole,
        Fill,
        Double,
        DoubleCellCounter,
    }

    public readonly int m_row = row;
    public readonly int m_column = column;
    public readonly CellType m_type = type;

    public bool IsHole() => m_type == CellType.Hole;

    /// <summary>One step apart, across or up and down.</summary>
    public bool IsBeside(CellBase other) => Math.Abs(m_row - other.m_row) + Math.Abs(m_column - other.m_column) == 1;
}

public sealed class CellFill(int row, int column) : CellBase(CellType.Fill, row, column);

public sealed class CellHole(int row, int column) : CellBase(CellType.Hole, row, column);
