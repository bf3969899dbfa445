namespace Quarrowfall.Town.Ui.Hud;

/// <summary>Where a part of the town's screen stands along the way by which it leaves, shown and hidden, seen from its anchors.</summary>
public readonly record struct HudPosition(float defaultPos, float OffscreenPos)
{
    public static bool IsVertical(HudSide side) => side is HudSide.Bottom or HudSide.Top or HudSide.TopRoot;

    /// <summary>Single things go as far beyond the edge as they stand before it; groups go by their own measure.</summary>
    public static HudPosition Of(SceneObject element, HudSide side)
    {
        UiRect rect = element.Node.Rect!;
        float shown = IsVertical(side) ? rect.AnchoredPosition.Y : rect.AnchoredPosition.X;
        return new(shown, side switch
        {
            HudSide.RigthRoot => shown + rect.Width,
            HudSide.TopRoot => shown + 2 * element.Node.Child(0).Rect!.Height,
            _ => -shown,
        });
    }
}
