namespace Quarrowfall.Town.Land.BottomPanel;

/// <summary>Lets a button of the bottom panel pop up. It takes clicks a moment later, so that even a slow double click on the town doesn't go on to it.</summary>
public sealed class HudScalableButtonAnimator : Component, ILumoUIButtonAnimator
{
    private const float AppearTime = 0.1f, FadeDelay = 0.05f, ClickDelay = 0.5f;

    private Button Button => Get<LumoUIAnimatedButton>()!.AttachedButton;

    public void Show()
    {
        Hide(destroy: false);
        OpacityGroup group = Get<OpacityGroup>()!;
        group.Alpha = 0;
        Object.SetActive(true);
        Node.LocalScale = new(0, 0, 1);
        Tween.Scale(this, AppearTime).To(1, 1).Start();
        Tween.Value(AppearTime, FadeDelay).Target(this).OnUpdate(alpha => group.Alpha = alpha).Start();
        Tween.Delay(ClickDelay, () => Button.Enabled = true).RealTime().Target(this).Start();
    }

    /// <summary>The selection may change before the button is there.</summary>
    protected override void OnDisabled() => Tween.Stop(this);

    public void Hide(bool destroy)
    {
        Tween.Stop(this);
        Button.Enabled = false;
        Object.SetActive(false);
        if (destroy)
            Object.Destroy();
    }
}
