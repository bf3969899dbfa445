using Quarrowfall.Player.Rewards;
using Quests;

namespace Quarrowfall.Town.LiveOps.Events;

/// <summary>A feast of the town with levels of its own, which lasts for some days.</summary>
/// <param name="EventId">What the player has done in it is kept under this name.</param>
public sealed record GameEventModel(string EventId) : ILevelChain
{
    private const int Day = 24 * 3600;

    public GameEventType Type { get; init; }

    /// <summary>The end of its icon's name.</summary>
    public string ResourceId { get; init; } = "";

    /// <summary>The event that has to be finished before, and the quest that has to be won; the first may be empty.</summary>
    public string DependencyEvent { get; init; } = "";
    public string StartQuestId { get; init; } = "";

    // Seconds since 1970 as the player's own clock shows them, so that it begins everywhere in the morning.
    public long StartDate { get; init; }
    public long EndDate { get; init; }

    /// <summary>Called by a developer: the player's story doesn't matter.</summary>
    public bool IsForced { get; init; }

    /// <summary>It comes again after so many days; 0 for never.</summary>
    public int RepeatDays { get; init; }

    /// <summary>It comes again on the same day of each year.</summary>
    public bool IsYearly { get; init; }

    /// <summary>Who has finished it may begin anew while it lasts; with the second also the events before it, on which it depends.</summary>
    public bool ClearEventProgress { get; init; }
    public bool ClearDependentEventProgress { get; init; }

    /// <summary>The names that it had when it was held before.</summary>
    public IEnumerable<string> EarlierIds => Enumerable.Range(0, TimesHeld).Select(time => $"{Series}_{time}");

    private string Series { get; init; } = EventId;
    private int TimesHeld { get; init; }

    public CitizenName Character { get; init; }
    public IReadOnlyList<string> Levels { get; init; } = [];

    /// <summary>The boxes that some levels bring, by the levels.</summary>
    public IReadOnlyDictionary<string, string> LutBoxes { get; init; } = new Dictionary<string, string>();
    public EventReward Reward { get; init; } = new();

    // Terms, or texts as they stand.
    public string TitleText { get; init; } = "";
    public string HeadlineText { get; init; } = "";
    public string DescriptionText { get; init; } = "";

    public DialogDescription StartDialog { get; init; } = DialogDescription.Empty;
    public DialogDescription FinishDialog { get; init; } = DialogDescription.Empty;

    public ChestRewardSettings GetChestRewards() => Reward.GetChestRewards();

    /// <summary>The event as it is held at a moment, or was held last. Each time has a name of its own, so the player begins it anew.</summary>
    public GameEventModel At(long now) => Repeats ? Held(TimesUntil(now)) : this;

    /// <summary>The event as it will be held next; one that never comes again stays as it is.</summary>
    public GameEventModel Next(long now) => now < StartDate || !Repeats ? this : Held(TimesUntil(now) + 1);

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
            DependencyEvent = DependencyEvent == "" ? "" : $"{DependencyEvent}_{time}",
            TimesHeld = time,
            StartDate = StartDate + later,
            EndDate = EndDate + later,
        };
    }

    internal static GameEventModel From(Table json)
    {
        Table texts = json.Inner("_eventWindowLocalization") ?? [];
        Table[] levels = [.. json.List("_eventLevels").Cast<Table>()];
        GameEventType type = json.Choice<GameEventType>("_eventType");
        string[] names = [.. levels.Select(static level => level.Text("_levelName"))];
        return new(json.Text("_eventId"))
        {
            Type = type,
            ResourceId = json.Text("_resourceId"),
            DependencyEvent = json.Text("_dependencyEvent"),
            StartQuestId = json.Text("_startQuestId"),
            StartDate = json.Int("_startDate"),
            EndDate = json.Int("_endDate"),
            RepeatDays = json.Int("_repeatDays"),
            IsYearly = json.Bool("_isYearly"),
            ClearEventProgress = json.Bool("_clearEventProgress"),
            ClearDependentEventProgress = json.Bool("_clearDependentEventProgress"),
            Character = json.Choice<CitizenName>("_character"),
            Levels = type == GameEventType.HappyNewYear ? names : InOrderOfPlay(names),
            LutBoxes = levels.Where(static level => level.Text("_levelRewardLutBox") != "").ToDictionary(static level => level.Text("_levelName"), static level => level.Text("_levelRewardLutBox")),
            Reward = EventReward.From(json.Inner("_eventReward") ?? []),
            TitleText = texts.Text("_titleText"),
            HeadlineText = texts.Text("_headlineText"),
            DescriptionText = texts.Text("_descriptionText"),
            StartDialog = DialogDescription.FromLines(json.List("_eventDialog")),
            FinishDialog = DialogDescription.FromLines(json.List("_finishDialog")),
        };
    }

    /// <summary>The configuration lists the levels as they stand in the window, in pairs. The way through them winds: every second pair is played backwards.</summary>
    private static string[] InOrderOfPlay(string[] levels) => [.. levels.Chunk(2).SelectMany(static (pair, index) => index % 2 == 0 ? pair : pair.Reverse())];
}
