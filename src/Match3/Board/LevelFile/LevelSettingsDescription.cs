namespace MatchGame;

public sealed record LevelSettingsDescription
{
    public enum LevelType
    {
        TurnsLimit,
        None_OldTimer,
    }

    public LevelType m_Type { get; init; }
    public int m_Turns { get; init; }

    /// <summary>The turn at which the chosen starting boosters come onto the board.</summary>
    public int _introBonuses { get; init; }

    /// <summary>How many elements a full lamp lights up.</summary>
    public int m_LightStarsCount { get; init; }

    /// <summary>At most so many bears come out of the cells and boxes that hold a random colour or a bear.</summary>
    public int m_BearCount { get; init; }

    public TargetDescription[]? m_targets { get; init; }

    /// <summary>Which energy of a bonus star the level has.</summary>
    public int m_IndexOfTier { get; init; }

    public Match3StartingBonusType m_MostEffectiveIntroBonus { get; init; }
    public bool m_IsPlaceStarNearTarget { get; init; }

    /// <summary>How many elements a full converter turns into paws.</summary>
    public int m_ConvertCount { get; init; }
}

public sealed record TargetDescription
{
    public int m_quantity { get; init; }
    public TargetBase.Type m_type { get; init; }
    public GameElementColor.Color m_color { get; init; }
}
