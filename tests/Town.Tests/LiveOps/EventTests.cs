using Game;
using MatchGame;
using Quarrowfall.Engine.Scenes;
using Quarrowfall.Engine.Text;
using Quarrowfall.Engine.Ui;
using Quarrowfall.Kit.Messages;
using Quarrowfall.Kit.Texts;
using Quarrowfall.Kit.Windows;
using Quarrowfall.Player.Rewards;
using Quarrowfall.Town.Land;
using Quarrowfall.Town.Land.Objects;
using Quarrowfall.Town.Land.Shop;
using Quarrowfall.Town.LiveOps.Daily;
using Quarrowfall.Town.LiveOps.Events;
using Quarrowfall.Town.LiveOps.LutBoxes;
using Quarrowfall.Town.Ui.Dialogues;
using Quarrowfall.Town.Ui.Hud;
using Quarrowfall.Town.Ui.Rewards;
using Quests;

namespace Quarrowfall.Town.Tests.LiveOps;

/// <summary>A feast of the town, from its button to its chest.</summary>
public sealed class EventTests : PlayedGame
{
    public EventTests() => StartAfterStory();

    private static GameEventController Events => GameQuestsSingleton.Instance.QuestsManager.Events;
    private static GameEventModel Fair => Events.ActualEvent.Single();

    /// <summary>What earlier versions had in this week.</summary>
    private static GameEventModel Usual => GameEventsConfig.Instance.Events[0].At(EventClock.Now);
    private static SceneObject Button => World.Current.FindAll<EventButton>().First().Object;
    private static EventWindow Window => DialogsManager.GetWindowReference<EventWindow>(EventWindow.WindowName)!;
    private static bool IsWindowOpen => DialogsManager.IsWindowActive(EventWindow.WindowName);

    private void Open()
    {
        Button.Get<EventButton>()!.Button.NotFsmAction!();
        Host.Run(2);
        if (Stage.Current.IsSpeaking)
            CutSceneManager.Instance.ForceStopDialog();
        Host.Run(1);
    }

    private void Return(GameEventModel from, int level, bool isWon)
    {
        OpenTown.CloseWindows(Host);
        Match3ResultAdapter.ClearData();
        Match3ResultAdapter.SendLevelResult(new(from.Levels[level], isWon ? 1 : 0, 5, 0), QuestType.GameEvent, isWon ? 0 : 1, from.EventId);
        Match3ResultAdapter.ExitFromMatch();
        Host.Run(2);
        if (!DialogsManager.IsWindowActive(LutBoxWindow.WindowName))
            return;
        DialogsManager.GetWindowReference<LutBoxWindow>(LutBoxWindow.WindowName)!.OnTap();
        Host.Run(4);
        if (DialogsManager.IsWindowActive(DecorationsWindow.WindowName))
        {
            DialogsManager.GetWindowFSMLumoUI(DecorationsWindow.WindowName).Hide();
            Host.Run(2);
        }
    }

    private static bool[] Won(GameEventModel model) => [.. model.Levels.Select(level => new GameEventsState(State.Player).IsCompleteLevel(model.EventId, level))];

    /// <summary>The next start follows it.</summary>
    private static void SetClock(TimeSpan by)
    {
        World.Current.Clock.MoveDeviceClock(by);
        GameClock.Current.FollowDevice();
    }

    [Fact]
    public void AWonEventPaysOnceAndComesAgain()
    {
        GameEventModel fair = Fair;
        Open();
        Assert.True(IsWindowOpen);
        for (int level = 0; level < fair.Levels.Count; level++)
            Return(fair, level, isWon: true);
        int coins = State.Player.PremiumCurrency;
        Window.OnTakeClick();
        Host.Run(4);
        DialogsManager.GetWindowReference<ChestRewardWindow>(ChestRewardWindow.WindowName)!.StartFly();
        Host.Run(4);

        Assert.Equal(coins + fair.Reward.Rewards.Single(static reward => reward.Name == RewardName.coin).Quantity, State.Player.PremiumCurrency);
        Assert.Equal(1, State.Player.DecorationsInStore.GetDecorations(DecorationsInStore.StoreType.Gift)["d_harvest_cart"]);
        Assert.Empty(Events.ActualEvent);

        // The shop shows where the decoration is; behind it the event's button has gone.
        DialogsManager.GetWindowFSMLumoUI(DecorationsWindow.WindowName).Hide();
        OpenTown.WaitFor(Host);
        Assert.Empty(World.Current.FindAll<EventButton>());

        SetClock(TimeSpan.FromDays(fair.RepeatDays));
        Assert.DoesNotContain(true, Won(Fair));
    }

    /// <summary>Prizes with the same place have an order of their own.</summary>
    [Theory]
    [InlineData(RewardEventWindowType.Chest, true)]
    [InlineData(RewardEventWindowType.Scroll, false)]
    public void ItsWindowShowsWhatWaitsAtTheEnd(RewardEventWindowType type, bool hasChest)
    {
        EventReward.Item early = new(1, 1), late = new(1, 2);
        EventWindow.Show(Fair with
        {
            Reward = new()
            {
                Hammer = early, FirstStartBonus = early, SecondStartBonus = early, ThirdStartBonus = early, Dust = early, Coins = late, UnlimitedLives = early, Prestige = early,
                DecorationId = "d_harvest_cart", DecorationOrder = 1, WindowType = type,
            },
        });
        Host.Run(1);
        Assert.Equal(
            from name in (RewardName[])
            [
                RewardName.dust, RewardName.Bonus_001, RewardName.Bonus_002, RewardName.Bonus_003, RewardName.decoration,
                RewardName.Bonus_sladge, RewardName.Presige, RewardName.heart_infinite, RewardName.coin,
            ]
            select (new Reward(name, 1) { Decoration = "d_harvest_cart" }).Picture,
            Window.Object.FindDeep("rewards")!.GetAllInChildren<RewardParams>().Select(static prize => prize.Icon.Object.Get<Image>()!.Sprite!.Path));
        Assert.Equal(hasChest, Window.Object.FindDeep("chest")!.IsActiveInScene);
        Assert.Equal([true, true, true, true, true, false], Window.Object.GetAllInChildren<BaseQuestLevelItem>().Select(static level => level.Object.FindDeep("number")!.IsActive));
    }

    /// <summary>He is in a hurry, and has a bench selected.</summary>
    [Fact]
    public void HoweverOftenThePlayerTapsItsButtonItsPeopleSpeakOnceAndAtOnce()
    {
        MapObjectsController things = Map.Instance!.MapObjectsController;
        things.Select(things.FindExistingObject("d_bench")!);
        for (int tap = 0; tap < 3; tap++)
            Button.Get<EventButton>()!.Button.NotFsmAction!();
        Host.Run(5);
        Assert.True(Stage.Current.IsSpeaking);
        CutSceneManager.Instance.ForceStopDialog();
        Host.Run(1);
        Assert.True(IsWindowOpen);
        DialogsManager.GetActiveWindow()!.Hide();
        Host.Run(5);
        Assert.False(Stage.Current.IsSpeaking || IsWindowOpen);
    }

    [Fact]
    public void ALostLevelCostsTheOthers()
    {
        GameEventModel fair = Fair;
        Return(fair, 0, isWon: true);
        Assert.True(IsWindowOpen);
        Assert.Equal([true, false, false, false, false, false], Won(fair));
        Return(fair, 1, isWon: false);
        Assert.DoesNotContain(true, Won(fair));
    }

    /// <summary>Every second fair has other levels. Earlier versions held the usual one each week, and the player was in the middle of it.</summary>
    [Fact]
    public void WhoHasBegunTheUsualFairInTheOthersWeekEndsIt()
    {
        GameEventModel other = Fair, usual = Usual;
        Assert.Empty(usual.Levels.Intersect(other.Levels));
        new GameEventsState(State.Player).AddCompleteLevel(usual.EventId, usual.Levels[0]);
        for (int level = 1; level < usual.Levels.Count; level++)
            Return(Fair, level, isWon: true);
        Assert.DoesNotContain(false, Won(usual));
        SetClock(TimeSpan.FromDays(usual.RepeatDays));
        Assert.Equal(usual.EventId, Assert.Single(Events.LeftPrizes).EventId);
    }

    [Fact]
    public void WhoLosesTheUsualFairThereGoesOnWithTheOther()
    {
        GameEventModel other = Fair, usual = Usual;
        new GameEventsState(State.Player).AddCompleteLevel(usual.EventId, usual.Levels[0]);
        Return(Fair, 1, isWon: false);
        Window.OnPlayClick();
        Host.Run(6);
        Assert.Equal(other.Levels[0], GameController.Level.LevelPath);
    }

    /// <summary>For an evening he has played an earlier version, which shows only the usual fair.</summary>
    [Fact]
    public void WhoHasWonTheOtherFairKeepsItsChestWhileHeBeginsTheUsualOne()
    {
        GameEventModel other = Fair;
        foreach (string level in other.Levels)
            new GameEventsState(State.Player).AddCompleteLevel(other.EventId, level);
        new GameEventsState(State.Player).AddCompleteLevel(Usual.EventId, Usual.Levels[0]);
        Assert.Equal(other.Levels, Fair.Levels);
    }

    /// <summary>On a desktop a game is closed in the middle of something.</summary>
    [Theory]
    [InlineData(false, 1)]
    [InlineData(true, 0)]
    public void WhoeverClosesTheGameInALevelLosesTheOthersOnlyWithIt(bool isLost, int won)
    {
        GameEventModel fair = Fair;
        Return(fair, 0, isWon: true);
        OpenTown.CloseWindows(Host);
        Events.StartLevel(fair, fair.Levels[1]);
        Host.Run(6);
        DialogsManager.GetWindowFSMLumoUI("M3GameTaskWindow").Object.FindDeep("play")!.Get<Button>()!.Press();
        Host.Run(3);
        GameControllerBase.Instance.MakeTurn();
        if (isLost)
            GameControllerBase.Instance.ClearTurns();
        Host.Run(3);
        int lives = State.Player.Energy.GetCurrentEnergy();
        Host.World.Quit();
        StartInTown();
        Assert.Equal((lives, won), (State.Player.Energy.GetCurrentEnergy(), Won(fair).Count(static isWon => isWon)));
    }

    /// <summary>He wins a level and ends the game on the board. Days later he has what he won, and nothing that he didn't ask for covers the town.</summary>
    [Fact]
    public void WhoeverLeftTheGameOnTheBoardComesBackToTheTownAlone()
    {
        GameEventModel fair = Fair;
        int dust = State.Player.GameCurrency;
        string level = fair.Levels.First(level => !fair.LutBoxes.ContainsKey(level));
        Match3ResultAdapter.SendLevelResult(new(level, 1, 5, 0), QuestType.GameEvent, 0, fair.EventId);
        StartInTown();
        Host.Run(5);
        Assert.Equal(dust + 5, State.Player.GameCurrency);
        Assert.True(new GameEventsState(State.Player).IsCompleteLevel(fair.EventId, level));
        Assert.False(IsWindowOpen);
    }

    [Fact]
    public void WhenTheEventEndsDuringALevelTheLevelStillPays()
    {
        GameEventModel fair = Fair;
        int dust = State.Player.GameCurrency;
        SetClock(DateTime.UnixEpoch.AddSeconds(fair.EndDate) - World.Current.Clock.LocalNow);
        Return(fair, 0, isWon: true);
        Assert.Equal(dust + 5, State.Player.GameCurrency);
        Assert.Empty(Events.ActualEvent);
        Assert.False(IsWindowOpen);
    }

    /// <summary>The next fair may have begun, too, when the player comes back from the board.</summary>
    [Theory]
    [InlineData(0)]
    [InlineData(3)]
    public void AWonChestWaitsBeyondTheEventsEnd(int daysLater)
    {
        GameEventModel fair = Fair;
        for (int level = 0; level < fair.Levels.Count - 1; level++)
            Return(fair, level, isWon: true);
        DialogsManager.GetWindowFSMLumoUI(EventWindow.WindowName).Hide();
        SetClock(DateTime.UnixEpoch.AddSeconds(fair.EndDate + 60 + daysLater * 86400) - World.Current.Clock.LocalNow);
        Return(fair, fair.Levels.Count - 1, isWon: true);
        Host.Run(3);
        Assert.True(IsWindowOpen);
        int coins = State.Player.PremiumCurrency;
        Window.OnTakeClick();
        Host.Run(4);
        DialogsManager.GetWindowReference<ChestRewardWindow>(ChestRewardWindow.WindowName)!.StartFly();
        Host.Run(4);
        Assert.True(State.Player.PremiumCurrency > coins);
        Assert.DoesNotContain(Events.ActualEvent, model => model.EventId == fair.EventId);
    }

    [Theory]
    [InlineData(-1, 0)]
    [InlineData(1, 1)]
    public void SettingTheClockBackDoesNotMakeAnEventLonger(int hours, int hoursLess)
    {
        int left = EventClock.SecondsLeft(Fair);
        SetClock(TimeSpan.FromHours(hours));
        Assert.Equal(left - hoursLess * 3600, EventClock.SecondsLeft(Fair));
    }

    /// <summary>The player lets it end, with the clock set back or not, or quits and sets it back then.</summary>
    [Fact]
    public void WhatHasBeenSeenOfAnEventDoesNotComeBack()
    {
        GameEventModel fair = Fair;
        SetClock(DateTime.UnixEpoch.AddSeconds(fair.EndDate - 7200) - World.Current.Clock.LocalNow);
        Host.World.Quit();
        StartInTown();
        SetClock(DateTime.UnixEpoch.AddSeconds(fair.EndDate - 2 * 86400) - World.Current.Clock.LocalNow);
        Assert.InRange(EventClock.SecondsLeft(Fair), 7100, 7200);

        SetClock(DateTime.UnixEpoch.AddSeconds(fair.EndDate - 20) - World.Current.Clock.LocalNow);
        LookAway();
        SetClock(TimeSpan.FromDays(-2));
        Host.Run(30);
        LookAway();
        Assert.Empty(Events.ActualEvent);
        Assert.Empty(World.Current.FindAll<EventButton>());

        void LookAway()
        {
            DialogsManager.GetWindowFSMLumoUI("SarvikSettingsWindow").Show();
            Host.Run(1);
            DialogsManager.GetWindowFSMLumoUI("SarvikSettingsWindow").Hide();
            OpenTown.WaitFor(Host);
        }
    }

    /// <summary>An honest player's clock was a year ahead for one evening, and nothing of that is left when the year has passed.</summary>
    [Fact]
    public void AClockThatWasAheadTakesNothingFromLaterFairs()
    {
        TimeSpan year = TimeSpan.FromDays(52 * 7), evening = TimeSpan.FromHours(5);
        int left = EventClock.SecondsLeft(Fair);
        SetClock(year + evening);
        _ = EventClock.SecondsLeft(Fair);
        SetClock(-year - evening);
        Assert.Equal(left, EventClock.SecondsLeft(Fair));
        SetClock(year);
        Assert.Equal(left, EventClock.SecondsLeft(Fair));
    }

    /// <summary>The same a few days ahead, when this week's fair was finished and nobody looked at its time any more.</summary>
    [Fact]
    public void AClockThatWasAheadTakesNothingFromTheNextFairEither()
    {
        GameEventModel fair = Fair;
        int left = EventClock.SecondsLeft(fair);
        TimeSpan week = TimeSpan.FromDays(fair.RepeatDays), day = TimeSpan.FromDays(1);
        new GameEventsState(State.Player).AddFinishEvent(fair.EventId);
        SetClock(week + day);
        _ = EventClock.SecondsLeft(Fair);
        SetClock(-week - day);
        Host.World.Quit();
        StartInTown(week);
        Assert.InRange(EventClock.SecondsLeft(Fair), left - 60, left + 60);
    }

    [Fact]
    public void TheWebKnowsBetterThanWhatTheDeviceHasShown()
    {
        int left = EventClock.SecondsLeft(Fair);
        DateTime right = World.Current.Clock.UtcNow;
        SetClock(TimeSpan.FromHours(30));
        Assert.Equal(left - 30 * 3600, EventClock.SecondsLeft(Fair));
        GameClock.Current.FollowWeb(right);
        Assert.Equal(left, EventClock.SecondsLeft(Fair));
    }

    /// <summary>The machine sleeps, or the window is minimised, and no frame is made.</summary>
    [Fact]
    public void AfterALongSleepTheButtonLeadsToTheFairThatIsOnNow()
    {
        GameEventModel fair = Fair;
        Host.World.Clock.Rest(36000);
        Host.Step();
        Assert.Equal(TimeText.GetTime(EventClock.SecondsLeft(fair)), Button.GetInChildren<Label>()!.Text);

        Host.World.Clock.Rest(fair.EndDate - EventClock.Now + 60);
        Button.Get<EventButton>()!.Button.NotFsmAction!();
        Assert.Contains(Host.World.FindAll<AlertMessage>(), static line => line.Object.GetInChildren<Label>()!.Text == Localization.Translate("event_over"));
        Host.World.Clock.Rest(fair.StartDate + fair.RepeatDays * 86400 - EventClock.Now + 60);
        Host.Run(5);
        Assert.NotEqual(fair.EventId, Fair.EventId);
        Assert.Equal(TimeText.GetTime(EventClock.SecondsLeft(Fair)), Button.GetInChildren<Label>()!.Text);
    }

    /// <summary>The new day has its basket ready, which would take the words away.</summary>
    [Fact]
    public void WhoWinsALevelAfterTheLastMidnightHearsThatTheFairIsOver()
    {
        GameEventModel fair = Fair;
        Main.Instance.map.SetActive(false);
        Host.World.Clock.Rest(fair.EndDate - EventClock.Now + 60);
        Match3ResultAdapter.ClearData();
        Match3ResultAdapter.SendLevelResult(new(fair.Levels[0], 1, 5, 0), QuestType.GameEvent, 0, fair.EventId);
        Match3ResultAdapter.ExitFromMatch();
        Main.Instance.map.SetActive(true);
        LguiHud.Current!.Activate();
        Host.Run(3);
        Assert.Contains(Host.World.FindAll<AlertMessage>(), static line => line.Object.GetInChildren<Label>()!.Text == Localization.Translate("event_over"));
        Host.Run(4);
        Assert.True(DialogsManager.IsWindowActive(DailyBonusWindow.WindowName));
    }

    [Theory]
    [InlineData(EventWindow.WindowName)]
    [InlineData(EventsCollectionLumoUI.WindowName)]
    public void AWindowThatStaysOpenGoesWithTheLastEventInIt(string name)
    {
        GameEventModel fair = Fair;
        Open();
        OpenTown.CloseWindows(Host);
        DialogsManager.GetWindowFSMLumoUI(name).Show();
        Host.Run(1);
        Assert.True(DialogsManager.IsWindowActive(name));
        Host.World.Clock.Rest(fair.EndDate - EventClock.Now + 60);
        Host.Run(1);
        Assert.False(DialogsManager.IsWindowActive(name));
    }

    [Fact]
    public void AnEventThatEndsWhileThePlayerIsOnTheBoardDoesNotComeBackEither()
    {
        GameEventModel fair = Fair;
        Main.Instance.map.SetActive(false);
        Host.World.Clock.Rest(fair.EndDate - EventClock.Now + 60);
        Host.World.Quit();
        StartInTown();
        Assert.Empty(Events.ActualEvent);
    }

    /// <summary>A setting of the device may have an event's name, and is no time.</summary>
    [Theory]
    [InlineData("yesterday")]
    [InlineData("9223372036854775807")]
    public void AnEventMayBeCalledLikeASetting(string stored)
    {
        GameEventModel fair = Fair;
        Engine.Hosting.Preferences.Set(fair.EventId, stored);
        Assert.InRange(EventClock.SecondsLeft(fair), 1, fair.EndDate - fair.StartDate);
        Assert.Equal(stored, Engine.Hosting.Preferences.GetText(fair.EventId));
    }

    [Fact]
    public void WhatEarlierVersionsHaveNotedStillCounts()
    {
        GameEventModel fair = Fair;
        Engine.Hosting.Preferences.Delete($"event {fair.EventId}");
        Engine.Hosting.Preferences.Set(fair.EventId, DeviceTime.Write(DateTime.UnixEpoch.AddSeconds(fair.EndDate - 100)));
        Assert.InRange(EventClock.SecondsLeft(fair), 90, 100);
    }

    [Fact]
    public void EverythingThatTheEventsNameIsThere() => Assert.All(GameEventsConfig.Instance.Events.SelectMany(static known => (GameEventModel[])[known, known.Next(known.StartDate).ThisTime]), static model =>
    {
        Assert.True(Engine.Assets.Resources.Has<Engine.Graphics.Sprite>($"ui/icon_event_{model.ResourceId}"), model.EventId);
        Assert.All(model.Levels, static level => Assert.NotNull(LevelPictograph.Of(level)));
        Assert.All(model.Reward.Rewards, static reward => Assert.True(Engine.Assets.Resources.Has<Engine.Graphics.Sprite>(reward.Picture), reward.Picture));
        Assert.All((string[])[model.Texts.Title, .. new[] { model.Texts.Headline, model.Texts.Description }.Where(static text => text != ""), model.Reward.Title, .. model.StartDialog.Dialog.Concat(model.FinishDialog.Dialog).Select(static line => line.Message)],
            static term => Assert.True(Engine.Text.Localization.Has(term), term));
    });

    /// <summary>Won on the last evening, and the next fair has begun when the player comes back. Nothing would lead him to the old one's chest any more.</summary>
    [Theory]
    [InlineData(0, false)]
    [InlineData(1, false)]
    [InlineData(9, false)]
    [InlineData(1, true)]
    public void AChestThatWasLeftIsHandedOverAtTheNextStart(int fairsLater, bool isClosedOnBoard)
    {
        GameEventModel fair = Fair;
        foreach (string level in fair.Levels.Skip(isClosedOnBoard ? 1 : 0))
            new GameEventsState(State.Player).AddCompleteLevel(fair.EventId, level);
        if (isClosedOnBoard)
            Match3ResultAdapter.SendLevelResult(new(fair.Levels[0], 1, 5, 0), QuestType.GameEvent, 0, fair.EventId);
        int coins = State.Player.PremiumCurrency, won = fair.Reward.Rewards.Single(static reward => reward.Name == RewardName.coin).Quantity;
        State.Player.Save(force: true);
        long back = fairsLater == 0 ? fair.EndDate : fair.StartDate + fairsLater * fair.RepeatDays * 86400L;
        Start();
        World.Current.Clock.MoveDeviceClock(DateTime.UnixEpoch.AddSeconds(back + 3600) - World.Current.Clock.LocalNow);
        for (int half = 0; half < 60 && !DialogsManager.IsWindowActive(ChestRewardWindow.WindowName); half++)
            Host.Run(0.5);
        Host.Run(4);
        DialogsManager.GetWindowReference<ChestRewardWindow>(ChestRewardWindow.WindowName)!.StartFly();
        Host.Run(4);
        Assert.Equal(coins + won, State.Player.PremiumCurrency);
        Assert.Empty(Events.LeftPrizes);
    }

    /// <summary>The chest of an event that is over waits for a lesson's end. Meanwhile another day begins, and the player opens the event himself.</summary>
    [Fact]
    public void AChestThatIsOfferedTwiceOpensOnce()
    {
        GameEventModel fair = Fair;
        foreach (string level in fair.Levels)
            new GameEventsState(State.Player).AddCompleteLevel(fair.EventId, level);
        int coins = State.Player.PremiumCurrency, won = fair.Reward.Rewards.Single(static reward => reward.Name == RewardName.coin).Quantity;
        bool isLessonOver = false;
        for (int day = 0; day < 2; day++)
            Events.FinishEvent(fair, Act.Purchase, () => isLessonOver);
        Host.Run(1);
        Events.FinishEvent(fair);
        isLessonOver = true;
        for (int pause = 0; pause < 6; pause++)
        {
            Host.Run(4);
            if (DialogsManager.IsWindowActive(ChestRewardWindow.WindowName))
                DialogsManager.GetWindowReference<ChestRewardWindow>(ChestRewardWindow.WindowName)!.StartFly();
            else if (Stage.Current.IsSpeaking)
                CutSceneManager.Instance.ForceStopDialog();
            else if (DialogsManager.GetActiveWindow() is { } shop)
                shop.Hide();
        }
        Assert.Equal(coins + won, State.Player.PremiumCurrency);
    }
}
