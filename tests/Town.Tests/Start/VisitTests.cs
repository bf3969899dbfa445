/*
 * Plays visits to other towns: the state is exchanged behind clouds, the other's town is shown,
 * and the player comes back to his own. Visit puts a FriendsTown in as the server and goes to a
 * player there, while Friend.First can be visited without any server; GoHome presses the home
 * button with a finger. State.Current is the town being shown and State.Player the player's own,
 * and many checks turn on that difference. The host, the town and the list of failures come from
 * PlayedTown. After each change of town the tests run frames and then wait for the town to open
 * before they look.
 */
using System.Numerics;
using Citizens;
using Game;
using Game.Social;
using Quarrowfall.Engine.Inputs;
using Quarrowfall.Engine.Scenes;
using Quarrowfall.Engine.Text;
using Quarrowfall.Engine.Ui;
using Quarrowfall.Kit.Messages;
using Quarrowfall.Kit.Numbers;
using Quarrowfall.Kit.Storage;
using Quarrowfall.Kit.Windows;
using Quarrowfall.Player.Friends;
using Quarrowfall.Player.Rewards;
using Quarrowfall.Town.Land.Grid;
using Quarrowfall.Town.Land.Objects;
using Quarrowfall.Town.Land.Popups;
using Quarrowfall.Town.Land.Prestige;
using Quarrowfall.Town.LiveOps.Events;
using Quarrowfall.Town.Ui.Dialogues;
using Quests;

namespace Quarrowfall.Town.Tests.Start;

/// <summary>The player looks at another's town, where the own story rests, and comes home.</summary>
public sealed class VisitTests : PlayedTown
{
    /// <summary>
    /// Looked up at each use, so a test that starts the game anew doesn't go on with the old story.
    /// </summary>
    private static GameQuestsManager Story => GameQuestsSingleton.Instance.QuestsManager;

    /// <summary>
    /// The server must be in place before the switch, which asks it for the state. The numbers can
    /// be chosen so that a test can send extreme ones.
    /// </summary>
    private void Visit(int prestige = 7, int x = 40)
    {
        Services.Server = new FriendsTown(prestige, x);
        Visits.SwitchToAlien("friend");
        Host.Run(5);
        OpenTown.WaitFor(Host);
    }

    private void GoHome()
    {
        // Goes through real touch input, so it also fails when something lies over the button.
        Finger.Press(Host, Host.World.Find("home")!);
        Host.Run(5);
        OpenTown.WaitFor(Host);
    }

    private bool IsThere(string name) => Host.World.Find(name) != null;

    [Fact]
    public void ItBeginsAndEndsBehindTheClouds()
    {
        Visit();
        // The prestige of 7 is the one FriendsTown sent, which proves that the state was exchanged
        // and not only the screen.
        Assert.Equal((true, false, false, 7), (IsThere("home"), IsThere("play"), IsThere("rank"), State.Current.Prestige));
        // The only thing in the state that was sent; nothing of the player's own town may be left
        // standing.
        Assert.Equal(["b_tavern"], Place.MapObjectsController.Objects.Select(static thing => thing.identifier));
        Assert.False(Host.World.Find("prestige")!.Get<Button>()!.Enabled);
        // A building there may tell its title, but selecting it must not bring up the button for
        // more.
        Place.MapObjectsController.Select(Place.MapObjectsController.Objects[0]);
        Assert.Equal((true, false), (Place.MapObjectsController.Objects[0].Popups.IsPopupVisible<BuildingTitlePopup>(), IsThere("info")));

        GoHome();
        Assert.Equal((false, true, true, false), (IsThere("home"), IsThere("play"), IsThere("rank"), State.Current.IsAlien));
    }

    /// <summary>His dust still flies to its counter, which has come for it alone.</summary>
    [Fact]
    public void WhoeverSetsOutWithAGiftTakesNoCountersAlong()
    {
        string[] amounts = ["coins", "lives", "stars"];
        new Reward(RewardName.dust, 5).Give(from: null);
        DialogsManager.GetWindowFSMLumoUI("LeaderboardWindow").Show();
        // Short enough that the dust is still on its way when the visit begins.
        Host.Run(0.5);
        DialogsManager.GetWindowFSMLumoUI("LeaderboardWindow").Hide();
        Visit();
        Assert.DoesNotContain(amounts, IsThere);
        GoHome();
        // Without this the check before would also pass if the counters had simply been lost.
        Assert.All(amounts, amount => Assert.True(IsThere(amount)));
    }

    [Fact]
    public void TheEscapeKeyLeadsHomeBeforeItLeadsOut()
    {
        Visit();
        Escape();
        // The first press is used up by going home; only the second, in the own town, asks whether
        // to leave.
        Assert.Equal((false, false), (State.Current.IsAlien, MessageBox.Visible));
        OpenTown.WaitFor(Host);
        Escape();
        Assert.True(MessageBox.Visible);

        void Escape()
        {
            Input.Queue.KeyDown(Key.Escape);
            Host.Step();
            Input.Queue.KeyUp(Key.Escape);
            // Long enough for a whole change of town, so each call ends with its effect in view.
            Host.Run(5);
        }
    }

    /// <summary>Whatever fails behind the clouds, the player reads it there, and his answer leads home.</summary>
    [Theory]
    [InlineData("exchanging the state")]
    [InlineData("opening the town")]
    public void NoWayEndsBehindTheClouds(string step)
    {
        // Kept so that it can be put back before the player answers.
        Func<Vector2>? place = Place.QuestPlace;
        if (step == "opening the town")
        {
            Visits.SwitchToFriend(Friend.First);
            // Set after the switch is asked for, but before any frame runs, so it fails when the
            // friend's town opens.
            Place.QuestPlace = () => throw new InvalidOperationException(step);
        }
        else
        {
            // Here the work done behind the clouds fails itself, before any town is opened.
            Main.Instance.synchronizer.ShowSync(() => throw new InvalidOperationException(step));
        }
        Host.Run(5);
        // One failure is recorded, and neither the synchronizer nor the windows stay locked, or
        // the message couldn't be answered.
        Assert.Equal((true, false, false, 1), (MessageBox.Visible, Main.Instance.synchronizer.IsSynchronizing, WindowsLocker.Locked, Failures.Count));
        Assert.True(Main.Instance.synchronizer.CloudsTransition!.AreMoving);
        // The expected failure is taken off, so that the list holds only what goes wrong on the
        // way home.
        Failures.Clear();

        // Must come before the button is pressed: going home opens a town too and would fail in
        // the same place.
        Place.QuestPlace = place;
        Host.World.Find("MessageBoxWindow")!.FindDeep("middle")!.Get<Button>()!.Press();
        Host.Run(5);
        OpenTown.WaitFor(Host);
        Assert.False(State.Current.IsAlien);
    }

    /// <summary>The last one counts, and neither meets the other half-way; nor does a way to the board.</summary>
    [Theory]
    [InlineData(0)]
    [InlineData(0.6)]
    [InlineData(2.2)]
    public void ThePlayerChangesHisMind(double later)
    {
        Services.Server = new FriendsTown(7, 40);
        Visits.SwitchToFriend(Friend.First);
        // The three times put the change of mind before the first frame, early on the way and
        // further along it.
        Host.Run(later);
        Main.Instance.synchronizer.SwitchToMatch3();
        Visits.SwitchToAlien("friend");
        // Longer than elsewhere, since the first visit may have to come to its end before the
        // second begins.
        Host.Run(12);
        OpenTown.WaitFor(Host);
        // Both the name and the prestige belong to the second visit; the first would show another
        // id.
        Assert.Equal((true, false, "friend", 7), (IsThere("Town"), IsThere("Match3"), State.Current.GameId, State.Current.Prestige));
    }

    /// <summary>What leads to levels and offers belongs to the own town, also when its screen was there until the clouds came.</summary>
    [Fact]
    public void NoEventOrOfferLeadsAwayFromThere()
    {
        StartAfterStory();
        // Proves that there is something to find, or finding nothing during the visit would mean
        // little.
        Assert.NotEmpty(Ways());
        Visit();
        Assert.Empty(Ways());
        GoHome();
        Assert.NotEmpty(Ways());

        // Gives those of the two names that are in the world just now; one of them is enough for
        // the checks at home.
        string[] Ways() => [.. new[] { "first_event", "first_offer" }.Where(IsThere)];
    }

    /// <summary>The winter is everywhere, but the sleigh there belongs to somebody else.</summary>
    [Fact]
    public void TheFeastBeginsAtHomeAndNothingIsBuiltThere()
    {
        StartAfterStory();
        // Begun at home, before the visit, so that the feast is already on when the friend's town
        // opens.
        Story.Events.HoldNow(GameEventType.HappyNewYear);
        Visits.SwitchToFriend(Friend.First);
        Host.Run(5);
        OpenTown.WaitFor(Host);
        // Must exist there, as the click needs it; the feast shows in the friend's town too.
        MapObject sleigh = Place.MapObjectsController.FindExistingObject("b_Christmas_Sleigh")!;
        ((IPointerClick)sleigh.Object.Get<MapObjectTouch>()!).OnPointerClick(null!);
        Host.Run(1);
        Assert.Equal((false, false, false), (sleigh.Popups.IsPopupVisible<PopupEventTouch>(), Stage.Current.IsTaken, Stage.Current.IsWindowOpen));
        // Null means that nothing was started: building is refused in another's town.
        Assert.Null(Place.MapBuildingProcessController.Start("d_lantern"));
    }

    /// <summary>Its things stand where the game's own description says, and the player takes nothing of it home.</summary>
    [Fact]
    public void EverybodyHasAFriendToVisitWithoutAServer()
    {
        // Counted before leaving and compared after coming home, to show that nothing was added or
        // lost.
        int things = Place.MapObjectsController.Objects.Count();
        Visits.SwitchToFriend(Friend.First);
        Host.Run(5);
        OpenTown.WaitFor(Host);
        Assert.Equal((true, Friend.First.Name), (State.Current.IsBot, Host.World.Find("friend_name")!.Get<Label>()!.Text));
        Assert.NotNull(Place.MapObjectsController.FindExistingObject("b_masterHouse_gold"));

        // The people there feel a tap, but have nothing to say to him.
        ScenarioCitizen somebody = Place.Get<SpecialCitizensController>()!.Citizens.Citizens.First();
        ((IPointerClick)somebody).OnPointerClick(null!);
        // Only about three frames, because the person shrinks under the tap for a moment and would
        // soon be back at full size.
        Host.Run(0.05);
        Assert.Equal((true, false), (somebody.Node.LocalScale.X < 1, somebody.Talk.IsTalking));

        // The friend's card goes with his town, while the clouds still open over the player's own.
        Host.World.Find("home")!.Get<Button>()!.Press();
        // Has to fall while the clouds are moving apart, which the next check confirms. If their
        // timing changes, this number must change too.
        Host.Run(1.9);
        Assert.Equal((true, true, false), (Main.Instance.synchronizer.CloudsTransition!.AreMovingOut, IsThere("Town"), IsThere("friend_name")));
        Host.Run(3);
        OpenTown.WaitFor(Host);
        Assert.Equal((things, false), (Place.MapObjectsController.Objects.Count(), State.Current.IsAlien));
    }

    [Fact]
    public void OnlyAVisitThatTakesPlaceCounts()
    {
        Services.Server = new NoServer();
        // A friend who can only be had from a server, and there is none, so this visit fails with
        // a message.
        Visits.SwitchToFriend(new("guild", "bert", "berts", "Bert", 4));
        Host.Run(5);
        // The failed visit leaves the count at 0; the later one, which takes place, raises it to
        // 1.
        Assert.Equal((false, 0), (State.Current.IsAlien, Counted()));
        Host.World.Find("MessageBoxWindow")!.FindDeep("middle")!.Get<Button>()!.Press();
        Host.Run(5);
        OpenTown.WaitFor(Host);
        Visits.SwitchToFriend(Friend.First);
        Host.Run(5);
        Assert.Equal((true, 1), (State.Current.IsAlien, Counted()));

        // Single also fails if the achievement is missing or listed twice.
        static int Counted() => Achievements.Instance.All.Single(static known => known.Key == "friends_visited").EarnedCount;
    }

    /// <summary>Its reward can be taken before and after, but not in the other's town.</summary>
    [Fact]
    public void AWonQuestWaitsAtHome()
    {
        Story.WinQuest();
        // Waits in halves for at most 20 seconds, and stops as soon as the reward is ready, so
        // that the visit begins with it still untaken.
        for (int half = 0; half < 40 && Story.Phase != StoryPhase.RewardWaits; half++)
            Host.Run(0.5);
        Visit();
        Host.Run(3);
        // Checked on top of the missing popup: the quest has no object in the other's town at all.
        Assert.Null(Story.QuestObjectsManager.GetCurrentQuestObject());
        Assert.False(IsThere("PopupQuestTouch"));

        GoHome();
        Host.Run(2);
        // The reward was only put aside, and coming home shows it again.
        Assert.True(Story.QuestObjectsManager.GetCurrentQuestObject()!.PopupQuestTouchInstance.IsShown);
    }

    /// <summary>Saves in which the reward went to another's town get it now.</summary>
    [Fact]
    public void ADistrictThatWasPaidIsOpen()
    {
        Table current = new() { ["__puzzle"] = "loc01" };
        // Marks six quests of the second district as done, in the form the save uses: the quest's
        // id with "1".
        foreach (PuzzleQuest quest in Story.Config.GetPuzzleById("loc01")!.Quests.Take(6))
            current[quest.ID] = "1";
        State.Player.UsedQuests = new() { ["loc00"] = "1", ["__current"] = current };
        State.Player.LastOpenLocationId = 80;
        // Written to disk, because the repair is expected when the game loads the save at the next
        // start.
        State.Player.Save(force: true);
        Start();
        Host.Run(5);
        // Raised from the 80 that was saved, though no quest was played in between.
        Assert.Equal(90, State.Player.LastOpenLocationId);
    }

    /// <summary>Whoever sends a town puts into it what he likes. The first two would never end, and the visit neither.</summary>
    [Fact]
    public void NoNumberInAStrangersTownHoldsTheGameUp()
    {
        Cell last = new(int.MaxValue, int.MaxValue);
        // Counting on until the number is larger than the last can't end at int.MaxValue, because
        // nothing is larger. Two items are enough to tell one from many, and without Take a
        // failure would hang the test.
        Assert.Single(last.To(last).Take(2));
        Assert.Equal(1, PrestigeRanksConfig.Instance.GetRankProgress(int.MinValue));
        // The same extremes again, now by the way they would really come: in a state sent by the
        // server.
        Visit(int.MinValue, int.MaxValue);
        Assert.True(IsThere("home"));
    }

    /// <summary>
    /// Answers only the question for a state, and gives the same town whatever id is asked for; the
    /// rest is as in NoServer.
    /// </summary>
    private sealed class FriendsTown(int prestige, int x) : NoServer
    {
        /// <summary>
        /// The prestige goes in as the text of a SafeInt, the form in which the state carries it.
        /// Only x can be chosen; the second coordinate stays 60.
        /// </summary>
        public override Task<ServerGameState> GetGameState(string gameId) => Task.FromResult(new ServerGameState(1.7e9, "device", new()
        {
            ["safePrest"] = $"{(SafeInt)prestige}",
            ["map"] = new Table { ["objects"] = new List<object?> { Record("b_tavern", x, 60) } },
        }, []));
    }
}
