using System.Numerics;
using Quarrowfall.Engine.Assets;
using Quarrowfall.Town.Land;
using Quarrowfall.Town.Land.Objects;

namespace Quarrowfall.Check.Rules;

/// <summary>Everything in the town's plan is there to be built, and no two things take the same ground.</summary>
internal sealed class TownPlanRule(ResourceFiles files) : IRule
{
    private const string File = "town/plan.xml";

    public IEnumerable<string> Check()
    {
        Dictionary<Vector2, string> taken = [];
        foreach (TownPlan.Thing thing in Resources.Load<TownPlan>("town/plan")!.Things)
        {
            string place = files.PlaceOf(File, $"{thing.At.X} {thing.At.Y}");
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
