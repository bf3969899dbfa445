using Quarrowfall.Town.Land.Effects;

namespace Quarrowfall.Town.Land;

/// <summary>Another form of a thing in its place.</summary>
public sealed partial class Map
{
    /// <summary>
    /// Puts another kind of the same size where a thing stands. The town has it from now on; the player still sees the old one,
    /// until somebody ends the change that this answers. Null, and nothing happens, when there is no such kind.
    /// </summary>
    public ObjectChange? Replace(MapObject old, string identifier)
    {
        if (MapObjectsController.FindObject(identifier) == null)
            return null;
        MapObjectsController.CancelMovingAndSelection();
        Cell place = old.Cell;
        int before = old.Prestige;

        // The player sees it for a while yet: as it stood before he selected it, neither darker nor in front of everything.
        old.Moveable.Settle();
        old.Dimming = 0;
        Afterimage picture = old.LeavePicture();
        MapObjectsController.Remove(old, leavesPicture: false);
        MapObject made = MapObjectsController.AddObject(identifier, place, level: 1)!;

        // Another look is worth the same.
        int gain = made.Prestige - before;
        BookPrestige(gain);
        if (gain > 0)
            OnDeedDone(made.isDecoration ? TownDeed.Decorated : TownDeed.Built, made);
        else if (made.isDecoration)
            OnDeedDone(TownDeed.Restyled, made);
        return new(made, picture, gain);
    }

    /// <summary>The player sees a change done.</summary>
    internal void OnReplaced(ObjectChange change)
    {
        ShowPrestige(change.Made, change.Prestige);
        ranks.CheckRank();
        TellOfBuilt(change.Made);
    }
}
