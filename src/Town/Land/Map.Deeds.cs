namespace Quarrowfall.Town.Land;

/// <summary>What can be done in the town, as far as somebody counts it.</summary>
public enum TownDeed
{
    /// <summary>A building stands.</summary>
    Built,

    /// <summary>A building has risen to a higher level.</summary>
    Upgraded,

    /// <summary>A decoration that the town didn't have before stands in its place.</summary>
    Decorated,

    /// <summary>A decoration has another look, which costs nothing.</summary>
    Restyled,

    /// <summary>Something is gone: cleared away, or become something else.</summary>
    Cleared,
}

/// <summary>Tells whoever counts what is done in the player's town.</summary>
public sealed partial class Map
{
    /// <summary>Works whose time was up before the town was there.</summary>
    private readonly List<(TownDeed Deed, MapObject Thing)> doneMeanwhile = [];

    /// <summary>Runs at once, so that whatever is counted is saved together with the deed.</summary>
    public event Action<TownDeed, MapObject>? DeedDone;

    internal void OnDeedDone(TownDeed deed, MapObject thing)
    {
        if (State.Current.IsAlien)
            return;
        if (Loaded)
            DeedDone?.Invoke(deed, thing);
        else
            doneMeanwhile.Add((deed, thing));
    }

    /// <summary>The town is saved with what was counted, or it would be counted again.</summary>
    private void TellWhatWasDoneMeanwhile()
    {
        if (!Loaded || doneMeanwhile.Count == 0)
            return;
        foreach ((TownDeed deed, MapObject thing) in doneMeanwhile)
            DeedDone?.Invoke(deed, thing);
        doneMeanwhile.Clear();
        SetDirty();
    }
}
