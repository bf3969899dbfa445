using System.Diagnostics;
using Game;
using Quarrowfall.Engine.Hosting;
using Quarrowfall.Kit.Storage;
using Quarrowfall.Player.Store;
using Quarrowfall.Server;
using Quarrowfall.Town.LiveOps.Events;
using Quarrowfall.Town.Server;

namespace Quarrowfall.Town.Tests.Server;

public sealed class ServerConfigTests
{
    /// <summary>The server has two configurations, a damaged one, and none of the others.</summary>
    [Fact]
    public void TheOperatorsConfigurationsCountWhereTheyCanBeRead()
    {
        using DataFolder folder = new();
        File.WriteAllText(Path.Combine(folder.Path, ServiceConfig.FileName), """{"configs": "server"}""");
        string serverFolder = Path.Combine(folder.Path, "server");
        ServerStore store = new(serverFolder);
        const string shop = """{"data": [{"index": 1, "dest": "one", "name": "store_coins_1", "type": 0, "pellp": 6, "rewards": {"coin_icon": 9}}]}""";
        store.Configs["default-coinssettings"] = Convert.ToBase64String(CompressData.Zip(shop));
        const string events = """{"Items": [{"_eventId": "picnic", "_startDate": 1, "_endDate": 2, "_eventLevels": [{"_levelName": "fair_1"}]}]}""";
        store.Configs["default_events"] = Convert.ToBase64String(CompressData.Zip(events));
        store.Configs["default-gamecurrency"] = Convert.ToBase64String([1, 0, 0, 0, 7, 7]);
        store.Save();
        using GameServer server = new(serverFolder, "", 41900);

        using HeadlessHost host = new(folder.Path);
        ServerIO.Connect(server.Address, "");
        Task? loading = null;
        host.World.Post(() => loading = Services.Server.LoadGameConfigs());
        for (Stopwatch time = Stopwatch.StartNew(); loading is not { IsCompleted: true }; Thread.Sleep(2))
        {
            Assert.True(time.Elapsed.TotalSeconds < 20);
            host.Step();
        }
        Assert.Null(loading.Exception);
        Assert.Equal(["one"], CoinsSettings.Instance.Products.Select(static product => product.Id));
        Assert.Equal(["picnic"], GameEventsConfig.Instance.Events.Select(static known => known.EventId));
        Assert.NotEmpty(GameCurrencyConfig.Instance.Packs);
    }
}
