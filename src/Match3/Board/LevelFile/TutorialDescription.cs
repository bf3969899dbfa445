/*
 * Holds a level's tutorial as plain data, reached through GameFieldDescription.m_Tutorial and
 * filled by LevelReader. Lists and dialogs are null when the file leaves them out, while texts are
 * then empty and an explicit null for them is refused. LevelCheck itself doesn't look at any of
 * it.
 */
namespace MatchGame;

/// <summary>The steps that teach a level's novelty on the board itself.</summary>
public sealed record TutorialDescription
{
    public TutorialStepDescription[]? m_Steps { get; init; }
    public StarMonitorSettingsDescription[]? m_Monitors { get; init; }
    public TutorialGlobalSettingsDescription? m_GlobalSettings { get; init; }
}

/// <summary>
/// Equality of records compares the lists by reference, so two steps read from the same text are
/// unequal as soon as they have one.
/// </summary>
public sealed record TutorialStepDescription
{
    public string m_GameStepId { get; init; } = "";
    public bool m_CreateFade { get; init; }
    public TutorialStepDialogDescription? m_Dialog { get; init; }
    public string m_AnalyticsId { get; init; } = "";
    public bool m_PressToContinue { get; init; }
    public TutorialGameStepElementHighlightedObjectType[]? m_HighlightedObjects { get; init; }
    public TutorialSingleArrowDescription[]? m_SingleArrows { get; init; }
    public TutorialDoubleArrowDescription[]? m_DoubleArrows { get; init; }
    public TutorialHighlightedCellDescription[]? m_HighlightedCells { get; init; }
}

public sealed record TutorialStepDialogDescription
{
    public string m_LocalizationId { get; init; } = "";
    public string m_PreviewText { get; init; } = "";
    public float m_PercentX { get; init; }
    public float m_PercentY { get; init; }
    public bool m_flip { get; init; }
}

public sealed record TutorialSingleArrowDescription
{
    public TutorialSingleArrowType m_Side { get; init; }
    public int m_RowToPoint { get; init; }
    public int m_ColumnToPoint { get; init; }
    public bool m_ClickFinger { get; init; }
}

public sealed record TutorialDoubleArrowDescription
{
    public int m_FirstElementX { get; init; }
    public int m_FirstElementY { get; init; }
    public int m_SecondElementX { get; init; }
    public int m_SecondElementY { get; init; }
}

public sealed record TutorialHighlightedCellDescription
{
    public HighlightedCellType m_CellType { get; init; }
    public int m_CellRow { get; init; }
    public int m_CellColumn { get; init; }
}

public sealed record StarMonitorSettingsDescription
{
    /// <summary>
    /// A number here, but a text in TutorialStepDescription; the serializer doesn't take a number
    /// in quotes with the options in use.
    /// </summary>
    public int m_GameStepId { get; init; }
    public bool m_CreateFade { get; init; }
    public TutorialMonitorDialogDescription? m_Dialog { get; init; }
    public string m_AnalyticsId { get; init; } = "";
    public bool m_PressToContinue { get; init; }
}

/// <summary>
/// Has no position and no flip, unlike the dialog of a step; if the file gives them here, the
/// serializer passes over them.
/// </summary>
public sealed record TutorialMonitorDialogDescription
{
    public string m_LocalizationId { get; init; } = "";
    public string m_PreviewText { get; init; } = "";
}

public sealed record TutorialGlobalSettingsDescription
{
    public TutorialBonusActivityDescription[]? m_BonusesActivity { get; init; }
}

/// <summary>Whether the player already has one of the board's rewards in this level.</summary>
public sealed record TutorialBonusActivityDescription
{
    public BonusActivityModel.BonusType m_BonusType { get; init; }
    public bool m_IsActive { get; init; }
    public bool m_RestoreEveryLaunch { get; init; }
    public bool m_ShowTutorial { get; init; }
    public string m_TutorialLocalizationKey { get; init; } = "";
}

/// <summary>
/// The file stores the number, so the order is part of the format: a new member belongs at the end.
/// None is 6, and 0 means Goal.
/// </summary>
public enum TutorialGameStepElementHighlightedObjectType
{
    Goal,
    SwapBonus,
    BombBonus,
    Star,
    Steps,
    Points,
    None,
}

/// <summary>
/// Stored by number as well; an arrow whose side is left out gets 0 and so counts as Top.
/// </summary>
public enum TutorialSingleArrowType
{
    Top,
    Right,
    Bottom,
    Left,
}

/// <summary>
/// Numbers 0 to 3 are valid in a file and 4 is refused on reading; a cell without a type is Active.
/// </summary>
public enum HighlightedCellType
{
    Active,
    Blocked,

    /// <summary>Is shown like the others, but what it is about is a super element, which may have come to lie elsewhere.</summary>
    Charged,

    /// <summary>Is shown as long as a carpet lies there.</summary>
    Carpet,
}
