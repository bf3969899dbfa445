using Quarrowfall.Town.Ui.Dialogues;

namespace Quarrowfall.Town.Land.Locations;

/// <summary>The town's districts. They come out of the darkness one after another, in the order of their ids.</summary>
public sealed class GameLocationsManager(Map map)
{
    /// <summary>Between the ids of two districts.</summary>
    public const int LocationStep = 10;

    /// <summary>Seconds for which the player sees a dark district that he has tapped.</summary>
    private const float LookTime = 4;

    private readonly Dictionary<byte, DarknessPart> parts = [];

    /// <summary>What the player sees open now, and how much further back all else is drawn.</summary>
    private byte openUpTo;
    private Dictionary<MapObject, float> setbacks = [];

    /// <summary>Something has come out of the darkness, and whoever lives there with it.</summary>
    public event Action? Opened;

    /// <summary>All districts up to this one are open.</summary>
    public byte CurrentLocationId => State.Current.LastOpenLocationId;

    public byte LastLocationId => map.MapCellsController.Cells.Max(static cell => cell.LocationId);

    /// <summary>The dark district into which the player looks now.</summary>
    public DarknessPart? SelectedLocation { get; private set; }

    /// <summary>The player looks into another dark district, or into none any more.</summary>
    public event Action<DarknessPart?>? LookChanged;

    /// <summary>The cell at a district's heart, for cameras. The middle of a bent district may lie outside, so its nearest quarter counts.</summary>
    public Cell GetCameraPoint(byte locationId)
    {
        Vector2[] places = [.. map.MapCellsController.Cells.Where(cell => cell.LocationId == locationId).Select(static cell => cell.Cell.Position)];
        if (places.Length == 0)
            return Cell.At(Vector2.Zero);
        Vector2 middle = MiddleOf(places);
        return Cell.At(MiddleOf([.. places.OrderBy(place => Vector2.DistanceSquared(place, middle)).Take(places.Length / 4 + 1)]));
    }

    /// <summary>What a district in the dark shows of itself; made when it is first needed.</summary>
    public DarknessPart GetDarknessPart(byte locationId)
    {
        if (parts.TryGetValue(locationId, out DarknessPart? known) && known != null)
            return known;
        DarknessPart made = Resources.Load<DarknessPart>("town/darkness_part")!.Object.Clone(map.ObjectsRoot).Get<DarknessPart>()!;
        made.Init(map, locationId);
        return parts[locationId] = made;
    }

    /// <summary>The player leaves the town. What he finds there next may be another story.</summary>
    internal void WithdrawQuests()
    {
        foreach (DarknessPart part in parts.Values)
            if (part != null)
                part.Quest.Withdraw();
    }

    /// <summary>Opens it in the player's own town.</summary>
    public void OpenLocation(byte locationId)
    {
        UnselectLocation();
        byte before = CurrentLocationId;
        State.Player.LastOpenLocationId = locationId;
        Lanes.LayTo(map, cell => cell.LocationId > before && cell.LocationId <= locationId);
        ShowOpenUpTo(locationId, isPulledAside: true);
        Opened?.Invoke();
    }

    /// <summary>For developers: the darkness goes from the whole town.</summary>
    public void OpenAllLocations() => OpenLocation(LastLocationId);

    /// <summary>After the camera has moved, or the town's screen has come or gone.</summary>
    public void UpdateHuds()
    {
        foreach (DarknessPart part in parts.Values)
            part.UpdateHuds();
    }

    public void UpdateDarkness() => ShowOpenUpTo(CurrentLocationId);

    /// <summary>Shades what stands in later districts than this, and covers them. Which are open stays as it is.</summary>
    /// <param name="isPulledAside">What darkness goes is drawn away like a curtain, and doesn't only fade.</param>
    public void ShowOpenUpTo(byte locationId, bool isPulledAside = false)
    {
        map.darkness.Cover(map.MapCellsController, locationId, isPulledAside);
        (openUpTo, setbacks) = (locationId, DarkDepths.Of(map.MapObjectsController.Objects, mapObject => mapObject.LocationId > locationId));
        foreach (MapObject mapObject in map.MapObjectsController.Objects)
            if (isPulledAside && mapObject.IsDark)
                Tween.Delay(map.darkness.TimeToFree(mapObject.Cell.Position), () => Shade(mapObject)).Target(mapObject).Start();
            else
                Shade(mapObject);
    }

    /// <summary>Something else may stand beside the darkness now. What stands before it comes forward; nothing goes back, or a cloud would jump over it.</summary>
    internal void UpdateDepths()
    {
        foreach ((MapObject mapObject, float setback) in DarkDepths.Of(map.MapObjectsController.Objects, static mapObject => mapObject.IsDark))
            if (setback < mapObject.Setback)
                mapObject.Emerge(setback);
    }

    /// <summary>A tap on a district in the dark gives a short look into it, unless somebody speaks.</summary>
    /// <param name="place">Where its name is shown.</param>
    public void OnDarknessClick(byte locationId, Vector2 place)
    {
        DarknessPart part = GetDarknessPart(locationId);
        if (part.IsInInfoMode)
            return;
        UnselectLocation();
        if (Stage.Current.IsTaken)
            return;
        SelectedLocation = part;
        map.MapObjectsController.UnselectCurrent();
        part.TemporaryHide(place);
        Light(part, isSeen: true);
        LookChanged?.Invoke(part);
        Tween.Delay(LookTime, UnselectLocation).Target(part).Start();
    }

    /// <summary>Ends the look.</summary>
    public void UnselectLocation()
    {
        if (SelectedLocation == null)
            return;
        DarknessPart part = SelectedLocation;
        SelectedLocation = null;
        Tween.Stop(part);
        part.ShowFromTemporaryHide();
        Light(part, isSeen: false);
        LookChanged?.Invoke(null);
    }

    /// <summary>As it has to be now, however long the clouds have taken.</summary>
    private void Shade(MapObject mapObject)
    {
        mapObject.SetDark(mapObject.LocationId > openUpTo);
        float setback = setbacks.GetValueOrDefault(mapObject);
        if (setback < mapObject.Setback)
            mapObject.Emerge(setback);
        else
            mapObject.Setback = setback;
    }

    private static Vector2 MiddleOf(Vector2[] places) => places.Aggregate(Vector2.Add) / places.Length;

    private void Light(DarknessPart part, bool isSeen)
    {
        foreach (MapObject mapObject in map.MapObjectsController.Objects.Where(mapObject => mapObject.LocationId == part.LocationId))
            mapObject.SetSeenInDark(isSeen);
    }
}
