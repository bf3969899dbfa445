/*
 * Sets off particles and an aura at each configured element, then starts one nested ImageEffect on
 * all of them, which takes over this effect's progress reports and its end.
 */
namespace Quarrowfall.Match3.Effects.Elements;

/// <summary>Elements burst in their place.</summary>
public sealed class DestroyObjectEffect : BaseEffect
{
    [Setting] public SceneObject? m_destroyParticles;
    [Setting] public float m_delayDestroy;
    [Setting] public ShowImageEffect? m_auraEffect;

    /// <summary>What happens to the elements' own pictures; the effect ends with it.</summary>
    [Setting] public ImageEffect m_destoyEffect = null!;

    private Node[] targets = [];

    public DestroyObjectEffect Configure(Node[] objects)
    {
        targets = objects;
        return this;
    }

    protected override void OnPlay(Action effectFinished)
    {
        foreach (Node target in targets)
        {
            // Read now, because the burst comes only after m_delayDestroy, when the element may
            // have moved or gone.
            Vector3 place = target.WorldPosition;
            if (m_destroyParticles != null)
                Delay(m_delayDestroy, () => _manager.Burst(m_destroyParticles, place, _manager.m_effectsTopRoot));
            ShowImages(m_auraEffect, place, _manager.m_effectsTopRoot);
        }
        ImageEffect image = GetEffect(m_destoyEffect).Configurate(targets);
        // Both are set before Play, since an ImageEffect with no enabled part reports and finishes
        // straight from its OnPlay.
        image.ProgressDelay = ProgressDelay;
        image.OnProgressAction = OnProgressAction;
        image.Play(effectFinished);
    }
}
