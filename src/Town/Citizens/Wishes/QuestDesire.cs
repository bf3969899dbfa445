namespace Citizens;

/// <summary>How far a wish is. Saves hold the numbers.</summary>
public enum CharacterDesireState
{
    Closed = 0,

    /// <summary>The quest is done, and the wish ripens.</summary>
    OnTimer = 1,

    /// <summary>Others have to be fulfilled first.</summary>
    Queued = 2,
    Active = 3,

    /// <summary>All is done, and the reward waits.</summary>
    Satisfied = 4,
    Rewarded = 5,

    /// <summary>Nothing that was wished for could be had.</summary>
    Missed = 6,
    Canceled = 7,
}

/// <summary>What somebody wishes for some time after a quest. Saves hold it whole, so that a new version of the game doesn't take it back.</summary>
public abstract class QuestDesire
{
    /// <summary>The quest that wakes it. There is one for each quest at most.</summary>
    public abstract string QuestId { get; init; }
    public abstract CitizenName Character { get; init; }

    /// <summary>Seconds from the quest to the wish.</summary>
    [JsonInclude, JsonPropertyName("timeout")] public int Timeout { get; private set; }

    /// <summary>On the game's clock, which doesn't stand still while nobody plays.</summary>
    [JsonInclude, JsonPropertyName("timerstart")] public double TimerStartTime { get; private set; }
    [JsonInclude, JsonPropertyName("timerfinal")] public double TimerEndTime { get; private set; }
    [JsonInclude, JsonPropertyName("state")] public CharacterDesireState State { get; internal set; }

    internal void StartTimer(double now)
    {
        (TimerStartTime, TimerEndTime) = (now, now + Timeout);
        State = CharacterDesireState.OnTimer;
    }

    /// <summary>For developers, who don't want to wait.</summary>
    internal void EndTimer(double now) => TimerEndTime = Math.Min(TimerEndTime, now);
}
