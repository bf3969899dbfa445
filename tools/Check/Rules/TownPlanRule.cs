using Game;
using Quarrowfall.Town.Land;
using Quarrowfall.Town.Land.Grid;
using Quarrowfall.Town.Land.Objects;

namespace Quarrowfall.Check.Rules;

/// <summary>Everything in the town's plan is there to be built, no two things take the same ground, and nothing in the light has a corner in the dark: it would answer no tap.</summary>
internal sealed class TownPlanRule(ResourceFiles files) : IRule
{
    /// <summary>Its far end is seen when the darkness goes.</summary>
    private const string Bridge = "pond_bridge";

    public IEnumerable<string> Check()
    {
        if (TownPlan.First is not { } plan)
            yield break;
        Dictionary<Cell, string> taken = [];
        ILookup<bool, Cell> land = MapCellsConfig.Load().ToLookup(static cell => cell.LocationId > GameState.LastLocationOfStart, static cell => cell.Cell);
        HashSet<Cell> light = [.. land[false]], dark = [.. land[true]];
        IEnumerable<string> places = files.Attributes["at"].Select(static at => at.Place).Where(static place => place.StartsWith("resources/town/plan.xml", StringComparison.Ordinal));
        foreach ((TownPlan.Thing thing, string place) in plan.Things.Zip(places))
        {
            if (!MapObjectsController.Exists(thing.Id))
                yield return $"{place}: there is no \"{thing.Id}\"";
            if (MapObjectsController.FindObject(thing.Id) is not { } template)
                continue;
            foreach (Cell cell in template.CellsAt(thing.At))
                if (!taken.TryAdd(cell, thing.Id))
                    yield return $"{place}: \"{thing.Id}\" stands on the ground of \"{taken[cell]}\"";
            if (thing.Id != Bridge && template.CellsAt(thing.At).Any(light.Contains) && template.CellsAt(thing.At).Any(dark.Contains))
                yield return $"{place}: \"{thing.Id}\" stands partly in the light and partly in the dark";
        }
    }
}
