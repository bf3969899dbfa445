namespace Quarrowfall.Town.Land.Grid;

/// <summary>What there is to know of one cell.</summary>
/// <param name="LocationId">The district to which it belongs, 10 to 120.</param>
/// <param name="IsUnavailable">Nothing is ever built there: it is water.</param>
public sealed record MapCellInfo(Cell Cell, byte LocationId, bool IsUnavailable)
{
    private MapObject? standing;

    /// <summary>The piece of road there, also under what stands on it.</summary>
    public MapObject? Road { get; private set; }

    /// <summary>What stands there, or else the road.</summary>
    public MapObject? MapObject => standing != null ? standing : Road;

    public bool IsEmpty => !IsUnavailable && MapObject == null;

    /// <summary>Free, or overgrown with something that gives way to a building.</summary>
    public bool CanBeCovered => IsEmpty || MapObject != null && MapObject.isGroundObject;

    /// <summary>Nobody else has what the thing would take: the ground itself, or the place on it.</summary>
    internal bool HasRoomFor(MapObject thing) => !IsUnavailable && (thing.IsFlat ? Road : standing) == null;

    internal void Put(MapObject thing)
    {
        if (thing.IsFlat)
            Road = thing;
        else
            standing = thing;
    }

    internal void Take(MapObject thing)
    {
        if (Road == thing)
            Road = null;
        if (standing == thing)
            standing = null;
    }
}
