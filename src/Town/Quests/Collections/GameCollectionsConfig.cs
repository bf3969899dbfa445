using Game;

namespace Quests;

/// <summary>Everything that can be found and put together, in the album's order.</summary>
public sealed class GameCollectionsConfig : BaseGameConfig
{
    public static GameCollectionsConfig Instance => Load<GameCollectionsConfig>();

    public IReadOnlyList<CollectionItemDescription> SingleItems { get; private set; } = [];
    public IReadOnlyList<CollectionCompositeItemDescription> CompositeItems { get; private set; } = [];

    protected override string GetName() => "default-collections";

    protected override void ParseJsonData(Table json)
    {
        Table data = json.Inner("data") ?? [];
        CollectionItemDescription[] singles = [.. data.List("singleItems").Cast<Table>().Select(CollectionItemDescription.From).OrderBy(static item => item.SortId)];
        CollectionCompositeItemDescription[] composites = [.. data.List("compositeItems").Cast<Table>().Select(CollectionCompositeItemDescription.From).OrderBy(static item => item.SortId)];
        if (composites.SelectMany(static item => item.Parts).Except(singles.Select(static item => item.Id)).FirstOrDefault() is { } missing)
            throw new InvalidDataException($"Couldn't find part {missing} of composite item");
        (SingleItems, CompositeItems) = (singles, composites);
    }
}
