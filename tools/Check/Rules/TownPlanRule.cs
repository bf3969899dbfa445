using Quarrowfall.Town.Land;
using Quarrowfall.Town.Land.Grid;
using Quarrowfall.Town.Land.Objects;

namespace Quarrowfall.Check.Rules;

/// <summary>Everything in the town's plan is there to be built, and no two things take the same ground.</summary>
internal sealed class TownPlanRule(ResourceFiles files) : IRule
{
    public IEnumerable<string> Check()
    {
        Dictionary<Cell, string> taken = [];
        IEnumerable<string> places = files.Attributes["at"].Select(static at => at.Place).Where(static place => place.StartsWith("resources/town/plan.xml", StringComparison.Ordinal));
        foreach ((TownPlan.Thing thing, string place) in TownPlan.First.Things.Zip(places))
        {
            if (MapObjectsController.FindObject(thing.Id) is not { } template || template == null)
            {
                yield return $"{place}: there is no \"{thing.Id}\"";
                continue;
            }
            foreach (Cell cell in template.CellsAt(thing.At))
                if (!taken.TryAdd(cell, thing.Id))
                    yield return $"{place}: \"{thing.Id}\" stands on the ground of \"{taken[cell]}\"";
        }
    }
}
