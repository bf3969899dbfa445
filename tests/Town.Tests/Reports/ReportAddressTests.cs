using System.Collections.Concurrent;
using System.Net;
using System.Text;
using Game;
using Quarrowfall.Engine.Hosting;
using Quarrowfall.Engine.Net;
using Quarrowfall.Kit.Storage;
using Quarrowfall.Player.Reports;
using Quarrowfall.Player.Store;

namespace Quarrowfall.Town.Tests.Reports;

/// <summary>What others than the player get to read of the reports.</summary>
public sealed class ReportAddressTests : IDisposable
{
    private readonly DataFolder folder = new();
    private readonly HeadlessHost host;
    private readonly Wire wire = new();
    private readonly Publisher publisher = new();

    public ReportAddressTests()
    {
        host = new(folder.Path);
        Http.Use(wire);
    }

    public void Dispose()
    {
        Http.Use(null);
        host.Dispose();
        folder.Dispose();
    }

    private static void Buy(string status) => Analytics.SendMatch3Analytic("loc00q01_1", new()
    {
        ["BuyPremiumCoinM3"] = new Table { ["AppPurchaseSKU"] = "coins_1", ["AppPurchasePrice"] = 6, ["Status"] = status },
    });

    private static Table Read(string post) => (Table)JsonHelper.Parse(Encoding.UTF8.GetString(Convert.FromBase64String(post[(post.IndexOf("&data=", StringComparison.Ordinal) + 6)..])))!;

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void NothingLeavesTheMachineUnlessAnAddressIsSet(bool isSet)
    {
        if (isSet)
            File.WriteAllText(Path.Combine(folder.Path, ServiceConfig.FileName), """{"reports": "https://operator.example/records"}""");
        State.Player.Name = "Annabelle";
        Buy("Success");
        CityReports.StateLoaded();

        // When a later request has gone out, whatever was reported before is on its way, too.
        const string last = "last";
        int expected = isSet ? 3 : 0;
        Assert.True(Http.Post("https://operator.example/", Encoding.UTF8.GetBytes(last)).Wait(20));
        Assert.True(SpinWait.SpinUntil(() => wire.Posts.Count > expected, TimeSpan.FromSeconds(20)));
        Table[] records = [.. wire.Posts.Where(static post => post != last).Select(Read)];
        Assert.Equal(expected, records.Length);
        if (!isSet)
            return;
        Assert.Equal(["enter_game", "Match3Events", "shop_buy"], records.Select(static record => record.Text("action_name")).Order(StringComparer.OrdinalIgnoreCase));
        Assert.Equal((6, "Success", 1), records.Select(static record => record.Inner("action_result")!).Where(static result => result.ContainsKey("item_id"))
            .Select(static paid => (paid.Int("money_paid"), paid.Text("order_status"), paid.Int("if_suc"))).Single());
        Assert.DoesNotContain(records, static record => JsonHelper.Write(record) is var text && (text.Contains("Annabelle", StringComparison.Ordinal) || text.Contains(Device.Secret, StringComparison.Ordinal)));
    }

    /// <summary>What is counted comes besides as a flat event, whose values are texts.</summary>
    [Fact]
    public void ThePublisherHearsEachReportAndWhatFollowsFromIt()
    {
        Services.Publisher = publisher;
        Analytics.SendMatch3Analytic("L", new() { ["StartGame"] = new Table { ["LevelSessionID"] = "s", ["StartBonuses"] = new Table { ["First"] = 1 }, ["Lives"] = 5 } });
        Analytics.SendMatch3Analytic("L", new() { ["FailGame_2"] = new Table { ["LevelSessionID"] = "s", ["InGameBonuses"] = new Table { ["Hammer"] = 3 }, ["BuyStepsCount"] = 2 } });
        Analytics.SendTutorialAnalytic("30", "10");
        CityReports.DustBought(new DustPack("", 5, 1, "icon"), isPaid: false);
        Buy("Fail");
        Assert.Equal(
        [
            "Original_Match3Events", "QX_Tvl_StartGame", "Original_Match3Events", "QX_Tvl_FailGame", "Original_Tutorial", "QX_Tvl_Tutorial",
            "Original_CityEvent", "QX_Tvl_BuyDust", "Original_Match3Events", "QX_Tvl_BuyPremiumCoin",
        ], publisher.Heard.Select(static report => report.Name));
        Assert.Equal("""{"LevelID":"L","LevelSessionID":"s","StartBonusesFirst":"1","Lives":"5","Detail":"{\u0022L\u0022:{\u0022StartBonuses\u0022:{\u0022First\u0022:1}}}"}""", JsonHelper.Write(publisher.Heard[1].Values));
        Assert.Equal(("FailGame_2", "3", "2"), publisher.Heard[3].Values is var lost ? (lost.Text("FailCounter"), lost.Text("Hammer"), lost.Text("BuyStepsCount")) : default);
        Table paid = publisher.Heard[^1].Values;
        Assert.Equal(("6", "Fail", "False"), (paid.Text("af_revenue"), paid.Text("Status"), paid.Text("IsOfficiallyOrder")));
        Assert.Equal("""{"af_currency":"RMB","af_revenue":"6","af_quantity":"1","coins_1":"","af_GameIapName":"coins_1","Status":"Fail"}""", paid.Text("Detail"));

        // Who takes part in a test is counted apart, by the test's name.
        publisher.Heard.Clear();
        ABTestingData.AddUserData(ABTestingData.FilterType.AbTestId, "7");
        ABTestingData.AddUserData(ABTestingData.FilterType.AbTestName, "harder");
        Analytics.SendMatch3Analytic("L", new() { ["StartGame"] = new Table { ["LevelSessionID"] = "s" } });
        Buy("Success");
        Assert.Equal(["Original_harder", "Original_harder", "QX_Tvl_BuyPremiumCoin"], publisher.Heard.Select(static report => report.Name));
    }

    /// <summary>Everything that the game sends to anybody.</summary>
    private sealed class Wire : HttpMessageHandler
    {
        public ConcurrentQueue<string> Posts { get; } = [];

        protected override async Task<HttpResponseMessage> SendAsync(HttpRequestMessage request, CancellationToken cancel)
        {
            Posts.Enqueue(WebUtility.UrlDecode(await request.Content!.ReadAsStringAsync(cancel)));
            return new(HttpStatusCode.OK);
        }
    }

    private sealed class Publisher : IPublisher
    {
        public List<(string Name, Table Values)> Heard { get; } = [];

        public string Channel => "NULL";
        public bool IsThere => true;
        public bool ChecksOrders => false;
        public Task<bool> Login() => Task.FromResult(true);
        public Task<int> Pay(Coins.Item product, Func<string, bool> numbered) => Task.FromResult(PaymentCode.Failed);
        public Task<int> CheckPay(string orderNo) => Task.FromResult(PaymentCode.Failed);
        public Task<bool> PlayVideo(string place) => Task.FromResult(false);
        public Task<bool> Share(string text, string picture) => Task.FromResult(false);
        public void Report(string name, Table values) => Heard.Add((name, values));
    }
}
