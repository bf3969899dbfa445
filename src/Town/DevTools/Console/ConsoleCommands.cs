/*
 * Builds the developer console's commands and carries them out on the running game. All is put
 * together anew at each reading, from fixed entries, the snapshots kept at that moment and, when
 * the service in use is a ServerIO, its commands. Commands that exchange the whole saved state
 * pass through Replace, which makes the change, reloads the state and synchronizes the game, in
 * that order. Those that work on a thing of the town pass through ForSelected, which refuses when
 * nothing is selected. The class keeps no state of its own.
 */
using System.Globalization;
using Game;
using MatchGame;
using Quarrowfall.Town.Land;
using Quarrowfall.Town.Land.Objects;
using Quarrowfall.Town.Land.Objects.Behaviours;
using Quarrowfall.Town.LiveOps.Daily;
using Quarrowfall.Town.LiveOps.Events;
using Quarrowfall.Town.Server;
using Quarrowfall.Town.Ui.Dialogues;
using Quests;
using Tutorial = Tutorials.Tutorial;

namespace Quarrowfall.Town.DevTools.Console;

/// <summary>What developers can do to the running game, in the order of the console's buttons.</summary>
public static class ConsoleCommands
{
    private const int StartingBonuses = 3, RoundOfCoins = 1000, UnlimitedLives = 1501, HurriedUpgrade = 30;

    /// <summary>
    /// Read when a save is pressed, not when the list is built, so the time is that of the save.
    /// Level 12 at nine past two in the afternoon gives lvl12_, the date, then _1409 and the
    /// seconds. The invariant culture keeps the calendar and the form the same on every device.
    /// </summary>
    private static string NewName => string.Create(CultureInfo.InvariantCulture, $"lvl{State.Player.Level}_{DateTime.Now:yyyyMMdd_HHmmss}");

    private static GameQuestsManager Story => GameQuestsSingleton.Instance.QuestsManager;

    /// <summary>
    /// Reading this also asks for the snapshot names and, with a ServerIO, for the server's, so a
    /// new save appears only in a list read after it. Load and Delete are left out when there are
    /// no snapshots: with neither choices nor an action, pressing them would call a null Run.
    /// Skip(1) leaves the lowest tutorial type out of the choices.
    /// </summary>
    public static IReadOnlyList<ConsoleCommand> All =>
    [
        new("Empty Match3 Resources", EmptyMatch3Resources),
        new("Fill Energy", FillEnergy),
        new("Complete Finisher", static () => Story.Finisher.Current.Levels.ToList().ForEach(new GameFinisherState(State.Player).AddCompleteLevel)),
        new("Reset Finisher", static () => new GameFinisherState(State.Player).ClearGameProgress()),
        new("Complete Events", static () => Story.Events.CompleteLevels()),
        new("Reset Events", static () => new GameEventsState(State.Player).ClearAllData()),
        new("Add Stars", static () => Story.WinQuest()),
        new("Infinity Energy", static () => State.Player.Energy.OnEnergyInfinity(UnlimitedLives)),
        new("Clear Quest Config", GameQuestsConfig.ForceClearQuestCache),
        new("Skip Tutorial", SkipTutorial),
        new("Reset Tutorial") { Choices = [new("all", static () => State.Player.Tutorials = []), .. Enum.GetValues<Tutorial.Type>().Skip(1).Select(static type => new ConsoleCommand($"{type}", () => ResetTutorial(type)))] },
        new("+1000 Coins", static () => State.Player.PremiumCurrency += RoundOfCoins),
        new("Upgrade Selected", () => ForSelected(static selected =>
        {
            // The upgrade has to be begun before it can be finished, so these two calls can't
            // change places.
            selected.Upgrade.Upgrade();
            selected.Upgrade.FinishNow();
        })),
        new("Downgrade Selected", () => ForSelected(Downgrade)),
        new("Set Upgrade Time To 30 Seconds", () => ForSelected(static selected => selected.Upgrade.EndIn(HurriedUpgrade))),
        new("Remove Selected", () => ForSelected(static selected => selected.Destroyable.Done())),
        new("Finish Now", () => ForSelected(static selected =>
        {
            selected.Upgrade.FinishNow();
            selected.Destroyable.FinishNow();
        })),
        new("Reset Game", () => Replace(ResetGame)),
        new("Restart", static () => Main.Instance.synchronizer.Synchronize()),
        new("Task End", EndLevel),
        new("Show Cutscene", ShowCutscene),
        new("Clear Daily bonus", static () => new LiveOps.Daily.DailyController(State.Player).Clear()),
        new("Copy Level History", static () => ReplayManager.CopyLevelHistory()),
        .. Snapshots.Names.Count == 0 ? (ReadOnlySpan<ConsoleCommand>)[] :
        [
            new("Load") { Choices = [.. Snapshots.Names.Select(static name => new ConsoleCommand(name, () => Replace(() => Snapshots.Restore(name, GameState.StoreId))))] },
            new("Delete") { Choices = [.. Snapshots.Names.Select(static name => new ConsoleCommand(name, () => Snapshots.Delete(name)))] },
        ],
        new("Save", static () => Snapshots.Save(NewName, State.Player.TakeSnapshot())),
        .. Services.Server is ServerIO server ? ServerCommands(server.ServerLoadLevelController) : [],
    ];

    /// <summary>
    /// An iterator, but the spread in All runs it to its end at once. A server without names yields
    /// no load command, since one with empty choices would have nothing to run.
    /// </summary>
    private static IEnumerable<ConsoleCommand> ServerCommands(ServerLoadLevelController server)
    {
        yield return new("SaveToServer", () => server.SaveLevels(State.Player.TakeSnapshot().Values, NewName));
        IReadOnlyList<string> names = server.GetLevelsName();
        if (names.Count > 0)
            yield return new("LoadLevelFromServer") { Choices = [.. names.Select(name => new ConsoleCommand(name, () => LoadFrom(server, name)))] };
    }

    /// <summary>
    /// Nobody can await this: the caller goes on at the first await, and an exception other than
    /// ServerException reaches no caller.
    /// </summary>
    private static async void LoadFrom(ServerLoadLevelController server, string name)
    {
        // Touches stay locked while the answer is under way, and the finally block frees them
        // after success and failure alike.
        TouchLocker.Lock();
        try
        {
            Table values = await server.GetGameStateFromServer(name);
            // Runs only once the whole answer is here, so a failed request leaves the stored state
            // as it was.
            Replace(() => Prefs.Save(GameState.StoreId, values));
        }
        catch (ServerException error)
        {
            Log.Error(error.Message);
            MessageBox.Show(error.Error, null);
        }
        finally
        {
            TouchLocker.Unlock();
        }
    }

    /// <summary>Exchanges the player's saved state and shows the new one.</summary>
    private static void Replace(Action change)
    {
        // The change comes first, because a reload before it would take up the old state again.
        change();
        State.Reload();
        Main.Instance.synchronizer.Synchronize();
    }

    /// <summary>The new player isn't in the old one's test.</summary>
    private static void ResetGame()
    {
        State.Player.Reset();
        AbTest.End();
        ABTestingData.ClearUserData();
    }

    private static void EmptyMatch3Resources()
    {
        // Sets the bonuses with the indices 0, 1 and 2 to zero; the bombs have a count of their
        // own.
        for (int bonus = 0; bonus < StartingBonuses; bonus++)
            State.Player.SetStartingBonusCount(bonus, 0);
        State.Player.BombBonusCount = 0;
    }

    private static void FillEnergy()
    {
        State.Player.Energy.ChangeEnergy(global::Game.GameConfig.MaxLifeCount);
        State.Player.Energy.OffEnergyInfinity();
    }

    private static void SkipTutorial()
    {
        // Cancels the running tutorial before all are completed.
        Tutorial.CancelTutorial();
        Tutorial.CompleteAllTutorials();
    }

    /// <summary>
    /// Assigns a new collection without this type's number: 1, 4, 7 without 4 becomes 1, 7. A
    /// number that isn't there changes nothing.
    /// </summary>
    private static void ResetTutorial(Tutorial.Type type) => State.Player.Tutorials = [.. State.Player.Tutorials.Where(known => known != (int)type)];

    private static void ForSelected(Action<MapObject> change)
    {
        // No open map and no selection both end as null and are logged, so the change never gets a
        // null object.
        MapObject? selected = Map.Instance == null ? null : Map.Instance.MapObjectsController.SelectedObject;
        if (selected == null)
            Log.Error("No Selected Object");
        else
            change(selected);
    }

    private static void Downgrade(MapObject selected)
    {
        MapObjectLevel? lower = selected.GetLevel(selected.CurrentLevel.level - 1);
        if (lower != null)
        {
            // Worked out before SetActiveLevel, after which CurrentLevel would no longer be the
            // higher one. From 50 prestige down to 30, the map loses 20.
            int lost = selected.CurrentLevel.Prestige - lower.Prestige;
            selected.SetActiveLevel(lower.level);
            selected.Map.TakePrestige(lost);
        }
        // The selection is dropped even when there is no lower level.
        selected.Map.MapObjectsController.UnselectCurrent();
    }

    private static void EndLevel()
    {
        // Without an active controller the command does nothing.
        GameController? level = World.Current.FindAll<GameController>().FirstOrDefault(static controller => controller.Object.IsActiveInScene);
        if (level != null)
            level.ForceWinMatchGame();
    }

    /// <summary>Two people say anything, to try out how talking looks.</summary>
    private static void ShowCutscene()
    {
        CitizenName[] speakers = [(CitizenName)Chance.Range(11, 24), (CitizenName)Chance.Range(11, 24)];
        DialogDescription talk = new([.. Enumerable.Range(0, Chance.Range(1, 15)).Select(line => new DialogMessage(speakers[line % 2], $"Hello! :) {line}") { IsTerm = false })]);
        CutSceneManager.Instance.PlayDialog(DialogType.Console, talk, true);
    }
}
