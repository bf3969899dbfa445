using System.Numerics;
using Quarrowfall.Town.Land;
using Quarrowfall.Town.Land.Objects;

namespace Quarrowfall.Check.Rules;

/// <summary>Everything in the town's plan is there to be built, and no two things take the same ground.</summary>
internal sealed class TownPlanRule(ResourceFiles files) : IRule
{
    public IEnumerable<string> Check()
    {
        Dictionary<Vector2, string> taken = [];
        IEnumerable<string> places = files.Attributes["at"].Select(static at => at.Place).Where(static place => place.StartsWith("resources/town/plan.xml", StringComparison.Ordinal));
        foreach ((TownPlan.Thing thing, string place) in TownPlan.First.Things.Zip(places))
        {
            if (MapObjectsController.FindObject(thing.Id) is not { } template || template == null)
            {
                yield return $"{place}: there is no \"{thing.Id}\"";
                continue;
            }
            for (int x = 0; x < template.columns; x++)
                for (int y = 0; y < template.rows; y++)
                    if (!taken.TryAdd(thing.At + new Vector2(x, y), thing.Id))
                        yield return $"{place}: \"{thing.Id}\" stands on the ground of \"{taken[thing.At + new Vector2(x, y)]}\"";
        }
    }
}
