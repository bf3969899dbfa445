using Quarrowfall.Town.LiveOps.Events;

namespace Quarrowfall.Town.Land.Ambience;

/// <summary>The town's dress for the New Year: snow that falls and lies, festive things where there is room for them, and the sleigh that leads to the feast.</summary>
public sealed class TownEnvironment : Component
{
    private const string Sleigh = "b_Christmas_Sleigh";

    [Setting] private Map map = null!;
    [Setting] private SceneObject snow = null!;

    /// <summary>What stands there during the feast.</summary>
    [Setting] private TownPlan festivePlan = null!;

    private readonly List<MapObject> festiveThings = [];

    public void StartSnow()
    {
        snow.SetActive(true);
        map.Colours.IsWinter = true;
    }

    public void StopSnow()
    {
        snow.SetActive(false);
        map.Colours.IsWinter = false;
    }

    /// <summary>What the player has put somewhere stays: a festive thing whose place is taken doesn't come, and the sleigh finds another one if there is any.</summary>
    public void ShowChristmasEnvironment(GameEventModel feast)
    {
        festiveThings.RemoveAll(static thing => thing == null);
        if (festiveThings.Count == 0)
            foreach (TownPlan.Thing thing in festivePlan.Things)
                Add(thing);
        foreach (MapObject thing in festiveThings)
            if (thing.Get<MapObjectEvent>() is { } way)
                way.LeadTo(feast);
    }

    public void HideChristmasEnvironment()
    {
        foreach (MapObject thing in festiveThings)
            if (thing != null)
                map.MapObjectsController.Remove(thing);
        festiveThings.Clear();
    }

    private void Add(TownPlan.Thing thing)
    {
        MapObject template = MapObjectsController.FindObject(thing.Id)!;
        Cell cell = thing.At;
        if (!HasRoom(template, cell))
        {
            if (thing.Id != Sleigh)
                return;

            // A full town has only places that would have to be cleared, and nobody clears anything for some days.
            Cell other = map.MapCellsController.FindFreeSpaceAround(cell.Position, template);
            if (map.MapCellsController.CanPlaceBuildInCell(other, template))
                cell = other;
        }
        festiveThings.Add(map.MapObjectsController.AddObject(thing.Id, cell, 1)!);
    }

    private bool HasRoom(MapObject template, Cell cell) => template.CellsAt(cell).All(own => map.MapCellsController.GetCell(own) is { } known && known.HasRoomFor(template));
}
