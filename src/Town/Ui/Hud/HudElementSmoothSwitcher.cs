namespace Quarrowfall.Town.Ui.Hud;

/// <summary>Slides single parts of the town's screen in and out. The routines are to be run on the screen itself.</summary>
public sealed class HudElementSmoothSwitcher(LguiHud hud)
{
    public const float SlideTime = 0.45f;

    private const string Tag = "hud-slide";

    /// <summary>Moves an element to where it isn't now: out while the screen counts as shown, else in.</summary>
    public IEnumerator<Wait> SmoothlySwitchHudElement(SceneObject element, HudSide side, Action? onStart = null, Action? onFinish = null)
    {
        hud.CreateHUDPosition(element, side);
        return SwitchToPosition(element, side, hud.GetHUDPosition(element, hidePos: hud.IsHudShown), onStart, onFinish);
    }

    /// <summary>Shows one element while the screen is hidden; or in any case.</summary>
    public IEnumerator<Wait> SmoothlyRevealHudElement(SceneObject element, HudSide side, Action? onStart = null, Action? onFinish = null, bool despiteHud = false) =>
        SwitchToPosition(element, side, hud.GetHUDPosition(element, hidePos: hud.IsHudShown && !despiteHud), onStart, onFinish);

    public IEnumerator<Wait> SmoothlyHideHudElement(SceneObject element, HudSide side, Action? onStart = null, Action? onFinish = null) =>
        SwitchToPosition(element, side, hud.GetHUDPosition(element, hidePos: true), onStart, onFinish);

    private static IEnumerator<Wait> SwitchToPosition(SceneObject element, HudSide side, float to, Action? onStart, Action? onFinish)
    {
        UiRect rect = element.Node.Rect!;

        // A slide the other way may still be running.
        Tween.Stop(element, Tag);
        bool isVertical = HudPosition.IsVertical(side);
        Tween.Number(
                () => isVertical ? rect.AnchoredPosition.Y : rect.AnchoredPosition.X,
                place => rect.AnchoredPosition = isVertical ? new(rect.AnchoredPosition.X, place) : new(place, rect.AnchoredPosition.Y),
                SlideTime)
            .To(to).Ease(Easing.EaseOutCubic).RealTime().Target(element).Tags(Tag)
            .OnStart(() => onStart?.Invoke())
            .OnFinal(() => onFinish?.Invoke())
            .Start();
        yield return Wait.Seconds(SlideTime);
    }
}
