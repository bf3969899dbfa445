using Quarrowfall.Town.Land.Objects;

namespace Quarrowfall.Town.Land.Grid;

/// <summary>What there is to know of one cell.</summary>
/// <param name="LocationId">The district to which it belongs, 10 to 120.</param>
/// <param name="IsUnavailable">Nothing is ever built there: it is water.</param>
public sealed record MapCellInfo(Cell Cell, byte LocationId, bool IsUnavailable)
{
    /// <summary>What stands there.</summary>
    public MapObject? MapObject { get; internal set; }

    public bool IsEmpty => !IsUnavailable && MapObject == null;

    /// <summary>Free, or overgrown with something that gives way to a building.</summary>
    public bool CanBeCovered => IsEmpty || MapObject != null && MapObject.isGroundObject;
}
