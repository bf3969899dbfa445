/*
 * Holds the player's daily counts, login totals and open orders as one JSON text in the game
 * state. Reading parses that text afresh and then sets to zero those daily counts whose last time
 * isn't today. Each writing method passes a function to Change, which applies it to that same view
 * and stores the whole record again. Nothing is cached here, so separate instances over one state
 * see each other's changes.
 */
using System.Text.Json;
using System.Text.Json.Serialization;

namespace Quarrowfall.Player.Publishing;

/// <summary>The player's <see cref="UserBehaviorInfo"/> in the save, where it is one text.</summary>
public sealed class UserBehavior(GameState player)
{
    private const string Key = "UserBehaviorInfo";

    /// <summary>
    /// Reading and writing must share these options: with another naming policy the saved names
    /// would no longer match, and their values would fall back to the defaults.
    /// </summary>
    private static readonly JsonSerializerOptions Form = new() { PropertyNamingPolicy = JsonNamingPolicy.CamelCase, Converters = { new TimeConverter() } };

    /// <summary>As it stands today. One that can't be read begins anew.</summary>
    public UserBehaviorInfo Info => Read().At(GameClock.Current);

    /// <summary>Changes it, and saves it with whatever else the player's state is being given.</summary>
    /// <inheritdoc cref="Prefs.Data.Save" path="/returns"/>
    public bool Change(Func<UserBehaviorInfo, UserBehaviorInfo> change) => player.SaveTogether(() =>
    {
        // Starts from today's view, not the raw text: 3 shares from yesterday are read as 0, so
        // one more is saved as 1.
        player.Set(Key, JsonSerializer.Serialize(change(Info), Form));
        player.Save();
    });

    /// <summary>The game was started.</summary>
    public void CountStart() => Change(static info => info with
    {
        LastLoginTime = GameClock.Current.Now,
        DailyLoginAmount = info.DailyLoginAmount + 1,
        TotalLoginAmount = info.TotalLoginAmount + (info.DailyLoginAmount == 0 ? 1 : 0),
    });

    /// <summary>
    /// The time has to move with the count, because At drops a count whose time isn't today.
    /// </summary>
    public void CountShare() => Change(static info => info with { LastShareTime = GameClock.Current.Now, DailyShareAmount = info.DailyShareAmount + 1 });

    public int VideosToday(string place) => Info.DailyRewardAdAmounts.GetValueOrDefault(place);

    /// <summary>A film was watched to its end.</summary>
    public void CountVideo(string place) => Change(info => info with
    {
        LastRewardAdTime = GameClock.Current.Now,
        DailyRewardAdAmounts = new Dictionary<string, int>(info.DailyRewardAdAmounts) { [place] = info.DailyRewardAdAmounts.GetValueOrDefault(place) + 1 },
    });

    public bool HasUncheckOrder(string orderNo) => Info.UncheckPayOrders.Any(order => order.OrderNo == orderNo);

    /// <inheritdoc cref="Prefs.Data.Save" path="/returns"/>
    public bool AddUncheckOrder(UncheckPayOrder order) => Change(info => info with { UncheckPayOrders = [.. info.UncheckPayOrders, order] });

    public void RemoveUncheckOrder(string orderNo) => Change(info => info with { UncheckPayOrders = [.. info.UncheckPayOrders.Where(order => order.OrderNo != orderNo)] });

    private UserBehaviorInfo Read()
    {
        if (player.Get(Key, "") is not { Length: > 0 } saved)
            return new();
        try
        {
            // The JSON text "null" is valid but gives no object, hence the fallback.
            return JsonSerializer.Deserialize<UserBehaviorInfo>(saved, Form) ?? new();
        }
        catch (JsonException error)
        {
            // Reading doesn't replace the broken text; the next Change does.
            Log.Error($"The record of shares, films and orders can't be read and begins anew: {error.Message}");
            return new();
        }
    }

    private sealed class TimeConverter : JsonConverter<DateTime>
    {
        public override DateTime Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options) => RegionalTime.Read(reader.GetString());

        public override void Write(Utf8JsonWriter writer, DateTime value, JsonSerializerOptions options) => writer.WriteStringValue(RegionalTime.Write(value));
    }
}
