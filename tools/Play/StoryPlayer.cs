/*
 * Drives the story forward without a player, one small step at a time. GoOn looks at the game's
 * present state, does the first thing that fits and returns, so a caller has to let game time pass
 * and call it again until the story is where it wants it. PlayOn does both for a bare host, while
 * a script's story command runs the session itself for Pause seconds before each GoOn. Nothing is
 * remembered between calls: all progress is read from the stage, the windows and the story's
 * phase.
 */
using Game;
using MatchGame;
using Quarrowfall.Engine.Hosting;
using Quarrowfall.Engine.Inputs;
using Quarrowfall.Kit.Storage;
using Quarrowfall.Kit.Windows;
using Quarrowfall.Player.Store;
using Quarrowfall.Town.Land;
using Quarrowfall.Town.Land.Objects;
using Quarrowfall.Town.Land.Popups;
using Quarrowfall.Town.Land.Prestige;
using Quarrowfall.Town.Stages;
using Quarrowfall.Town.Ui.Dialogues;
using Quarrowfall.Town.Ui.Hud;
using Quarrowfall.Town.Ui.Rewards;
using Quests;
using Tutorial = Tutorials.Tutorial;

namespace Quarrowfall.Play;

/// <summary>A player who goes straight on: taps through dialogues, wins every level, takes every reward.</summary>
internal static class StoryPlayer
{
    /// <summary>
    /// Win hands this over in the result of each level it wins.
    /// </summary>
    public const int DustOfLevel = 7;

    /// <summary>Seconds from one deed to the next.</summary>
    public const double Pause = 0.5;

    /// <summary>
    /// Closed one per call, the earliest in this list first when several are open.
    /// </summary>
    private static readonly string[] WindowsToClose = ["ComicsWindow", CollectionGrabWindow.WindowName, CollectionsWindow.WindowName];

    /// <summary>
    /// Looked up anew at each use, so that after a restart it is the new game's manager.
    /// </summary>
    private static GameQuestsManager Story => GameQuestsSingleton.Instance.QuestsManager;

    /// <summary>The next start of the game finds so many quests of the first chapter behind the player.</summary>
    public static void FinishQuests(int count)
    {
        Puzzle chapter = Story.Config.Puzzles[0];
        Table current = new() { ["__puzzle"] = chapter.ID };
        // A count beyond the chapter's length marks all its quests, and zero leaves just the
        // chapter's own entry.
        foreach (PuzzleQuest quest in chapter.Quests.Take(count))
            current[quest.ID] = "1";
        State.Player.UsedQuests = new() { ["__current"] = current };
        // Saved at once, because the next start reads the stored state.
        State.Player.Save(force: true);
    }

    /// <summary>Half a second of the game, and then at most one deed.</summary>
    public static void PlayOn(HeadlessHost host)
    {
        host.Run(Pause);
        GoOn();
    }

    /// <summary>What comes by itself, and that nobody has to see now.</summary>
    public static void ClosePopups()
    {
        // Other acts keep their windows, as GoOn has its own answers to them.
        if (Stage.Current is { IsWindowOpen: true, Present.Act: Act.Rank or Act.DailyBonus or Act.News or Act.Offer })
            DialogsManager.GetActiveWindow()!.Hide();
    }

    /// <summary>Does what the story waits for, if it waits for anything.</summary>
    public static void GoOn()
    {
        // This doesn't end the step: the same call may close a popup and still do one deed below.
        ClosePopups();
        // The order decides: dialogues, lessons and open windows come before the story's phase,
        // which counts only when none of them wants anything.
        if (Stage.Current.IsSpeaking)
            CutSceneManager.Instance.ShowNextDialogBox();
        else if (Tutorial.IsTutorialActive(Tutorial.Type.Puzzle))
            LookAtPicture();
        else if (WindowsToClose.FirstOrDefault(DialogsManager.IsWindowActive) is { } window)
            DialogsManager.GetWindowFSMLumoUI(window).Hide();
        else if (Tutorial.WaitsForTap)
            Tutorial.Instance.tapCatcher.Click.Invoke();
        else if (DialogsManager.IsWindowActive(QuestRewardWindow.WindowName))
            DialogsManager.GetWindowReference<QuestRewardWindow>(QuestRewardWindow.WindowName)!.OnGetRewardClick();
        else if (DialogsManager.IsWindowActive(PuzzleCompleteWindow.WindowName))
            DialogsManager.GetWindowReference<PuzzleCompleteWindow>(PuzzleCompleteWindow.WindowName)!.ReadScroll();
        else if (Story.Phase == StoryPhase.ChestWaits)
            Dig();
        else if (Story.Phase == StoryPhase.Played && Stage.Current.IsFree && Story.CurrentQuest is { } quest)
            Win(quest.Levels.First(static level => !level.IsDone));
        else if (Story.Phase == StoryPhase.RewardWaits && Story.QuestObjectsManager.GetCurrentQuestObject() is { } giver)
            Tap(giver.PopupQuestTouchInstance);
    }

    /// <summary>The lesson about the picture wants its window opened, and then a tap.</summary>
    private static void LookAtPicture()
    {
        // Takes two calls at least: one shows the window, a later one taps. While the button is
        // disabled nothing happens.
        if (DialogsManager.IsWindowActive(PuzzleWindowLGUI.WindowName))
            Tutorial.Instance.tapCatcher.Click.Invoke();
        else if (LguiHud.Current!.m_PuzzleButton.AttachedButton.Enabled)
            DialogsManager.GetWindowFSMLumoUI(PuzzleWindowLGUI.WindowName).Show();
    }

    /// <summary>
    /// Needs a b_tavern on the map when neither window is open.
    /// </summary>
    private static void Dig()
    {
        // Asked from the last stage back to the first: the chest's window, then the picture's,
        // then the bubble over the tavern. Each call does one of them.
        if (DialogsManager.IsWindowActive(ChestRewardWindow.WindowName))
            DialogsManager.GetWindowReference<ChestRewardWindow>(ChestRewardWindow.WindowName)!.StartFly();
        else if (DialogsManager.IsWindowActive(PuzzleWindowLGUI.WindowName))
            DialogsManager.GetWindowReference<PuzzleWindowLGUI>(PuzzleWindowLGUI.WindowName)!.OnDiggingButtonClick();
        else
            Tap(Map.Instance!.MapObjectsController.FindExistingObject("b_tavern")!.Object.Get<MapObjectPuzzle>()!.PopupPuzzleTouchInstance);
    }

    private static void Tap(TouchPopup bubble)
    {
        // Otherwise the tap is dropped, and a later GoOn tries again.
        if (bubble.IsShown && Stage.Current.IsFree)
            ((IPointerClick)bubble).OnPointerClick(null!);
    }

    /// <summary>
    /// Wins one level only, so a quest with three open levels takes three such calls.
    /// </summary>
    private static void Win(QuestLevel level)
    {
        Match3ResultAdapter.SendLevelResult(new(level.ID, 1, DustOfLevel, level.Stars), QuestType.PlayLine, 0, "");
        Match3ResultAdapter.ExitFromMatch();
        Match3ResultAdapter.ClearData();
    }
}
