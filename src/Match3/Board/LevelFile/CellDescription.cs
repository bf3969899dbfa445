namespace MatchGame;

public sealed record CellDescription
{
    public int m_row { get; init; }
    public int m_column { get; init; }
    public bool m_isHole { get; init; }
    public CellBase.CellType m_type { get; init; }

    /// <summary>Begins the name of the cell's scene object.</summary>
    public string m_namePrefix { get; init; } = "";

    public CarpetDescription? m_CarpetDescription { get; init; }
}

public sealed record CarpetDescription
{
    public CarpetModel.CarpetLevels m_Level { get; init; }
}
