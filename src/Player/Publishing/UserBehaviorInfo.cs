namespace Quarrowfall.Player.Publishing;

/// <summary>What the player does with what the publisher offers: today's shares and films, and the orders whose result isn't known yet.</summary>
public sealed record UserBehaviorInfo
{
    public DateTime LastShareTime { get; init; } = DateTime.UnixEpoch;
    public int DailyShareAmount { get; init; }

    public DateTime LastRewardAdTime { get; init; } = DateTime.UnixEpoch;

    /// <summary>Films watched today to their end, by the place where they were offered.</summary>
    public IReadOnlyDictionary<string, int> DailyRewardAdAmounts { get; init; } = new Dictionary<string, int>();

    public DateTime LastLoginTime { get; init; } = DateTime.UnixEpoch;

    /// <summary>Starts of the game today, and days with any.</summary>
    public int DailyLoginAmount { get; init; }
    public int TotalLoginAmount { get; init; }

    /// <summary>The event to which the counted wins belong.</summary>
    public DateTime WinCounterEventOpen { get; init; } = DateTime.UnixEpoch;
    public DateTime WinCounterEventClose { get; init; } = DateTime.UnixEpoch;
    public int WinCounter { get; init; }

    public IReadOnlyList<UncheckPayOrder> UncheckPayOrders { get; init; } = [];

    /// <summary>As it stands today: what is counted by the day begins anew with each.</summary>
    internal UserBehaviorInfo At(GameClock clock) => this with
    {
        DailyShareAmount = clock.DaysSince(LastShareTime) != 0 ? 0 : DailyShareAmount,
        DailyRewardAdAmounts = clock.DaysSince(LastRewardAdTime) != 0 ? new Dictionary<string, int>() : DailyRewardAdAmounts,
        DailyLoginAmount = clock.DaysSince(LastLoginTime) != 0 ? 0 : DailyLoginAmount,
    };
}

/// <summary>A payment that has a number, but no result yet.</summary>
/// <param name="IapID">The product.</param>
public sealed record UncheckPayOrder(string OrderNo, string IapID, DateTime Time);
