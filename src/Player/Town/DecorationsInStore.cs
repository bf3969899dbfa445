namespace Game;

/// <summary>Decorations that the player has but that stand nowhere. The shop offers them for nothing.</summary>
public sealed class DecorationsInStore(Prefs.Data prefs)
{
    private readonly Shelf stock = new(prefs, "decorations_stoke"), gifts = new(prefs, "decorations_event");

    public enum StoreType
    {
        /// <summary>Taken off the map.</summary>
        Stock,

        /// <summary>Won, and never placed yet.</summary>
        Gift,
    }

    private sealed class Shelf(Prefs.Data prefs, string key)
    {
        public readonly Table Counts = prefs.Get<Table>(key, null) ?? [];
        public bool IsChanged;

        public void Change(string id, int by)
        {
            int count = Counts.Get(id, 0) + by;
            if (count > 0)
                Counts[id] = count;
            else
                Counts.Remove(id);
            Write();
        }

        public void Write()
        {
            IsChanged = true;
            prefs.Set(key, Counts);
            prefs.Save();
        }
    }

    /// <summary>Whether the shop has to show a kind anew.</summary>
    public bool IsChanged(StoreType type) => Of(type).IsChanged;

    /// <summary>The shop shows the kind as it is now.</summary>
    public void ChangeStoreState(StoreType type) => Of(type).IsChanged = false;

    /// <summary>The number of each decoration, by its identifier.</summary>
    public IReadOnlyDictionary<string, int> GetDecorations(StoreType type) =>
        Of(type).Counts.ToDictionary(static pair => (string)pair.Key, static pair => (int)pair.Value!);

    public void AddInStore(StoreType type, string decorationId, int count = 1)
    {
        if (string.IsNullOrEmpty(decorationId))
            throw new ArgumentException("Can't add decoration to stoke with null id", nameof(decorationId));
        Of(type).Change(decorationId, count);
    }

    public void RemoveFromStore(StoreType type, string decorationId)
    {
        if (string.IsNullOrEmpty(decorationId))
            throw new ArgumentException("Can't remove decoration from stoke with null id", nameof(decorationId));
        if (!Of(type).Counts.ContainsKey(decorationId))
            throw new ArgumentException($"Can't remove none exist decoration({decorationId}) from stoke", nameof(decorationId));
        Of(type).Change(decorationId, -1);
    }

    public void Clear()
    {
        foreach (Shelf shelf in (Shelf[])[stock, gifts])
        {
            shelf.Counts.Clear();
            shelf.Write();
        }
    }

    private Shelf Of(StoreType type) => type == StoreType.Stock ? stock : gifts;
}
