using Quarrowfall.Town.Land.Objects;

namespace Quarrowfall.Town.Land.Roads;

/// <summary>A building that needs a road is worth its prestige a second time while roads join it to the player's house.</summary>
public sealed class Connectable(MapObject mapObject)
{
    public bool IsConnected { get; private set; }

    /// <summary>What the town has for the road.</summary>
    public int Prestige { get; private set; }

    /// <summary>Answers by how much that has changed.</summary>
    internal int Update(MapRoadPathFinder roads)
    {
        int before = Prestige;
        IsConnected = mapObject.isNeedRoadConnect && roads.IsConnected(mapObject);
        Prestige = IsConnected && mapObject.identifier != MapRoadPathFinder.Home ? mapObject.CurrentLevel.Prestige : 0;
        return Prestige - before;
    }
}
