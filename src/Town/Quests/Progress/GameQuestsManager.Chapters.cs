using Game;

namespace Quests;

/// <summary>From one chapter and quest to the next.</summary>
public sealed partial class GameQuestsManager
{
    private PuzzleQuest? NextQuest => CurrentPuzzle?.Quests.FirstOrDefault(quest => !progress.IsDone(quest.ID));

    private bool IsChapterEnding => puzzleState is PuzzleState.NeedDigging or PuzzleState.DiggedAndRewarded;

    /// <summary>How many pieces of the picture the player has.</summary>
    public int GetCompleteQuestPieces(bool withPuzzle) => Pieces(withPuzzle).Count(quest => progress.IsDone(quest.ID) || quest.State == QuestState.FinalDialog);

    public int GetMaxQuestPieces(bool withPuzzle) => Pieces(withPuzzle).Count();

    public bool HasPuzzleReward => CurrentPuzzle?.Quests.Any(static quest => quest.RewardPuzzlePiece) == true;

    /// <summary>What the picture hides was dug up and paid out.</summary>
    public void CompleteDiggingAndRewarding()
    {
        if (puzzleState != PuzzleState.NeedDigging)
            return;
        SetPuzzleState(PuzzleState.DiggedAndRewarded);
        SaveUsed();
    }

    /// <summary>Saved only with the chapter's end, by <see cref="CompleteRecipe"/>: in between the story would have nowhere to go on.</summary>
    public void ReadComics()
    {
        if (puzzleState == PuzzleState.DiggedAndRewarded)
            SetPuzzleState(CurrentPuzzle is { CutsceneID: not "" } ? PuzzleState.ReadComics : PuzzleState.CompletedWithNoComics);
    }

    /// <summary>Closes the chapter and begins the next.</summary>
    public void CompleteRecipe()
    {
        if (puzzleState is not (PuzzleState.ReadComics or PuzzleState.CompletedWithNoComics))
            return;
        CloseChapter(CurrentPuzzle?.ID ?? "");
        PuzzleStateChanged?.Invoke(puzzleState);
        Step();
        SaveUsed();
    }

    /// <summary>There is a chapter that the player doesn't know.</summary>
    public bool HasNewPuzzle => NextPuzzle is not null;

    private Puzzle? NextPuzzle => Config.Puzzles.FirstOrDefault(puzzle => puzzle.Enable && !progress.IsPuzzleFinished(puzzle.ID));

    /// <summary>The player leaves the rounds for it.</summary>
    public void StopFinisherAndStartNewPuzzle()
    {
        IsMainGameComplete = false;
        FindPuzzle();
    }

    private void CloseChapter(string id)
    {
        if (id != "")
            progress.Finish(id);
        CurrentPuzzle = null;
        currentQuest = null;
        puzzleState = PuzzleState.NotFullfilled;
    }

    private IEnumerable<PuzzleQuest> Pieces(bool withPuzzle) =>
        (CurrentPuzzle ?? Config.Puzzles[^1]).Quests.Where(quest => quest.Enable && (quest.RewardPuzzlePiece || !withPuzzle));

    private void GoOn()
    {
        if (CurrentPuzzle is null && !IsMainGameComplete)
            FindPuzzle();
        if (CurrentPuzzle is not null && currentQuest is null or { State: QuestState.Finished })
            FindQuest();

        // Without anyone to offer it, the quest waits.
        if (currentQuest is not { } quest || QuestStateChanged is null)
            return;
        SetPuzzleState(PuzzleState.NeedApprove);
        SaveUsed();
        QuestStateChanged(quest, ApproveQuest);
    }

    private void FindPuzzle()
    {
        if (IsChapterEnding)
            return;
        CurrentPuzzle = null;
        currentQuest = null;
        SetPuzzleState(PuzzleState.NotFullfilled);

        // Between two chapters is the moment for a new version of the story.
        Config.Refresh();
        if (NextPuzzle is { } next)
        {
            Finisher.IsStarted = false;
            progress.Begin(next);
            Restore(next.Copy());
        }
        else
        {
            progress.Drop();
            IsMainGameComplete = true;
        }
        SaveUsed();
        Changed?.Invoke();
    }

    private void FindQuest()
    {
        progress.Untake();
        currentQuest = NextQuest;
        if (currentQuest is { } quest)
        {
            quest.State = QuestState.WaitingDialog;
            State.Player.WasCurrentQuestRewarded = false;
        }
        SaveUsed();
    }
}
