/*
 * Drives the developer console inside a running town and checks what its commands do to the save,
 * the map, the quests and a match level. Tests pick a command by name, fill in the name panel
 * where one is asked for, run the host until the effect is there, and then read the game's own
 * state. Commands that change scene are followed by a wait for the town, since objects found
 * earlier may belong to the scene that was left. Several tests set a value first, so that a
 * command which did nothing would be noticed.
 */
using Citizens;
using Game;
using Game.Debugging;
using MatchGame;
using Quarrowfall.Engine.Assets;
using Quarrowfall.Engine.Inputs;
using Quarrowfall.Engine.Text;
using Quarrowfall.Engine.Timing;
using Quarrowfall.Engine.Scenes;
using Quarrowfall.Engine.Ui;
using Quarrowfall.Kit.Windows;
using Quarrowfall.Engine.Logging;
using Quarrowfall.Kit.Storage;
using Quarrowfall.Player.Friends;
using Quarrowfall.Player.Payments;
using Quarrowfall.Player.Publishing;
using Quarrowfall.Player.Store;
using Quarrowfall.Town.DevTools;
using Quarrowfall.Town.Land.Grid;
using Quarrowfall.Town.Land.Objects;
using Quarrowfall.Town.Land.Popups;
using Quarrowfall.Town.LiveOps.Events;
using Quarrowfall.Town.Ui.Dialogues;
using Quests;

namespace Quarrowfall.Town.Tests.DevTools;

/// <summary>
/// Commands are chosen by their names without the spaces: "ResetGame" runs the one listed as "Reset
/// Game". A second argument picks an entry that belongs to the command, such as a quest or a saved
/// snapshot.
/// </summary>
public sealed class ConsoleTests : PlayedTown
{
    /// <summary>
    /// Writes the filled cells as one line of text in the order they are found. Two boards give the
    /// same text when the same elements follow in the same order, which makes a replay easy to
    /// compare.
    /// </summary>
    private static string Board => string.Join(' ', GameControllerBase.GameFieldController.FindCells(static cell => !cell.IsCellEmpty).Select(static cell => cell.ElementView!.ElementModel.StatisticsKey));

    /// <summary>
    /// Each character is the number of a corner button, so "013320" presses 0, 1, 3, 3, 2 and 0. No
    /// time passes between the presses.
    /// </summary>
    private void Tap(SceneObject settings, string corners)
    {
        foreach (char corner in corners)
            settings.Find($"window/corner{corner}")!.Get<Button>()!.Press();
        Host.Run(1);
    }

    /// <summary>
    /// An empty name leaves the field's present text and just confirms it.
    /// </summary>
    private void Name(string name)
    {
        if (name != "")
            Tools!.Object.GetInChildren<InputField>()!.Text = name;
        Tools!.Object.Find("name/panel/confirm")!.Get<Button>()!.Press();
        Host.Run(1);
    }

    [Fact]
    public void OnlyTheRightCornersOpenIt()
    {
        WindowAnimationController settings = DialogsManager.GetWindowFSMLumoUI("SarvikSettingsWindow");
        settings.Show();
        Host.Run(1);
        // This is the right sequence with one extra 0 after the 1. It must not open the tools even
        // though it ends correctly.
        Tap(settings.Object, "0103320");
        Assert.Null(Tools);
        // The window is closed and opened again before the second try.
        settings.Hide();
        Host.Run(1);
        settings.Show();
        Host.Run(1);
        Tap(settings.Object, "013320");
        Assert.NotNull(Tools);
        // Opening the tools this way also turns the log on.
        Assert.True(Log.IsOn);
    }

    [Fact]
    public void ItIsStillThereAfterTheEffectsSceneAndSoIsTheStory()
    {
        Choose("StoryAfter", "loc00q02");
        OpenTown.WaitFor(Host);
        // Kept to compare after the change of scene. Being above 1 shows that the story command
        // really moved the player on.
        int next = Services.Quests.GetFirstUncompletedLevel();
        Assert.True(next > 1);
        Choose("EffectsScene");
        Host.Run(3);
        // In the effects scene the tools are gone, so they have to come back with the game scene.
        Assert.False(Tools != null);
        Assert.True(SceneLoader.Load("game"));
        OpenTown.WaitFor(Host);
        // The tools are asked for again here, because those from before the effects scene no
        // longer count.
        Tools!.Console.ToggleConsole();
        Host.Step();
        Assert.True(Tools.Object.Find("background")!.IsActiveInScene);
        Assert.Equal(next, Services.Quests.GetFirstUncompletedLevel());
    }

    [Fact]
    public void ATrialDialogueHasWords()
    {
        Choose("ShowCutscene");
        Assert.StartsWith("Hello", Host.World.FindAll<DialogBox>()[0].Object.GetInChildren<Engine.Text.Label>()!.Text, StringComparison.Ordinal);
        DialogGuy speaker = Host.World.FindAll<DialogGuy>().Single(static guy => guy.Object.IsActive);
        // Exactly one citizen name may match the speaker, and it has to lie in the enum's range
        // from Vururezo to Collector.
        Assert.InRange(Enum.GetValues<CitizenName>().Single(speaker.IsSpeaking), CitizenName.Vururezo, CitizenName.Collector);
    }

    /// <summary>What lies in the dark comes back, and the story goes on.</summary>
    [Fact]
    public void TheDarkDistrictsFollowThePlanAgain()
    {
        // The tree has to stand in a district beyond the current one, as those are what the later
        // command restores.
        MapObject tree = Place.MapObjectsController.Objects.First(static standing => standing.identifier == "tree_apple" && standing.LocationId > Place.LocationsManager.CurrentLocationId);
        // The cell is noted before the removal, so that the place can be checked without the
        // removed object.
        Cell place = tree.Cell;
        Place.MapObjectsController.Select(tree);
        Choose("RemoveSelected");
        Choose("Updateunplayedlocations");
        OpenTown.WaitFor(Host);
        Assert.Equal("tree_apple", Place.MapCellsController.GetObject(place)!.identifier);
        ((IPointerClick)Place.MapObjectsController.FindExistingObject("goddess")!.Object.Get<MapObjectTouch>()!).OnPointerClick(null!);
        Host.Run(0.5);
        // The goddess must talk and the current quest's bubble must be showing, which tells that
        // the story still runs after the districts were rebuilt.
        Assert.Equal((true, true), (Host.World.Find<GoddessTalk>()!.Talk.IsTalking, GameQuestsSingleton.Instance.QuestsManager.QuestObjectsManager.GetCurrentQuestObject()!.PopupQuestTouchInstance.IsShown));
    }

    [Fact]
    public void ANewPlayerIsNotInTheOldOnesTest()
    {
        // Test group, purchase count and a config file are set up beforehand. The reset has to
        // clear the two values and delete the file, otherwise the new player would inherit them.
        ABTestingData.AddUserData(ABTestingData.FilterType.AbTestId, "77");
        ABTestingData.AddUserData(ABTestingData.FilterType.BuyPremiumCoinCount, 5);
        string level = ABTestingData.PathOfConfig("prices");
        Engine.Hosting.SafeFile.Write(level, "{}"u8);
        Choose("ResetGame");
        Assert.Equal((false, false, 0), (ABTestingData.IsAbTester, File.Exists(level), ABTestingData.GetTestingData().Int("BuyPremiumCoinCount")));
    }

    [Fact]
    public void ASnapshotBringsTheWholeStateBack()
    {
        Choose("Save");

        // No file can be called so, and the panel stays until it has a better one.
        Name("be/fore");
        Assert.True(Tools!.Object.Find("name/panel")!.IsActive);
        Name("before");
        // Three different kinds of progress are changed after the snapshot: stars, coins and the
        // count of watched films.
        Choose("AddStars");
        Choose("+1000Coins");
        AdsController.Instance.CountFilm();
        // Read after the 1000 coins were added, so the snapshot's amount is this value less 1000.
        int coins = State.Player.PremiumCurrency;
        // The command gives as many stars as the current quest has levels.
        Assert.Equal(GameQuestsSingleton.Instance.QuestsManager.CurrentQuest!.Levels.Count, (int)State.Player.QuestStars);

        Choose("Load", "before");
        OpenTown.WaitFor(Host);
        Assert.Equal((0, coins - 1000, 0), ((int)State.Player.QuestStars, (int)State.Player.PremiumCurrency, AdsController.Instance.WatchedToday));
        // The quest's own progress must be back too, not just the amounts.
        Assert.Equal(0, GameQuestsSingleton.Instance.QuestsManager.CurrentQuest!.DoneLevelsCount);
    }

    [Fact]
    public void TheGameStandsStillBelowItAndWhatIsSelectedStaysSo()
    {
        MapObject tavern = Place.MapObjectsController.Objects.First(static standing => standing.identifier == "b_tavern");
        Place.MapObjectsController.Select(tavern);
        CustomDebug.CreateConsole();
        Host.Step();
        Tools!.Console.ToggleConsole();
        // An open console stops the game's time. Closing it has to restore Main.timeScale and not
        // simply some running speed.
        Assert.Equal(0, Time.Scale);
        Tools.Console.ToggleConsole();
        Assert.Equal(Main.timeScale, Time.Scale);

        // The tavern was selected before the console was opened and closed, so the upgrade reaches
        // it only if the selection survived.
        int level = tavern.CurrentLevel.level;
        Choose("UpgradeSelected");
        Assert.Equal(level + 1, tavern.CurrentLevel.level);
    }

    [Fact]
    public void PlayersAmountsCanBeSet()
    {
        Choose("EmptyResources");
        Assert.Equal((0, 0, 0), ((int)State.Player.PremiumCurrency, (int)State.Player.GameCurrency, State.Player.Energy.GetCurrentEnergy()));
        Choose("FillEnergy");
        // Full energy is compared with the game's own limit, so the test follows when that limit
        // changes.
        Assert.Equal(global::Game.GameConfig.MaxLifeCount, State.Player.Energy.GetCurrentEnergy());
        Choose("EmptyMatch3Resources");
        Assert.Equal(0, (int)State.Player.BombBonusCount);
        Choose("Openalllocations");
        // The highest district number among the map's cells is the last one that can be opened.
        Assert.Equal(Place.MapCellsController.Cells.Max(static cell => cell.LocationId), State.Player.LastOpenLocationId);
    }

    [Fact]
    public void ErrorsStandInTheLogPanel()
    {
        // The console is created directly here, without the corner buttons, and gets one step
        // before it is used.
        CustomDebug.CreateConsole();
        Host.Step();
        Log.IsOn = true;
        Tools!.ActiveLogPanel();
        Log.Warning("a <loose> tile");
        Host.Step();
        // Just the word between the brackets is looked for, so the test doesn't depend on how the
        // panel writes the brackets themselves.
        Assert.Contains("loose", Tools.Object.Find("log/text")!.Get<Label>()!.Text);
    }

    [Fact]
    public void TheLogViewerHasAListForEachKindAndOpensAfterTenTaps()
    {
        CustomDebug.CreateConsole();
        Host.Step();
        Log.IsOn = true;
        // Makes warnings 0 to 200. The viewer is expected to drop the oldest and keep the newest,
        // so 201 are enough to push out number 0.
        for (int i = 0; i < 201; i++)
            Log.Warning($"warning {i}");
        Log.Info("a message");
        SceneObject viewer = Tools!.Object.Find("outLog/viewer")!;
        // The viewer must still be closed before each of the ten taps, which shows that the tenth
        // opens it and no earlier one.
        for (int tap = 1; tap <= 10; tap++)
        {
            Assert.False(viewer.IsActive);
            Quarrowfall.Town.DevTools.OutLog.OnClickSwitch();
        }
        Assert.Equal((true, "X"), (viewer.IsActive, Tools.Object.Find("outLog/corner/text")!.Get<Label>()!.Text));
        Host.Step();
        Label lines = viewer.Find("lines/area/text")!.Get<Label>()!;
        Assert.Contains("a message", lines.Text);
        // The first list held the plain message; this tab holds the warnings.
        viewer.Find("tab1")!.Get<Button>()!.Press();
        Host.Step();
        Assert.DoesNotContain("warning 0\n", lines.Text);
        Assert.EndsWith("warning 200\n", lines.Text, StringComparison.Ordinal);
        // Clearing has to empty the text that is showing after the next step.
        viewer.Find("lines/clear")!.Get<Button>()!.Press();
        Host.Step();
        Assert.Equal("", lines.Text);
    }

    [Fact]
    public void ThingsOfTheTownAreShownAtAnyLevel()
    {
        MapObject tavern = Place.MapObjectsController.Objects.First(static standing => standing.identifier == "b_tavern");
        int level = tavern.CurrentLevel.level;
        Choose("MapObjects");
        DropDown levels = Tools!.Object.Find("things/list/rows/b_tavern/level")!.Get<DropDown>()!;
        Assert.Equal($"{level}", levels.Selected);
        // Picks the last level on offer. The next check makes sure that it differs from the
        // tavern's real one, or the test would prove nothing.
        levels.Value = levels.Options.Count - 1;
        Assert.NotEqual($"{level}", levels.Selected);
        // Of the tavern's level objects, exactly one may be active, and it must be the chosen one.
        Assert.Equal([levels.Selected], tavern.Levels.Where(static shown => shown.Object.IsActive).Select(static shown => $"{shown.level}"));

        // The player's town stays as it was.
        Assert.Equal(level, tavern.CurrentLevel.level);
    }

    [Fact]
    public void ALevelsAuthorTriesAFileInTheRunningGame()
    {
        string file = Path.Combine(Folder.Path, "mine.json");
        string level = Resources.Load<string>("SarvikMatch3Levels/loc00q01_2")!;
        // Renaming the key leaves a readable file without its targets. The level must then be
        // refused with a message instead of being started.
        File.WriteAllText(file, level.Replace("m_targets", "targets"));
        Choose("StartLevel");
        Name(file);
        Host.Run(1);
        Assert.Contains("it has no targets", Tools!.Object.Find("log/text")!.Get<Label>()!.Text);
        // After the refusal the log is open, no match runs and developer mode is off, so the town
        // is as usable as before.
        Assert.True(Tools.Object.Find("log")!.IsActive && !GameController.IsActiceMatchGame && !RunMode.IsDeveloper);

        // The same path now holds the unchanged level, so the second try has to read the file
        // again.
        File.WriteAllText(file, level);
        Choose("StartLevel");
        Name(file);
        Host.Run(6);
        Assert.True(GameControllerBase.GameFieldController.IsLevelLoaded);
        Assert.True(Tools!.Object.Find("tester")!.IsActive);

        // Leaving through the tester's button also has to end developer mode.
        Tools.Object.Find("tester/back")!.Get<Button>()!.Press();
        OpenTown.WaitFor(Host);
        Assert.False(RunMode.IsDeveloper);
    }

    [Fact]
    public void WhatIsSelectedGoesUpAndDownAndAway()
    {
        MapObjectsController objects = Place.MapObjectsController;
        // Looks for an object whose next level takes longer than 60 to build, so that cutting the
        // time to 30 really shortens it.
        MapObject slow = objects.Objects.First(static standing => standing.GetNextLevel() is { } next && next.Cost.CreateTime > 60);
        int begun = slow.CurrentLevel.level;
        slow.Upgrade.Upgrade();
        objects.Select(slow);
        Choose("SetUpgradeTimeTo30Seconds");
        // The range leaves up to 5 for the time that passes while the command is chosen.
        Assert.InRange(slow.Upgrade.EndTime - State.Player.RealTime, 25, 30);
        objects.Select(slow);
        Choose("FinishNow");
        // Finishing at once must end the upgrade and still give the level it was for.
        Assert.Equal((false, begun + 1), (slow.Upgrade.Upgrading, slow.CurrentLevel.level));

        MapObject tavern = objects.Objects.First(static standing => standing.identifier == "b_tavern");
        int level = tavern.CurrentLevel.level;
        objects.Select(tavern);
        // Up and then down again has to end at the level noted before.
        Choose("UpgradeSelected");
        objects.Select(tavern);
        Choose("DowngradeSelected");
        Assert.Equal(level, tavern.CurrentLevel.level);
        objects.Select(tavern);
        Choose("RemoveSelected");
        Assert.DoesNotContain(objects.Objects, static standing => standing.identifier == "b_tavern");
    }

    [Fact]
    public void ProgressCanBeTakenBack()
    {
        GameFinisherController rounds = GameQuestsSingleton.Instance.QuestsManager.Finisher;
        Choose("CompleteFiniseher");
        // A new state object is built from the player for each level, so the check reads what was
        // stored and not an earlier copy.
        Assert.All(rounds.Current.Levels, static level => Assert.True(new GameFinisherState(State.Player).IsCompleteLevel(level)));
        Choose("ResetFiniseher");
        Assert.All(rounds.Current.Levels, static level => Assert.False(new GameFinisherState(State.Player).IsCompleteLevel(level)));

        // An event is marked as finished first, so that the reset has something to remove.
        new GameEventsState(State.Player).AddFinishEvent("fair");
        Choose("ResetEvents");
        Assert.False(new GameEventsState(State.Player).IsFinishEvent("fair"));

        Choose("∞InfinityEnergy");
        Assert.InRange(State.Player.Energy.TimeLeftToZero(), 1400, 1501);
        // Filling the energy also has to end the infinite kind.
        Choose("FillEnergy");
        Assert.False(State.Player.Energy.IsEnergyInfinity);

        string story = Path.Combine(Folder.Path, "default_quests.json");
        // The file must exist beforehand, or its absence after the command would tell nothing.
        Assert.True(File.Exists(story));
        Choose("ClearQuestConfig");
        Assert.False(File.Exists(story));

        // Turned on first, so that clearing the settings makes a visible difference.
        State.Player.GamePush.IsLifePushOn = true;
        Choose("Clearpushsettings");
        Assert.False(State.Player.GamePush.IsLifePushOn);
        Choose("PushSettingsWindow");
        Assert.True(DialogsManager.IsWindowActive("M3LocalPushWindow"));
        Choose("ResetTutorial", "all");
        Assert.DoesNotContain((int)global::Tutorials.Tutorial.Type.MapIntro, State.Player.Tutorials);
    }

    /// <summary>Starts a level and makes its first move.</summary>
    private void TryLevel(string level)
    {
        Choose("StartLevel");
        Name(level);
        Host.Run(6);
        DialogsManager.GetWindowFSMLumoUI("M3GameTaskWindow").Object.FindDeep("play")!.Get<Button>()!.Press();
        Host.Run(4);
        // The game itself names a possible move, so the helper works on different boards. It needs
        // a board with at least one match.
        PossibleMatch move = GameControllerBase.PossibleMatchController.GetPossibleMatch()!;
        MatchLogic.Instance.Turn(move.PossibleCell, move.MissingCell);
        // Gives the matches and falling pieces time to settle before a test reads the board.
        Host.Run(8);
    }

    [Fact]
    public void ALevelIsWonAndItsMovesAreKeptAndPlayedAgain()
    {
        TryLevel("loc00q01_2");
        // Taken after the first move, as this is the board the replay has to reach.
        string board = Board;
        Choose("CopyLevelHistory");
        Assert.True(File.Exists(Path.Combine(Engine.Hosting.Device.CacheFolder, "LevelsHistory", "loc00q01_2.json")));
        Choose("PlayLevelHistory");
        Host.Run(20);
        // The replay has ended without a problem, and moves are being recorded again.
        Assert.Equal((null, null, true), (ReplayManager.Playing, ReplayManager.Problem, ReplayManager.IsRecording));
        // One turn and the same board mean that the pieces which fell in were repeated as well,
        // not just the move.
        Assert.Equal((1, board), (GameControllerBase.Instance.CurrentTurn, Board));
        // Ends the level by meeting its targets, without playing further moves.
        Choose("TaskEnd");
        Assert.True(GameControllerBase.TargetController.IsLogicStatesTargetsCompleted());
    }

    /// <summary>Won, given up, or cut off by another state: the whole save is as it was.</summary>
    [Theory]
    [InlineData("won")]
    [InlineData("given up")]
    [InlineData("played back")]
    [InlineData("covered")]
    public void WhatIsOnlyTriedLeavesThePlayerAsHeWas(string end)
    {
        // Each saved value becomes a text of key and content, and the texts are sorted. The two
        // arrays then match whatever order the snapshot lists its values in.
        string[] before = Kept();
        TryLevel("loc00q01_1");
        // A hammer and 10 premium coins are spent during the try, so there is something to be
        // undone however the level ends.
        SaveDataAtapter.Player.Hammers--;
        // Asked for while the level runs, because no offer to buy may appear in a level that is
        // only tried. The result is checked at the end.
        Coins.Item? offer = OfferChain.GetCurrentOffer(IAPLinkFileType.HealthWin);
        Payment.Pay(new() { Type = CurrencyType.Premium, Cost = 10 }, static () => { });
        if (end == "won")
        {
            Choose("TaskEnd");
            // After a win two windows have to be passed in this order, and each gets time to
            // appear before its button is pressed.
            foreach (string button in (string[])["continue", "skip"])
            {
                Host.Run(3);
                DialogsManager.WindowsLgui.FindDeep(button)!.Get<Button>()!.Press();
            }
            Host.Run(1);
            DialogsManager.GetWindowReference<M3RewardGameWindow>("SarvikM3RewardGameWindow")!.ReturnToTownClick();
        }
        else if (end == "given up")
        {
            LevelExit.LeaveAndPay();
        }
        else if (end == "played back")
        {
            // The move is played back inside the try, which must not make the game keep the
            // changes when the level is left.
            Choose("CopyLevelHistory");
            Choose("PlayLevelHistory");
            Host.Run(20);
            Assert.Equal((null, 1), (ReplayManager.Playing, GameControllerBase.Instance.CurrentTurn));
            LevelExit.LeaveAndPay();
        }
        else
        {
            // The remaining case is "covered": a synchronisation from within the match takes the
            // place of leaving it.
            Main.Instance.synchronizer.SynchronizeFromMatchGame();
        }
        Host.Run(3);
        OpenTown.WaitFor(Host);
        Assert.Equal(before, Kept());
        Assert.Null(offer);

        // Only the clock goes on, and what is counted with it.
        static string[] Kept() => [.. State.Player.TakeSnapshot().Where(static value => value.Key is not (SaveKeys.SaveCounter or SaveKeys.LastSaveTime or SaveKeys.Hints))
            .Select(static value => $"{value.Key}: {JsonHelper.Write(value.Value)}").Order()];
    }

    /// <summary>The pause menu leads out of what a developer tries, and the rest of a record isn't played in the next level.</summary>
    [Fact]
    public void AReplayCanBeLeftInTheMiddle()
    {
        Choose("StartLevel");
        Name("loc00q01_2");
        Host.Run(6);
        DialogsManager.GetWindowFSMLumoUI("M3GameTaskWindow").Object.FindDeep("play")!.Get<Button>()!.Press();
        Host.Run(4);
        // Two moves are recorded, so that the replay still has one left when it is interrupted
        // after the first.
        for (int i = 0; i < 2; i++)
        {
            PossibleMatch move = GameControllerBase.PossibleMatchController.GetPossibleMatch()!;
            MatchLogic.Instance.Turn(move.PossibleCell, move.MissingCell);
            Host.Run(8);
        }
        SceneObject tester = Tools!.Object.Find("tester")!;
        Assert.True(tester.Find("history")!.IsActive);
        Choose("CopyLevelHistory");
        Choose("PlayLevelHistory");
        // Goes on in steps of 0.1, at most 200 of them, until the first turn is done and the board
        // is at rest. Small steps are needed so as not to run past the second move.
        for (int i = 0; i < 200 && (GameControllerBase.Instance.CurrentTurn != 1 || MatchLogic.Instance.IsActive); i++)
            Host.Run(0.1);
        // While the record plays, the tester stays but its history button is hidden.
        Assert.Equal((true, true, false), (ReplayManager.Playing is not null, tester.IsActive, tester.Find("history")!.IsActive));
        GameControllerBase.Instance.OnSettingsButtonClick();
        Host.Run(1);
        SceneObject menu = DialogsManager.GetWindowFSMLumoUI("ExitWindow").Object;
        menu.FindDeep("replay")!.Get<Button>()!.Press();
        // Starting again and leaving use the same window with different words, so the texts are
        // compared before going back with "stay".
        Assert.Equal(["If you start again, you lose a life.", "Start again", "Go on"], Warning());
        menu.FindDeep("stay")!.Get<Button>()!.Press();
        Host.Run(1);
        GameControllerBase.Instance.OnSettingsButtonClick();
        Host.Run(1);
        menu.FindDeep("leave")!.Get<Button>()!.Press();
        Assert.Equal(["If you leave now, you lose a life.", "Leave anyway", "Stay"], Warning());
        menu.FindDeep("confirm")!.Get<Button>()!.Press();
        OpenTown.WaitFor(Host);
        // Leaving has to drop the rest of the record, go back to recording and end developer mode.
        Assert.Equal((null, true, false), (ReplayManager.Playing, ReplayManager.IsRecording, RunMode.IsDeveloper));

        string[] Warning() => [.. menu.FindDeep("warning")!.GetAllInChildren<Label>().Select(static label => label.Text)];
    }

    [Fact]
    public void WhatNeedsTheTownSaysSoInALevel()
    {
        Choose("StartLevel");
        Name("loc00q01_1");
        Host.Run(6);
        // An amount that is easy to recognise shows at the end that the refused reset left the
        // player alone.
        State.Player.PremiumCurrency = 77;
        List<string> said = [];
        Log.Faults += said.Add;
        try
        {
            Choose("BeginEvent");
            Choose("ResetGame");
            Choose("StoryAfter", "loc00q03");
        }
        finally
        {
            // The event is static and would go on filling this list after the test. Removing works
            // with a new delegate, since delegates with the same target and method are equal.
            Log.Faults -= said.Add;
        }
        // The three refusals must come in the order of the commands. The story command names the
        // quest it was given, the others their own names.
        Assert.Equal(["Begin Event works only in your own town", "Reset Game works only in your own town", "loc00q03 works only in your own town"], said);
        Assert.Equal(77, State.Player.PremiumCurrency);
    }

    [Fact]
    public void TheStoryGoesOnOnlyInThePlayersOwnTownAndLeavesNoBubbleBehind()
    {
        Choose("StoryAfter", "loc01q05");
        OpenTown.WaitFor(Host);
        Host.Run(1);
        PuzzleQuest quest = GameQuestsSingleton.Instance.QuestsManager.CurrentQuest!;
        // The bubble is kept as an object, so that the same one can be checked after the visit and
        // after the story has moved on.
        TouchPopup bubble = Place.LocationsManager.GetDarknessPart((byte)quest.Reward.Location).Quest.PopupQuestTouchInstance;
        Assert.True(bubble.IsShown);

        Visits.SwitchToFriend(Friend.First);
        OpenTown.WaitFor(Host);
        // Counted in the friend's town, where the story command may neither change the quest nor
        // add or remove a thing.
        int things = Place.MapObjectsController.Objects.Count();
        Choose("StoryAfter", "loc02q03");
        Assert.Equal((quest.ID, things), (GameQuestsSingleton.Instance.QuestsManager.CurrentQuest!.ID, Place.MapObjectsController.Objects.Count()));

        Visits.SwitchToPlayer();
        OpenTown.WaitFor(Host);
        Host.Run(1);
        // The refused command must have left the old bubble in place on the way home.
        Assert.True(bubble.IsShown);
        Choose("StoryAfter", "loc02q03");
        OpenTown.WaitFor(Host);
        Host.Run(1);
        // In the player's own town the story moves to the quest after the one named, and the
        // earlier quest's bubble has to go.
        Assert.Equal(("loc02q04", false), (GameQuestsSingleton.Instance.QuestsManager.CurrentQuest!.ID, bubble.IsShown));
    }

    [Fact]
    public void AWonQuestsWindowHasTheStageForItself()
    {
        // The test makes sense only while a tutorial runs, since that is what could cover the
        // quest's window.
        Assert.True(Tutorials.Tutorial.IsTutorialActive());
        Choose("CompleteQuestTasks");
        Host.Run(4);
        // The window is open, while the tutorial waits for no tap and its message is hidden.
        Assert.Equal((true, false, false), (DialogsManager.IsWindowActive(QuestWindowLGUI.WindowName), Tutorials.Tutorial.WaitsForTap, Tutorials.Tutorial.Instance.message.Object.IsActiveInScene));
    }

    [Fact]
    public void WhatExchangesTheProgressIsBlack()
    {
        Choose("Save");
        Name("before");
        // The names are compared in the order of the command list, so moving one of these commands
        // there changes the result.
        Assert.Equal(["Reset Game", "Task End", "Load", "Save"], ConsoleCommands.All.Where(static command => command.IsBlack).Select(static command => command.Name));
        // After this command the reset is no longer in the list at all.
        Choose("MakeMeBOT");
        Assert.DoesNotContain(ConsoleCommands.All, static command => command.Name == "Reset Game");
    }
}
