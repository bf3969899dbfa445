using Quarrowfall.Town.Land;
using Quarrowfall.Town.Land.Grid;
using Quarrowfall.Town.Land.Objects;
using Quests;

namespace Game.Cutscenes;

/// <summary>The ship leaves its place for what was earned. Where it lay nothing can be built, so that it can land again.</summary>
internal static class MoveFlyingShip
{
    private const string Ship = "b_flyingShip_balloon", KeptFree = "unavailableCell";

    /// <param name="middleCallback">Runs as soon as the building stands.</param>
    public static IEnumerator<Wait> Play(Map map, BuildingDescription building, TerritoryDescription territory, Action middleCallback)
    {
        List<Cell> berth = [];
        MapObject? ship = map.MapObjectsController.FindExistingObject(Ship);
        if (ship != null)
            for (int x = 0; x < ship.columns; x++)
                for (int y = 0; y < ship.rows; y++)
                    berth.Add(ship.Cell.Plus(x, y));
        yield return Wait.For(map.Run(CreateBuildingScene.Play(map, building, territory, () =>
        {
            foreach (Cell cell in berth.Where(map.MapCellsController.IsEmpty))
                map.MapObjectsController.AddObject(KeptFree, cell, level: 1);
            middleCallback();
        })));
    }
}
