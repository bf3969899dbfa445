using System.Text.Json;

namespace MatchGame;

/// <summary>What the player has done on one visit to the board. It lies in a store of its own until the town has paid it out.</summary>
public sealed record Match3Result(QuestType QuestType, int UsedLives, string EventId, LevelResult[] CompletedGames, LevelResult[] FailedGames)
{
    private const string Store = "match3Result";

    /// <summary>The stored form of a list: {"Items":[...]}.</summary>
    private sealed record Results(LevelResult[] Items);

    /// <summary>Reads what is stored; null when the town has taken everything in already.</summary>
    public static Match3Result? Load()
    {
        Table values = Prefs.Load(Store).Values;
        return values["QuestType"] is null ? null : new(
            (QuestType)NumberIn(values, "QuestType"),
            NumberIn(values, "UsedLives"),
            values.Get("EventId", ""),
            ResultsIn(values, "LevelsComplete"),
            ResultsIn(values, "LevelsFail"));
    }

    /// <summary>Forgets the stored result, once the town has paid it out.</summary>
    public static void Clear() => Prefs.Remove(Store);

    public void Save()
    {
        Table values = new()
        {
            ["QuestType"] = (int)QuestType,
            ["UsedLives"] = UsedLives,
            ["LevelsComplete"] = JsonSerializer.Serialize(new Results(CompletedGames)),
            ["LevelsFail"] = JsonSerializer.Serialize(new Results(FailedGames)),
        };
        if (EventId != "")
            values["EventId"] = EventId;
        Prefs.Save(Store, values);
    }

    private static int NumberIn(Table values, string key) => int.TryParse(values[key]?.ToString(), out int number) ? number : 0;

    private static LevelResult[] ResultsIn(Table values, string key)
    {
        try
        {
            return JsonSerializer.Deserialize<Results>(values.Get(key, ""))?.Items ?? [];
        }
        catch (JsonException error)
        {
            Log.Error($"The results in {Store}.{key} can't be read: {error.Message}");
            return [];
        }
    }
}
