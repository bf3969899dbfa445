namespace Quarrowfall.Town.Ui.Hud.Counters;

/// <summary>The countdown beside the lives. It is there only while lives are missing or don't count.</summary>
public sealed class EnergyTimerCounter : Component, ITimerObserverSubject
{
    private const float Swelling = 0.5f;

    [Setting] private Label m_label = null!;

    /// <summary>Takes the place of the number while lives are unlimited.</summary>
    [Setting] private SceneObject InfinityIcon = null!;

    /// <summary>The way to more lives, where more can be had.</summary>
    [Setting] private SceneObject LifeButtonPlus = null!;

    private Animator m_AlphaAnimator = null!;

    private static EnergyState Energy => State.Player.Energy;

    private static bool IsNeeded => !Energy.IsEnergyFull || Energy.IsEnergyInfinity;

    /// <summary>Looks at the lives anew.</summary>
    public void Init()
    {
        SetInfinityIcon(Energy.IsEnergyInfinity);
        EnergyTimer timer = EnergyTimer.Instance;
        if (!IsNeeded)
        {
            timer.Unsubscribe(this);
            m_AlphaAnimator.SetTrigger("Hide");
            return;
        }
        if (!timer.IsSubscribed(this))
            timer.Subscribe(this);
        timer.Notify(this);
        m_AlphaAnimator.SetTrigger("Show");
    }

    public void UpdateTimer(int seconds)
    {
        m_label.Text = TimeText.LeftTimeWithHourToString(seconds);
        if (seconds == 0)
            Tween.PunchScale(m_label, new(Swelling, Swelling, 0)).Start();
    }

    /// <summary>Lives come and go also while the town is shown.</summary>
    protected override void OnUpdate()
    {
        if (IsNeeded != EnergyTimer.Instance.IsSubscribed(this))
            Init();
    }

    private void SetInfinityIcon(bool visible)
    {
        InfinityIcon.SetActive(visible);
        LifeButtonPlus.SetActive(!visible);
    }

    protected override void OnEnabled()
    {
        m_AlphaAnimator = Get<Animator>()!;
        State.Player.Energy.InfinityChanged += Init;
        Init();
    }

    protected override void OnDisabled()
    {
        State.Player.Energy.InfinityChanged -= Init;
        if (EnergyTimer.Instance != null)
            EnergyTimer.Instance.Unsubscribe(this);
    }
}
