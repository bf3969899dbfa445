namespace MatchGame;

/// <summary>What the player has done on one visit to the board. It lies in a store of its own until the town has paid it out.</summary>
public sealed record Match3Result(QuestType QuestType, int UsedLives, string EventId, LevelResult[] CompletedGames, LevelResult[] FailedGames)
{
    private const string Store = "match3Result";

    /// <summary>Reads what is stored; null when the town has taken everything in already.</summary>
    public static Match3Result? Load()
    {
        Table values = Prefs.Load(Store).Values;
        return values["QuestType"] is null ? null : new(
            (QuestType)values.Int("QuestType"),
            values.Int("UsedLives"),
            values.Get("EventId", ""),
            JsonHelper.FromJson<LevelResult>(values.Get("LevelsComplete", "")),
            JsonHelper.FromJson<LevelResult>(values.Get("LevelsFail", "")));
    }

    /// <summary>Forgets the stored result, once the town has paid it out.</summary>
    public static void Clear() => Prefs.Remove(Store);

    public void Save()
    {
        Table values = new()
        {
            ["QuestType"] = (int)QuestType,
            ["UsedLives"] = UsedLives,
            ["LevelsComplete"] = JsonHelper.ToJson(CompletedGames),
            ["LevelsFail"] = JsonHelper.ToJson(FailedGames),
        };
        if (EventId != "")
            values["EventId"] = EventId;
        Prefs.Save(Store, values);
    }
}
