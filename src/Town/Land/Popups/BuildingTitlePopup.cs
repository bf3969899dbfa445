namespace Quarrowfall.Town.Land.Popups;

/// <summary>The name of the selected object and, for what grows, its level.</summary>
public sealed class BuildingTitlePopup : Popup
{
    /// <summary>Beside the words: for their outline, and so that they don't stick to the screen's edge.</summary>
    private const float Air = 8;

    [Setting] private Label m_title = null!;
    [Setting] private Label m_level = null!;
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
    /// would lie under the screen's counters, so it comes down to them, or below the bar; at the sides it steps aside. But it goes with a thing that leaves the screen.
    /// </summary>
    protected override void OnLateUpdate()
    {
        Node over = Node.Parent!;
        Vector2 top = over.WorldPosition.AsVector2();
        float unit = Node.LocalScale.Y * over.LocalScale.Y, height = Node.Rect!.Height * unit;
        float highest = titled.Map.mapPanZoom.SeenBelowCounters.Top - top.Y - height;
        ProgressBar? bar = titled.Popups.Bar;
        if (bar != null)
        {
            float foot = bar.Node.LocalPosition.Y * over.LocalScale.Y;
            if (highest < foot + bar.Node.Rect!.Height * unit)
                highest = Math.Min(highest, foot - height);
        }
        float usual = bar != null || titled.IsFlat ? heightOverWork * unit : 0;
        float up = Math.Clamp(highest, usual - titled.CurrentLevel.Picture.LocalBounds.Height, usual);
        Vector2 words = new(Math.Max(m_title.TextBounds.Width, m_level.TextBounds.Width) + 2 * Air, Node.Rect.Height);
        float aside = titled.Map.mapPanZoom.StepAside(top + new Vector2(0, up), words, unit);
        SetShiftDelta(new(aside * Node.LocalScale.X, up / over.LocalScale.Y));
    }

    /// <summary>A thing with one finished state has no level to speak of.</summary>
    private static bool HasLevel(MapObject mapObject) => mapObject.CurrentLevel.level > 0 && mapObject.Levels.Count(static level => level.level > 0) > 1;
}
