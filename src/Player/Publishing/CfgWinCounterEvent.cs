using System.Globalization;
using System.Text.Json.Serialization;
using Quarrowfall.Player.Store;

namespace Quarrowfall.Player.Publishing;

/// <summary>What the wins bring on the days on which they are counted, and when those days are as long as no server tells it.</summary>
public sealed class CfgWinCounterEvent : BaseGameConfig
{
    private DateTime first;
    private int days, repeatDays;

    public static CfgWinCounterEvent Instance => Load<CfgWinCounterEvent>();

    /// <summary>By the number of wins.</summary>
    public IReadOnlyDictionary<int, IReadOnlyList<Reward>> Rewards { get; private set; } = new Dictionary<int, IReadOnlyList<Reward>>();

    /// <summary>The last one that has begun by the game's own calendar.</summary>
    internal WinCounterEvent At(DateTime now)
    {
        DateTime open = first.AddDays(Math.Floor(Math.Max((now - first).TotalDays, 0) / repeatDays) * repeatDays);
        return new(open, open.AddDays(days));
    }

    /// <summary>For developers: wins are counted from today on.</summary>
    public void HoldNow() => first = GameClock.Current.Now.Date;

    protected override string GetName() => "CfgWinCounterEvent";

    private sealed record Calendar([property: JsonPropertyName("first")] string First, [property: JsonPropertyName("days")] int Days, [property: JsonPropertyName("repeatDays")] int RepeatDays);

    protected override void ParseJsonData(string json)
    {
        // The rewards stand beside the calendar, under the numbers of wins that bring them.
        Dictionary<string, Table> entries = ConfigReader.Read<Dictionary<string, Table>>(json);
        if (!entries.Remove("calendar", out Table? dates))
            throw new InvalidDataException("There is no calendar.");
        Calendar calendar = ConfigReader.Read<Calendar>(dates);
        if (calendar.Days <= 0 || calendar.RepeatDays < calendar.Days)
            throw new InvalidDataException("The calendar's days have to be over before they come again.");
        (first, days, repeatDays) = (RegionalTime.Read(calendar.First), calendar.Days, calendar.RepeatDays);
        Rewards = entries.ToDictionary(static entry => int.Parse(entry.Key, CultureInfo.InvariantCulture), static entry => ConfigReader.Read<Coins.Item.Reward>(entry.Value).All);
    }
}
