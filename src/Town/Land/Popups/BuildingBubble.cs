namespace Quarrowfall.Town.Land.Popups;

/// <summary>Lets a building wear a bubble.</summary>
public abstract class BuildingBubble<T> : PatientBubble<T>, IMapObjectPart where T : TouchPopup
{
    protected MapObject Building { get; private set; } = null!;
    protected override T Bubble => Building.Popups.GetOrCreatePopup<T>();

    void IMapObjectPart.OnPlace(MapObject mapObject)
    {
        Building = mapObject;
        OnPlaced();
    }

    protected virtual void OnPlaced()
    {
    }
}
