namespace Citizens;

/// <summary>Lets one of the people give a quest. He stays outside until it is done, so that the player can find him.</summary>
public sealed class CitizenQuest : PatientBubble<PopupQuestTouch>, IQuestObject
{
    [Setting] private ScenarioCitizen citizen = null!;
    [Setting] private Node popups = null!;

    private PopupQuestTouch? bubble;

    public PopupQuestTouch PopupQuestTouchInstance => Bubble;

    public Node ObjectTransform => Node;

    /// <summary>He wears the quest's bubble, or will as soon as nobody talks.</summary>
    public bool HasQuest => citizen.MoveModel.LockGoHome;

    protected override PopupQuestTouch Bubble
    {
        get
        {
            if (bubble != null)
                return bubble;
            bubble = Resources.Load<PopupQuestTouch>("town/popups/PopupQuestTouch")!.Object.Clone(popups).Get<PopupQuestTouch>()!;
            bubble.OnPopupHidden += () => citizen.MoveModel.LockGoHome = false;
            bubble.Hide();
            return bubble;
        }
    }

    public void PrepareQuestTouchActivation(Action callback, bool isQuestComplete, int doneLevels, int totalLevels)
    {
        Bubble.SetLevels(doneLevels, totalLevels);
        citizen.MoveModel.LockGoHome = true;
        Prepare(callback);
    }

    public Vector2 GetCellPosition()
    {
        Vector3 head = popups.WorldPosition;
        return new(head.X, head.Y);
    }

    public void StopAndWaitForFollowingCamera(float cameraWaitTime) => citizen.MoveLogic.Talk(cameraWaitTime);
}
