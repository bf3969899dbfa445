using Quarrowfall.Town.Land.Objects;
using Quarrowfall.Town.Land.Prices;

namespace Quarrowfall.Check.Rules;

/// <summary>Every house and decoration has a price of each level, and is worth the same in each of its looks.</summary>
internal sealed class PricesRule : EachTownObjectRule
{
    protected override IEnumerable<string> Check(MapObject thing)
    {
        foreach (int level in LevelsOf(thing).Select(static level => level.level).Where(static level => level > 0))
            if (GameMapObjectsConfig.Instance.GetCost(thing.identifier, level, CostType.Build) is null)
                yield return $"level {level} of \"{thing.identifier}\" has no price in configs/default-mapobjects.json";
        foreach (string look in thing.possibleSkins)
        {
            MapObject? other = MapObjectsController.FindObject(look);
            if (other != null && other.FirstLevel.Prestige != thing.FirstLevel.Prestige)
                yield return $"\"{thing.identifier}\" can't become \"{look}\": another look has to be worth the same";
        }
    }
}
