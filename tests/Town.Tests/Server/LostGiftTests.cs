using System.Text;
using Game;
using Quarrowfall.Kit.Storage;
using Quarrowfall.Player.Rewards;
using Quarrowfall.Player.Store;
using Quarrowfall.Server;
using Quarrowfall.Town.LiveOps.Mails;

namespace Quarrowfall.Town.Tests.Server;

/// <summary>The server has counted a gift as taken, and its answer gets lost.</summary>
public sealed class LostGiftTests : ServerStand
{
    private readonly DataFolder kept = new();
    private bool isAnswerLost = true;

    public LostGiftTests()
    {
        ServerMethods server = new(new(kept.Path));
        Answers["get_gift_info"] = request => Lose(server.Answer(new(request.Method, request.Query, Encoding.ASCII.GetBytes($"code={request.Form["code"]}&attempt={request.Form["attempt"]}"))));
        Answers["get_bonus_resource"] = _ => """{"complete":1, "resources":[{"is_active":0, "bonus_count":70, "bonus_type":"premium currency", "create_bonus_at":"a"}]}""";
        Answers["activate_bonus_resource"] = _ =>
        {
            Answers["get_bonus_resource"] = static _ => """{"complete":1, "resources":[]}""";
            return Lose("""{"complete":1}"""u8.ToArray());
        };
        OpenTown.Start(Host);
    }

    private string? Lose(byte[] answer) => isAnswerLost ? null : Encoding.UTF8.GetString(answer);

    private Coins.Item.Reward? Redeem()
    {
        Coins.Item.Reward? reward = null;
        Assert.Null(ErrorOf(async () => reward = await Server.Gifts.Redeem("WELCOME")));
        return reward;
    }

    [Fact]
    public void ACodeThatIsTypedAgainBringsItsGiftOnce()
    {
        int coins = State.Player.PremiumCurrency;
        Assert.NotNull(ErrorOf(() => Server.Gifts.Redeem("WELCOME")));
        isAnswerLost = false;
        Assert.Equal(50, Redeem()?.coin_icon);
        Assert.Null(Redeem());
        Assert.Equal(coins + 50, State.Player.PremiumCurrency);
    }

    [Fact]
    public void WhatHadNoAnswerComesAsMailsAtTheNextStart()
    {
        int coins = State.Player.PremiumCurrency;
        Assert.NotNull(ErrorOf(() => Server.Gifts.Redeem("WELCOME")));
        Assert.Null(ErrorOf(Server.CheckAddBonusResources));
        Assert.Empty(new GameMails(State.Player).Mails);
        isAnswerLost = false;
        for (int start = 0; start < 2; start++)
            Assert.Null(ErrorOf(Server.CheckAddBonusResources));
        Assert.Equal([RewardName.coin, RewardName.dust, RewardName.Bonus_sladge, RewardName.coin], new GameMails(State.Player).Mails.Select(static mail => mail.Present().Name));
        Do(static () => new GameMails(State.Player).TakeAll());
        Assert.Equal(coins + 120, State.Player.PremiumCurrency);
    }

    /// <summary>By a server's mistake.</summary>
    [Fact]
    public void AGiftThatCantBeIsRefusedAndTooMuchIsOnlyMuch()
    {
        isAnswerLost = false;
        Answers["get_gift_info"] = static _ => """{"errcode":0, "res":{"coin_icon":2147483647}}""";
        int coins = State.Player.PremiumCurrency;
        Assert.NotNull(ErrorOf(() => Server.Gifts.Redeem("WELCOME")));
        Assert.Equal(coins, State.Player.PremiumCurrency);

        foreach (RewardName kind in (RewardName[])[RewardName.coin, RewardName.dust, RewardName.heart, RewardName.heart_infinite, RewardName.Bonus_sladge, RewardName.Bonus_001])
            for (int time = 0; time < 2; time++)
                Do(() => new Reward(kind, int.MaxValue).Give());
        Assert.Equal((Amount.Most, Amount.Most, Amount.Most, Amount.Most), (State.Player.PremiumCurrency, State.Player.GameCurrency, State.Player.BombBonusCount, State.Player.GetStartingBonusCount(0)));
        Assert.Equal((5, true), (State.Player.Energy.GetCurrentEnergy(), State.Player.Energy.TimeLeftToZero() > Amount.Most / 2));
    }
}
