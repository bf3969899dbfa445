namespace Quarrowfall.Kit.Controls;

/// <summary>Makes a thing of the town touchable: it gives way under the finger, may light up, and clicks.</summary>
public sealed class LumoUISimpleTouch : LumoUISimpleBase, IPointerDown, IPointerUp, IPointerClick
{
    private const float OverlayTime = 0.3f;

    /// <summary>Lies over the thing while it is held.</summary>
    [Setting] private SpriteRenderer? pressed;

    /// <summary>Shrinks while held, or once with the click.</summary>
    [Setting] private bool scale;
    [Setting] private bool scaleOnClick;
    [Setting] private float scaleFactor = 0.9f;
    [Setting] private float pressTime = 0.025f;
    [Setting] private float releaseTime = 0.2f;

    /// <summary>The overlay's strength before it is first touched.</summary>
    [Setting] private float alpha;

    private Tween? scaleTween, opacityTween, delayTween;
    private Action? clickCallback;

    /// <summary>Called at once with every tap, also while the control is disabled.</summary>
    public void SetCallback(Action callback) => clickCallback = callback;

    protected override void OnEnabled()
    {
        if (pressed == null)
            return;
        Light(alpha);
        pressed.Enabled = false;
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        scaleTween?.Stop();
        opacityTween?.Stop();
        delayTween?.Stop();
        scaleTween = opacityTween = delayTween = null;
        if (scale || scaleOnClick)
            Node.LocalScale = Vector3.One;
    }

    void IPointerDown.OnPointerDown(Touch touch) => OnPress(true);

    void IPointerUp.OnPointerUp(Touch touch) => OnPress(false);

    void IPointerClick.OnPointerClick(Touch touch) => OnClick();

    public void OnPress(bool down)
    {
        if (!Enabled)
            return;
        if (scale && !scaleOnClick)
            scaleTween = ScaleTo(down ? scaleFactor : 1, down ? pressTime : releaseTime);
        if (pressed == null)
            return;
        pressed.Enabled = true;
        opacityTween?.Stop();
        opacityTween = Tween.Value(OverlayTime).From(down ? pressTime : releaseTime).To(down ? 1 : 0)
            .OnUpdate(Light).OnComplete(() => pressed.Enabled = down).Start();
    }

    public void OnClick()
    {
        clickCallback?.Invoke();
        if (!Enabled)
            return;
        if (scaleOnClick)
            scaleTween = ScaleTo(scaleFactor, pressTime).OnComplete(() => scaleTween = ScaleTo(1, releaseTime));
        delayTween?.Stop();
        delayTween = Tween.Delay(scaleOnClick ? pressTime + releaseTime : 0, StartEvents).Start();
    }

    private Tween ScaleTo(float size, float time) => Tween.Scale(Object, time).To(new Vector3(size, size, 1)).Start();

    private void Light(float strength) => pressed!.Color = new(strength, strength, strength, strength);
}
