namespace Quests;

/// <summary>Which chapter and which quest of it comes next.</summary>
public sealed partial class GameQuestsManager
{
    /// <summary>Whose picture the player sees: after the story that of its last chapter.</summary>
    public Puzzle PuzzleToShow => CurrentPuzzle ?? Config.Puzzles[^1];

    /// <summary>How many pieces of the picture the player has.</summary>
    public int GetCompleteQuestPieces(bool withPuzzle) => Pieces(withPuzzle).Count(quest => progress.IsDone(quest.ID) || Phase == StoryPhase.Rewarded && quest.ID == CurrentQuest?.ID);

    public int GetMaxQuestPieces(bool withPuzzle) => Pieces(withPuzzle).Count();

    public bool HasPuzzleReward => CurrentPuzzle?.Quests.Any(static quest => quest.RewardPuzzlePiece) == true;

    /// <summary>The story was over, and there is a chapter that the player doesn't know.</summary>
    public bool HasNewPuzzle => IsMainGameComplete && NextPuzzle is not null;

    private Puzzle? NextPuzzle => Config.Puzzles.FirstOrDefault(puzzle => puzzle.Enable && !progress.IsPuzzleFinished(puzzle.ID));

    /// <summary>The player leaves the rounds for it.</summary>
    public void StopFinisherAndStartNewPuzzle()
    {
        BeginChapter();
        SaveUsed();
        Changed?.Invoke();
    }

    private IEnumerable<PuzzleQuest> Pieces(bool withPuzzle) =>
        PuzzleToShow.Quests.Where(quest => quest.Enable && (quest.RewardPuzzlePiece || !withPuzzle));

    private void BeginChapter()
    {
        CurrentPuzzle = null;
        CurrentQuest = null;

        // Between two chapters is the moment for a new version of the story.
        Config.Refresh();
        if (NextPuzzle is { } next)
        {
            Finisher.IsStarted = false;
            progress.Begin(next);

            // The story may have lost it when the player already had its chest.
            Phase = progress.IsDone(next.ID) ? StoryPhase.ChestTaken : StoryPhase.Offered;
            Restore(next.Copy());
        }
        else
        {
            progress.Drop();
            Phase = StoryPhase.Over;
        }
    }

    /// <summary>Finds in a chapter what the player has done of it, and where he is.</summary>
    private void Restore(Puzzle puzzle)
    {
        CurrentPuzzle = puzzle;
        progress.TakeOver(puzzle);
        foreach (PuzzleQuest quest in puzzle.Quests)
            foreach (QuestLevel level in quest.Levels)
                level.IsDone = progress.IsDone(quest.ID) || progress.IsDone(level.ID);
        if (Phase is StoryPhase.ChestWaits or StoryPhase.ChestTaken)
            return;

        // The story may no longer have the quest that was taken: the next one is offered in its place.
        if (Phase == StoryPhase.Rewarded && puzzle.GetQuest(progress.TakenQuestId) is null)
            progress.FinishLostQuest();
        if (Phase != StoryPhase.Offered && puzzle.GetQuest(progress.TakenQuestId) is { } taken && !progress.IsDone(taken.ID))
            CurrentQuest = taken;
        else
            FindQuest();
    }

    /// <summary>The first quest that isn't finished, until the picture is whole; the story may also have lost the only one that was still to come.</summary>
    private void FindQuest()
    {
        bool isWhole = HasPuzzleReward && GetCompleteQuestPieces(withPuzzle: true) == GetMaxQuestPieces(withPuzzle: true);
        CurrentQuest = isWhole ? null : CurrentPuzzle!.Quests.FirstOrDefault(quest => !progress.IsDone(quest.ID));
        Phase = CurrentQuest is null ? StoryPhase.ChestWaits : StoryPhase.Offered;
    }
}
