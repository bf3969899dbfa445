namespace Quests;

/// <summary>
/// What the player's state remembers of the story: the finished chapters, the finished quests and won levels of the current one,
/// and what was done of chapters that aren't there yet, or not any more. Whatever is done stands there as "1" under its id.
/// </summary>
internal sealed class QuestProgress(GameState owner)
{
    private const string Done = "1";
    private const string StateKey = "__state", CurrentKey = "__current", FutureKey = "__future";
    private const string PuzzleKey = "__puzzle", QuestKey = "__quest", QuestStateKey = "__qstate";

    private readonly Table story = owner.UsedQuests;

    public bool HasPuzzle => Current is not null;
    public string PuzzleId => Current?.Text(PuzzleKey) ?? "";

    /// <summary>The quest that the player has taken; empty while none is.</summary>
    public string TakenQuestId => Current?.Text(QuestKey) ?? "";

    /// <summary>The game ended with the comics; what follows is the next chapter.</summary>
    public bool IsChapterRead => State is PuzzleState.ReadComics or PuzzleState.CompletedWithNoComics;

    /// <summary>As the last save left it. Without a quest in it, one is offered.</summary>
    public StoryPhase Phase => State switch
    {
        PuzzleState.NeedDigging => StoryPhase.ChestWaits,
        PuzzleState.DiggedAndRewarded => StoryPhase.ChestTaken,
        _ => (TakenQuestId == "" ? 0 : (QuestState)Current!.Int(QuestStateKey)) switch
        {
            QuestState.Started => StoryPhase.Played,
            QuestState.Completed or QuestState.Rewarding => owner.WasCurrentQuestRewarded ? StoryPhase.Rewarded : StoryPhase.RewardWaits,
            QuestState.Rewarded or QuestState.FinalDialog => StoryPhase.Rewarded,
            _ => StoryPhase.Offered,
        },
    };

    private PuzzleState State => (PuzzleState)story.Int(StateKey);

    private Table? Current => story.Inner(CurrentKey);

    private Table? Future => story.Inner(FutureKey);

    public bool IsPuzzleFinished(string id) => story.ContainsKey(id);

    /// <summary>Whether a quest of the current chapter is finished, or a level of it won.</summary>
    public bool IsDone(string questOrLevelId) => Current?.ContainsKey(questOrLevelId) == true;

    public bool IsWonAhead(string levelId) => Future?.ContainsKey(levelId) == true;

    public void MarkDone(string questOrLevelId) => Current?.TryAdd(questOrLevelId, Done);

    public void MarkWonAhead(string levelId)
    {
        if (Future is null)
            story[FutureKey] = new Table();
        Future!.TryAdd(levelId, Done);
    }

    public void Begin(Puzzle puzzle)
    {
        story[CurrentKey] = new Table { [PuzzleKey] = puzzle.ID };
        TakeOver(puzzle);
    }

    /// <summary>What was done of the current chapter ahead, or before the story had lost it for a while, counts for it now.</summary>
    public void TakeOver(Puzzle puzzle)
    {
        foreach (string id in puzzle.Quests.SelectMany(static quest => quest.Levels.Select(static level => level.ID).Append(quest.ID)).Append(puzzle.ID))
            if (Future?.Remove(id) == true)
                MarkDone(id);
    }

    /// <summary>The story has lost the chapter, perhaps only until a download is whole again. What the player has done of it is kept for then.</summary>
    public void LayAside()
    {
        if (Phase == StoryPhase.Rewarded)
            FinishLostQuest();

        // The chest was paid, but not what follows it.
        if (Phase == StoryPhase.ChestTaken)
            MarkDone(PuzzleId);
        foreach (string id in Current!.Keys.OfType<string>().Where(static id => !id.StartsWith("__", StringComparison.Ordinal)))
            MarkWonAhead(id);
        Drop();
    }

    /// <summary>The story has lost the taken quest after its reward. What was paid isn't paid again, and its stars are spent.</summary>
    public void FinishLostQuest()
    {
        MarkDone(TakenQuestId);
        owner.QuestStars = 0;
    }

    public void Drop() => story.Remove(CurrentKey);

    public void Finish(string puzzleId)
    {
        story[puzzleId] = Done;
        Drop();
    }

    /// <summary>How often a quest was completed; only those of the endless cycle after the story can be more than once.</summary>
    public int CompletionsOf(string questId)
    {
        if (questId.Length < 5)
            return 0;
        string puzzleId = questId[..5];
        int count = IsDone(questId) ? 1 : 0;
        if (IsPuzzleFinished(puzzleId))
            count += story.Int(puzzleId);
        else if (GameFinisherController.IsQuestFinisher(puzzleId))
            count += story.Inner("__finisher")?.Int(questId) ?? 0;
        return count;
    }

    public void Clear()
    {
        story.Clear();
        owner.UsedQuests = story;
    }

    /// <summary>Hands everything to the player's state, which is written with its next save.</summary>
    public void Store(StoryPhase phase, PuzzleQuest? quest)
    {
        (PuzzleState chapter, QuestState? taken) = phase switch
        {
            StoryPhase.Played => (PuzzleState.Started, QuestState.Started),
            StoryPhase.RewardWaits => (PuzzleState.Started, QuestState.Completed),
            StoryPhase.Rewarded => (PuzzleState.Started, QuestState.Rewarded),
            StoryPhase.ChestWaits => (PuzzleState.NeedDigging, null),
            StoryPhase.ChestTaken => (PuzzleState.DiggedAndRewarded, null),
            _ => (PuzzleState.NotFullfilled, (QuestState?)null),
        };
        story[StateKey] = (int)chapter;
        if (taken is { } state)
            (Current![QuestKey], Current[QuestStateKey]) = (quest!.ID, (int)state);
        else
            Current?.Remove(QuestKey);
        owner.UsedQuests = story;
        owner.WasCurrentQuestRewarded = phase == StoryPhase.Rewarded;
    }
}
