namespace Quests;

/// <summary>Something that the player can be proud of, in levels that each want more of it.</summary>
public sealed record GameAchievement([property: JsonPropertyName("id")] string Id)
{
    /// <summary>What is counted. Configurations hold the numbers.</summary>
    public enum GameAchievementType
    {
        Buildings = 0,
        Coins = 1,
        Connections = 2,
        BuildingsUpgrate = 3,
        Steps = 4,
        Games = 5,
        Wins = 6,

        /// <summary>How many of one kind stand in the town.</summary>
        BuildingsID = 7,
        Decor = 8,
    }

    [JsonPropertyName("sortNumber")] public int SortNumber { get; init; }
    [JsonPropertyName("titleId")] public string TitleId { get; init; } = "";

    /// <summary>The path of its picture.</summary>
    [JsonPropertyName("iconId")] public string IconId { get; init; } = "";
    [JsonPropertyName("type")] public GameAchievementType Type { get; init; }
    [JsonPropertyName("buildingID")] public string BuildingID { get; init; } = "";
    [JsonPropertyName("listLevels")] public IReadOnlyList<GameAchievementLevel> Levels { get; init; } = [];
}

/// <param name="Count">How much of what is counted it takes.</param>
/// <param name="InfoId">The term of what has to be done; {0} is the number.</param>
public sealed record GameAchievementLevel([property: JsonPropertyName("count")] int Count, [property: JsonPropertyName("infoId")] string InfoId = "test_info")
{
    public enum LevelStatus
    {
        Active,

        /// <summary>Reached for good, whatever becomes of the town.</summary>
        Done,

        /// <summary>The player has the prize.</summary>
        Closed,
    }

    /// <summary>The name under which saves hold its status.</summary>
    [JsonIgnore] public string Key { get; init; } = "";

    /// <summary>In coins.</summary>
    public SafeInt Prize => ProtectedPrize ?? PlainPrize;

    // Configurations may have the prize in either form.
    [JsonInclude, JsonPropertyName("prize")] internal SafeInt PlainPrize { get; init; }
    [JsonInclude, JsonPropertyName("prizeSafe")] internal SafeInt? ProtectedPrize { get; init; }
}
