namespace Quarrowfall.Match3.Effects.Elements;

/// <summary>Shows a possible move: its element leans toward where it could go, and what it would match with swells and glows.</summary>
public sealed class HintEffect : BaseEffect
{
    [Setting] public CurveMoveLocalEffectActionSettings m_moveSettings = new();
    [Setting] public CurveScaleEffectActionSettings m_scaleSettings = new();
    [Setting] public CurveGlowEffectActionSettings m_glowSettings = new();

    private Node item = null!;
    private Vector3 target;
    private Node[] all = [];

    /// <param name="items">The elements that the moved one would match with.</param>
    public HintEffect Configuration(Node hintItem, Vector3 to, Node[]? items)
    {
        (item, target, all) = (hintItem, to, [.. items ?? [], hintItem]);
        return this;
    }

    protected override void OnPlay(Action effectFinished)
    {
        Play(new CurveScaleEffectAction(m_scaleSettings, all));
        Play(new CurveGlowEffectAction(m_glowSettings, EffectsManager.ImagesOf(all)));
        Play(new CurveMoveLocalEffectAction(m_moveSettings, [item], target), effectFinished);
    }
}
