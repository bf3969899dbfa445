namespace Quests;

/// <summary>Something that the player can be proud of, in levels that each want more of it.</summary>
public sealed record GameAchievement(string Id)
{
    /// <summary>What is counted. Configurations hold the numbers.</summary>
    public enum GameAchievementType
    {
        Buildings,
        Coins,
        Connections,
        BuildingsUpgrate,
        Steps,
        Games,
        Wins,

        /// <summary>How many of one kind stand in the town.</summary>
        BuildingsID,
        Decor,
    }

    public int SortNumber { get; private init; }
    public string TitleId { get; private init; } = "";

    /// <summary>The path of its picture.</summary>
    public string IconId { get; private init; } = "";
    public GameAchievementType Type { get; private init; }
    public string BuildingID { get; private init; } = "";
    public IReadOnlyList<GameAchievementLevel> Levels { get; private init; } = [];

    internal static GameAchievement From(Table json)
    {
        string id = json.Text("id");
        return new(id)
        {
            SortNumber = json.Int("sortNumber"),
            TitleId = json.Text("titleId"),
            IconId = json.Text("iconId"),
            Type = json.Choice<GameAchievementType>("type"),
            BuildingID = json.Text("buildingID"),
            Levels = [.. json.List("listLevels").Cast<Table>().Select((level, i) => GameAchievementLevel.From($"{id}_{i}", level))],
        };
    }
}

/// <param name="Key">The name under which saves hold its status.</param>
/// <param name="Count">How much of what is counted it takes.</param>
/// <param name="Prize">In coins.</param>
/// <param name="InfoId">The term of what has to be done; {0} is the number.</param>
public sealed record GameAchievementLevel(string Key, int Count, SafeInt Prize, string InfoId)
{
    public enum LevelStatus
    {
        Active,

        /// <summary>Reached for good, whatever becomes of the town.</summary>
        Done,

        /// <summary>The player has the prize.</summary>
        Closed,
    }

    internal static GameAchievementLevel From(string key, Table json) => new(key, json.Int("count"),
        SafeInt.TryParse(json.Text("prizeSafe"), out SafeInt prize) ? prize : json.Int("prize"), json.Text("infoId", "test_info"));
}
