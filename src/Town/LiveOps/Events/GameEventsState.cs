namespace Quarrowfall.Town.LiveOps.Events;

/// <summary>What the player has done in events: the levels won, the events whose chest was taken, and those whose people have spoken.</summary>
public sealed class GameEventsState(GameState player)
{
    private const string LevelsKey = "user_complete_event_levels", EventsKey = "user_finish_events", DialogsKey = "user_finish_dialog";

    public void AddCompleteLevel(string eventId, string levelName) => Add(LevelsKey, KeyOf(eventId, levelName));

    public bool IsCompleteLevel(string eventId, string levelName) => Read(LevelsKey).Contains(KeyOf(eventId, levelName));

    public bool IsEventCompleteAllLevel(GameEventModel model) => WonOf([model]).Any();

    /// <summary>Those of many events whose levels the player has all won.</summary>
    public IEnumerable<GameEventModel> WonOf(IEnumerable<GameEventModel> events)
    {
        HashSet<string> won = [.. Read(LevelsKey)];
        return events.Where(model => model.Levels.All(level => won.Contains(KeyOf(model.EventId, level))));
    }

    /// <summary>Those of many events whose chests the player hasn't taken.</summary>
    public IEnumerable<GameEventModel> UnfinishedOf(IEnumerable<GameEventModel> events)
    {
        HashSet<string> finished = [.. Read(EventsKey)];
        return events.Where(model => !finished.Contains(model.EventId));
    }

    /// <summary>Events with what they have this time. Earlier versions held them the same each time: whoever is further in that goes on with it.</summary>
    public IEnumerable<GameEventModel> AsBegun(IEnumerable<GameEventModel> events)
    {
        HashSet<string> won = [.. Read(LevelsKey)];
        return events.Select(model => new[] { model.ThisTime, model }.MaxBy(held => held.Levels.Count(level => won.Contains(KeyOf(held.EventId, level))))!);
    }

    public void ClearCompleteLevels(GameEventModel model) => Write(LevelsKey, Read(LevelsKey).Except(model.Levels.Select(level => KeyOf(model.EventId, level))));

    public void AddFinishEvent(string eventId) => Add(EventsKey, eventId);

    public bool IsFinishEvent(string eventId) => Read(EventsKey).Contains(eventId);

    public void AddCompletedDialog(string eventId) => Add(DialogsKey, eventId);

    public bool IsCompleteDialog(string eventId) => Read(DialogsKey).Contains(eventId);

    /// <summary>The player may begin the event anew.</summary>
    public void ClearAllEventData(GameEventModel model)
    {
        ClearCompleteLevels(model);
        Write(EventsKey, Read(EventsKey).Except([model.EventId]));
        Write(DialogsKey, Read(DialogsKey).Except([model.EventId]));
    }

    public void ClearAllData()
    {
        foreach (string key in (string[])[LevelsKey, DialogsKey, EventsKey])
            Write(key, []);
    }

    private static string KeyOf(string eventId, string levelName) => $"{eventId}_{levelName}";

    private string[] Read(string key) => player.Get(key, "") is { Length: > 0 } json ? JsonHelper.FromJson<string>(json) : [];

    private void Add(string key, string entry) => Write(key, Read(key).Append(entry).Distinct());

    private void Write(string key, IEnumerable<string> entries) => player.Set(key, JsonHelper.ToJson(entries));
}
