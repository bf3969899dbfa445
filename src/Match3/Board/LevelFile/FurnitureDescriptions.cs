using System.Text.Json.Serialization;

namespace MatchGame;

/// <summary>The ends of a cell that take weights (bottom) or balloons (top) off the board.</summary>
public sealed record CatcherDescription
{
    public int m_Column { get; init; }
    public int m_Row { get; init; }
    public bool m_HasTopCatcher { get; init; }
    public bool m_HasBottomCatcher { get; init; }
}

public sealed record ChainDescription
{
    public ChainModel.ChainLevels m_Level { get; init; }
    public int m_FirstElementRow { get; init; }
    public int m_FirstElementColumn { get; init; }
    public int m_SecondElementRow { get; init; }
    public int m_SecondElementColumn { get; init; }
}

public sealed record FenceDescription
{
    public FenceModel.FenceType m_Type { get; init; }
    public int m_FirstElementRow { get; init; }
    public int m_FirstElementColumn { get; init; }
    public int m_SecondElementRow { get; init; }
    public int m_SecondElementColumn { get; init; }
}

public sealed record PortalDescription
{
    public int m_EntryRow { get; init; }
    public int m_EntryColumn { get; init; }
    public int m_ExitRow { get; init; }
    public int m_ExitColumn { get; init; }

    /// <summary>Each record of a level makes both ends; these say which one is meant.</summary>
    [JsonIgnore]
    public bool m_IsEntry { get; init; }

    [JsonIgnore]
    public bool m_IsExit { get; init; }
}

public sealed record IceDescription
{
    public IceModel.IceLevels m_Level { get; init; }
    public int m_row { get; init; }
    public int m_column { get; init; }
}

/// <summary>One cell of a conveyor; the cells of one id form a ring in the order of the file.</summary>
public sealed record ConveyorCell
{
    [JsonPropertyName("_conveyorId")]
    public int ConveyorId { get; init; }

    [JsonPropertyName("_row")]
    public int Row { get; init; }

    [JsonPropertyName("_column")]
    public int Column { get; init; }
}

public sealed record WaterLilyCell
{
    [JsonPropertyName("_row")]
    public int Row { get; init; }

    [JsonPropertyName("_column")]
    public int Column { get; init; }
}

public sealed record FoxCarpetCell
{
    public int Row { get; init; }
    public int Column { get; init; }
}
