namespace Quarrowfall.Town.LiveOps.Events;

/// <summary>A feast of the town with levels of its own, which lasts for some days.</summary>
/// <param name="EventId">What the player has done in it is kept under this name.</param>
public sealed record GameEventModel([property: JsonPropertyName("_eventId")] string EventId) : ILevelChain
{
    private const int Day = 24 * 3600;

    [JsonPropertyName("_eventType")] public GameEventType Type { get; init; }

    /// <summary>The end of its icon's name.</summary>
    [JsonPropertyName("_resourceId")] public string ResourceId { get; init; } = "";

    /// <summary>The event that has to be finished before, and the quest that has to be won; the first may be empty.</summary>
    [JsonPropertyName("_dependencyEvent")] public string DependencyEvent { get; init; } = "";
    [JsonPropertyName("_startQuestId")] public string StartQuestId { get; init; } = "";

    // Seconds since 1970 as the player's own clock shows them, so that it begins everywhere in the morning.
    [JsonPropertyName("_startDate")] public long StartDate { get; init; }
    [JsonPropertyName("_endDate")] public long EndDate { get; init; }

    /// <summary>Called by a developer: the player's story doesn't matter.</summary>
    public bool IsForced { get; init; }

    /// <summary>It comes again after so many days; 0 for never.</summary>
    [JsonPropertyName("_repeatDays")] public int RepeatDays { get; init; }

    /// <summary>It comes again on the same day of each year.</summary>
    [JsonPropertyName("_isYearly")] public bool IsYearly { get; init; }

    [JsonInclude, JsonPropertyName("_everySecondTime")] internal SecondProgramme? SecondTime { get; init; }

    /// <summary>Who has finished it may begin anew while it lasts; with the second also the events before it, on which it depends.</summary>
    [JsonPropertyName("_clearEventProgress")] public bool ClearEventProgress { get; init; }
    [JsonPropertyName("_clearDependentEventProgress")] public bool ClearDependentEventProgress { get; init; }

    /// <summary>What it is called whenever it is held, and how often it was before; empty for one that never comes again.</summary>
    private string Series { get; init; } = "";
    private int TimesHeld { get; init; }

    /// <summary>Whether a name belongs to the same event, as it was held long before this time or will be later.</summary>
    public bool IsFarFrom(string eventId) => Series != "" && eventId.StartsWith($"{Series}_", StringComparison.Ordinal)
        && int.TryParse(eventId.AsSpan(Series.Length + 1), out int time) && (time < TimesHeld - 1 || time > TimesHeld);

    [JsonPropertyName("_character")] public CitizenName Character { get; init; }
    public IReadOnlyList<string> Levels => [.. Type == GameEventType.HappyNewYear ? LevelNames : InOrderOfPlay(LevelNames)];

    /// <summary>The boxes that some levels bring, by the levels.</summary>
    public IReadOnlyDictionary<string, string> LutBoxes => ChainLevels.Where(static level => level.LutBox != "").ToDictionary(static level => level.Name, static level => level.LutBox);

    [JsonPropertyName("_eventReward")] public EventReward Reward { get; init; } = new();
    [JsonPropertyName("_eventWindowLocalization")] public EventTexts Texts { get; init; } = new("", "", "");

    /// <summary>What the player is shown before its people speak; half a height of 0 for whatever he sees already.</summary>
    [Spread("_startEventPositionX", "_startEventPositionY", "_startEventZoomPinch", "_startEventZoomTime")]
    public CameraDescription StartCamera { get; init; } = new(0, 0, 0, 0);
    [JsonIgnore] public DialogDescription StartDialog { get; init; } = DialogDescription.Empty;
    [JsonIgnore] public DialogDescription FinishDialog { get; init; } = DialogDescription.Empty;

    // As the configuration has them.
    [JsonInclude, JsonPropertyName("_eventDialog")] internal IReadOnlyList<ChainLine> StartLines { init => StartDialog = ChainLine.ToDialog(value); }
    [JsonInclude, JsonPropertyName("_finishDialog")] internal IReadOnlyList<ChainLine> FinishLines { init => FinishDialog = ChainLine.ToDialog(value); }
    [JsonInclude, JsonPropertyName("_eventLevels")] internal IReadOnlyList<ChainLevel> ChainLevels { get; init; } = [];

    public ChestRewardSettings GetChestRewards() => new(Reward.Title, Reward.Rewards);

    /// <summary>The event as it is held at a moment, or was held last. Each time has a name of its own, so the player begins it anew.</summary>
    public GameEventModel At(long now) => Repeats ? Held(TimesUntil(now)) : this;

    /// <summary>Every time that the event was held, up to a moment.</summary>
    public IEnumerable<GameEventModel> Until(long now) => Repeats ? Enumerable.Range(0, TimesUntil(now) + 1).Select(Held) : [this];

    /// <summary>The event as it will be held next; one that never comes again stays as it is.</summary>
    public GameEventModel Next(long now) => now < StartDate || !Repeats ? this : Held(TimesUntil(now) + 1);

    /// <summary>The event with the levels and words that it has this time.</summary>
    public GameEventModel ThisTime => TimesHeld % 2 == 0 || SecondTime is not { } other ? this
        : this with { ChainLevels = other.Levels, StartLines = other.StartLines, FinishLines = other.FinishLines };

    private bool Repeats => IsYearly || RepeatDays > 0;

    private int TimesUntil(long now)
    {
        if (now < StartDate)
            return 0;
        if (!IsYearly)
            return (int)((now - StartDate) / (RepeatDays * Day));
        DateTime first = DateTime.UnixEpoch.AddSeconds(StartDate), moment = DateTime.UnixEpoch.AddSeconds(now);
        int years = moment.Year - first.Year;
        return first.AddYears(years) > moment ? years - 1 : years;
    }

    /// <summary>Events that depend on each other are held together.</summary>
    private GameEventModel Held(int time)
    {
        long later = IsYearly ? (long)(DateTime.UnixEpoch.AddSeconds(StartDate).AddYears(time) - DateTime.UnixEpoch.AddSeconds(StartDate)).TotalSeconds : (long)time * RepeatDays * Day;
        return this with
        {
            EventId = $"{EventId}_{time}",
            Series = EventId,
            DependencyEvent = DependencyEvent == "" ? "" : $"{DependencyEvent}_{time}",
            TimesHeld = time,
            StartDate = StartDate + later,
            EndDate = EndDate + later,
        };
    }

    private IEnumerable<string> LevelNames => ChainLevels.Select(static level => level.Name);

    /// <summary>The configuration lists the levels as they stand in the window, in pairs. The way through them winds: every second pair is played backwards.</summary>
    private static IEnumerable<string> InOrderOfPlay(IEnumerable<string> levels) => levels.Chunk(2).SelectMany(static (pair, index) => index % 2 == 0 ? pair : pair.Reverse());
}
