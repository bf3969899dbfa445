namespace Quests;

/// <summary>A wonder for the town, put together from things that were found; counted when it is.</summary>
public sealed record CollectionCompositeItemDescription(string Id) : CollectionItemDescription(Id)
{
    public IReadOnlyList<string> Parts { get; init; } = [];
    public BuildingDescription BuildingReward { get; init; } = new("");

    public static new CollectionCompositeItemDescription From(Table json) => new(json.Text("id"))
    {
        SortId = json.Int("sortid"),
        DescId = json.Text("descid"),
        Count = json.Int("count"),
        Parts = [.. json.List("parts").Cast<string>()],
        BuildingReward = BuildingDescription.From(json.Inner("building") ?? []),
    };
}
