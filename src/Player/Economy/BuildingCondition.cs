namespace Game;

/// <summary>What the town must have of one kind of building before something else may be had.</summary>
public sealed class BuildingCondition
{
    public string Building { get; set; } = "";

    /// <summary>The least level of the highest of them.</summary>
    public int Level { get; set; } = 1;
    public int Count { get; set; } = 1;

    public bool IsMet => Services.Town.HighestLevelOf(Building) >= Level && Services.Town.GetBuildingCount(Building) >= Count;
}
