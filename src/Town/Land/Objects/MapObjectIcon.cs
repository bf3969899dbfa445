namespace Quarrowfall.Town.Land.Objects;

/// <summary>Shows a thing of the town in a window's image, corrected as the configuration says.</summary>
public sealed class MapObjectIcon : Component
{
    /// <summary>The frame for which the corrections are made.</summary>
    private const float ReferenceSide = 120;

    private Vector2 middle;

    public static void Show(Image image, MapObject thing, int level = 1)
    {
        image.Sprite = thing.GetLevel(level)!.Portrait;
        MapObjectIcon icon = image.Get<MapObjectIcon>()!;
        if (icon == null)
        {
            icon = image.Object.Add<MapObjectIcon>();
            icon.middle = icon.Node.Rect!.AnchoredPosition;
        }
        icon.Resize(IconConfig.Instance.GetSetting(thing.identifier, level));
    }

    private void Resize(IconSetting setting)
    {
        UiRect rect = Node.Rect!;
        float unit = (rect.Width + rect.Height) / 2 / ReferenceSide, scale = setting.Scale > 0 ? setting.Scale : 1;
        Node.LocalScale = new(scale, scale, 1);
        rect.AnchoredPosition = middle + new Vector2(setting.OffsetX, setting.OffsetY) * unit;
    }
}
