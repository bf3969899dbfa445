namespace MatchGame;

/// <summary>The place where weights leave the board at the bottom, or balloons at the top. An arrow beckons over the bottom one.</summary>
public sealed class CatcherView : Component
{
    [Setting] public Image m_Background = null!;

    private ArrowEffect? m_arrowEffect;

    public CatcherDescription m_CatcherDescr { get; set; } = null!;

    protected override void OnStarted()
    {
        if (m_CatcherDescr.m_HasBottomCatcher)
            PlayArrowEffect();
    }

    public void PlayArrowEffect()
    {
        if (GameControllerBase.Instance == null)
            return;
        m_arrowEffect = GameControllerBase.EffectManager.GetEffect<ArrowEffect>("ArrowEffect-Down");
        m_arrowEffect.Configuration(-Vector3.UnitY, [m_Background.Node]).Play();
    }

    protected override void OnDestroyed()
    {
        if (m_arrowEffect != null)
            m_arrowEffect.Stop(EStopMode.Immediate);
    }
}
