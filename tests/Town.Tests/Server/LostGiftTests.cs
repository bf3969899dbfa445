using System.Text;
using Game;
using Quarrowfall.Engine.Hosting;
using Quarrowfall.Kit.Storage;
using Quarrowfall.Player.Rewards;
using Quarrowfall.Player.Store;
using Quarrowfall.Server;
using Quarrowfall.Town.LiveOps.Mails;

namespace Quarrowfall.Town.Tests.Server;

/// <summary>The server has counted a gift as taken, and its answer gets lost.</summary>
public sealed class LostGiftTests : ServerStand
{
    private double? heard = 0;

    public LostGiftTests()
    {
        ServerMethods server = new(new(Path.Combine(Device.DataFolder, "server")));
        Answers["get_gift_info"] = request => Encoding.UTF8.GetString(server.Answer(new(request.Method, request.Query, Encoding.ASCII.GetBytes($"code={request.Form["code"]}&attempt={request.Form["attempt"]}"))));
        Answers["get_bonus_resource"] = _ => """{"complete":1, "resources":[{"is_active":0, "bonus_count":70, "bonus_type":"premium currency", "create_bonus_at":"a"}]}""";
        Answers["activate_bonus_resource"] = _ =>
        {
            Answers["get_bonus_resource"] = static _ => """{"complete":1, "resources":[]}""";
            return """{"complete":1}""";
        };
        OpenTown.Start(Host);
    }

    protected override double? Cut(Request request) => request.Method is "get_gift_info" or "activate_bonus_resource" ? heard : null;

    private Coins.Item.Reward? Redeem()
    {
        Coins.Item.Reward? reward = null;
        Assert.Null(ErrorOf(async () => reward = await Server.Redeem("WELCOME")));
        return reward;
    }

    /// <param name="part">So much of the answer comes.</param>
    [Theory]
    [InlineData(0)]
    [InlineData(0.5)]
    public void ACodeThatIsTypedAgainBringsItsGiftOnce(double part)
    {
        heard = part;
        int coins = State.Player.PremiumCurrency;
        Assert.NotNull(ErrorOf(() => Server.Redeem("WELCOME")));
        heard = null;
        Assert.Equal(50, Redeem()?.coin_icon);
        Assert.Null(Redeem());
        Assert.Equal(coins + 50, State.Player.PremiumCurrency);
    }

    /// <summary>A full disk, or another program that holds the file.</summary>
    [Fact]
    public void WhatCantBeSavedIsntAskedFor()
    {
        heard = null;
        int coins = State.Player.PremiumCurrency;
        Answers["get_bonus_resource"] = static _ => """{"complete":1, "resources":[{"is_active":0, "bonus_count":70, "bonus_type":"premium currency", "create_bonus_at":"b"}]}""";
        string held = Path.Combine(Device.DataFolder, "prefs-gamestate.txt.new");
        Directory.CreateDirectory(held);
        Assert.Equal(typeof(NothingSavedException), ErrorOf(() => Server.Redeem("WELCOME")));
        Assert.Null(ErrorOf(Server.CheckAddBonusResources));
        Assert.Empty(HeardBy("get_gift_info"));
        Assert.DoesNotContain(HeardBy("activate_bonus_resource"), static request => (string)request.Query["create_at_bonus"]! == "b");

        Directory.Delete(held);
        Assert.Equal(50, Redeem()?.coin_icon);
        Assert.Equal(coins + 50, State.Player.PremiumCurrency);
    }

    /// <summary>The town has come to another device, or the device has lost its own id; and whoever visits it mustn't learn the code.</summary>
    [Fact]
    public void ACodePaysTheSameTownOnlyOnce()
    {
        heard = null;
        Assert.NotNull(Redeem());
        int coins = State.Player.PremiumCurrency;
        State.Player.ChangeId();
        State.Reload();
        State.Player.Synchronized = true;
        Assert.Null(Redeem());
        Assert.Equal(coins, State.Player.PremiumCurrency);
        Assert.DoesNotContain("WELCOME", Encoding.Latin1.GetString(BinMsg.Encode(State.Player.TakeSnapshot())), StringComparison.Ordinal);
    }

    [Fact]
    public void WhatHadNoAnswerComesAsMailsAtTheNextStart()
    {
        int coins = State.Player.PremiumCurrency;
        Assert.NotNull(ErrorOf(() => Server.Redeem("WELCOME")));
        Assert.Null(ErrorOf(Server.CheckAddBonusResources));
        Assert.Empty(new GameMails(State.Player).Mails);
        heard = null;
        for (int start = 0; start < 2; start++)
            Assert.Null(ErrorOf(Server.CheckAddBonusResources));
        Assert.Equal([RewardName.coin, RewardName.dust, RewardName.Bonus_sladge, RewardName.coin], new GameMails(State.Player).Mails.Select(static mail => mail.Present().Name));
        Do(static () => new GameMails(State.Player).TakeAll());
        Assert.Equal(coins + 120, State.Player.PremiumCurrency);
    }

    /// <summary>The server has counted the present, but its answer says neither yes nor no.</summary>
    [Fact]
    public void APresentIsAskedForUntilTheServerSaysThatItIsThePlayers()
    {
        heard = null;
        Func<Request, string?> takes = Answers["activate_bonus_resource"];
        Answers["activate_bonus_resource"] = request => takes(request) is null ? null : "{}";
        Assert.Null(ErrorOf(Server.CheckAddBonusResources));
        Assert.Empty(new GameMails(State.Player).Mails);
        Answers["activate_bonus_resource"] = takes;
        for (int start = 0; start < 2; start++)
            Assert.Null(ErrorOf(Server.CheckAddBonusResources));
        Assert.Single(new GameMails(State.Player).Mails);
    }

    /// <summary>The player comes home from a visit while the first question is still open.</summary>
    [Fact]
    public void PresentsAreFetchedOneAfterTheOtherAndNoneWaitsForARefusedOne()
    {
        heard = null;
        Assert.Null(ErrorOf(Server.CheckAddBonusResources));
        int asked = HeardBy("get_bonus_resource").Length, had = new GameMails(State.Player).Mails.Count;
        Answers["get_bonus_resource"] = static _ => """
            {"complete":1, "resources":[
                {"is_active":0, "bonus_count":1, "bonus_type":"life", "create_bonus_at":"refused"},
                {"is_active":0, "bonus_count":70, "bonus_type":"premium currency", "create_bonus_at":"a"}]}
            """;
        Answers["activate_bonus_resource"] = static request => (string)request.Query["create_at_bonus"]! == "refused" ? """{"error":"it is gone"}""" : """{"complete":1}""";
        for (int start = 1; start <= 2; start++)
        {
            Assert.Null(ErrorOf(() => Task.WhenAll(Server.CheckAddBonusResources(), Server.CheckAddBonusResources())));
            Assert.Equal((asked + start, had + start), (HeardBy("get_bonus_resource").Length, new GameMails(State.Player).Mails.Count));
        }
    }

    /// <summary>By a server's mistake.</summary>
    [Fact]
    public void AGiftThatCantBeIsRefusedAndTooMuchIsOnlyMuch()
    {
        heard = null;
        Answers["get_gift_info"] = static _ => """{"errcode":0, "res":{"coin_icon":2147483647}}""";
        int coins = State.Player.PremiumCurrency;
        Assert.NotNull(ErrorOf(() => Server.Redeem("WELCOME")));
        Answers["get_gift_info"] = static _ => "{}";
        Assert.NotNull(ErrorOf(() => Server.Redeem("WELCOME")));
        Assert.Equal(coins, State.Player.PremiumCurrency);

        foreach (RewardName kind in (RewardName[])[RewardName.coin, RewardName.dust, RewardName.heart, RewardName.heart_infinite, RewardName.Bonus_sladge, RewardName.Bonus_001])
            for (int time = 0; time < 2; time++)
                Do(() => new Reward(kind, int.MaxValue).Give());
        Assert.Equal((Amount.Most, Amount.Most, Amount.Most, Amount.Most), (State.Player.PremiumCurrency, State.Player.GameCurrency, State.Player.BombBonusCount, State.Player.GetStartingBonusCount(0)));
        Assert.Equal((5, true), (State.Player.Energy.GetCurrentEnergy(), State.Player.Energy.TimeLeftToZero() > Amount.Most / 2));
    }
}
