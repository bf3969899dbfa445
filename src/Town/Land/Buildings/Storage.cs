namespace Quarrowfall.Town.Land.Buildings;

/// <summary>A building that holds resources. What lies before it tells how full it is.</summary>
public sealed class Storage : Component, ITownStorage, IMapObjectPart
{
    /// <summary>The first appears first; none where the stock can't be seen.</summary>
    [Setting] private SceneObject[] fillingStages = [];

    private MapObject building = null!;

    int ITownStorage.Base => Room.Base;
    int ITownStorage.Advanced => Room.Advanced;
    int ITownStorage.FillingStages => fillingStages.Length;
    bool ITownStorage.IsUpgrading => building.Upgrade.Upgrading;

    private (int Base, int Advanced) Room => building.CurrentLevel is StorageLevel level ? level.RoomOf(building.Instance) : default;

    void IMapObjectPart.OnPlace(MapObject mapObject) => building = mapObject;

    void ITownStorage.ShowFilling(int stages)
    {
        for (int stage = 0; stage < fillingStages.Length; stage++)
            fillingStages[stage].SetActive(stage < stages);
    }
}
