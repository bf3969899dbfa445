/*
 * Plays the way of a reward from the window that offers it to the screen on which its pieces land.
 * Windows are asked for through Stage.Current, so a test can line up a giver with a second window
 * behind it, press the button and then step Host frame by frame. What flies is read from
 * FlyingPrize.Sky, what is paid from the counters or State.Player. The tests work on the
 * singletons of the running game and need the town that the constructor starts.
 */
using Game;
using Quarrowfall.Engine.Graphics;
using Quarrowfall.Engine.Inputs;
using Quarrowfall.Engine.Maths;
using Quarrowfall.Engine.Routines;
using Quarrowfall.Engine.Scenes;
using Quarrowfall.Engine.Text;
using Quarrowfall.Engine.Ui;
using Quarrowfall.Kit.Controls;
using Quarrowfall.Kit.Windows;
using Quarrowfall.Player.Rewards;
using Quarrowfall.Town.Land;
using Quarrowfall.Town.Land.Prestige;
using Quarrowfall.Town.LiveOps.Events;
using Quarrowfall.Town.LiveOps.LutBoxes;
using Quarrowfall.Town.Ui.Dialogues;
using Quarrowfall.Town.Ui.Hud;
using Quarrowfall.Town.Ui.Rewards;
using Quests;

namespace Quarrowfall.Town.Tests.LiveOps;

/// <summary>Whatever the player gets, he sees where it lands.</summary>
public sealed class GiftTests : PlayedGame
{
    /// <summary>
    /// Stands for whoever waits behind the giver. Its opening ends the flight loop, so no giver may
    /// open this window itself.
    /// </summary>
    private const string Next = "SarvikSettingsWindow";

    private static readonly Reward Dust = new(RewardName.dust, 40), Booster = new(RewardName.Bonus_001, 1);

    public GiftTests() => StartAfterStory();

    private static Map Town => Map.Instance!;

    /// <summary>
    /// Gives just what is missing to the amount of the entry at PrestigeRank: with 100 asked and 30
    /// there, it gives 70.
    /// </summary>
    private static void GiveRank() =>
        Town.GivePrestige(Town.MapObjectsController.FindExistingObject("b_townHall")!, PrestigeRanksConfig.Instance.Ranks[State.Player.PrestigeRank].PrestigeAmount - State.Player.Prestige);

    /// <summary>
    /// The event has to be held before its levels can be completed and it can be finished. Single
    /// throws if the id isn't among the events held now.
    /// </summary>
    private static void FinishEvent(string id)
    {
        GameEventController events = GameQuestsSingleton.Instance.QuestsManager.Events;
        events.HoldNow(GameEventType.Casual);
        events.CompleteLevels();
        events.FinishEvent(events.ActualEvent.Single(held => held.EventId == id));
    }

    /// <summary>What the player reads on his counters.</summary>
    private static (string Coins, string Dust) Amounts => (AmountOn(LguiHud.Current!.m_CoinsAreaButton), AmountOn(LguiHud.Current.m_DustAreaButton));

    /// <summary>
    /// Hidden labels count too, so the amount can be read while the counter is away.
    /// </summary>
    private static string AmountOn(LumoUISimpleButton counter) => counter.Object.GetInChildren<Label>(includeInactive: true)!.Text;

    /// <summary>
    /// Waits for its turn before it opens the chest and keeps it until the window's routine has
    /// ended. Only then does using give the turn back, so that whoever asked later can follow.
    /// </summary>
    private static IEnumerator<Wait> DigChest()
    {
        using Turn turn = Stage.Current.Ask(Act.Story);
        yield return turn.Begin;
        yield return Wait.For(ChestRewardWindow.Open(GameQuestsSingleton.Instance.QuestsManager.Config.Puzzles[0].Reward, ChestColor.Green, static () => { }));
    }

    /// <summary>Each comes out of a window while the town's screen is away, and somebody else waits already. No amount grows before anything has landed. The player may have closed that window with the Escape key, and pressed it twice.</summary>
    [Theory]
    [InlineData("purchase", 2)]
    [InlineData("box", 1)]
    [InlineData("rank", 1)]
    [InlineData("chest", 4)]
    [InlineData("scroll", 12)]
    public void ItLandsOnTheScreenBeforeTheNextWindowComes(string giver, int pieces)
    {
        (string, string) before = Amounts;
        switch (giver)
        {
            case "purchase":
                Town.Run(Stage.Current.Show(Act.Purchase, static () => CommonRewardWindow.SetReward([Booster, Dust], "")));
                break;
            case "box":
                Town.Run(Stage.Current.Show(Act.LastLevel, static () => LutBoxWindow.Show(Dust)));
                break;
            case "rank":
                GiveRank();
                break;
            case "chest":
                Town.Run(DigChest());
                break;
            case "scroll":
                FinishEvent("lanterns");
                break;
        }
        Town.Run(Stage.Current.Show(Act.Offer, static () => DialogsManager.GetWindowFSMLumoUI(Next).Show()));
        Host.Run(8);
        SceneObject window = DialogsManager.GetActiveWindow()!.Object;
        Button take = (window.FindDeep("take") ?? window.FindDeep("tap"))!.Get<Button>()!;
        take.Press();
        Host.Step();

        // Two fingers lay on it.
        take.Press();
        int landed = 0;
        // Thirty seconds of game time at most, so a window that never comes ends in a failed check
        // and not in an endless loop.
        for (double time = 0; time < 30 && !DialogsManager.IsWindowActive(Next); time += Quarrowfall.Engine.Timing.Clock.FixedStep)
        {
            (SceneObject Prize, Rect Place)[] flying = [.. FlyingPrize.Sky.Children.Where(static child => child.Object.Name == "prize").Select(static child => (child.Object, OnScreen.PlaceOf(child)))];
            if (flying.Length > 0)
            {
                Input.Queue.KeyDown(Key.Escape);
                Input.Queue.KeyUp(Key.Escape);
            }
            Host.Step();
            // A piece that is gone after the step has landed during it. Its place was read before
            // the step, so the check uses the last spot where it was seen.
            foreach ((_, Rect place) in flying.Where(static each => each.Prize.IsGone))
            {
                landed++;
                Assert.True(new Rect(0, 0, Screen.Width, Screen.Height).Contains(place.Center) && !Stage.Current.IsWindowOpen, $"Piece {landed} lands at {place.Center}.");
            }
            if (time < 0.5)
                Assert.Equal(before, Amounts);
            // A conversation that starts meanwhile would hold up the next window, so it is led on
            // by one box a step.
            if (Stage.Current.IsSpeaking)
                CutSceneManager.Instance.ShowNextDialogBox();
        }
        Assert.True(DialogsManager.IsWindowActive(Next));
        Assert.Equal(pieces, landed);
    }

    /// <summary>Each card has its place from the start. The last picture is larger than the others, but all stand on one line, and so do their numbers.</summary>
    [Theory]
    [InlineData("chest", 1.3f)]
    [InlineData("purchase", 1)]
    public void WhatComesOutOfAChestMakesNothingElseMove(string giver, float lastSize)
    {
        if (giver == "chest")
            Town.Run(DigChest());
        else
            CommonRewardWindow.SetReward([Booster, Dust], "");
        // The chest waits for its turn first, so its window isn't there at once.
        while (!Stage.Current.IsWindowOpen)
            Host.Step();
        SceneObject window = DialogsManager.GetActiveWindow()!.Object;
        Dictionary<RewardParams, float> places = [];
        for (int frame = 0; frame < 600 && !window.FindDeep("take")!.IsActive; frame++)
        {
            Host.Step();
            // When a card is first seen, its X is stored and compared with itself; from then on
            // the stored one is kept. A card first seen at -120 fails as soon as it stands at
            // -118.
            foreach (RewardParams card in window.GetAllInChildren<RewardParams>().Where(static card => card.Icon.Object.IsActiveInScene))
                Assert.Equal(places[card] = places.GetValueOrDefault(card, card.Node.LocalPosition.X), card.Node.LocalPosition.X);
        }
        Host.Run(1);
        Assert.InRange(places.Count, 2, 9);
        Rect[] pictures = [.. places.Keys.Select(static card => OnScreen.PlaceOf(card.Icon))], numbers = [.. places.Keys.Select(static card => OnScreen.PlaceOf(card.Object.FindDeep("amount")!.Node))];
        // Y is an edge of the picture and not its middle, so a larger one passes if it shares that
        // edge with the others.
        Assert.All(pictures, picture => Assert.Equal(pictures[0].Y, picture.Y, 0.1));
        Assert.All(numbers, number => Assert.Equal((numbers[0].Y, numbers[0].Height), (number.Y, number.Height)));
        // The cards are listed as they were first seen, so the last entry came last. A factor of
        // 1.3 means 130 high beside 100.
        Assert.Equal(lastSize, pictures[^1].Height / pictures[0].Height, 0.01);
    }

    /// <summary>He is called away in the middle of the flight.</summary>
    [Fact]
    public void WhoeverLeavesTheTownMeanwhileHasItOnceAndCanGoOn()
    {
        int coins = State.Player.PremiumCurrency;
        FinishEvent("fair");
        Host.Run(8);
        DialogsManager.GetActiveWindow()!.Object.FindDeep("take")!.Get<Button>()!.Press();
        Host.Run(0.3);
        Main.Instance.map.SetActive(false);
        Host.Run(0.3);
        Main.Instance.map.SetActive(true);
        LguiHud.Current!.Activate();
        OpenTown.WaitFor(Host);
        // The 15 coins of the fair may neither get lost with the broken flight nor be paid again
        // on the way back, which would make 0 or 30.
        Assert.Equal(coins + 15, State.Player.PremiumCurrency);
        Assert.DoesNotContain(GameQuestsSingleton.Instance.QuestsManager.Events.ActualEvent, static held => held.EventId == "fair");
    }
}
