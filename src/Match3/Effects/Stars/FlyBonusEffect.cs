/*
 * Plays a chain in which each step starts the next: a burst and a change of scale, then the flight
 * with a spin, then the landing. Configuration has to come first, since the steps read the fields
 * it fills. The caller hears of the landing through its own callback, and of the effect's end only
 * when the last change of scale is over.
 */
using Quarrowfall.Match3.Effects.Blasts;

namespace Quarrowfall.Match3.Effects.Stars;

/// <summary>A new bonus star takes off with a burst, flies spinning to its cell, lands with another burst and shakes what lies around.</summary>
public sealed class FlyBonusEffect : BlastEffect
{
    [Setting] public CurveScaleEffectActionSettings m_startScaleSettings = new();
    [Setting] public ShowImageEffect? m_startExplosionEffect;
    [Setting] public SceneObject? m_startParticlesPrefab;

    [Setting] public FlyEffect m_bonusFlyEffect = null!;
    [Setting] public CurveRotateEffectActionSettings m_bonusFlyRotateSettings = new();

    [Setting] public CurveScaleEffectActionSettings m_endScaleSettings = new();

    /// <summary>It spins on by inertia while its size settles.</summary>
    [Setting] public CurveRotateEffectActionSettings m_bonusRotateSettings = new();
    [Setting] public ShowImageEffect? m_endExplosionEffect;
    [Setting] public ShowImageEffect? m_endDisplacementEffect;
    [Setting] public SceneObject? m_endParticlesPrefab;

    [Setting] public WaveEffectActionSettings m_shockWaveSettings = new();

    private Node item = null!;
    private Vector3 target;
    private Action? onLanding;

    public FlyBonusEffect Configuration(Node star, Vector3 to, int targetX, int targetY, Action? landing, WaveCallback wave)
    {
        (item, target, centerX, centerY, onLanding, onWave) = (star, to, targetX, targetY, landing, wave);
        return this;
    }

    protected override void OnPlay(Action effectFinished)
    {
        // Its own layer lies below the panel.
        Node layer = item.Parent!;
        item.SetParent(_manager.m_effectsMoveRoot);
        Burst(m_startExplosionEffect, m_startParticlesPrefab);
        Play(new CurveScaleEffectAction(m_startScaleSettings, [item]), () =>
        {
            // The star gets its own layer back before the flight; the other one is only for the
            // take-off.
            item.SetParent(layer);
            FlyEffect flight = GetEffect(m_bonusFlyEffect).Configuration(null, target, [item]);
            // Configuration has just worked out the flight's time from its distance, so the spin
            // can last as long; read any earlier, MaxDuration would not fit this flight.
            Play(new CurveRotateEffectAction(m_bonusFlyRotateSettings, [item]) { Duration = flight.MaxDuration });
            flight.Play(() => Land(effectFinished));
        });
    }

    private void Land(Action effectFinished)
    {
        Burst(m_endExplosionEffect, m_endParticlesPrefab);
        ShowImages(m_endDisplacementEffect, target, _manager.m_effectsFieldRoot);
        PlayWave(m_shockWaveSettings);
        onLanding?.Invoke();
        // Takes its time from the scale settings, so that spin and scale end together; only the
        // scale reports the effect's end.
        Play(new CurveRotateEffectAction(m_bonusRotateSettings, [item]) { Duration = m_endScaleSettings.m_Duration });
        Play(new CurveScaleEffectAction(m_endScaleSettings, [item]), effectFinished);
    }

    private void Burst(ShowImageEffect? flash, SceneObject? particles)
    {
        // Without the item there is no place to burst at, so flash and particles are both left
        // out.
        if (item == null)
            return;
        ShowImages(flash, item.WorldPosition, _manager.m_effectsTopRoot);
        if (particles != null)
            _manager.Burst(particles, item.WorldPosition, _manager.m_effectsTopRoot);
    }
}
