namespace Citizens;

/// <summary>Makes a thing of the town a place that people go to. A house with a door is also one that they go into.</summary>
public sealed class MapObjectNavigationGrid : Component, IMapObjectPart
{
    [Setting] private bool hasDoor;

    /// <summary>Where the door is along the wall that looks to the lower left, from 0 at its front end to 1.</summary>
    [Setting] private float door = 0.5f;

    public bool HasDoor => hasDoor && Place.CurrentLevel.level > 0;

    public MapObject Place { get; private set; } = null!;

    /// <summary>The cell of the door; people come to it from the lower left.</summary>
    public NavCell Door => NavCell.Of(Place.Cell).Plus(Math.Min((int)(door * 2 * Place.rows), 2 * Place.rows - 1), 0);

    /// <summary>The row of the building's cells in which the door is.</summary>
    public int DoorRow => Math.Min((int)(door * Place.rows), Place.rows - 1);

    void IMapObjectPart.OnPlace(MapObject mapObject) => Place = mapObject;
}
