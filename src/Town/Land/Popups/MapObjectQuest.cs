namespace Quarrowfall.Town.Land.Popups;

/// <summary>Lets a building give a quest: it can wear the quest's bubble.</summary>
public sealed class MapObjectQuest : BuildingBubble<PopupQuestTouch>, IQuestObject, IMapObjectPart
{
    /// <summary>How far the bubble hangs from the building's highest point; most roofs are lower where it points.</summary>
    [Setting] private Vector2 m_PopupsDelta = new(0, -0.45f);

    public PopupQuestTouch PopupQuestTouchInstance => Bubble;

    public Node ObjectTransform => Building.Node;

    public void PrepareQuestTouchActivation(Action callback, bool isQuestComplete, int doneLevels, int totalLevels)
    {
        Bubble.SetLevels(doneLevels, totalLevels);
        Prepare(callback);
    }

    public Vector2 GetCellPosition() => Building.Popups.HudsTransform.WorldPosition.AsVector2() + m_PopupsDelta;

    void IMapObjectPart.OnPlace(MapObject mapObject) => mapObject.Popups.SetShiftDelta(m_PopupsDelta);
}
