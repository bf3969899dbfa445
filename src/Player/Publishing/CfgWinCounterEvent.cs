using System.Globalization;
using Quarrowfall.Player.Store;

namespace Quarrowfall.Player.Publishing;

/// <summary>What the wins bring on the days on which they are counted, and when those days are as long as no server tells it.</summary>
public sealed class CfgWinCounterEvent : BaseGameConfig
{
    private DateTime first;
    private int days, repeatDays;

    public static CfgWinCounterEvent Instance => Load<CfgWinCounterEvent>();

    /// <summary>By the number of wins.</summary>
    public IReadOnlyDictionary<int, Coins.Item.Reward> Rewards { get; private set; } = new Dictionary<int, Coins.Item.Reward>();

    /// <summary>The last one that has begun by the game's own calendar.</summary>
    internal WinCounterEvent At(DateTime now)
    {
        DateTime open = first.AddDays(Math.Floor(Math.Max((now - first).TotalDays, 0) / repeatDays) * repeatDays);
        return new(open, open.AddDays(days));
    }

    /// <summary>For developers: wins are counted from today on.</summary>
    public void HoldNow() => first = StandardTime.Now.Date;

    protected override string GetName() => "CfgWinCounterEvent";

    protected override void ParseJsonData(Table json)
    {
        Table calendar = json.Inner("calendar") ?? throw new InvalidDataException("There is no calendar.");
        (first, days, repeatDays) = (RegionalTime.Read(calendar.Text("first")), calendar.Int("days"), calendar.Int("repeatDays"));
        if (days <= 0 || repeatDays < days)
            throw new InvalidDataException("The calendar's days have to be over before they come again.");
        Rewards = json.Where(static entry => entry.Key is not "calendar").ToDictionary(static entry => int.Parse((string)entry.Key, CultureInfo.InvariantCulture), static entry => Coins.Item.Reward.Read((Table)entry.Value!));
    }
}
