namespace Quarrowfall.Town.Land.Objects.Behaviours;

/// <summary>An object's way off the map. Clearing something away takes its time, which doesn't stand still while nobody plays; keeping it for later takes none.</summary>
public sealed class Destroyable(MapObject mapObject)
{
    private MapObjectsController Controller => mapObject.Map.MapObjectsController;

    public bool Destroying { get; private set; }
    public double StartTime { get; private set; }
    public double EndTime { get; private set; }

    /// <summary>Starts the clearing. Whoever calls has had it paid.</summary>
    public void DestroyObject()
    {
        double now = State.Current.RealTime;
        Continue(now, now + mapObject.CurrentLevel.DestroyCost.CreateTime);
    }

    public void FinishNow()
    {
        if (Destroying)
            Done();
    }

    public void Cancel()
    {
        Destroying = false;
        mapObject.Popups.RemovePopup<DestroyPopup>();
        if (mapObject.Selectable.Selected)
            Controller.UnselectCurrent();
        mapObject.Map.SetDirty();
    }

    /// <summary>Takes it off the map for as long as the player likes.</summary>
    public void StoreObject() => State.Player.SaveTogether(() =>
    {
        PutIntoStock();
        Leave();
    });

    /// <summary>
    /// Takes it off the map when a reward needs its place, and into the stock, unless it was there only for a feast.
    /// The town stays as famous as it was: nobody gets a present and loses his rank by it.
    /// </summary>
    public void MakeWay() => State.Player.SaveTogether(() =>
    {
        if (!mapObject.isPassing)
        {
            PutIntoStock();
            State.Player.BonusPrestige += mapObject.Prestige;
        }
        Controller.Remove(mapObject);
    });

    /// <summary>It flies to the shop, which offers it from then on for nothing.</summary>
    private void PutIntoStock()
    {
        GameScreen.Current.Receive(RewardName.decoration, "ui/icon_crate", mapObject.Node);
        State.Player.DecorationsInStore.AddInStore(DecorationsInStore.StoreType.Stock, mapObject.identifier);
    }

    internal void Done()
    {
        Cancel();
        Leave();
        Sound.Play("map_tree_chopped");
    }

    internal void Continue(double startTime, double endTime)
    {
        if (mapObject.Selectable.Selected)
            Controller.UnselectCurrent();
        (StartTime, EndTime, Destroying) = (startTime, endTime, true);
        mapObject.Popups.GetOrCreatePopup<DestroyPopup>().Show();
        mapObject.Map.SetDirty();
    }

    /// <summary>The town loses what the object was worth to it.</summary>
    private void Leave()
    {
        int prestige = mapObject.Prestige;
        Controller.Remove(mapObject);
        mapObject.Map.TakePrestige(prestige);
    }
}
