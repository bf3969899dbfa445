using Quarrowfall.Town.Land.View;

namespace Quarrowfall.Town.Land.Popups;

/// <summary>The name of the selected object and, for what grows, its level.</summary>
public sealed class BuildingTitlePopup : Popup
{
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

    /// <summary>After the camera has moved. Keeps clear of a bar over the same thing, below it where there is no room above, and of the arrows round a road.</summary>
    protected override void OnLateUpdate()
    {
        Node over = Node.Parent!;
        MapPanZoom view = titled.Map.mapPanZoom;
        Vector2 top = over.WorldPosition.AsVector2(), words = new(Math.Max(m_title.TextBounds.Width, m_level.TextBounds.Width), Node.Rect!.Height);
        float unit = Node.LocalScale.Y * over.LocalScale.Y, ceiling = view.SeenBelowCounters.Top;
        ProgressBar? bar = titled.Popups.Bar;
        if (bar != null)
        {
            float foot = top.Y + bar.Node.LocalPosition.Y * over.LocalScale.Y;
            if (ceiling < foot + (bar.Node.Rect!.Height + words.Y) * unit)
                ceiling = Math.Min(ceiling, foot);
        }
        float usual = bar != null || titled.IsFlat ? heightOverWork * unit : 0;
        SetShiftDelta(view.FindRoomForName(top, titled.CurrentLevel.Picture.LocalBounds.Size, words, unit, usual, ceiling) / over.LocalScale.Y);
    }

    /// <summary>A thing with one finished state has no level to speak of.</summary>
    private static bool HasLevel(MapObject mapObject) => mapObject.CurrentLevel.level > 0 && mapObject.Levels.Count(static level => level.level > 0) > 1;
}
