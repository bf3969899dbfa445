namespace Quarrowfall.Match3.Effects.Blasts;

/// <summary>An effect whose blast runs over the board as a wave, from one of its cells.</summary>
public abstract class BlastEffect : BaseEffect
{
    /// <summary>The wave's strength over its nearness: 1 at the centre, 0 at the radius.</summary>
    [Setting] public float m_Radius = 1;
    [Setting] public Curve m_wavePowerFunction = Curve.Linear;

    protected int centerX, centerY;
    protected WaveCallback? onWave;

    protected void PlayWave(WaveEffectActionSettings wave, Action? onCompleted = null) =>
        PlayWave(wave, centerX, centerY, m_Radius, m_wavePowerFunction, onWave, onCompleted);
}
