using Quarrowfall.Match3.Effects.Actions;

namespace Quarrowfall.Match3.Effects.Elements;

/// <summary>Two elements change places, or one moves into an empty cell: each slides to its new place with a pulse of its size, the moved one on top.</summary>
public class SwapEffect : BaseEffect
{
    /// <summary>The nudge before a swap, and the one after a swap that made no match; the board's shake plays them.</summary>
    [Setting] public CurveMoveLocalEffectActionSettings m_startMoveSettings = new();
    [Setting] public CurveMoveLocalEffectActionSettings m_endMoveSettings = new();

    [Setting] public CurveMoveEffectActionSettings m_moveSettings = new();
    [Setting] public CurveScaleEffectActionSettings m_topScaleSettings = new();
    [Setting] public CurveScaleEffectActionSettings m_bottomScaleSettings = new();

    private Node topObject = null!;
    private Node? bottomObject;
    private Vector3 toPosition;

    public SwapEffect Configuration(Node top, Node bottom)
    {
        (topObject, bottomObject, toPosition) = (top, bottom, bottom.WorldPosition);
        return this;
    }

    public SwapEffect Configuration(Node top, Vector3 position)
    {
        (topObject, bottomObject, toPosition) = (top, null, position);
        return this;
    }

    protected override void OnPlay(Action effectFinished)
    {
        int left = bottomObject != null ? 4 : 2;
        Action onPart = () =>
        {
            if (--left == 0)
                effectFinished();
        };
        Vector3 fromPosition = topObject.WorldPosition;
        if (bottomObject != null)
        {
            Play(new CurveMoveEffectAction(m_moveSettings, _manager.m_effectsMoveRoot, [bottomObject], fromPosition), onPart);
            Play(new CurveScaleEffectAction(m_bottomScaleSettings, [bottomObject]), onPart);
        }
        Play(new CurveMoveEffectAction(m_moveSettings, _manager.m_effectsMoveRoot, [topObject], toPosition), onPart);
        Play(new CurveScaleEffectAction(m_topScaleSettings, [topObject]), onPart);
    }
}

/// <summary>A fox's step.</summary>
public sealed class MoveFoxEffect : SwapEffect;
