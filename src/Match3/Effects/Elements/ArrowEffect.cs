/*
 * Plays a move for each configured arrow, plus one fade and one scaling for all of them. None of
 * these gets effectFinished, so the effect reports no end of its own.
 */
namespace Quarrowfall.Match3.Effects.Elements;

/// <summary>Arrows that beckon until they are stopped.</summary>
public sealed class ArrowEffect : BaseEffect
{
    [Setting] public CurveMoveLocalEffectActionSettings m_moveSettings = new();
    [Setting] public CurveAlphaEffectActionSettings m_alphaSettings = new();
    [Setting] public CurveScaleEffectActionSettings m_scaleSettings = new();

    private Vector3 direction;
    private Node[] arrows = [];

    public ArrowEffect Configuration(Vector3 way, Node[] items)
    {
        (direction, arrows) = (way, items);
        return this;
    }

    protected override void OnPlay(Action effectFinished)
    {
        // The action takes a target point, so each arrow needs its own: one at x = 5 with a
        // direction of x = 2 aims at x = 7.
        foreach (Node arrow in arrows)
            Play(new CurveMoveLocalEffectAction(m_moveSettings, [arrow], arrow.WorldPosition + direction));
        Play(new CurveAlphaEffectAction(m_alphaSettings, EffectsManager.ImagesOf(arrows)));
        Play(new CurveScaleEffectAction(m_scaleSettings, arrows));
    }
}
