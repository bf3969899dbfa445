namespace Quarrowfall.Town.Land.Locations;

/// <summary>Lets a district in the dark wear the bubble of the quest that opens it.</summary>
public sealed class DarknessPartQuest : PatientBubble<PopupQuestTouch>, IQuestObject
{
    [Setting] private PopupQuestTouch popup = null!;

    public PopupQuestTouch PopupQuestTouchInstance => popup;

    public Node ObjectTransform => Node;

    protected override PopupQuestTouch Bubble => popup;

    public void PrepareQuestTouchActivation(Action callback, bool isQuestComplete, int doneLevels, int totalLevels)
    {
        popup.SetLevels(doneLevels, totalLevels);
        Prepare(callback);
    }

    public Vector2 GetCellPosition() => Node.WorldPosition.AsVector2();
}
