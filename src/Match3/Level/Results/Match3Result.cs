namespace MatchGame;

/// <summary>What the player has done on one visit to the board. It stays with the player until the town has paid it out.</summary>
public sealed record Match3Result(QuestType QuestType, int UsedLives, string EventId, LevelResult[] CompletedGames, LevelResult[] FailedGames)
{
    /// <summary>Reads what is stored; null when the town has taken everything in already.</summary>
    public static Match3Result? Load() => SaveDataAtapter.Player.BoardResult is not { } values ? null : new(
        (QuestType)values.Int("QuestType"),
        values.Int("UsedLives"),
        values.Get("EventId", ""),
        JsonHelper.FromJson<LevelResult>(values.Get("LevelsComplete", "")),
        JsonHelper.FromJson<LevelResult>(values.Get("LevelsFail", "")));

    /// <summary>Forgets the stored result. Whoever pays it out does so in the same save.</summary>
    public static void Clear() => SaveDataAtapter.Player.BoardResult = null;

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
        ILevelPlayer player = SaveDataAtapter.Player;
        player.SaveTogether(() => player.BoardResult = values);
    }
}
