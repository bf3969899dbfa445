using System.Numerics;
using Game;
using MatchGame;
using Quarrowfall.Engine.Graphics;
using Quarrowfall.Engine.Inputs;
using Quarrowfall.Engine.Logging;
using Quarrowfall.Engine.Scenes;
using Quarrowfall.Engine.Text;
using Quarrowfall.Engine.Ui;
using Quarrowfall.Kit.Messages;
using Quarrowfall.Kit.Texts;
using Quarrowfall.Kit.Windows;
using Quarrowfall.Player.Publishing;
using Quarrowfall.Player.Rewards;
using Quarrowfall.Player.Store;
using Quarrowfall.Town.Land.Objects;
using Quarrowfall.Town.Land.Shop;
using Quarrowfall.Town.Ui.Hud.Counters;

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

    private void Click(SceneObject button)
    {
        Finger.Press(Host, button);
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
    public void MissingDustIsWrittenAsTheCounterWritesIt()
    {
        NoGameCurrencyWindow.Show(1500);
        Host.Run(1);
        Assert.Contains(DialogsManager.GetWindowFSMLumoUI("NoGameCurrencyWindow").Object.GetAllInChildren<Label>(false), static label => label.Text.Contains("1,500"));
    }

    /// <summary>What sells may come where the player has just clicked: on the price of something, on a level without having lives, or on a product.</summary>
    [Theory]
    [InlineData("NoGameCurrencyWindow", "buy")]
    [InlineData(Lives, "refill")]
    [InlineData(PaymentWindow.WindowName, "pay")]
    public void ASlowDoubleClickBuysNothing(string window, string button)
    {
        State.Player.PremiumCurrency = 500;
        State.Player.Energy.ChangeEnergy(0);
        if (window == PaymentWindow.WindowName)
        {
            WindowAnimationController shop = DialogsManager.GetWindowFSMLumoUI(CoinsLumoUI.WindowName);
            shop.Show();
            Host.Run(1);
            Host.World.Post(shop.Object.FindDeep("buy_coins_1")!.Get<Button>()!.Press);
        }
        else if (window == Lives)
            DialogsManager.GetWindowFSMLumoUI(Lives).Show();
        else
            NoGameCurrencyWindow.Show(1500);
        OnlyALateClickBuys(window, button);
    }

    /// <summary>The offer stands beside the lives, and "Not now" over their price.</summary>
    [Fact]
    public void ASlowDoubleClickOnNoBuysNothing()
    {
        State.Player.PremiumCurrency = 500;
        State.Player.Energy.ChangeEnergy(0);
        DialogsManager.GetWindowFSMLumoUI(Lives).Show();
        Host.Run(1);
        Press("buy_offer");
        Host.World.Post(DialogsManager.GetWindowFSMLumoUI(PaymentWindow.WindowName).Object.FindDeep("close")!.Get<Button>()!.Press);
        OnlyALateClickBuys(Lives, "refill");
    }

    private void OnlyALateClickBuys(string window, string button)
    {
        Touch();
        Host.Run(0.25);
        Touch();
        Assert.Equal(500, Coins);
        Host.Run(0.5);
        Touch();
        Assert.NotEqual(500, Coins);

        void Touch()
        {
            Vector2 place = Engine.Ui.OnScreen.PlaceOf(DialogsManager.GetWindowFSMLumoUI(window).Object.FindDeep(button)!.Node).Center;
            Input.Queue.TouchDown(0, place);
            Host.Step();
            Input.Queue.TouchUp(0, place);
            Host.Run(0.1);
        }
    }

    [Fact]
    public void WhatThePlayerWantedIsBoughtAsSoonAsHeHasTheCoins()
    {
        WantLives(30);
        Press("to_shop");
        Press("buy_coins_1");
        Press("pay");
        Host.Run(1);
        Assert.Equal((5, 40, false), (State.Player.Energy.GetCurrentEnergy(), Coins, Stage.Current.IsWindowOpen));
        Assert.False(Stage.Current.AreTouchesHeld);
    }

    /// <summary>The present brings 15 coins. That is too few, and he is told how many more he needs.</summary>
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
        Assert.Equal((0, 45, false, true), (State.Player.Energy.GetCurrentEnergy(), Coins, DialogsManager.IsWindowActive(Lives), DialogsManager.IsWindowActive(NoCoins)));
        Assert.Contains("45", DialogsManager.GetWindowFSMLumoUI(NoCoins).Object.FindDeep("text")!.Get<Label>()!.Text);
        Press("close");
        Assert.True(DialogsManager.IsWindowActive(Lives));
    }

    /// <summary>There he can choose something that he can pay.</summary>
    [Fact]
    public void WhoStillLacksCoinsForDustIsBackInTheShop()
    {
        State.Player.PremiumCurrency = 0;
        NoGameCurrencyWindow.Show(1500, seller: DialogsManager.GetWindowFSMLumoUI(DecorationsWindow.WindowName));
        Host.Run(1);
        Press("buy");
        Press("to_shop");
        Press("buy_like");
        Host.Run(1);
        Assert.Equal((15, true, false), (Coins, DialogsManager.IsWindowActive(DecorationsWindow.WindowName), DialogsManager.IsWindowActive("NoGameCurrencyWindow")));
    }

    /// <summary>Or whoever lacks stars for a quest buys flowers in place of playing.</summary>
    [Fact]
    public void FameDoesNotLookLikeTheStarsThatQuestsWant()
    {
        DialogsManager.GetWindowFSMLumoUI(DecorationsWindow.WindowName).Show();
        Host.Run(1);
        string fame = PictureOf(Host.World.FindAll<DecorationItem>().First(), "star");
        Assert.NotEqual(PictureOf(Host.World.Find<QuestStarsCounter>()!, "icon"), fame);
        Assert.Equal(new Reward(RewardName.Presige, 1).Picture, fame);

        static string PictureOf(Component owner, string part) => owner.Object.FindDeep(part)!.Get<Image>()!.Sprite!.Path;
    }

    [Fact]
    public void TheShopTellsAboutAThingBeforeItIsBought()
    {
        DecorationsWindow.Open(ShopTab.Trees);
        Host.Run(1);
        Click(Host.World.FindAll<DecorationItem>().First(static item => item.DecorationId == "d_flowerpot").Object.FindDeep("info")!);
        Assert.Equal(Localization.Translate("obj_d_flowerpot_description"), Host.World.Find<MessageBox>()!.Object.FindDeep("description")!.Get<Label>()!.Text);
    }

    /// <summary>Prices may come from a server, with mistakes. They are named in the log, and the shop still sells.</summary>
    [Fact]
    public void AnOfferWithoutAPageStandsOnTheFirst()
    {
        const string cost = """{"rul": 1, "bcl": [], "dc": false, "nuwe": false, "ct": 0, "sucs": 0, "p": 7, "sis": true, "rqi": "loc99"}""";
        Download("default-mapobjects", $$"""{"d_flowerpot": {"1": {"BuildCost": {{cost}}, "DestroyCost": {{cost}}, "StoreCost": {{cost}} } } }""");
        StartInTown();
        List<string> faults = [];
        Log.Faults += faults.Add;
        DecorationsWindow.Open(ShopTab.Trees);
        Host.Run(1);
        Log.Faults -= faults.Add;
        Assert.Contains(Host.World.FindAll<DecorationItem>(), static item => item.DecorationId == "d_flowerpot");
        Assert.Contains(faults, static fault => fault.Contains("d_flowerpot", StringComparison.Ordinal) && fault.Contains("ShopGroup == None", StringComparison.Ordinal));
        Assert.Contains(faults, static fault => fault.StartsWith("Decoration d_flowerpot wanted quest loc99", StringComparison.Ordinal));
    }

    /// <summary>The purse begins with 6, and each day brings 1. The bag costs 12.</summary>
    [Fact]
    public void WhatThePurseGetsMeanwhileCanBePaidWith()
    {
        DialogsManager.GetWindowFSMLumoUI(CoinsLumoUI.WindowName).Show();
        Host.Run(1);
        Press("buy_coins_2");
        SceneObject question = DialogsManager.GetWindowFSMLumoUI(PaymentWindow.WindowName).Object;
        Assert.Equal("6", Shown());
        Host.World.Clock.Rest(7 * 86400);
        Host.Run(1);
        Assert.Equal("13", Shown());

        // While the question goes, the purse is lighter already.
        Host.World.Post(question.FindDeep("pay")!.Get<Button>()!.Press);
        for (int frame = 0; frame < 60; frame++)
        {
            Host.Step();
            Assert.False(question.FindDeep("too_dear")!.IsActiveInScene);
        }
        Assert.Equal(470, Coins);

        string Shown() => question.FindDeep("purse")!.FindDeep("amount")!.Get<Label>()!.Text;
    }

    [Fact]
    public void EachPackOfDustBringsWhatStandsOnIt()
    {
        for (int pack = 0; pack < GameCurrencyConfig.Instance.Packs.Count; pack++)
        {
            (State.Player.GameCurrency, State.Player.PremiumCurrency) = (0, 1000);
            DialogsManager.GetWindowFSMLumoUI(MagicDustLumoUI.WindowName).Show();
            Host.Run(1);
            SceneObject card = Host.World.FindAll<MagicDustItemLumoUI>().ElementAt(pack).Object;
            (string dust, string coins) = (Written("amount"), Written("number"));
            Click(card.FindDeep("buy")!);
            Assert.Equal((dust, coins), (CountText.Grouped(State.Player.GameCurrency), $"{1000 - Coins}"));

            string Written(string part) => card.FindDeep(part)!.Get<Label>()!.Text;
        }
    }

    /// <summary>The pot costs 90 dust. The treat that he buys brings 150, besides 12 coins.</summary>
    [Fact]
    public void DustThatComesWithTheCoinsIsntBoughtAgain()
    {
        (State.Player.GameCurrency, State.Player.PremiumCurrency) = (0, 0);
        DialogsManager.GetWindowFSMLumoUI(DecorationsWindow.WindowName).Show();
        Host.Run(1);
        DecorationItem pot = Host.World.FindAll<DecorationItem>().First(static item => item.DecorationId == "d_flowerpot");
        SceneObject wanted = pot.Object.GetAllInChildren<Button>(false).First(static button => button.Object.IsActiveInScene).Object;
        int asked = int.Parse(wanted.FindDeep("number")!.Get<Label>()!.Text);
        Click(wanted);
        Press("buy");
        Press("to_shop");
        Press("buy_treat");
        Press("pay");
        Host.Run(2);
        Assert.Equal((150, 12, "d_flowerpot"), (State.Player.GameCurrency, Coins, Place.MapObjectsController.MovingObject!.identifier));

        // The sixth is dearer than those before it, and he pays what the shop has asked.
        Place.MapObjectsController.Build(Place.MapObjectsController.MovingObject);
        Assert.Equal((6, 150 - asked), (Place.GetBuildingCount("d_flowerpot"), State.Player.GameCurrency));
    }

    /// <summary>A notch is a card, also while an arrow still leads on. What a touchpad sends in parts ends with a whole card, too.</summary>
    [Fact]
    public void TheWheelTurnsTheShopsCards()
    {
        DecorationsWindow shop = DecorationsWindow.Open(ShopTab.Trees);
        Host.Run(1);
        ScrollView row = shop.Object.GetInChildren<ScrollView>()!;

        // The mouse is still where the shop's button was, below the window.
        Input.Queue.TouchMove(0, new(Screen.Width / 10, 10));
        Assert.Equal(1, CardAfter(-1));
        Input.Queue.TouchMove(0, PlaceOf(row.Node));
        Assert.Equal(2, CardAfter(-1));
        Assert.Equal(1, CardAfter(1));
        Assert.Equal(2, CardAfter(-0.3f, -0.3f, -0.2f));
        Assert.Equal(0, CardAfter(4));
        Tap(PlaceOf(shop.Object.FindDeep("next")!.Node));
        Assert.Equal(4, CardAfter(1));

        // On another page he begins anew.
        Tap(PlaceOf(shop.Object.FindDeep("previous")!.Node));
        Tap(PlaceOf(shop.GetTab(ShopTab.Lanterns).Node));
        Assert.Equal(0, CardAfter());
        Assert.Equal(1, CardAfter(-1));

        static Vector2 PlaceOf(Node part) => Main.Instance.cameraLGUI.ToScreen(part.WorldPosition);

        float CardAfter(params ReadOnlySpan<float> notches)
        {
            foreach (float part in notches)
            {
                Input.Queue.Wheel(part);
                Host.Run(0.1);
            }
            Host.Run(1);
            return MathF.Round(-row.Content!.Rect!.AnchoredPosition.X) / 200;
        }
    }

    /// <summary>The shop makes way for the question, so that the player can't choose something else beside it, and is back as it was.</summary>
    [Fact]
    public void TheDustThatIsBoughtIsForWhatThePlayerChose()
    {
        (State.Player.GameCurrency, State.Player.PremiumCurrency) = (0, 500);
        DecorationsWindow shop = DecorationsWindow.Open(ShopTab.Trees);
        Host.Run(1);
        ScrollView page = shop.Object.GetInChildren<ScrollView>()!;
        page.Position = Vector2.One;
        Host.Run(1);
        float place = page.Content!.Rect!.AnchoredPosition.X;
        Assert.True(place < 0);
        Want();
        Assert.Equal((false, true), (DialogsManager.IsWindowActive(DecorationsWindow.WindowName), DialogsManager.IsWindowActive("NoGameCurrencyWindow")));
        Press("close");
        Host.Run(1);
        Assert.Equal((true, place), (DialogsManager.IsWindowActive(DecorationsWindow.WindowName), page.Content.Rect.AnchoredPosition.X));

        Want();
        int price = int.Parse(DialogsManager.GetActiveWindow()!.Object.FindDeep("price")!.Get<Label>()!.Text);
        Press("buy");
        Host.Run(1);
        Assert.Equal((500 - price, "tree_pine", false), (Coins, Place.MapObjectsController.MovingObject!.identifier, Stage.Current.IsWindowOpen));

        // Who wants another one doesn't look for it again.
        Place.MapObjectsController.Build(Place.MapObjectsController.MovingObject);
        DecorationsWindow.Open(ShopTab.Trees);
        Host.Run(1);
        Assert.Equal(place, page.Content.Rect.AnchoredPosition.X);

        void Want() => Click(Host.World.FindAll<DecorationItem>().First(static item => item.DecorationId == "tree_pine").Object.GetAllInChildren<Button>(false).First(static button => button.Object.IsActiveInScene).Object);
    }

    /// <summary>He has left the page of his gifts at its end.</summary>
    [Fact]
    public void WhatAChestHasBroughtLiesInSight()
    {
        foreach (string gift in (string[])["d_bench", "d_lantern", "d_well", "d_vase_windmill", "d_tub", "d_sphere", "d_harvest_cart"])
            State.Player.DecorationsInStore.AddInStore(DecorationsInStore.StoreType.Gift, gift);
        ScrollView page = DecorationsWindow.Open(ShopTab.Event).Object.GetInChildren<ScrollView>()!;
        Host.Run(1);
        page.Position = Vector2.One;
        Press("close");
        DecorationsWindow.ShowEventItem("d_harvest_cart");
        Host.Run(1);
        DecorationItem won = Host.World.FindAll<DecorationItem>().Single(static card => card.DecorationId == "d_harvest_cart");
        Assert.True(Engine.Ui.OnScreen.PlaceOf(page.Node).Contains(Engine.Ui.OnScreen.PlaceOf(won.Node).Center));
    }

    /// <summary>He comes back from the store with one of each, as after buying the welcome basket.</summary>
    [Fact]
    public void OnlyTheBoosterForWhichThePlayerLeftIsTakenIntoTheLevel()
    {
        for (int kind = 0; kind < 3; kind++)
            State.Player.SetStartingBonusCount(kind, 0);
        GameController.InitFromTown(new("loc01q08_1") { QuestType = QuestType.PlayLine });
        Main.Instance.synchronizer.SwitchToMatch3();
        Host.Run(8);
        Press("star");
        for (int kind = 0; kind < 3; kind++)
            State.Player.SetStartingBonusCount(kind, 1);
        Press("close");
        Assert.Equal([Match3StartingBonusType.Star], Host.World.FindAll<Match3StartingBonusItemView>().Where(static slot => slot.TakeChoice()).Select(static slot => slot.BonusType));
    }

    /// <summary>The shop sells it, too, and for dust.</summary>
    [Theory]
    [InlineData(DecorationsInStore.StoreType.Gift)]
    [InlineData(DecorationsInStore.StoreType.Stock)]
    public void WhatIsThePlayersCostsNothing(DecorationsInStore.StoreType shelf)
    {
        State.Player.GameCurrency = 0;
        State.Player.DecorationsInStore.AddInStore(shelf, "d_flowerpot_tower");
        Assert.Equal(0, Assert.Single(DecorationDescription.Owned(shelf)).Price.Cost.Val);
        Place.MapObjectsController.Build(Place.MapBuildingProcessController.Start("d_flowerpot_tower", shelf)!);
        Assert.Equal((1, 0), (Place.MapObjectsController.GetBuildingCount("d_flowerpot_tower"), State.Player.DecorationsInStore.GetDecorations(shelf).Count));
    }

    /// <summary>While the player looks for coins, the work goes on.</summary>
    [Fact]
    public void WorkThatIsDoneMeanwhileCostsNothing()
    {
        MapObject cottage = Place.MapObjectsController.FindExistingObject("b_cottage")!;
        cottage.Upgrade.Upgrade();
        State.Player.PremiumCurrency = 0;
        Place.MapObjectsController.Select(cottage);
        Host.Run(1);
        Click(Host.World.Find("speed_up")!);
        Assert.True(cottage.Upgrade.Upgrading);
        Press("to_shop");
        Host.World.Clock.Rest(cottage.Upgrade.EndTime - State.Player.RealTime + 1);
        Press("buy_coins_1");
        Press("pay");
        Host.Run(1);
        Assert.Equal((100, false), (Coins, cottage.Upgrade.Upgrading));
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

    /// <summary>The first offer beside the lives costs 3 instead of 5.</summary>
    [Theory]
    [InlineData("en", "−40%")]
    [InlineData("zh-CN", "6折")]
    public void ADiscountIsToldAsPeopleSayIt(string language, string expected)
    {
        State.Player.Energy.ChangeEnergy(0);
        DialogsManager.GetWindowFSMLumoUI(Lives).Show();
        Host.Run(1);
        Label discount = DialogsManager.GetActiveWindow()!.Object.FindDeep("discount")!.GetInChildren<Label>()!;
        Localization.Language = language;
        string shown = discount.Text;
        Localization.Language = "en";
        Assert.Equal(expected, shown);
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

    [Fact]
    public void WithoutAPublisherNothingPromisesAShop()
    {
        File.WriteAllText(Path.Combine(Folder.Path, ServiceConfig.FileName), """{ "publisher": "none" }""");
        StartInTown();
        SceneObject counter = Host.World.Find("coins")!;
        Assert.False(counter.FindDeep("plus")!.IsActive);
        Tap(Main.Instance.cameraLGUI.ToScreen(counter.Node.WorldPosition));
        Host.Run(1);
        Assert.False(Stage.Current.IsWindowOpen);

        // Whoever comes there in another way is told why nothing can be had.
        DialogsManager.GetWindowFSMLumoUI(CoinsLumoUI.WindowName).Show();
        Host.Run(1);
        Press("buy_coins_1");
        Assert.True(MessageBox.Visible);
    }
}
