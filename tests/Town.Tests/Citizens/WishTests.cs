/*
 * Plays a town on a simulated clock and checks two systems that a won quest wakes: wishes of
 * single citizens and a list of things to clear away. Most tests write a finished quest into the
 * save, restart so the managers read it, and end the timers to make the wish or list active. From
 * there they tap bubbles, press window buttons, build or clear, and compare the saved state and
 * the player's amounts. Restarts in between check that progress survives saving and loading.
 */
using Citizens;
using Game;
using Game.Cutscenes;
using Quarrowfall.Engine.Graphics;
using Quarrowfall.Engine.Inputs;
using Quarrowfall.Engine.Scenes;
using Quarrowfall.Engine.Ui;
using Quarrowfall.Kit.Storage;
using Quarrowfall.Kit.Windows;
using Quarrowfall.Player.Rewards;
using Quarrowfall.Town.Land;
using Quarrowfall.Town.Land.Objects;
using Quarrowfall.Town.Land.Shop;
using Quarrowfall.Town.Ui.Rewards;
using Quests;

namespace Quarrowfall.Town.Tests.Citizens;

/// <summary>People who wish for decorations, and the town's to-do list: from the quest that wakes them to the thanks, with the game's end in between.</summary>
public sealed class WishTests : PlayedTown
{
    /// <summary>
    /// The switch is static, while xUnit makes a new instance for each test, so it is on before any
    /// test body runs.
    /// </summary>
    public WishTests() => CharacterDesiresManager.IsOn = true;

    /// <summary>Whoever wishes may just be in a house.</summary>
    private PopupDesireTouch Bubble
    {
        // Steps the host by 0.5 up to 200 times, 100 in total, until a bubble shows. Reading the
        // property can therefore move the game on. Single throws when no bubble came or when two
        // show at once.
        get
        {
            for (int half = 0; half < 200 && !World.Current.FindAll<PopupDesireTouch>().Any(static bubble => bubble.IsShown); half++)
                Host.Run(0.5);
            return World.Current.FindAll<PopupDesireTouch>().Single(static bubble => bubble.IsShown);
        }
    }

    /// <summary>
    /// Takes the first match in the current world and needs at least one. Look the manager up again
    /// after a restart instead of keeping it.
    /// </summary>
    private static T Manager<T>() where T : Component => World.Current.FindAll<T>()[0];

    /// <summary>
    /// Reads the first entry of the saved list, so it needs at least one and says nothing about
    /// further wishes.
    /// </summary>
    private static CharacterDesireState StateIn(Table saved) => (CharacterDesireState)((Table)saved.List("data")[0]!).Int("state");

    /// <summary>
    /// FinishNow follows at once, so that the tests can go on without running the host for the
    /// removal.
    /// </summary>
    private static void Clear(MapObject thing)
    {
        thing.Destroyable.DestroyObject();
        thing.Destroyable.FinishNow();
    }

    /// <summary>
    /// The forced save comes first, because the town that starts next has to find what the test has
    /// just done.
    /// </summary>
    private void Restart()
    {
        State.Player.Save(force: true);
        StartInTown();
        Host.Run(1.5);
    }

    /// <summary>
    /// The click handler gets no event data. Looking for the bubble may already run the host before
    /// the click.
    /// </summary>
    private void Tap()
    {
        ((IPointerClick)Bubble).OnPointerClick(null!);
        Host.Run(1);
    }

    /// <summary>Presses a button of the window that is open.</summary>
    private void Answer(string button)
    {
        // Needs an open window with a button of this name at any depth. The time afterwards lets
        // the next window open before another answer.
        Finger.Press(Host, DialogsManager.GetActiveWindow()!.Object.FindDeep(button)!);
        Host.Run(2);
    }

    /// <summary>
    /// Gives null when no card shows the decoration, and throws when two do.
    /// </summary>
    private static DecorationItem? CardOf(string decoration) => World.Current.FindAll<DecorationItem>().SingleOrDefault(card => card.DecorationId == decoration);

    /// <summary>The quest is won, and nobody has to remember when the wish is due.</summary>
    private void WinQuest(string id)
    {
        // Replaces the whole quest table with one entry. For "loc00q03" the first five characters
        // give the puzzle "loc00", and the quest itself is marked "1". The restart is needed for
        // the game to read it.
        State.Player.UsedQuests = new() { ["__current"] = new Table { ["__puzzle"] = id[..5], [id] = "1" } };
        Restart();
    }

    [Fact]
    public void AWishRipensIsFulfilledAndPaysOnce()
    {
        WinQuest("loc00q03");
        // The wish is saved while it still waits, and the next restart has to bring it back with
        // its timer.
        Assert.Equal(CharacterDesireState.OnTimer, StateIn(State.Player.UsedDesires));
        Restart();
        Manager<CharacterDesiresManager>().EndTimers();
        Host.Run(1.5);
        CharacterDesire wish = Assert.IsType<CharacterDesire>(Bubble.Desire);
        Assert.Equal(("d_flowerpot", 0), (wish.BuildingId, wish.BuildingsCreatedCount));
        Restart();
        Tap();
        Answer("show");
        Assert.Equal((DecorationsWindow.WindowName, true), (DialogsManager.GetActiveWindow()?.Name, CardOf("d_flowerpot") != null));
        Answer("close");

        // The state is checked before each piece is placed, so a wish that counted as fulfilled
        // one piece too early would fail here.
        for (int built = 0; built < wish.BuildingsToCreateCount; built++)
        {
            Assert.Equal(CharacterDesireState.Active, StateIn(State.Player.UsedDesires));
            Place.AddObject("d_flowerpot");
        }
        Restart();
        // Read after building and before the tap, so that the difference holds the wish's reward
        // and nothing the flowerpots may have brought.
        int prestige = State.Player.Prestige;
        Tap();
        Assert.Equal((prestige + wish.RewardAmount, CharacterDesireState.Rewarded), (State.Player.Prestige, StateIn(State.Player.UsedDesires)));
        // A paid wish must neither pay again nor show its bubble after loading.
        Restart();
        Assert.Equal(prestige + wish.RewardAmount, State.Player.Prestige);
        Assert.DoesNotContain(World.Current.FindAll<PopupDesireTouch>(), static bubble => bubble.IsShown);
    }

    [Fact]
    public void ADeclinedWishDoesntComeBack()
    {
        WinQuest("loc00q03");
        Manager<CharacterDesiresManager>().EndTimers();
        Host.Run(1.5);
        Tap();
        // Declining takes two answers: "cancel" in the wish's window, then "middle" in the one
        // that is open after it.
        Answer("cancel");
        Answer("middle");
        Restart();
        // Ending the timers again gives a declined wish its chance to return, which it must not
        // take.
        Manager<CharacterDesiresManager>().EndTimers();
        Host.Run(1.5);
        Assert.Equal(CharacterDesireState.Canceled, StateIn(State.Player.UsedDesires));
        Assert.DoesNotContain(World.Current.FindAll<PopupDesireTouch>(), static bubble => bubble.IsShown);
    }

    /// <summary>Whoever carries a thing into the stock and back has built nothing.</summary>
    [Fact]
    public void WhatComesOutOfTheStockFulfilsNoWish()
    {
        WinQuest("loc00q03");
        Manager<CharacterDesiresManager>().EndTimers();
        Host.Run(1.5);
        // Stores a flowerpot that already stands in the town, then builds with the stock as its
        // source. The count has to stay at 0.
        Place.MapObjectsController.FindExistingObject("d_flowerpot")!.Destroyable.StoreObject();
        Place.MapObjectsController.Build(Place.MapBuildingProcessController.Start("d_flowerpot", DecorationsInStore.StoreType.Stock)!);
        Assert.Equal(0, ((CharacterDesire)Bubble.Desire!).BuildingsCreatedCount);
    }

    /// <summary>The wish's own window leads to a flowerbed that can take the look. It pays no achievement: it was free.</summary>
    [Fact]
    public void AnotherLookFulfilsAWish()
    {
        WinQuest("loc00q03");
        Manager<CharacterDesiresManager>().EndTimers();
        Host.Run(1.5);
        // Rewrites the saved wish to ask for a look instead of a flowerpot. It must be assigned
        // back before the restart, which loads the changed wish.
        Table saved = State.Player.UsedDesires;
        ((Table)saved.List("data")[0]!)["buildingid"] = "d_flowers_yellow";
        State.Player.UsedDesires = saved;
        Restart();
        CharacterDesire wish = (CharacterDesire)Bubble.Desire!;
        // Any object that lists the wished look among its possible skins will do.
        MapObject bed = Place.MapObjectsController.Objects.First(static thing => thing.possibleSkins.Contains("d_flowers_yellow"));
        // The achievement is read before and after, since the wish has to count 1 while this value
        // stays the same.
        int decorated = new GameAchievementManager(State.Player).GetValue(GameAchievementManager.Decor);
        CutsceneCaller.Run(Place, wish.BuildingId, bed, 0);
        Assert.Equal((1, decorated), (wish.BuildingsCreatedCount, new GameAchievementManager(State.Player).GetValue(GameAchievementManager.Decor)));
    }

    /// <summary>Things that are gone already count; the chest comes when the last line has its tick.</summary>
    [Fact]
    public void AListIsTickedOffUpToItsChest()
    {
        Place.BuildReward("b_storage", Place.MapObjectsController.FindExistingObject("b_storage")!.Cell, 1);
        // Copied into an array, because clearing stones changes the collection being read.
        MapObject[] stones = [.. Place.MapObjectsController.Objects.Where(static thing => thing.identifier == "stone1")];
        // One stone is left standing, and the others go before the quest wakes the list. Its first
        // group must then start at 1 instead of 0.
        foreach (MapObject stone in stones.Skip(1))
            Clear(stone);
        WinQuest("loc00q06");
        Manager<CharacterLocationDesiresManager>().EndTimers();
        Host.Run(1.5);
        CharacterLocationDesire list = Manager<CharacterLocationDesiresManager>().ActiveDesire!;
        Assert.Equal(1, list.Groups[0].Progress);
        // The active list is read anew on each pass, and the loop ends once it is gone or no
        // longer Active. Each pass clears one open object for the first unfinished line, and First
        // throws if none can be reached.
        while (Manager<CharacterLocationDesiresManager>().ActiveDesire is { State: CharacterDesireState.Active } open)
        {
            string next = open.Groups.First(static group => !group.IsComplete).PossibleBuildings.First(static building => !building.IsComplete).BuildingId;
            Clear(Place.MapObjectsController.Objects.First(thing => thing.identifier == next && Place.MapCellsController.IsOpen(thing.Cell)));
        }
        Restart();
        // Taken after the clearing, so that the 15 coins expected below come from the chest.
        int coins = State.Player.PremiumCurrency;
        Manager<CharacterLocationDesiresManager>().OpenActive();
        Host.Run(1);
        DialogsManager.GetWindowReference<CharacterLocationDesireInformationWindow>("CharacterLocationDesireInfoWindow")!.Object.FindDeep("take")!.Get<Button>()!.Press();
        Host.Run(4);
        DialogsManager.GetWindowReference<ChestRewardWindow>(ChestRewardWindow.WindowName)!.StartFly();
        Host.Run(3);
        Assert.Equal((coins + 15, CharacterDesireState.Rewarded), (State.Player.PremiumCurrency, StateIn(State.Player.UsedLocationDesires)));
    }

    /// <summary>It may lie far along the row of its page.</summary>
    [Fact]
    public void TheShopBringsWhatSomebodyWishesForIntoView()
    {
        // The last item for sale in the group is the hardest to bring into view, as the row has to
        // scroll furthest.
        string last = DecorationDescription.ForSale(ShopGroup.Statues_Fountains).Last().Id;
        DecorationsWindow.ScrollToDecoration(last, ShopTab.Statues);
        Host.Run(2);
        // Dividing by the screen's width makes the place a fraction. On a screen 1000 wide, the
        // card must lie between 150 and 850.
        float place = Main.Instance.cameraLGUI.ToScreen(CardOf(last)!.Node.WorldPosition).X / Screen.Size.X;
        Assert.InRange(place, 0.15f, 0.85f);
    }
}
