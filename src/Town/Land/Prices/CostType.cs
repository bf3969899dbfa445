/*
 * Tells apart the three costs that GameMapObjectsConfig keeps per level.
 */
namespace Quarrowfall.Town.Land.Prices;

public enum CostType
{
    Build = 0,
    Destroy = 1,
    Store = 2,
}
