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
        Manual,
    }

    public IReadOnlyList<string> Parts { get; init; } = [];
    public CollectionBuildingReward BuildingRewardType { get; init; } = CollectionBuildingReward.Auto;

    /// <summary>It may have a cell of its own; else it stands wherever there is room.</summary>
    public BuildingDescription BuildingReward { get; init; } = new("");
    public TerritoryDescription Territory { get; init; } = TerritoryDescription.None;

    public static new CollectionCompositeItemDescription From(Table json) => new(json.Text("id"))
    {
        SortId = json.Int("sortid"),
        DescId = json.Text("descid"),
        Count = json.Int("count"),
        Parts = [.. json.List("parts").Cast<string>()],
        BuildingRewardType = json.Choice("buildtype", CollectionBuildingReward.Auto),
        Territory = TerritoryDescription.From(json),
        BuildingReward = BuildingDescription.From(json.Inner("building") ?? []),
    };
}
