/*
 * Hands the configured objects to a single rotate action and passes effectFinished on as its
 * completion callback, so the effect lasts exactly as long as that action.
 */
namespace Quarrowfall.Match3.Effects.Elements;

/// <summary>Turns objects, usually until it is stopped.</summary>
public sealed class RotateEffect : BaseEffect
{
    [Setting] public CurveRotateEffectActionSettings m_rotateSettings = new();

    private Node[] items = [];

    public RotateEffect Configuration(Node[] targets)
    {
        items = targets;
        return this;
    }

    protected override void OnPlay(Action effectFinished) => Play(new CurveRotateEffectAction(m_rotateSettings, items), effectFinished);
}
