namespace MatchGame;

/// <summary>
/// What it costs to leave a level. A level of the story can be left at any time for a life; so can the first level of an event's or finisher's
/// chain. Later ones of a chain warn first, because the whole chain is lost. What a developer tries belongs to nothing, and is as free.
/// </summary>
public static class LevelExit
{
    /// <summary>The level belongs to an event's or finisher's chain.</summary>
    public static bool IsInChain => GameController.MatchParams is { QuestType: QuestType.Finisher or QuestType.GameEvent };

    /// <summary>Nothing but a life is at stake.</summary>
    public static bool IsFreeToLeave => !IsInChain || GameController.MatchParams is { LevelIndex: 1 };

    /// <summary>No life is at stake.</summary>
    public static void Leave()
    {
        if (IsFreeToLeave || GameControllerBase.Instance.IsZeroTurn)
            GameControllerBase.Instance.OnBackToTownClick();
        else
            DialogAdapter.ShowLeaveWarning();
    }

    /// <summary>The level has cost a life, and that is lost.</summary>
    public static void LeaveAndPay()
    {
        if (!IsFreeToLeave)
        {
            DialogAdapter.ShowLeaveWarning();
            return;
        }
        GameControllerBase.Instance.DecrementPlayerEnergy();
        GameControllerBase.Instance.OnBackToTownClick();
    }
}
