namespace Quests;

/// <summary>A wonder for the town, put together from things that were found; counted when it is.</summary>
public sealed record CollectionCompositeItemDescription(string Id) : CollectionItemDescription(Id)
{
    /// <summary>Numbers as the album's configuration has them.</summary>
    public enum CollectionBuildingReward
    {
        /// <summary>The wonder appears by itself.</summary>
        Auto = 1,

        /// <summary>The player places it.</summary>
        Manual = 2,
    }

    [JsonPropertyName("parts")] public IReadOnlyList<string> Parts { get; init; } = [];
    [JsonPropertyName("buildtype")] public CollectionBuildingReward BuildingRewardType { get; init; } = CollectionBuildingReward.Auto;

    /// <summary>It may have a cell of its own; else it stands wherever there is room.</summary>
    [JsonPropertyName("building")] public BuildingDescription BuildingReward { get; init; } = new("");
    [Spread] public TerritoryDescription Territory { get; init; } = TerritoryDescription.None;
}
