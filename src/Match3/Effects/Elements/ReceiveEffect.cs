/*
 * Starts one nested ImageEffect on all receivers, then an aura and a particle burst at the place
 * of each. Only the ImageEffect gets effectFinished, so a longer aura or burst does not hold up
 * the end.
 */
namespace Quarrowfall.Match3.Effects.Elements;

/// <summary>A counter takes in what has flown to it.</summary>
public sealed class ReceiveEffect : BaseEffect
{
    /// <summary>Changes the receivers' own pictures; the effect ends with it.</summary>
    [Setting] public ImageEffect m_targetReceiveEffect = null!;

    [Setting] public ShowImageEffect? m_receiveImageEffect;
    [Setting] public SceneObject? m_receiveParticlesPrefab;

    private Node[] targets = [];

    public ReceiveEffect Configuration(Node[] receivers)
    {
        targets = receivers;
        return this;
    }

    protected override void OnPlay(Action effectFinished)
    {
        GetEffect(m_targetReceiveEffect).Configurate(targets).Play(effectFinished);
        foreach (Node target in targets)
        {
            ShowImages(m_receiveImageEffect, target.WorldPosition, _manager.m_effectsTopRoot);
            // The manager takes the copy back by itself after the particles' longest time, so it
            // need not be kept here.
            if (m_receiveParticlesPrefab != null)
                _manager.Burst(m_receiveParticlesPrefab, target.WorldPosition, _manager.m_effectsTopRoot);
        }
    }
}
