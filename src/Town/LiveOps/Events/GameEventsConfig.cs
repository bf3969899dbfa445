namespace Quarrowfall.Town.LiveOps.Events;

/// <summary>All events that the town knows.</summary>
public sealed class GameEventsConfig : BaseGameConfig
{
    /// <summary>Other things that the device remembers. The time of an event is kept beside them, under its id.</summary>
    private static readonly HashSet<string> Settings =
        ["language", "questsVersion", "GameState", "ABTestVersionApp", "game_run_mode", "last_saved_level", "CurrentDay", "isTake", "LastTake", "lastVisit"];

    public static GameEventsConfig Instance => Load<GameEventsConfig>();

    public IReadOnlyList<GameEventModel> Events { get; private set; } = [];

    protected override string GetName() => "ultimate_events";

    protected override void ParseJsonData(Table json)
    {
        GameEventModel[] events = [.. json.List("Items").Cast<Table>().Select(GameEventModel.From)];
        if (Array.Find(events, static known => known.EventId == "" || known.Levels.Count == 0 || known.EndDate <= known.StartDate) is { } wrong)
            throw new InvalidDataException($"The event \"{wrong.EventId}\" lacks an id, levels or time.");
        if (Array.Find(events, static known => Settings.Contains(known.EventId)) is { } taken)
            throw new InvalidDataException($"An event can't be called \"{taken.EventId}\": a setting has that name.");
        Events = events;
    }
}
