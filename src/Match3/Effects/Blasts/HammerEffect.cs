namespace Quarrowfall.Match3.Effects.Blasts;

/// <summary>The hammer booster strikes a cell and shakes what lies around it.</summary>
public sealed class HammerEffect : BlastEffect
{
    [Setting] public SceneObject m_hammerPrefab = null!;

    /// <summary>Seconds until the hammer is gone, until it strikes, and until the effect tells its end.</summary>
    [Setting] public float m_hammerDuration = 1;
    [Setting] public float m_fallDelay = 0.5f;
    [Setting] public float m_upDelay = 0.6f;

    [Setting] public ShowImageEffect? m_fallExplosionEffect;
    [Setting] public ShowImageEffect? m_fallDisplacementEffect;
    [Setting] public WaveEffectActionSettings m_shockWaveSettings = new();

    private Node target = null!;

    public HammerEffect Configuration(Node cell, int targetX, int targetY, WaveCallback? wave)
    {
        (target, centerX, centerY, onWave) = (cell, targetX, targetY, wave);
        return this;
    }

    protected override void OnPlay(Action effectFinished)
    {
        Vector3 place = target.WorldPosition;
        _manager.ShowFor(m_hammerDuration, m_hammerPrefab, place, _manager.m_effectsMoveRoot);
        Delay(m_fallDelay, () =>
        {
            ShowImages(m_fallExplosionEffect, place, _manager.m_effectsTopRoot);
            ShowImages(m_fallDisplacementEffect, place, _manager.m_effectsFieldRoot);
            PlayWave(m_shockWaveSettings);
        });
        Delay(m_upDelay, effectFinished);
    }
}
