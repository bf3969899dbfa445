namespace Quarrowfall.Town.LiveOps.Events;

/// <summary>All events that the town knows.</summary>
public sealed class GameEventsConfig : BaseGameConfig
{
    private const int ForcedTime = 14 * 24 * 3600;

    public static GameEventsConfig Instance => Load<GameEventsConfig>();

    public IReadOnlyList<GameEventModel> Events { get; private set; } = [];

    /// <summary>Holds the events of a kind from now on, until the game ends.</summary>
    public void HoldNow(GameEventType type) => Events =
    [
        .. Events.Select(known => known.Type != type ? known : known with
        {
            StartDate = EventClock.Now - 1, EndDate = EventClock.Now + ForcedTime, IsYearly = false, RepeatDays = 0, IsForced = true,
        }),
    ];

    protected override string GetName() => "ultimate_events";

    private sealed record Form([property: JsonPropertyName("Items")] GameEventModel[] Events);

    protected override void ParseJsonData(string json)
    {
        GameEventModel[] events = ConfigReader.Read<Form>(json).Events;
        if (Array.Find(events, static known => known.EventId == "" || known.Levels.Count == 0 || known.EndDate <= known.StartDate) is { } wrong)
            throw new InvalidDataException($"The event \"{wrong.EventId}\" lacks an id, levels or time.");
        if (Array.Find(events, static known => known.SecondTime is { } other && other.Levels.Count != known.Levels.Count) is { } uneven)
            throw new InvalidDataException($"The event \"{uneven.EventId}\" needs the same number of levels every second time.");
        if (Array.Find(events, static known => known.Type == GameEventType.HappyNewYear && (known.Levels.Count is not (3 or 5 or 7) || known.Reward.Decoration is null)) is { } feast)
            throw new InvalidDataException($"The feast \"{feast.EventId}\" needs three, five or seven levels, and something for the town.");
        if (Array.Find(events, static known => known.Reward is { WindowType: RewardEventWindowType.Scroll, Decoration: null }) is { } empty)
            throw new InvalidDataException($"The scroll of \"{empty.EventId}\" is empty.");
        Events = events;
    }
}
