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

    /// <summary>Items turn their heads to where they fly, and stand upright again before they arrive.</summary>
    public bool m_follow;

    /// <summary>When they begin to stand up again.</summary>
    public float m_turnLimit = 1;

    /// <summary>How fast they turn to the target, and back: the part of the angle that they go in a second.</summary>
    public Curve m_RotationFolow = Curve.Linear, m_RotationDefault = Curve.Linear;
    public float factorTimeFolow = 1, factorTimeDefault = 1;
}

public sealed class CurveMoveEffectAction(CurveMoveEffectActionSettings settings, Node root, Node[] items, Vector3 target) : BaseEffectAction(settings)
{
    /// <summary>From here on an item has arrived and turns the rest at once.</summary>
    private const float Arrival = 0.98f, ArrivalSpeed = 20;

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
                Place(i, share, offset, t);
    }

    private void Place(int index, float share, float offset, float t)
    {
        Node item = items[index];
        Vector3 place = starts[index].Position + new Vector3(starts[index].Way * share + starts[index].Side * offset, 0);
        if (settings.m_follow)
            Turn(item, place - item.LocalPosition, t);
        item.LocalPosition = place;
    }

    private void Turn(Node item, Vector3 step, float t)
    {
        bool looksAhead = t <= settings.m_turnLimit && t < Arrival;
        if (looksAhead && step == Vector3.Zero)
            return;
        float wanted = looksAhead ? MathF.Atan2(step.Y, step.X) * 180 / MathF.PI - 90 : 0, angle = item.LocalRotation.Z;
        float speed = t >= Arrival ? ArrivalSpeed
            : looksAhead ? settings.m_RotationFolow.Evaluate(t) * settings.factorTimeFolow : settings.m_RotationDefault.Evaluate(t) * settings.factorTimeDefault;
        item.LocalRotation = new(0, 0, angle + MathF.IEEERemainder(wanted - angle, 360) * Math.Clamp(speed * Time.Delta, 0, 1));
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

public class CurveMoveLocalEffectAction(CurveMoveLocalEffectActionSettings settings, Node[] items, Vector3 center) : BaseEffectAction(settings)
{
    private readonly (Vector3 Position, Vector3 Away)[] starts = new (Vector3, Vector3)[items.Length];

    protected virtual Vector3 Center => center;

    /// <summary>Makes the push stronger or weaker.</summary>
    public float Power { get; init; } = 1;

    protected override void Begin()
    {
        for (int i = 0; i < items.Length; i++)
        {
            if (items[i] == null)
                continue;
            Vector3 away = (items[i].WorldPosition - Center) with { Z = 0 };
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

/// <summary>The same push away from an object, wherever that is by the time it begins.</summary>
public sealed class CurveWaveDeformEffectAction(CurveMoveLocalEffectActionSettings settings, Node[] items, Node target)
    : CurveMoveLocalEffectAction(settings, items, default)
{
    protected override Vector3 Center => target.WorldPosition;
}
