namespace Quests;

// Saves hold the numbers of these states.

/// <summary>How far the current quest is.</summary>
public enum QuestState
{
    /// <summary>Whoever gives it has yet to speak.</summary>
    WaitingDialog,
    Started,

    /// <summary>All its levels are won.</summary>
    Completed,
    Rewarding,
    Rewarded,
    FinalDialog,
    Finished,
}

/// <summary>How far the current chapter of the story is.</summary>
public enum PuzzleState
{
    /// <summary>The next quest is looked for.</summary>
    NotFullfilled,

    /// <summary>A quest waits to be taken.</summary>
    NeedApprove,
    Started,

    /// <summary>The chapter's picture is complete, and what it hides can be dug up.</summary>
    NeedDigging,
    DiggedAndRewarded,
    ReadComics,
    CompletedWithNoComics,
}

/// <summary>Where the player is, seen from the town.</summary>
public enum Match3State
{
    StartGame,
    InTown,
    Match3Finished,
}
