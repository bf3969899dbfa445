using Quarrowfall.Town.LiveOps.Events;
using Quarrowfall.Town.Reports;

namespace Quests;

/// <summary>
/// Knows how far the player is in the story: which chapter and quest he plays, which levels he has won, and what comes next. It shows nothing itself;
/// <see cref="Storyteller"/> does, and says when something is over.
/// </summary>
public sealed partial class GameQuestsManager
{
    private QuestProgress progress;

    public GameQuestsManager()
    {
        Config.Load();
        progress = new(State.Player);
        QuestObjectsManager = new(this);
        QuestRewardsManager = new(this);
        Finisher = new(this);
        Events = new(this);
    }

    /// <summary>Something that buttons, counters and lessons show of the story may be another now.</summary>
    public event Action? Changed;

    /// <summary>The player is back from a level that took the last life.</summary>
    public event Action? LivesRanOut;

    /// <summary>A quest is wholly finished, its closing dialogue included.</summary>
    public event Action? QuestFinished;

    public GameQuestsConfig Config { get; } = new();
    public QuestObjectsManager QuestObjectsManager { get; }
    public QuestRewardsManager QuestRewardsManager { get; }
    public GameFinisherController Finisher { get; }
    public GameEventController Events { get; }

    public StoryPhase Phase { get; private set; }

    /// <summary>A copy of the chapter that is played; its quests and levels know what is done.</summary>
    public Puzzle? CurrentPuzzle { get; private set; }

    /// <summary>None at a chapter's end, and after the story.</summary>
    public PuzzleQuest? CurrentQuest { get; private set; }

    /// <summary>The name under which reports speak of where the player is.</summary>
    public string CurrentQuestAnalyticId => (CurrentQuest ?? CurrentPuzzle?.Quests[^1])?.ID ?? "endgame";

    /// <summary>Something that the player has earned waits for his tap. Whatever else wants his attention waits for that.</summary>
    public bool IsRewardDue => Phase is StoryPhase.RewardWaits or StoryPhase.Rewarded;

    /// <summary>The player has asked for what waits: the quest's reward or the chapter's chest.</summary>
    public bool IsRewardWanted { get; set; }

    /// <summary>No chapter is left to begin, or the player is busy with the rounds that follow the story.</summary>
    public bool IsMainGameComplete => Phase == StoryPhase.Over;

    public Match3State M3State { get; set; } = Match3State.StartGame;

    /// <summary>Takes up the story where the player's state left it.</summary>
    public void LoadUsed()
    {
        progress = new(State.Player);
        CurrentPuzzle = null;
        CurrentQuest = null;
        Phase = progress.Phase;
        if (progress.IsChapterRead)
            progress.Finish(Config.GetPuzzleById(progress.PuzzleId)?.ID ?? progress.PuzzleId);

        // Where nothing of a chapter has been played, it may still change, or go.
        if (progress.TakenQuestId == "" && Config.GetPuzzleById(progress.PuzzleId) is { } untouched && !progress.IsDone(untouched.Quests[0].ID))
            Config.Refresh();

        // The story may no longer have the chapter that the player was in. Finished chapters and levels won ahead stay.
        if (progress.HasPuzzle && Config.GetPuzzleById(progress.PuzzleId) is { } puzzle)
        {
            Restore(puzzle.Copy());
        }
        else if (Finisher.IsStarted && !progress.HasPuzzle)
        {
            // Whoever plays the rounds after the story isn't torn out of them when that goes on: their window asks him.
            Config.Refresh();
            Phase = StoryPhase.Over;
        }
        else
        {
            if (progress.HasPuzzle)
                progress.LayAside();
            BeginChapter();
        }
        SaveUsed();
        Changed?.Invoke();
    }

    public void SaveUsed()
    {
        int level = GetFirstUncompletedLevel();
        if (State.Player.Level != level)
            State.Player.Level = level;
        progress.Store(Phase, CurrentQuest);
        State.Player.Save();
    }

    /// <summary>Begins the story anew.</summary>
    public void Reset()
    {
        progress.Clear();
        Config.Refresh();
        LoadUsed();
        M3State = Match3State.StartGame;
    }

    public bool IsPuzzleComplete(string id) => id == "" || progress.IsPuzzleFinished(id);

    /// <summary>Answers for quests and levels of the current chapter.</summary>
    public bool IsQuestCompleteInCurrentPuzzle(string id) => id == "" || progress.IsDone(id);

    public int GetQuestCompleteTotalCount(string questId) => progress.CompletionsOf(questId);

    /// <summary>The player has got what the quest pays, even if people still talk about it.</summary>
    public bool IsRewarded(string questId) => GetQuestCompleteTotalCount(questId) > 0 || Phase == StoryPhase.Rewarded && CurrentQuest?.ID == questId;

    /// <summary>The player has heard what the quest is about, and it begins.</summary>
    public void ApproveQuest()
    {
        GoTo(StoryPhase.Played);
        TownReports.QuestTaken(CurrentQuest!);

        // All its levels may have been won ahead, and their stars have gone with a quest that the story has lost.
        GiveMissingStars();
        LookWhetherQuestIsWon();
    }

    /// <summary>The player gets what the quest pays. Whoever gives it saves this with it.</summary>
    public void NoteRewarded()
    {
        GoTo(StoryPhase.Rewarded);
        TownReports.QuestRewarded(CurrentQuest!);
    }

    /// <summary>The last word about the quest is said. The next one follows, or the chapter's end.</summary>
    public void FinishQuest()
    {
        PuzzleQuest quest = CurrentQuest!;
        State.Player.QuestStars -= quest.Levels.Count;
        progress.MarkDone(quest.ID);
        FindQuest();
        SaveUsed();
        QuestFinished?.Invoke();
        Changed?.Invoke();
    }

    /// <summary>The player gets what the picture has hidden. Whoever gives it saves this with it.</summary>
    public void CompleteDiggingAndRewarding() => GoTo(StoryPhase.ChestTaken);

    /// <summary>The chapter's comics are read: the next one begins.</summary>
    public void CompleteRecipe()
    {
        progress.Finish(CurrentPuzzle!.ID);
        BeginChapter();
        SaveUsed();
        Changed?.Invoke();
    }

    private void GoTo(StoryPhase phase)
    {
        Phase = phase;
        IsRewardWanted = false;
        SaveUsed();
        Changed?.Invoke();
    }

    private void LookWhetherQuestIsWon()
    {
        if (Phase != StoryPhase.Played || CurrentQuest is not { IsDone: true } quest)
            return;
        ABTestingData.AddUserData(ABTestingData.FilterType.LastCompleteQuest, quest.ID);
        GoTo(StoryPhase.RewardWaits);
    }
}
