namespace Quests;

/// <summary>Whoever gives a quest on the map: a building or, later, one of the people. It wears the quest's bubble.</summary>
public interface IQuestObject
{
    /// <summary>Made when it is first asked for, and hidden then.</summary>
    PopupQuestTouch PopupQuestTouchInstance { get; }

    Node ObjectTransform { get; }

    /// <summary>Has the bubble shown as soon as nobody talks.</summary>
    /// <param name="callback">Runs at every tap on the bubble.</param>
    void PrepareQuestTouchActivation(Action callback, bool isQuestComplete, int doneLevels, int totalLevels);

    /// <summary>The bubble goes, or doesn't come any more.</summary>
    void Withdraw();

    /// <summary>Where the camera looks for this quest, in the town's units.</summary>
    Vector2 GetCellPosition();

    /// <summary>Has a walking quest giver stand still until the camera has come; houses do anyway.</summary>
    void StopAndWaitForFollowingCamera(float cameraWaitTime)
    {
    }
}
