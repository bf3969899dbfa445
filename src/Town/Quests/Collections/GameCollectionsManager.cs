namespace Quests;

/// <summary>The player's album: what was found, and which wonders were put together from it.</summary>
public sealed class GameCollectionsManager(GameState player)
{
    private const string FoundKey = SaveKeys.UsedSingleItemsCollections, AssembledKey = SaveKeys.UsedCompositeItemsCollections, ListKey = "data";

    /// <summary>Something was found or put together.</summary>
    public static event Action? Changed { add => World.Current.Part<Listeners>().Changed += value; remove => World.Current.Part<Listeners>().Changed -= value; }

    /// <summary>The whole album as it stands in the state now; what was never found counts nothing.</summary>
    public IReadOnlyList<CollectionItemDescription> CurrentCollectionSingleItems => Count(GameCollectionsConfig.Instance.SingleItems, FoundKey);

    public IReadOnlyList<CollectionCompositeItemDescription> CurrentCollectionCompositeItems => Count(GameCollectionsConfig.Instance.CompositeItems, AssembledKey);

    public bool IsAnythingReady => CurrentCollectionCompositeItems.Any(CanAssembleComposite);

    public void RevealNewCollectionItem(string id) => AddOne(CurrentCollectionSingleItems, id, FoundKey);

    /// <summary>Its parts stay in the album.</summary>
    public void AssembleCompositeItem(CollectionCompositeItemDescription item) => AddOne(CurrentCollectionCompositeItems, item.Id, AssembledKey);

    public bool CanAssembleComposite(CollectionCompositeItemDescription item) =>
        item.Count == 0 && item.Parts.All(part => CurrentCollectionSingleItems.Any(found => found.Id == part && found.Count > 0));

    /// <summary>How many of a building the town has got for wonders of the album.</summary>
    public int GetBuildingPrizeAmount(string buildingId) => CurrentCollectionCompositeItems.Where(wonder => wonder.BuildingReward.Id == buildingId).Sum(static wonder => wonder.Count);

    private Table Saved(string key) => player.Get(key, new Table());

    private Dictionary<string, Table> RecordsOf(string key) => Saved(key).List(ListKey).Cast<Table>().ToDictionary(static record => record.Text("id"));

    private T[] Count<T>(IEnumerable<T> items, string key) where T : CollectionItemDescription
    {
        // A record without a number stands for one.
        Dictionary<string, Table> records = RecordsOf(key);
        return [.. items.Select(item => item with { Count = records.TryGetValue(item.Id, out Table? record) ? Math.Max(record.Int("count"), 1) : 0 })];
    }

    private void AddOne<T>(IReadOnlyList<T> items, string id, string key) where T : CollectionItemDescription
    {
        if (items.FirstOrDefault(item => item.Id == id) is not { } one)
            return;
        one.Count++;

        // What other versions of the game keep there stays.
        Dictionary<string, Table> before = RecordsOf(key);
        player.Set(key, new Table(Saved(key))
        {
            [ListKey] = items.Where(static item => item.Count > 0).Select(item => (object?)new Table([.. before.GetValueOrDefault(item.Id, []), .. item.ToTable()])).ToList(),
        });
        World.Current.Part<Listeners>().Changed?.Invoke();
    }

    private sealed class Listeners
    {
        public Action? Changed;
    }
}
