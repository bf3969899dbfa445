namespace MatchGame;

/// <summary>
/// One level as it stands in its JSON file: member names are the file's names. Rows count from the bottom, columns from the left;
/// lists with one entry a cell go row by row, so cell (row, column) stands at row * 12 + column.
/// </summary>
public sealed record GameFieldDescription
{
    public int m_Version { get; init; }
    public CellDescription[]? m_Cells { get; init; }

    /// <summary>What stands in the cells when the level starts, in the order of the cells.</summary>
    public ElementDescription[]? m_Elements { get; init; }

    public GeneratorDescription[]? m_Generators { get; init; }

    /// <summary>Limits that all generators share.</summary>
    public GlobalGeneratorSlotSettings[]? m_GlobalGeneratorsSettings { get; init; }

    /// <summary>One entry a cell, or nothing at all.</summary>
    public CatcherDescription[]? m_Catchers { get; init; }

    public ChainDescription[]? m_Chains { get; init; }
    public FenceDescription[]? m_Fences { get; init; }
    public LevelSettingsDescription? m_levelSettings { get; init; }
    public PortalDescription[]? m_Portals { get; init; }

    /// <summary>How often each colour is drawn for the cells that leave theirs open.</summary>
    public RandomColorDescription[]? m_RandomColors { get; init; }

    /// <summary>What a full white clock puts on the board.</summary>
    public WhiteElementDescription[]? m_WhiteClock { get; init; }

    /// <summary>What a full black clock puts on the board.</summary>
    public BlackElementDescription[]? m_BlackClock { get; init; }

    /// <summary>The pool from which cells with a random element draw.</summary>
    public RandomElementDescription[]? m_RandomElements { get; init; }

    public TutorialDescription? m_Tutorial { get; init; }
    public IceDescription[]? m_Ice { get; init; }
    public ConveyorCell[]? m_Conveyors { get; init; }
    public WaterLilyCell[]? m_WaterLilies { get; init; }
    public FoxCarpetCell[]? m_FoxCarpets { get; init; }
}
