namespace MatchGame;

/// <summary>The level that is to be played, as the town asks for it, with what the board has to know of the town.</summary>
public sealed record LoadMatch3Game(string LevelPath)
{
    /// <summary>What the player calls the level.</summary>
    public int Number { get; init; }

    /// <summary>On ribbons. The rounds after the story count anew, so they have a name of their own; what is only tried has no number, but a file.</summary>
    public string Title => Number == 0 ? Path.GetFileNameWithoutExtension(LevelPath)
        : string.Format(Localization.Translate(QuestType == QuestType.Finisher ? "match3.wish.title" : "match3.level.title"), Number);

    // The town's level of each colour, which decides how its chips look.
    public GameElementColor.Level m_BlueElementLevel { get; init; }
    public GameElementColor.Level m_GreenElementLevel { get; init; }
    public GameElementColor.Level m_RedElementLevel { get; init; }
    public GameElementColor.Level m_YellowElementLevel { get; init; }
    public GameElementColor.Level m_BlackElementLevel { get; init; }
    public GameElementColor.Level m_WhiteElementLevel { get; init; }

    public QuestType QuestType { get; init; }

    /// <summary>Nothing in the town has started it: a developer tries it, or plays it back.</summary>
    public bool IsTrial => QuestType == QuestType.None;

    /// <summary>The timed event that the level belongs to; empty for other levels.</summary>
    public string EventId { get; init; } = "";

    /// <summary>The level's place in the chain of its event or finisher.</summary>
    public int LevelIndex { get; init; }

    /// <summary>The player has met all that the level shows, and needs no lesson.</summary>
    public bool IsFamiliar { get; init; }

    /// <summary>The quest stars that winning pays.</summary>
    public int Stars { get; init; }

    // The ways that the reward window offers.
    public bool ShowExitToTownButton { get; init; } = true;
    public bool ShowPlayNextLevelButton { get; init; }

    public GameElementColor.Level LevelOf(GameElementColor.Color color) => color switch
    {
        GameElementColor.Color.Blue => m_BlueElementLevel,
        GameElementColor.Color.Green => m_GreenElementLevel,
        GameElementColor.Color.Red => m_RedElementLevel,
        GameElementColor.Color.Yellow => m_YellowElementLevel,
        GameElementColor.Color.Black => m_BlackElementLevel,
        GameElementColor.Color.White => m_WhiteElementLevel,
        _ => GameElementColor.Level.First,
    };
}

/// <summary>What in the town has started a level. Saves hold the numbers.</summary>
public enum QuestType
{
    None,

    /// <summary>A level of a quest.</summary>
    PlayLine,
    Finisher,
    GameEvent,
}
