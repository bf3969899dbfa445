namespace Quarrowfall.Kit.Counters;

/// <summary>
/// A number that the player watches grow: when the amount changes, the label swells, the shown number runs after the amount,
/// and the label shrinks back. What is counted is up to the derived class.
/// </summary>
public abstract class Counter : Component
{
    [Setting] protected Label m_label = null!;

    /// <summary>The part of the missing amount that is made up in a second.</summary>
    [Setting] private float m_speed = 10;

    /// <summary>The label's size while the number runs.</summary>
    [Setting] private float m_scale = 1.5f;

    [Setting] private float m_scaleTime = 0.5f;

    private double shown;
    private int shownWhole;
    private bool wasShown, isSwollen;
    private Tween? tween;

    /// <summary>In real time. Before that the number stands still: the player sees what it counts on its way.</summary>
    public float RunsFrom { get; set; }

    /// <summary>Runs when the number has arrived and the label is back to its size.</summary>
    public Action? CompleteAction { get; set; }

    /// <summary>Whether the player can see the number; it runs only before his eyes.</summary>
    protected virtual bool IsSeen => true;

    /// <summary>How far the label may swell with what it shows now.</summary>
    protected virtual float MostScale => m_scale;

    protected abstract int GetValue();

    /// <summary>Shows a number; at once when the counter was just switched on.</summary>
    protected virtual void OnUpdate(int value, bool onEnabled)
    {
        if (m_label != null)
            m_label.Text = CountText.Grouped(value);
    }

    protected override void OnEnabled()
    {
        tween?.Stop();
        tween = null;
        isSwollen = false;

        // What is on its way to the number counts when it has arrived, unless there is no older number to show.
        if (!wasShown || Time.RealNow >= RunsFrom)
            shown = shownWhole = GetValue();
        wasShown = true;
        OnUpdate(shownWhole, onEnabled: true);
        if (m_label != null)
            m_label.Node.LocalScale = Vector3.One;
        Localization.LanguageChanged += ShowAnew;
    }

    protected override void OnDisabled() => Localization.LanguageChanged -= ShowAnew;

    /// <summary>Each language has its own sign between the thousands.</summary>
    private void ShowAnew() => OnUpdate(shownWhole, onEnabled: false);

    protected override void OnFixedUpdate()
    {
        if (!IsSeen)
            return;
        int value = GetValue();
        if (value == shownWhole)
        {
            if (isSwollen && tween == null)
                tween = ScaleLabel(1).OnComplete(() =>
                {
                    tween = null;
                    isSwollen = false;
                    CompleteAction?.Invoke();
                }).Start();
            return;
        }
        if (!isSwollen && tween == null && m_label != null && Time.RealNow >= RunsFrom - m_scaleTime)
            tween = ScaleLabel(MostScale).OnFinal(() =>
            {
                tween = null;
                isSwollen = true;
            }).Start();
        if (!isSwollen || Time.RealNow < RunsFrom)
            return;
        shown += (value - shown) * Clock.FixedStep * m_speed;
        int whole = (int)Math.Round(shown);
        if (whole == shownWhole)
            return;
        shownWhole = whole;
        OnUpdate(whole, onEnabled: false);

        // The number may have got longer.
        if (m_label != null && m_label.Node.LocalScale.X > MostScale)
            m_label.Node.LocalScale = new(MostScale, MostScale, 1);
    }

    private TweenVector3 ScaleLabel(float scale) => Tween.Scale(m_label, m_scaleTime).To(scale, scale);
}
