/*
 * Chains three moves through their completion callbacks: a local one aimed at the target, the
 * flight itself, and a local one aimed back at where the flight began. The optional callbacks run
 * in the gaps, and only the last move gets effectFinished.
 */
namespace Quarrowfall.Match3.Effects.Elements;

/// <summary>Objects draw back, go to a place and come to rest there with another nudge.</summary>
public sealed class MoveEffect : BaseEffect
{
    [Setting] public CurveMoveLocalEffectActionSettings m_startMoveSettings = new();
    [Setting] public CurveMoveEffectActionSettings m_moveSettings = new();
    [Setting] public CurveMoveLocalEffectActionSettings m_stopMoveSettings = new();

    private Node[] items = [];
    private Vector3 target;
    private Action? onStartComplete, onMoveComplete;

    public MoveEffect Configuration(Node[] objects, Vector3 to, Action? started = null, Action? moved = null)
    {
        (items, target, onStartComplete, onMoveComplete) = (objects, to, started, moved);
        return this;
    }

    protected override void OnPlay(Action effectFinished) => Play(new CurveMoveLocalEffectAction(m_startMoveSettings, items, target), () =>
    {
        onStartComplete?.Invoke();
        // Has to be read after the first nudge and before the flight changes it. The first item
        // stands for all, so the array must not be empty.
        Vector3 from = items[0].WorldPosition;
        Play(new CurveMoveEffectAction(m_moveSettings, _manager.m_effectsMoveRoot, items, target), () =>
        {
            onMoveComplete?.Invoke();
            Play(new CurveMoveLocalEffectAction(m_stopMoveSettings, items, from), effectFinished);
        });
    });
}
