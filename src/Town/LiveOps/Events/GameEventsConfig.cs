namespace Quarrowfall.Town.LiveOps.Events;

/// <summary>All events that the town knows.</summary>
public sealed class GameEventsConfig : BaseGameConfig
{
    public static GameEventsConfig Instance => Load<GameEventsConfig>();

    public IReadOnlyList<GameEventModel> Events { get; private set; } = [];

    protected override string GetName() => "ultimate_events";

    protected override void ParseJsonData(Table json)
    {
        GameEventModel[] events = [.. json.List("Items").Cast<Table>().Select(GameEventModel.From)];
        if (Array.Find(events, static known => known.EventId == "" || known.Levels.Count == 0 || known.EndDate <= known.StartDate) is { } wrong)
            throw new InvalidDataException($"The event \"{wrong.EventId}\" lacks an id, levels or time.");
        Events = events;
    }
}
