namespace Quarrowfall.Town.Land.Buildings;

/// <summary>A building that holds resources. What lies before it tells how full it is.</summary>
public sealed class Storage : Component, ITownStorage
{
    /// <summary>The first appears first; none where the stock can't be seen.</summary>
    [Setting] private SceneObject[] fillingStages = [];

    int ITownStorage.Base => Room.Base;
    int ITownStorage.Advanced => Room.Advanced;
    int ITownStorage.FillingStages => fillingStages.Length;
    bool ITownStorage.IsUpgrading => Building.Upgrade.Upgrading;

    private MapObject Building => Get<MapObject>()!;
    private (int Base, int Advanced) Room => Building.CurrentLevel is StorageLevel level ? level.RoomOf(Building.Instance) : default;

    void ITownStorage.ShowFilling(int stages)
    {
        for (int stage = 0; stage < fillingStages.Length; stage++)
            fillingStages[stage].SetActive(stage < stages);
    }
}
