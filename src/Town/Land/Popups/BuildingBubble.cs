namespace Quarrowfall.Town.Land.Popups;

/// <summary>Lets a building wear a bubble.</summary>
public abstract class BuildingBubble<T> : PatientBubble<T> where T : TouchPopup
{
    protected MapObject Building => Get<MapObject>()!;
    protected override T Bubble => Building.Popups.GetOrCreatePopup<T>();
}
