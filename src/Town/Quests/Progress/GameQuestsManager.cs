using Game;
using Quarrowfall.Player.Rewards;
using Quarrowfall.Town.LiveOps.Events;

namespace Quests;

/// <summary>
/// Leads the player through the story: finds the next chapter and quest, waits until the quest is taken, counts its levels, has it rewarded,
/// and ends the chapter when its picture is whole. It shows nothing itself. Whoever does listens to the events below, and calls
/// the continuation that comes with them when the player has seen enough.
/// </summary>
public sealed partial class GameQuestsManager
{
    private QuestProgress progress;
    private PuzzleState puzzleState = PuzzleState.NeedApprove;
    private PuzzleQuest? currentQuest;

    /// <summary>The houses and people were made anew and know nothing of the story yet.</summary>
    private bool isTownNew;

    public GameQuestsManager()
    {
        Config.Load();
        progress = new(State.Player);
        QuestObjectsManager = new(this);
        QuestRewardsManager = new(this);
        Finisher = new(this);
        Events = new(this);
    }

    /// <summary>The current quest has come into another state, or the player is back in the town.</summary>
    public event Action<PuzzleQuest, Action?>? QuestStateChanged;

    /// <summary>The reward was taken: time for the closing dialogue.</summary>
    public event Action<PuzzleQuest, Action>? QuestRewarded;

    public event Action<PuzzleState>? PuzzleStateChanged;

    /// <summary>Something that buttons and counters show of the story may be another now.</summary>
    public event Action? Changed;

    /// <summary>The player is back from a level that took the last life.</summary>
    public event Action? LivesRanOut;

    /// <summary>A quest is wholly finished, its closing dialogue included.</summary>
    public event Action<PuzzleQuest>? QuestFinished;

    public GameQuestsConfig Config { get; } = new();
    public QuestObjectsManager QuestObjectsManager { get; }
    public QuestRewardsManager QuestRewardsManager { get; }
    public GameFinisherController Finisher { get; }
    public GameEventController Events { get; }

    /// <summary>A copy of the chapter that is played; its quests and levels know what is done.</summary>
    public Puzzle? CurrentPuzzle { get; private set; }

    /// <summary>None after the story, and for the moment between two quests.</summary>
    public PuzzleQuest? CurrentQuest => currentQuest;

    /// <summary>The name under which reports speak of where the player is; between two quests that is the next one.</summary>
    public string CurrentQuestAnalyticId => (currentQuest ?? NextQuest ?? CurrentPuzzle?.Quests[^1])?.ID ?? "endgame";

    /// <summary>The next thing that happens in the town is a quest's dialogue.</summary>
    public bool IsAboutToSpeak => puzzleState < PuzzleState.NeedDigging && currentQuest is { } quest
        && (quest.State == QuestState.WaitingDialog || quest.State >= QuestState.Completed && State.Player.WasCurrentQuestRewarded);

    /// <summary>A quest's levels are won, and what the town gets for them is still to come. Whatever else wants the player's attention waits for that.</summary>
    public bool IsRewardDue => currentQuest is { State: >= QuestState.Completed and < QuestState.Finished };

    public PuzzleState CurrentState => puzzleState;
    public PuzzleQuest? LastCompletedQuest { get; private set; }

    /// <summary>No chapter is left to begin, or the player is busy with the rounds that follow the story.</summary>
    public bool IsMainGameComplete { get; private set; }

    public Match3State M3State { get; set; } = Match3State.StartGame;

    // Set by the town each time it is switched on; the story goes on only when both are there.
    public bool IsMapLoaded
    {
        get;
        set => isTownNew |= (field = value);
    }

    public bool IsHUDLoaded { get; set; }

    /// <summary>Takes up the story where the player's state left it.</summary>
    public void LoadUsed()
    {
        progress = new(State.Player);
        CurrentPuzzle = null;
        currentQuest = null;
        IsMainGameComplete = false;
        puzzleState = progress.SavedState ?? PuzzleState.NotFullfilled;
        if (puzzleState is PuzzleState.ReadComics or PuzzleState.CompletedWithNoComics)
            CloseChapter(Config.GetPuzzleById(progress.PuzzleId)?.ID ?? progress.PuzzleId);
        if (!progress.HasPuzzle)
        {
            // Whoever plays the rounds after the story isn't torn out of them when a new version tells more: their window asks him.
            if (Finisher.IsStarted)
                IsMainGameComplete = true;
            else
                FindPuzzle();
        }
        else if (Config.GetPuzzleById(progress.PuzzleId) is { } puzzle)
        {
            // Where nothing of a chapter has been played, it may still change.
            if (progress.TakenQuestId == "" && !progress.IsDone(puzzle.Quests[0].ID))
                Config.Refresh();
            Restore((Config.GetPuzzleById(puzzle.ID) ?? puzzle).Copy());
        }
        else
        {
            ForgetPuzzle();
        }

        // The town's camera wants to know where the story goes on before anybody speaks.
        if (CurrentPuzzle is not null && currentQuest is null)
            FindQuest();
        SaveUsed();
        PuzzleStateChanged?.Invoke(puzzleState);
    }

    public void SaveUsed()
    {
        int level = GetFirstUncompletedLevel();
        if (State.Player.Level != level)
            State.Player.Level = level;
        progress.Store(puzzleState);
        State.Player.Save();
    }

    /// <summary>Begins the story anew.</summary>
    public void Reset()
    {
        progress.Clear();
        Config.Refresh();
        LoadUsed();
        ReInitQuest();
    }

    /// <summary>The player's state was exchanged: the town has to be loaded before the story goes on.</summary>
    public void ReInitQuest()
    {
        IsMapLoaded = IsHUDLoaded = false;
        M3State = Match3State.StartGame;
    }

    public bool IsPuzzleComplete(string id) => id == "" || progress.IsPuzzleFinished(id);

    /// <summary>Answers for quests and levels of the current chapter.</summary>
    public bool IsQuestCompleteInCurrentPuzzle(string id) => id == "" || progress.IsDone(id);

    public int GetQuestCompleteTotalCount(string questId) => progress.CompletionsOf(questId);

    /// <summary>Once a frame. In another's town the story rests.</summary>
    public void Step()
    {
        if (!IsMapLoaded || !IsHUDLoaded || State.Current.IsAlien || GameScreen.Current.IsCovered)
            return;
        if (M3State != Match3State.InTown)
            ReturnToTown();
        if (isTownNew)
            Announce();
        if (puzzleState == PuzzleState.NotFullfilled)
            GoOn();
        if (currentQuest?.State == QuestState.Completed)
            Reward(QuestState.Rewarding);
        else if (currentQuest?.State == QuestState.Rewarded)
            Reward(QuestState.FinalDialog);
    }

    /// <summary>Tells a town that has just been loaded how far the story is.</summary>
    private void Announce()
    {
        isTownNew = false;

        // A quest that isn't taken up yet is told of by GoOn.
        if (currentQuest is { } quest && puzzleState != PuzzleState.NotFullfilled)
            QuestStateChanged?.Invoke(quest, quest.State == QuestState.WaitingDialog ? ApproveQuest : null);
        PuzzleStateChanged?.Invoke(puzzleState);
        Changed?.Invoke();
    }

    private void Restore(Puzzle puzzle)
    {
        CurrentPuzzle = puzzle;
        foreach (PuzzleQuest quest in puzzle.Quests)
        {
            bool isFinished = progress.IsDone(quest.ID);
            if (isFinished)
                quest.State = QuestState.Finished;
            foreach (QuestLevel level in quest.Levels)
                level.IsDone = isFinished || progress.IsDone(level.ID);
        }
        if (puzzleState >= PuzzleState.NeedDigging || puzzle.Quests.All(static quest => quest.State == QuestState.Finished))
        {
            // The story may have lost the only quest that was still to come: the picture is whole without it.
            if (puzzleState < PuzzleState.NeedDigging)
                puzzleState = PuzzleState.NeedDigging;
            currentQuest = puzzle.Quests[^1];
        }
        else if (puzzle.GetQuest(progress.TakenQuestId) is { State: not QuestState.Finished } taken)
        {
            currentQuest = taken;
            taken.State = progress.TakenQuestState ?? QuestState.WaitingDialog;
            puzzleState = taken.State == QuestState.WaitingDialog ? PuzzleState.NotFullfilled : PuzzleState.Started;
        }
        else
        {
            // The story may no longer have the quest that was taken: the next one is offered in its place.
            puzzleState = PuzzleState.NotFullfilled;
        }
    }

    /// <summary>The story no longer has the chapter that the player was in. Finished chapters and levels won ahead stay.</summary>
    private void ForgetPuzzle()
    {
        progress.Drop();
        puzzleState = PuzzleState.NotFullfilled;
        FindPuzzle();
    }

    private void SetPuzzleState(PuzzleState state)
    {
        if (puzzleState == state)
            return;
        puzzleState = state;
        PuzzleStateChanged?.Invoke(state);
    }

    private void SetQuestState(QuestState state)
    {
        if (currentQuest is not { } quest || quest.State == state)
            return;
        quest.State = state;
        QuestStateChanged?.Invoke(quest, null);
    }
}
