namespace Quarrowfall.Match3.Effects.Stars;

/// <summary>The star panel bursts when its slider is full.</summary>
public sealed class BonusPanelExplosion : BaseEffect
{
    [Setting] public SceneObject m_explosionParticles = null!;
    [Setting] public float m_explosionDelay;

    /// <summary>The panel's own pictures light up; the effect ends with it.</summary>
    [Setting] public ImageEffect m_glowEffect = null!;

    private Vector3 place;
    private Node[] panel = [];

    public BonusPanelExplosion Configuration(Vector3 position, Node[] images)
    {
        (place, panel) = (position, images);
        return this;
    }

    protected override void OnPlay(Action effectFinished)
    {
        GetEffect(m_glowEffect).Configurate(panel).Play(effectFinished);
        Delay(m_explosionDelay, () => _manager.Burst(m_explosionParticles, place, _manager.m_effectsTopRoot));
    }
}
