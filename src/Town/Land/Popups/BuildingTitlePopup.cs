namespace Quarrowfall.Town.Land.Popups;

/// <summary>The name of the selected object and, for what grows, its level.</summary>
public sealed class BuildingTitlePopup : Popup
{
    [Setting] private Label m_title = null!;
    [Setting] private Label m_level = null!;
    [Setting] private Node plate = null!;
    [Setting] private float heightOverWork;

    private MapObject titled = null!;

    protected override int Order => PopupOrder.Title;

    public void Show(MapObject mapObject)
    {
        titled = mapObject;
        m_title.Term = mapObject.NameTerm;
        m_level.OnTranslating = text => string.Format(text, mapObject.CurrentLevel.level);
        m_level.Term = "level_x";
        m_level.Object.SetActive(HasLevel(mapObject));
        Show();
    }

    /// <summary>
    /// Keeps clear of a bar over the same thing, and of the arrows round a road. After the camera has moved: over something tall the name
    /// would lie under the screen's counters, so it comes down to them; but it goes with a thing that leaves the screen.
    /// </summary>
    protected override void OnLateUpdate()
    {
        plate.Rect!.AnchoredPosition = new(0, titled.Popups.HasBar || titled.IsFlat ? heightOverWork : 0);
        Node over = Node.Parent!;
        float below = titled.Map.mapPanZoom.SeenBelowCounters.Top;
        float height = (plate.Rect!.AnchoredPosition.Y + Node.Rect!.Height) * Node.LocalScale.Y * over.LocalScale.Y;
        SetShiftDelta(new(0, Math.Clamp(below - height - over.WorldPosition.Y, -titled.CurrentLevel.Picture.LocalBounds.Height, 0) / over.LocalScale.Y));
    }

    /// <summary>A thing with one finished state has no level to speak of.</summary>
    private static bool HasLevel(MapObject mapObject) => mapObject.CurrentLevel.level > 0 && mapObject.Levels.Count(static level => level.level > 0) > 1;
}
