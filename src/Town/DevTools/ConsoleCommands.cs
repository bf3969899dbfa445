/*
 * Gathers the developer console's commands and carries out those that aren't kept in the other
 * command classes. All is built anew at each reading, so it follows the snapshots, the server and
 * whether the player is a bot. Commands marked with InTown check at the press that the player's
 * own town is open, and log an error otherwise. Exchanges of the whole progress go through
 * Replace, changes to a thing of the town through ForSelected, and questions for a name through
 * AskForName, which the console can supply.
 */
using Game.Debugging;
using lGui.M3;
using MatchGame;
using Quarrowfall.Player.Publishing;
using Quarrowfall.Player.Reports;
using Quarrowfall.Town.Land.Buildings;
using Quarrowfall.Town.LiveOps.Daily;
using Quarrowfall.Town.LiveOps.Events;
using Quarrowfall.Town.Reminders;
using Quarrowfall.Town.Server;
using Quarrowfall.Town.Ui.Dialogues;
using Tutorial = Tutorials.Tutorial;

namespace Quarrowfall.Town.DevTools;

/// <summary>What developers can do to the running game, in the order of the console's buttons.</summary>
public static class ConsoleCommands
{
    private const int StartingBonuses = 3, RoundOfCoins = 1000, UnlimitedLives = 1501, LatestReports = 20, HurriedUpgrade = 30, BoosterTime = 900;

    /// <summary>Asks the developer for a name: the question, a proposal, which names will do, and what is done with it. The console sets it.</summary>
    internal static Action<string, string, Func<string, bool>, Action<string>> AskForName
    {
        // Without a console to ask, the proposal is taken as the answer, and the check of names
        // isn't made. The slot is found by the delegate's type alone, so anything else remembered
        // under this same type would share it.
        get => Remembered<Action<string, string, Func<string, bool>, Action<string>>>.Value ?? (static (_, proposal, _, named) => named(proposal));
        set => Remembered<Action<string, string, Func<string, bool>, Action<string>>>.Value = value;
    }

    /// <summary>
    /// Refuses only the empty text. It serves for names on the server, while snapshots kept as
    /// files have to pass PlainName.Is.
    /// </summary>
    internal static bool IsName(string text) => text != "";

    /// <summary>
    /// Only a proposal: level 12 with map version 7 gives lvl12_7_, and the last underscore leaves
    /// room for the developer's own words.
    /// </summary>
    private static string NewName => $"lvl{State.Current.Level}_{State.Player.MapVersion}_";

    private static GameQuestsManager Story => GameQuestsSingleton.Instance.QuestsManager;

    /// <summary>
    /// Every reading asks for the snapshot names and the server's list again, so a list already
    /// shown doesn't know of later saves. Load is left out when there are no snapshots, because a
    /// command with neither choices nor an action has nothing to run. InTown comes after the
    /// initializer, since it wraps the choices it finds at that moment. Skip(1) keeps the lowest
    /// tutorial type out of the choices.
    /// </summary>
    public static IReadOnlyList<ConsoleCommand> All =>
    [
        new("Call push notification", static () => World.Current.Find<LocalPushNotificationController>()!.SendLocalPush(5, @"15 \u00A3 ħзษ℄⾆😁🧓", @"Title \ud83d\ude03")),
        new("Push Settings Window", static () =>
        {
            // Cleared first, so that the window opens on the emptied settings.
            ClearPushSettings();
            DialogsManager.GetWindowFSMLumoUI(M3LocalPushWindow.WindowName, DialogAdapter.Match3Folder).Show();
        }),
        new("Clear push settings", ClearPushSettings),
        new("Fill Resources", static () => SetResources(static (resources, type) => resources.GetResourceStorageCapacity(type))),
        new("Make Boosters", MakeBoosters),
        new("Empty Resources", EmptyResources),
        new("Empty Match3 Resources", EmptyMatch3Resources),
        new("Fill Energy", FillEnergy),
        new ConsoleCommand("Complete Finiseher", static () => Story.Finisher.CompleteLevels()).InTown(),
        new("Reset Finiseher", static () => new GameFinisherState(State.Player).ClearProgress()),
        new ConsoleCommand("Complete Events", static () => Story.Events.CompleteLevels()).InTown(),
        new("Reset Events", static () => new GameEventsState(State.Player).ClearAllData()),
        .. FeastCommands.All,
        new ConsoleCommand("Add Stars", static () => Story.WinQuest()).InTown(),
        new("∞ Infinity Energy", static () => State.Player.Energy.OnEnergyInfinity(UnlimitedLives)),
        new("Clear Quest Config", GameQuestsConfig.ForceClearQuestCache),
        new("Skip Tutorial", Tutorial.SkipTutorial),
        new("Reset Tutorial") { Choices = [new("all", static () => (State.Player.Tutorials, State.Player.Hints) = ([], [])), .. Enum.GetValues<Tutorial.Type>().Skip(1).Select(static type => new ConsoleCommand($"{type}", () => ResetTutorial(type)))] },
        new("+1000 Coins", static () => State.Player.PremiumCurrency += RoundOfCoins),
        new("Upgrade Selected", () => ForSelected(static selected =>
        {
            // Begun and then finished at once; the other way round, the new upgrade would be left
            // running.
            selected.Upgrade.Upgrade();
            selected.Upgrade.FinishNow();
        })),
        new("Downgrade Selected", () => ForSelected(Downgrade)),
        new("Set Upgrade Time To 30 Seconds", () => ForSelected(static selected => selected.Upgrade.EndIn(HurriedUpgrade))),
        new("Remove Selected", () => ForSelected(static selected => selected.Destroyable.Done())),
        new("Finish Now", () => ForSelected(static selected =>
        {
            // Both are told to finish, without asking whether it is an upgrade or a removal that
            // is under way.
            selected.Upgrade.FinishNow();
            selected.Destroyable.FinishNow();
        })),
        new("Show Decor Popup", () => ForSelected(static selected => GameScreen.Current.Receive(RewardName.decoration, "ui/icon_crate", selected.Node))),
        .. State.IsBot ? (ReadOnlySpan<ConsoleCommand>)[] : [new ConsoleCommand("Reset Game", () => Replace(ResetGame)) { IsBlack = true }.InTown()],
        new ConsoleCommand("Open all locations", static () => Map.Instance!.LocationsManager.OpenAllLocations()).InTown(),
        new("Scale HUD", static () => new MapHUDScaler(Map.Instance!).ScaleHUD()),
        new("Unscale HUD", static () => new MapHUDScaler(Map.Instance!).Reset()),
        new("Toggle coordinates indication", static () => CoordinatesIndicator.Toggle(Map.Instance!)),
        new("Reset Policy", static () => State.Current.AcceptPolicy = false),
        new("Toggle coordinates cursor", static () => CoordinatesIndicator.ToggleCursor(Map.Instance!)),
        new("Town Resources", static () => CustomDebug.Current!.Show(TownResourcesNow)),
        new ConsoleCommand("Update unplayed locations", UpdateUnplayedLocations).InTown(),
        new ConsoleCommand("Restart", static () => Main.Instance.synchronizer.Synchronize()).InTown(),
        new("Task End", EndLevel) { IsBlack = true },
        new("Show Cutscene", ShowCutscene),
        new ConsoleCommand("Complete Quest Tasks", PeopleCommands.CompleteQuestTasks).InTown(),
        new("Clear Daily bonus", static () => new DailyController(State.Player).Clear()),
        .. PublisherCommands.All,
        UserCommands.All,
        .. AccountCommands.All,
        .. PeopleCommands.All,
        new("Map Objects", static () => CustomDebug.Current!.Get<MapObjectsPanel>()!.Open()),
        new("Effects Scene", static () =>
        {
            // Saved before the other scene is loaded, so that changes made since the last save are
            // kept.
            State.Save();
            SceneLoader.LoadInBackground("effects");
        }),
        new("Log Panel", static () => CustomDebug.Current!.ActiveLogPanel()),
        new("Reports", static () => CustomDebug.Current!.Show(ReportFile.Lines.TakeLast(LatestReports))),
        new("Copy Level History", static () => ReplayManager.CopyLevelHistory()),
        new("Play Level History", GameStatusController.PlayLevelHistory),
        new("Start Level", static () => AskForName("The name of a level or the path of its file; empty for the last one", "", static _ => true, GameStatusController.StartLevel)),
        .. Snapshots.Names.Count == 0 ? (ReadOnlySpan<ConsoleCommand>)[] :
        [
            new ConsoleCommand("Load")
            {
                // InTown copies the record and exchanges only Choices and Run, so this mark
                // survives it. The choices themselves don't carry it. Two snapshots a and b offer
                // four of them: a, Delete a, b, Delete b.
                IsBlack = true,
                Choices = [.. Snapshots.Names.SelectMany(static name => (ConsoleCommand[])
                    [new(name, () => Replace(() => Snapshots.Restore(name, GameState.StoreId))), new($"Delete {name}", () => Snapshots.Delete(name))])],
            }.InTown(),
        ],
        new("Save", static () => AskForName("The snapshot's name, as a file can have it", NewName, PlainName.Is, static name => Snapshots.Save(name, State.Player.TakeSnapshot()))) { IsBlack = true },
        .. ServerIO.Current is { } server ? ServerCommands(server.ServerLoadLevelController) : [],
    ];

    /// <summary>
    /// Runs to its end while All is being built, so the server's names are asked for then and not
    /// at the press. Without names there is no load command.
    /// </summary>
    private static IEnumerable<ConsoleCommand> ServerCommands(ServerLoadLevelController server)
    {
        // The snapshot is taken when the name has been given, not when the question appears, so it
        // holds the state of that later moment.
        yield return new("SaveToServer", () => AskForName("The snapshot's name", NewName, IsName, name => server.SaveLevels(State.Player.TakeSnapshot(), name))) { IsBlack = true };
        IReadOnlyList<string> names = server.GetLevelsName();
        if (names.Count > 0)
            yield return new ConsoleCommand("LoadLevelFromServer") { IsBlack = true, Choices = [.. names.Select(name => new ConsoleCommand(name, () => LoadFrom(server, name)))] }.InTown();
    }

    /// <summary>
    /// Nobody can await this: the caller goes on at the first await, and an exception other than
    /// ServerException reaches no caller. The hold on touches is disposed at every way out, also
    /// after an error.
    /// </summary>
    private static async void LoadFrom(ServerLoadLevelController server, string name)
    {
        using IDisposable hold = TouchLocker.Hold();
        try
        {
            // The stored state is touched only after the whole answer has come, so a failed
            // request leaves the player's progress as it was.
            Table values = await server.GetGameStateFromServer(name);
            Replace(() => Prefs.Save(GameState.StoreId, values));
        }
        catch (ServerException error)
        {
            // The log gets the exception's message, the developer's message box its Error.
            Log.Error(error.Message);
            MessageBox.Show(error.Error, null);
        }
    }

    /// <summary>Exchanges the player's saved state and shows the new one.</summary>
    internal static void Replace(Action change)
    {
        // Comes before the change, while the old player's state still stands.
        AdsController.Instance.Clear();
        change();
        // The player's choices may be gone with the rest.
        SoundController.Apply();
        // Has to follow the change, or the old state would be taken up again; the synchronization
        // then works with the reloaded one.
        State.Reload();
        Main.Instance.synchronizer.Synchronize();
    }

    /// <summary>The new player isn't in the old one's test.</summary>
    private static void ResetGame()
    {
        // Called through Replace, which reloads and synchronizes afterwards; called alone, it
        // would leave that undone.
        State.Player.Reset();
        AbTest.End();
        ABTestingData.ClearUserData();
    }

    /// <summary>For those who draw the town's plan: the dark districts follow it although its version is the same.</summary>
    private static void UpdateUnplayedLocations()
    {
        // Set before the synchronization, which would otherwise still meet the old version.
        State.Player.MapVersion = "";
        Main.Instance.synchronizer.Synchronize();
    }

    private static void ClearPushSettings()
    {
        GamePushState wishes = State.Player.GamePush;
        // One chained assignment turns off all five wishes.
        wishes.IsLifePushOn = wishes.IsResourcePushOn = wishes.IsEventPushOn = wishes.IsGiftPushOn = wishes.IsSettingsOn = false;
        wishes.NumberOfTimesShowPushSettingsWindow = 0;
        // Becomes the present moment and not an empty time, so a wait counted from the last
        // showing begins anew.
        wishes.GetLastTimeToShowPushSettingsWindow = GameClock.Current.Now;
    }

    /// <summary>
    /// Keeps the types whose level doesn't exceed their maximum: with a maximum of 8, level 8 stays
    /// and 9 drops out. Both the list of resources and SetResources rely on it, so they agree on
    /// the types.
    /// </summary>
    private static IEnumerable<ResourceType> KnownResources => Enum.GetValues<ResourceType>().Where(static type => type.GetLevel() <= type.GetMaxLevel());

    private static IEnumerable<string> TownResourcesNow
    {
        get
        {
            // Taken from the current state, which can be that of another player's town. The
            // amounts are read while the lines are being enumerated, not when the property is.
            TownResources resources = State.Current.TownResources;
            yield return $"Buildings: {resources.CountBuildings}; the wind keeps {resources.MaxCountBuildings} going";
            foreach (ResourceType type in KnownResources)
                yield return $"{type.GetColorName()}: {resources[type]} of {resources.GetResourceStorageCapacity(type)}";
        }
    }

    /// <summary>
    /// The callback gets the resources as well as the type, so an amount can depend on them:
    /// filling returns each type's capacity, emptying returns 0.
    /// </summary>
    private static void SetResources(Func<TownResources, ResourceType, int> amount)
    {
        TownResources resources = State.Current.TownResources;
        foreach (ResourceType type in KnownResources)
            resources[type] = amount(resources, type);
        // Once, after all amounts are in place, so the storages never follow a half-changed set.
        resources.UpdateStorages();
    }

    /// <summary>Gives the first laboratory and the first academy something to do.</summary>
    private static void MakeBoosters()
    {
        // Takes the first crafting queue of each kind, so both lists need at least one; the same
        // time goes to both.
        State.Player.Bonuses.Craftings[0].Add((int)BonusType.StepPlus1, BoosterTime);
        State.Player.PassiveBonuses.Craftings[0].Add((int)PassiveBonusType.StepPlus, BoosterTime);
    }

    /// <summary>The player has nothing left: no resources, money, lives or bonuses.</summary>
    private static void EmptyResources()
    {
        GameState state = State.Current;
        // Leaves before the first change, so that another player's town isn't emptied.
        if (state.IsAlien)
            return;
        SetResources(static (_, _) => 0);
        state.PremiumCurrency = 0;
        state.GameCurrency = 0;
        state.Energy.ChangeEnergy(0);
        foreach (PassiveBonusType type in Enum.GetValues<PassiveBonusType>())
            state.PassiveBonuses[type] = 0;
        foreach (BonusType type in Enum.GetValues<BonusType>())
            state.Bonuses[type] = 0;
        // The queues of both kinds are joined, so each one gets the size 2.
        foreach (BonusesCrafting queue in state.Bonuses.Craftings.Concat(state.PassiveBonuses.Craftings))
            queue.QueueSize = 2;
    }

    private static void EmptyMatch3Resources()
    {
        // Covers the indices 0, 1 and 2; the bombs are counted apart from them.
        for (int bonus = 0; bonus < StartingBonuses; bonus++)
            State.Player.SetStartingBonusCount(bonus, 0);
        State.Player.BombBonusCount = 0;
    }

    private static void FillEnergy()
    {
        // The global prefix starts the lookup at the root, so a nearer name Game can't be taken
        // instead.
        State.Player.Energy.ChangeEnergy(global::Game.GameConfig.MaxLifeCount);
        State.Player.Energy.OffEnergyInfinity();
    }

    /// <summary>
    /// Removes the one type's number, so 1, 4, 7 without 4 becomes 1, 7. The hints are all emptied,
    /// whichever type is chosen.
    /// </summary>
    private static void ResetTutorial(Tutorial.Type type) => (State.Player.Tutorials, State.Player.Hints) = ([.. State.Player.Tutorials.Where(known => known != (int)type)], []);

    private static void ForSelected(Action<MapObject> change)
    {
        // A missing map and a missing selection both come out as null and are logged, so the
        // change always gets an object.
        MapObject? selected = Map.Instance == null ? null : Map.Instance.MapObjectsController.SelectedObject;
        if (selected == null)
            Log.Error("No Selected Object");
        else
            change(selected);
    }

    private static void Downgrade(MapObject selected)
    {
        MapObjectLevel? lower = selected.GetLevel(selected.CurrentLevel.level - 1);
        // Nothing is lowered at the lowest level or during an upgrade, but the selection is
        // dropped all the same.
        if (lower != null && !selected.Upgrade.Upgrading)
        {
            // Has to be worked out before SetActiveLevel, while CurrentLevel is still the higher
            // one. From 80 prestige down to 55, the map loses 25.
            int lost = selected.CurrentLevel.Prestige - lower.Prestige;
            selected.SetActiveLevel(lower.level);
            selected.Map.TakePrestige(lost);
        }
        selected.Map.MapObjectsController.UnselectCurrent();
    }

    private static void EndLevel()
    {
        GameController? level = World.Current.FindAll<GameController>().FirstOrDefault(static controller => controller.Object.IsActiveInScene);
        // Does nothing without an active level, or while the window with the level's task is open.
        if (level == null || DialogsManager.IsWindowActive("M3GameTaskWindow"))
            return;
        // The tutorial is cleared before the win is forced, so that none is left over when the
        // level ends.
        GameControllerBase.TutorialController.Clear();
        level.ForceWinMatchGame();
    }

    /// <summary>One or two people say anything, to try out how talking looks.</summary>
    private static void ShowCutscene()
    {
        // Compares the numbers behind the names, so people numbered above Collector don't take
        // part. Collector itself does, so there is always someone to pick.
        CitizenName[] people = [.. Enum.GetValues<CitizenName>().Where(static who => who <= CitizenName.Collector)];
        CitizenName first = Chance.Pick(people);
        // On a 0 the first person fills both places and talks alone. Otherwise the second is drawn
        // from the same people, and can turn out to be the first again.
        CitizenName[] speakers = [first, Chance.Range(0, 2) == 0 ? first : Chance.Pick(people)];
        // Even lines go to the first place and odd ones to the second, so the talk alternates: 0
        // first, 1 second, 2 first.
        DialogDescription talk = new([.. Enumerable.Range(0, Chance.Range(1, 15)).Select(line => new DialogMessage(speakers[line % 2], $"Hello! :) {line}") { IsTerm = false })]);
        CutSceneManager.Instance.PlayDialog(DialogType.Console, talk, true);
    }
}
