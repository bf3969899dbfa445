namespace Quarrowfall.Match3.Effects.Particles;

/// <summary>Tells when a short effect has come to its point, and gives it back to its pool when it is over.</summary>
public class EffectView : Component
{
    /// <summary>From the start until the effect is over.</summary>
    [Setting] public float m_secondsToDestroying = 1;

    /// <summary>From the start until <see cref="OnEffectComplete"/>; 0 calls it at the end.</summary>
    [Setting] public float m_secondsToAction;

    /// <summary>Called once for each showing.</summary>
    public Action? OnEffectComplete { get; set; }

    protected override void OnEnabled() => Run(Live());

    /// <summary>Comes to the point now; the template's own animation may do so too.</summary>
    public void ActionComplete()
    {
        Action? action = OnEffectComplete;
        OnEffectComplete = null;
        action?.Invoke();
    }

    /// <summary>Ends the effect before its time.</summary>
    public void ForceStop()
    {
        GameControllerBase.EffectManager.TakeBack(Object);
        ActionComplete();
    }

    private IEnumerator<Wait> Live()
    {
        float toAction = m_secondsToAction > 0 ? m_secondsToAction : m_secondsToDestroying;
        yield return Wait.Seconds(toAction);
        ActionComplete();
        yield return Wait.Seconds(m_secondsToDestroying - toAction);
        GameControllerBase.EffectManager.TakeBack(Object);
    }
}
