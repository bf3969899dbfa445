namespace Game;

/// <summary>The town's stock of resources, and the room that its storages give.</summary>
public sealed class TownResources(Prefs.Data prefs)
{
    private const string Key = "resources";

    /// <summary>Room for each base resource without any storage.</summary>
    private const int InitialRoom = 30;

    private static readonly ResourceType[] BaseResources = [ResourceType.Metal1, ResourceType.Mushroom1, ResourceType.Water1, ResourceType.Stone1];

    private readonly Table counts = prefs.Get<Table>(Key, null) ?? [];
    private int baseRoom, advancedRoom;

    public int this[ResourceType type]
    {
        get => counts.Get((int)type, 0);
        set
        {
            int old = this[type], room = GetResourceStorageCapacity(type);

            // What came in while there was more room stays.
            counts[(int)type] = value > old ? Math.Min(value, Math.Max(room, old)) : Math.Max(value, 0);
            prefs.Set(Key, counts);
        }
    }

    /// <summary>How many buildings the wind keeps going, and how many stand.</summary>
    public int MaxCountBuildings { get; private set; }
    public int CountBuildings { get; private set; }

    public int GetResourceStorageCapacity(ResourceType type) => type.GetLevel() == 1 ? baseRoom : advancedRoom;

    /// <summary>The town is another.</summary>
    public void Recount()
    {
        UpdateStorages();
        MaxCountBuildings = Services.Town.CountBuildingsAllowed();
        CountBuildings = Services.Town.CountBuildings();
    }

    /// <summary>Counts the room anew, and fills the storages one after the other for the eye.</summary>
    public void UpdateStorages()
    {
        baseRoom = InitialRoom;
        advancedRoom = 0;
        int left = counts.Values.Sum(static count => (int)count!), advancedTypes = BaseResources.Sum(static type => type.GetMaxLevel() - 1);
        foreach (ITownStorage storage in Services.Town.Storages)
        {
            baseRoom += storage.Base;
            advancedRoom += storage.Advanced;
            if (storage.FillingStages == 0)
                continue;
            int capacity = storage.Advanced * advancedTypes + storage.Base * BaseResources.Length;
            float full = capacity == 0 ? 0 : Math.Clamp(left / (float)capacity, 0, 1);
            storage.ShowFilling(storage.IsUpgrading ? 0 : Math.Min((int)MathF.Round(full * (storage.FillingStages + 1)), storage.FillingStages));
            left -= capacity;
        }
    }
}
