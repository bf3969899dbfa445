using Quarrowfall.Match3.Effects.Blasts;

namespace Quarrowfall.Match3.Effects.Stars;

/// <summary>A star bursts and sends a spark to each of its targets, while a shock wave runs over the cells around it.</summary>
public class StarEffect : BlastEffect
{
    /// <summary>The star's own end, and how long it is shown.</summary>
    [Setting] public SceneObject? m_bonusExplosion;
    [Setting] public float m_bonusExplosionDuration = 1;

    /// <summary>The star vanishes under its explosion; without that, whoever sends the sparks stays to be seen.</summary>
    [Setting] public bool m_hidesBonus;
    [Setting] public float m_hideDelay;

    [Setting] public float m_explosionDelay;
    [Setting] public ShowImageEffect? m_explosionEffect;
    [Setting] public ShowImageEffect? m_displacementEffect;
    [Setting] public WaveEffectActionSettings m_shockWaveSettings = new();

    [Setting] public FlyEffect m_flyEffect = null!;
    [Setting] public SceneObject m_particlesPrefab = null!;

    private Node bonus = null!;
    private Action<Node>? onDestroy;
    private Node[] targets = [];

    /// <param name="onLanded">Called with each target as its spark lands.</param>
    public StarEffect Configuration(Node star, int targetX, int targetY, Action<Node>? onLanded, WaveCallback? wave, Node[] to)
    {
        (bonus, centerX, centerY, onDestroy, onWave, targets) = (star, targetX, targetY, onLanded, wave, to);
        return this;
    }

    protected override void OnPlay(Action effectFinished)
    {
        Vector3 place = bonus.WorldPosition;
        if (m_bonusExplosion != null)
            _manager.ShowFor(m_bonusExplosionDuration, m_bonusExplosion, place, _manager.m_effectsTopRoot);
        if (m_hidesBonus)
            Delay(m_hideDelay, () =>
            {
                if (bonus != null)
                    bonus.LocalScale = Vector3.Zero;
            });
        Delay(m_explosionDelay, () => Explode(place, effectFinished));
    }

    private void Explode(Vector3 place, Action effectFinished)
    {
        ShowImages(m_displacementEffect, place, _manager.m_effectsFieldRoot);
        ShowImages(m_explosionEffect, place, _manager.m_effectsTopRoot);
        PlayWave(m_shockWaveSettings);
        int left = targets.Length;
        if (left == 0)
            effectFinished();
        foreach (Node target in targets)
        {
            SceneObject spark = Show(m_particlesPrefab, place, _manager.m_effectsTopRoot);
            GetEffect(m_flyEffect).Configuration(null, target.WorldPosition, [spark.Node]).Play(() =>
            {
                TakeBack(spark);
                onDestroy?.Invoke(target);
                if (--left > 0)
                    return;
                DeviceAdapter.Vibrate();
                effectFinished();
            });
        }
    }
}

/// <summary>The star of a clock that turns an element into another.</summary>
public sealed class FlyClockStar : StarEffect;

/// <summary>The star of a converter that does so.</summary>
public sealed class FlyConvertStar : StarEffect;
