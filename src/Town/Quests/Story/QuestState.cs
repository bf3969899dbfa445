namespace Quests;

// Saves hold the phase in two numbers, which know more states than there are.

/// <summary>How a save says how far the current quest is.</summary>
public enum QuestState
{
    WaitingDialog,
    Started,
    Completed,
    Rewarding,
    Rewarded,
    FinalDialog,
    Finished,
}

/// <summary>How a save says how far the current chapter is.</summary>
public enum PuzzleState
{
    NotFullfilled,
    NeedApprove,
    Started,
    NeedDigging,
    DiggedAndRewarded,
    ReadComics,
    CompletedWithNoComics,
}
