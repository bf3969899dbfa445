/*
 * Turns reports into JSON records and posts them to the configured address. SendDataToSarvikBI
 * chooses the action, name and result, Describe adds the device and the player's present state,
 * and PostData sends it without the caller waiting. A purchase with a price comes through twice:
 * as an ordinary report from Analytics, and as a Payment from PublisherEvents.
 */
using System.Globalization;
using System.Text;
using Quarrowfall.Player.Publishing;
using Quarrowfall.Player.Store;

namespace Quarrowfall.Player.Reports;

/// <summary>
/// Records of what the player does, for whoever operates the game: when the town opens, what is paid, and how it is played.
/// Nothing leaves the machine unless an address is set; and then the player is only a random number.
/// </summary>
public static class OperatorRecords
{
    /// <summary>
    /// Serves both as the subcategory and as the key of the table within, so a caller has to use it
    /// for both.
    /// </summary>
    internal const string Payment = nameof(Payment);

    /// <summary>Seconds that a record may take. One that doesn't arrive is lost.</summary>
    private const float LongestPost = 3;

    /// <summary>Where the records go; empty for nowhere.</summary>
    private static string biURL => ServiceConfig.Current.Reports;

    /// <summary>
    /// Also decides what Paid reports as the order's status.
    /// </summary>
    internal static bool IsOfficiallyVersion => Services.Publisher.Channel != "NULL";

    /// <summary>
    /// Level "17" in Match3Events becomes levelID "17", with what happened there as levelValue.
    /// </summary>
    internal static void SendDataToSarvikBI(string category, string subCategory, Table attributes)
    {
        if (biURL == "")
            return;
        (string action, string name, Table result) = subCategory switch
        {
            nameof(Analytics.CityEventCategory.InitGameState) => ("login", "enter_game", attributes),
            Payment => ("payment", "shop_buy", Paid(attributes.Inner(Payment)!)),
            _ when category == nameof(Analytics.AnalyticsCategory.Match3Events) =>
                ("gameplay", category, new() { ["levelID"] = subCategory, ["levelValue"] = attributes[subCategory] }),
            _ => ("gameplay", category, attributes),
        };
        string record = JsonHelper.Write(Describe(action, name, result));
        Log.Info($"====>>SendDataToSarvikBI: {record}");
        // Without a network the record is only in the log; it isn't kept for a later attempt.
        if (Device.IsNetworkReachable)
            PostData(action, Convert.ToBase64String(Encoding.UTF8.GetBytes(record)));
    }

    /// <summary>
    /// The amounts are read when the record is made, and lives are -1 while they don't count.
    /// </summary>
    private static Table Describe(string action, string name, Table result) => new()
    {
        ["dt"] = GameClock.Current.Now.ToString("yyyy-MM-dd HH:mm:ss", CultureInfo.InvariantCulture),
        ["action"] = action,
        ["game"] = "Thornveil",
        ["ver"] = Device.GameVersion,
        ["server"] = "CN",
        ["serverip"] = Services.Server.Address,
        ["deviceid"] = Device.Id,
        ["uid"] = Device.Id,
        ["channel"] = Services.Publisher.Channel,
        ["roleid"] = Device.Id,
        ["role_info"] = new Table
        {
            ["premiumCoin"] = State.Player.PremiumCurrency.ToString(CultureInfo.InvariantCulture),
            ["gameCoin"] = State.Player.GameCurrency.ToString(CultureInfo.InvariantCulture),
            ["lives"] = CityReports.Lives,
            ["level"] = State.Player.Level,
        },
        ["ua"] = Device.Model,
        ["action_name"] = name,
        ["action_result"] = result,
    };

    /// <summary>
    /// Expects the flat table that SendAppsflyerPayment builds, so its key names must stay the same
    /// in both places. On channel "NULL" a payment with Status "Success" is still told as
    /// order_status "9" and if_suc 0.
    /// </summary>
    private static Table Paid(Table payment) => new()
    {
        ["item_id"] = payment["af_GameIapName"],
        ["item_name"] = CoinsSettings.Instance.GetModelById(payment.Text("af_GameIapName"))?.Name ?? "",
        ["item_count"] = 1,
        ["money_type"] = "¥",
        ["item_order_id"] = SarvikAdapter.LastOrderNo,
        ["leve_progress"] = State.Player.Level.ToString(CultureInfo.InvariantCulture),
        ["money_paid"] = payment.Int("af_revenue"),
        ["order_status"] = IsOfficiallyVersion ? payment["Status"] : "9",
        ["if_suc"] = IsOfficiallyVersion && payment.Text("Status") == "Success" ? 1 : 0,
    };

    /// <summary>
    /// Nobody can await this, so the outcome shows only in the log.
    /// </summary>
    private static async void PostData(string action, string data)
    {
        HttpCall answer = await Http.PostForm(biURL, [new("action", action), new("data", data)], LongestPost);
        if (answer.Error == "")
            Log.Info("Form upload complete!");
        else
            Log.Warning($"A record doesn't reach the operator: {answer.Error} | {answer.Status}");
    }
}
