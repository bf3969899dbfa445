using Game;
using Quarrowfall.Engine.Scenes;
using Quarrowfall.Engine.Ui;
using Quarrowfall.Kit.Windows;
using Quarrowfall.Player.Publishing;
using Quarrowfall.Player.Store;

namespace Quarrowfall.Town.Tests.Ui;

/// <summary>Selling in the running game.</summary>
public sealed class ShopTests : PlayedTown
{
    private const string Lives = "SarvikHealthInProgressWindow", NoCoins = "NoCoinsWindow";

    private static int Coins => State.Player.PremiumCurrency;

    private void Press(string name)
    {
        SceneObject window = DialogsManager.WindowsLgui.Node.Children.Reverse().Select(static child => child.Object).First(one => one.FindDeep(name) is { IsActiveInScene: true });
        Click(window.FindDeep(name)!);
    }

    /// <summary>Within a frame, as players do it: what waits for an answer goes on in a later one.</summary>
    private void Click(SceneObject button)
    {
        Host.World.Post(button.Get<Button>()!.Press);
        Host.Run(1);
    }

    /// <summary>A refill costs 90 coins.</summary>
    private void WantLives(int coins)
    {
        State.Player.PremiumCurrency = coins;
        State.Player.Energy.ChangeEnergy(0);
        DialogsManager.GetWindowFSMLumoUI(Lives).Show();
        Host.Run(1);
        Press("refill");
        Assert.Equal((false, true), (DialogsManager.IsWindowActive(Lives), DialogsManager.IsWindowActive(NoCoins)));
    }

    [Fact]
    public void WhatThePlayerWantedIsBoughtAsSoonAsHeHasTheCoins()
    {
        WantLives(30);
        Press("to_shop");
        Press("buy_coins_1");
        Press("pay");
        Host.Run(1);
        Assert.Equal((5, 40, false), (State.Player.Energy.GetCurrentEnergy(), Coins, DialogsManager.IsAnyWindowActive()));
        Assert.False(TouchLocker.Locked);
    }

    /// <summary>The coins of the present are too few; then it is for the player to go on.</summary>
    [Fact]
    public void WhoStillLacksCoinsOrLeavesIsBackWhereHeBegan()
    {
        WantLives(30);
        Press("close");
        Assert.True(DialogsManager.IsWindowActive(Lives));
        Press("refill");
        Press("to_shop");
        Press("close");
        Assert.True(DialogsManager.IsWindowActive(Lives));
        Press("refill");
        Press("to_shop");
        Press("buy_like");
        Assert.Equal((0, 45, true, false), (State.Player.Energy.GetCurrentEnergy(), Coins, DialogsManager.IsWindowActive(Lives), DialogsManager.IsWindowActive(NoCoins)));
    }

    /// <summary>The publisher's cover must not lie over his own question, and a way leads out when he doesn't answer.</summary>
    [Fact]
    public void WhoeverDoesntWantToWaitForThePublisherPlaysOn()
    {
        ((LocalPublisher)Services.Publisher).Answers = LocalPublisher.Answer.Vanish;
        DialogsManager.GetWindowFSMLumoUI(CoinsLumoUI.WindowName).Show();
        Host.Run(1);
        Press("buy_coins_1");
        SceneObject cover = Host.World.Find("LumoGUI/Canvas/Waiting/block")!;
        Host.Run(7);
        Click(cover.FindDeep("go_on")!);
        Assert.Equal((false, 250, 1), (cover.IsActiveInScene, Coins, new UserBehavior(State.Player).Info.UncheckPayOrders.Count));
    }

    [Fact]
    public void WithoutAPublisherNothingIsSold()
    {
        Services.Publisher = new NoPublisher();
        State.Player.PremiumCurrency = 0;
        State.Player.Energy.ChangeEnergy(0);
        DialogsManager.GetWindowFSMLumoUI(Lives).Show();
        Host.Run(1);
        SceneObject lives = DialogsManager.GetActiveWindow()!.Object;
        Assert.False(lives.FindDeep("offer")!.IsActive);
        Press("refill");
        Assert.False(DialogsManager.GetActiveWindow()!.Object.FindDeep("to_shop")!.IsActive);
    }
}
