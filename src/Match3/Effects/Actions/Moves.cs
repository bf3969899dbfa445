namespace Quarrowfall.Match3.Effects.Actions;

/// <summary>Items travel to a point, straight or in a bow, in a layer above the board.</summary>
public sealed class CurveMoveEffectActionSettings : BaseEffectActionSettings
{
    /// <summary>The share of the way over time.</summary>
    public Curve m_moveCurve = Curve.Linear;
    public float m_movePower = 1;

    /// <summary>How far off the straight way, over time.</summary>
    public Curve m_offsetCurve = Curve.Constant(0);
    public float m_offsetPower;

    /// <summary>The bow goes up instead of to the side.</summary>
    public bool m_globalOffset;
}

public sealed class CurveMoveEffectAction(CurveMoveEffectActionSettings settings, Node root, Node[] items, Vector3 target) : BaseEffectAction(settings)
{
    private readonly (Node Parent, Vector3 Position, Vector2 Way, Vector2 Side)[] starts = new (Node, Vector3, Vector2, Vector2)[items.Length];

    /// <summary>Makes the bow wider or narrower.</summary>
    public float OffsetFactor { get; init; } = 1;

    protected override void Begin()
    {
        Vector3 end = root.ToLocal(target);
        for (int i = 0; i < items.Length; i++)
        {
            if (items[i] == null)
                continue;
            Node parent = items[i].Parent!;
            items[i].SetParent(root);
            Vector3 start = items[i].LocalPosition;
            Vector2 way = new(end.X - start.X, end.Y - start.Y);
            Vector2 side = way == Vector2.Zero ? Vector2.Zero : Vector2.Normalize(new(-way.Y, way.X));
            starts[i] = (parent, start, way, settings.m_globalOffset ? Vector2.UnitY : side);
        }
    }

    protected override void Apply(float t)
    {
        float share = settings.m_moveCurve.Evaluate(t) * settings.m_movePower;
        float offset = settings.m_offsetCurve.Evaluate(t) * settings.m_offsetPower * OffsetFactor;
        for (int i = 0; i < items.Length; i++)
            if (items[i] != null)
                items[i].LocalPosition = starts[i].Position + new Vector3(starts[i].Way * share + starts[i].Side * offset, 0);
    }

    protected override void Reset()
    {
        for (int i = 0; i < items.Length; i++)
            if (items[i] != null)
                items[i].LocalPosition = starts[i].Position;
    }

    /// <summary>Each item stays where it has come to, under its own parent again.</summary>
    protected override void End()
    {
        for (int i = 0; i < items.Length; i++)
            if (items[i] != null && starts[i].Parent != null)
                items[i].SetParent(starts[i].Parent);
    }
}

/// <summary>Items are pushed away from a point, or drawn to it, and usually come back.</summary>
public sealed class CurveMoveLocalEffectActionSettings : BaseEffectActionSettings
{
    public Curve m_moveFunction = Curve.Constant(0);
    public float m_movePower = 1;
}

public sealed class CurveMoveLocalEffectAction(CurveMoveLocalEffectActionSettings settings, Node[] items, Vector3 center) : BaseEffectAction(settings)
{
    private readonly (Vector3 Position, Vector3 Away)[] starts = new (Vector3, Vector3)[items.Length];

    /// <summary>Makes the push stronger or weaker.</summary>
    public float Power { get; init; } = 1;

    protected override void Begin()
    {
        for (int i = 0; i < items.Length; i++)
        {
            if (items[i] == null)
                continue;
            Vector3 away = (items[i].WorldPosition - center) with { Z = 0 };
            starts[i] = (items[i].LocalPosition, away == Vector3.Zero ? away : Vector3.Normalize(away));
        }
    }

    protected override void Apply(float t)
    {
        float distance = settings.m_moveFunction.Evaluate(t) * settings.m_movePower * Power;
        for (int i = 0; i < items.Length; i++)
            if (items[i] != null)
                items[i].LocalPosition = starts[i].Position + starts[i].Away * distance;
    }

    protected override void Reset()
    {
        for (int i = 0; i < items.Length; i++)
            if (items[i] != null)
                items[i].LocalPosition = starts[i].Position;
    }
}
