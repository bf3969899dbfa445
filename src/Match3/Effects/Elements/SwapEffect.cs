namespace Quarrowfall.Match3.Effects.Elements;

public enum SwapType
{
    /// <summary>Two elements change places.</summary>
    OneWay,

    /// <summary>One element moves to a free place.</summary>
    OneWayEmptyElement,

    /// <summary>Two elements give each other a nudge, change places and change back.</summary>
    InOut,
}

/// <summary>Two elements change places, or one moves into an empty cell: each slides to its new place with a pulse of its size, the moved one on top.</summary>
public class SwapEffect : BaseEffect
{
    /// <summary>The nudge before a swap, and the one after a swap that made no match; the board's shake plays them.</summary>
    [Setting] public CurveMoveLocalEffectActionSettings m_startMoveSettings = new();
    [Setting] public CurveMoveLocalEffectActionSettings m_endMoveSettings = new();

    [Setting] public CurveMoveEffectActionSettings m_moveSettings = new();
    [Setting] public CurveScaleEffectActionSettings m_topScaleSettings = new();
    [Setting] public CurveScaleEffectActionSettings m_bottomScaleSettings = new();

    private Node topObject = null!, bottomObject = null!;
    private Vector3 toPosition;
    private SwapType swapType;

    public SwapEffect Configuration(Node top, Node bottom, SwapType type = SwapType.OneWay)
    {
        (topObject, bottomObject, swapType) = (top, bottom, type);
        return this;
    }

    public SwapEffect Configuration(Node top, Vector3 position)
    {
        (topObject, toPosition, swapType) = (top, position, SwapType.OneWayEmptyElement);
        return this;
    }

    protected override void OnPlay(Action effectFinished)
    {
        switch (swapType)
        {
            case SwapType.OneWay:
                Swap(effectFinished);
                break;
            case SwapType.OneWayEmptyElement:
                Slide(topObject, toPosition, m_topScaleSettings, AfterAll(2, effectFinished));
                break;
            case SwapType.InOut:
                Vector3 center = (topObject.WorldPosition + bottomObject.WorldPosition) / 2;
                Play(new CurveMoveLocalEffectAction(m_startMoveSettings, [topObject, bottomObject], center), () => Swap(() => Swap(effectFinished)));
                break;
        }
    }

    private void Swap(Action onEnded)
    {
        Vector3 top = topObject.WorldPosition, bottom = bottomObject.WorldPosition;
        Action onPart = AfterAll(4, onEnded);
        Slide(bottomObject, top, m_bottomScaleSettings, onPart);
        Slide(topObject, bottom, m_topScaleSettings, onPart);
    }

    private void Slide(Node item, Vector3 to, CurveScaleEffectActionSettings pulse, Action onPart)
    {
        Play(new CurveMoveEffectAction(m_moveSettings, _manager.m_effectsMoveRoot, [item], to), onPart);
        Play(new CurveScaleEffectAction(pulse, [item]), onPart);
    }
}

/// <summary>A fox's step.</summary>
public sealed class MoveFoxEffect : SwapEffect;
