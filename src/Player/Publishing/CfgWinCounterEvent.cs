using System.Text.Json.Serialization;
using Quarrowfall.Player.Store;

namespace Quarrowfall.Player.Publishing;

/// <summary>What the wins bring on the days on which they are counted, and when those days are as long as no server tells it.</summary>
public sealed class CfgWinCounterEvent : BaseGameConfig
{
    private DateTime first;
    private int days, repeatDays;

    public static CfgWinCounterEvent Instance => Load<CfgWinCounterEvent>();

    /// <summary>By the number of wins. A milestone that the configuration doesn't name brings nothing.</summary>
    public IReadOnlyDictionary<int, IReadOnlyList<Reward>> Rewards { get; private set; } = new Dictionary<int, IReadOnlyList<Reward>>();

    /// <summary>The last one that has begun by the game's own calendar; null where the configuration has none.</summary>
    internal WinCounterEvent? At(DateTime now)
    {
        if (days == 0)
            return null;
        DateTime open = first.AddDays(Math.Floor(Math.Max((now - first).TotalDays, 0) / repeatDays) * repeatDays);
        return new(open, open.AddDays(days));
    }

    /// <summary>For developers: wins are counted from today on.</summary>
    public void HoldNow() => first = GameClock.Current.Now.Date;

    protected override string GetName() => "CfgWinCounterEvent";

    private sealed record Calendar([property: JsonPropertyName("first")] string First, [property: JsonPropertyName("days")] int Days, [property: JsonPropertyName("repeatDays")] int RepeatDays);

    private sealed record Form(
        [property: JsonPropertyName("calendar")] Calendar Calendar,
        [property: JsonPropertyName("2")] Coins.Item.Reward Second,
        [property: JsonPropertyName("10")] Coins.Item.Reward Tenth,
        [property: JsonPropertyName("20")] Coins.Item.Reward Last);

    protected override void ParseJsonData(string json)
    {
        Form form = ConfigReader.Read<Form>(json);
        Calendar calendar = form.Calendar;
        if (calendar.Days < 0 || calendar.RepeatDays < calendar.Days)
            throw new InvalidDataException("The calendar's days have to be over before they come again.");
        (first, days, repeatDays) = (RegionalTime.Read(calendar.First), calendar.Days, calendar.RepeatDays);
        if (ConfigReader.IsStrict && days > 0 && RegionalTime.Write(first) != calendar.First)
            throw new InvalidDataException($"\"{calendar.First}\" is no time like \"{RegionalTime.Write(first)}\".");
        Rewards = new Dictionary<int, IReadOnlyList<Reward>> { [2] = form.Second.All, [10] = form.Tenth.All, [WinCounterEvent.LastWin] = form.Last.All };
    }
}
