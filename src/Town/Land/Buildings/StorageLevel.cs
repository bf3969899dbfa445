namespace Quarrowfall.Town.Land.Buildings;

/// <summary>A level that gives the town room for resources; each further building of the kind gives some more.</summary>
public sealed class StorageLevel : MapObjectLevel
{
    [Setting] private int baseStorage;
    [Setting] private int baseStorageAdditional;
    [Setting] private int advancedStorage;
    [Setting] private int advancedStorageAdditional;

    /// <summary>For each base resource, and for each other one.</summary>
    /// <param name="instance">The number of the building among those of its kind, from 0.</param>
    internal (int Base, int Advanced) RoomOf(int instance) => (baseStorage + instance * baseStorageAdditional, advancedStorage + instance * advancedStorageAdditional);
}
