namespace Quarrowfall.Town.Land.Roads;

/// <summary>A building that needs a road is worth its prestige a second time while roads join it to the player's house.</summary>
public sealed class Connectable(MapObject mapObject, MapObjectRoadConnection? wayToDoor)
{
    public bool IsConnected { get; private set; }

    /// <summary>What the town has for the road.</summary>
    public int Prestige { get; private set; }

    /// <summary>A road may go on to its door.</summary>
    internal bool LeadsIn(Cell road, Cell house) => wayToDoor != null && wayToDoor.Joins(road, house);

    /// <summary>The roads around it, or its level, are others now.</summary>
    internal void LeadToDoor()
    {
        if (wayToDoor != null)
            wayToDoor.LeadToDoor();
    }

    /// <summary>Answers by how much that has changed.</summary>
    internal int Update(MapRoadPathFinder roads)
    {
        (int before, bool wasConnected) = (Prestige, IsConnected);
        LeadToDoor();
        IsConnected = mapObject.isNeedRoadConnect && roads.IsConnected(mapObject);
        if (IsConnected != wasConnected)
            Log.Info(IsConnected
                ? $"Building {mapObject.identifier} was not connected to Alchemist's House, but now it is!"
                : $"Building {mapObject.identifier} was connected to Alchemist's House, but now it's not!");
        Prestige = IsConnected && mapObject.identifier != MapRoadPathFinder.Home ? mapObject.CurrentLevel.Prestige : 0;
        return Prestige - before;
    }
}
