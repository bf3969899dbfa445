namespace Quests;

/// <summary>Everything that can be found and put together, in the album's order.</summary>
public sealed class GameCollectionsConfig : BaseGameConfig
{
    public static GameCollectionsConfig Instance => Load<GameCollectionsConfig>();

    public IReadOnlyList<CollectionItemDescription> SingleItems { get; private set; } = [];
    public IReadOnlyList<CollectionCompositeItemDescription> CompositeItems { get; private set; } = [];

    protected override string GetName() => "default-collections";

    private sealed record Form([property: JsonPropertyName("data")] Album Album);

    private sealed record Album(
        [property: JsonPropertyName("singleItems")] IReadOnlyList<CollectionItemDescription> Singles,
        [property: JsonPropertyName("compositeItems")] IReadOnlyList<CollectionCompositeItemDescription> Composites);

    protected override void ParseJsonData(string json)
    {
        Album album = ConfigReader.Read<Form>(json).Album;
        if (album.Composites.SelectMany(static item => item.Parts).Except(album.Singles.Select(static item => item.Id)).FirstOrDefault() is { } missing)
            throw new InvalidDataException($"Couldn't find part {missing} of composite item");
        SingleItems = [.. album.Singles.OrderBy(static item => item.SortId)];
        CompositeItems = [.. album.Composites.OrderBy(static item => item.SortId)];
    }
}
