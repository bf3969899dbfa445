namespace Quarrowfall.Town.Land.Locations;

/// <summary>A district that lies in the dark, as the player meets it: it shows its name while he looks into it.</summary>
public sealed class DarknessPart : Component
{
    /// <summary>Keeps its size on the screen.</summary>
    [Setting] private SceneObject huds = null!;
    [Setting] private SceneObject title = null!;
    [Setting] private Label titleText = null!;
    [Setting] private DarknessPartQuest quest = null!;

    /// <summary>The quest's bubble hangs in it.</summary>
    [Setting] private SceneObject bubble = null!;

    private Map map = null!;

    /// <summary>Where the player has tapped the darkness.</summary>
    private Vector2 tapped;

    public byte LocationId { get; private set; }

    /// <summary>From the beginning of a look until the darkness is whole again.</summary>
    public bool IsInInfoMode { get; private set; }

    public DarknessPartQuest Quest => quest;

    /// <summary>The term of a district's name. The design counts the districts in another way.</summary>
    public static string NameTermOf(byte locationId) => $"{DesignNameOf(locationId)}_name";

    public string NameTerm => NameTermOf(LocationId);

    public string DescriptionTerm => $"{DesignNameOf(LocationId)}_description";

    /// <summary>The path of its picture; only districts that the story finds in the dark have one.</summary>
    public string IconName => $"ui/district_{LocationId}";

    private static string DesignNameOf(byte locationId) => $"loc{locationId / GameLocationsManager.LocationStep - 2:00}";

    internal void Init(Map town, byte locationId)
    {
        (map, LocationId) = (town, locationId);
        Node.LocalPosition = new(map.LocationsManager.GetCameraPoint(locationId).Position, 0);
        titleText.Term = NameTerm;
        UpdateHuds();
    }

    internal void UpdateHuds()
    {
        huds.SetActive(map.AreInformersShown && !map.IsPlacing);
        huds.Node.LocalScale = map.mapPanZoom.ObjectsScale * map.BubblesSize;

        // The quest is the player's own, and its bubble makes room for the district's name.
        bubble.SetActive(!title.IsActive && !State.Current.IsAlien);
    }

    /// <summary>Thins the darkness for a look.</summary>
    internal void TemporaryHide(Vector2 place)
    {
        tapped = place;
        IsInInfoMode = true;
        map.darkness.Thin(LocationId, isThin: true);
        title.SetActive(true);
        UpdateHuds();
    }

    internal void ShowFromTemporaryHide()
    {
        map.darkness.Thin(LocationId, isThin: false).OnComplete(() => IsInInfoMode = false);
        title.SetActive(false);
        UpdateHuds();
    }

    /// <summary>After the camera has moved. The district's middle may lie beyond the screen, so its name stands over the tapped place.</summary>
    protected override void OnLateUpdate()
    {
        if (!title.IsActive)
            return;
        Vector2 words = new(titleText.TextBounds.Width, title.Node.Rect!.Height);
        title.Node.WorldPosition = new(tapped + map.mapPanZoom.FindRoomForName(tapped, default, words, title.Node.WorldScale.Y), Node.WorldPosition.Z);
    }
}
