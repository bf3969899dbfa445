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

public sealed class CurveMoveEffectAction(CurveMoveEffectActionSettings settings, Node root, Node[] items, Vector3 target)
    : ItemsEffectAction<Node, CurveMoveEffectAction.Flight>(settings, items)
{
    /// <summary>Where an item has come from, how far it has to go, and to which side its path bends.</summary>
    public readonly record struct Flight(Node Parent, Vector3 Start, Vector2 Way, Vector2 Side);

    /// <summary>From here on an item has arrived and turns the rest at once.</summary>
    private const float Arrival = 0.98f, ArrivalSpeed = 20;

    /// <summary>Makes the bow wider or narrower.</summary>
    public float OffsetFactor { get; init; } = 1;

    protected override Flight Remember(Node item)
    {
        Node parent = item.Parent!;
        item.SetParent(root);
        Vector3 start = item.LocalPosition, end = root.ToLocal(target);
        Vector2 way = new(end.X - start.X, end.Y - start.Y);
        Vector2 side = way == Vector2.Zero ? Vector2.Zero : Vector2.Normalize(new(-way.Y, way.X));
        return new(parent, start, way, settings.m_globalOffset ? Vector2.UnitY : side);
    }

    protected override void Apply(Node item, Flight flight, float t)
    {
        float share = settings.m_moveCurve.Evaluate(t) * settings.m_movePower;
        float offset = settings.m_offsetCurve.Evaluate(t) * settings.m_offsetPower * OffsetFactor;
        Vector3 place = flight.Start + new Vector3(flight.Way * share + flight.Side * offset, 0);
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

    protected override void Reset(Node item, Flight flight) => item.LocalPosition = flight.Start;

    /// <summary>The item stays where it has come to, under its own parent again.</summary>
    protected override void End(Node item, Flight flight)
    {
        if (flight.Parent != null)
            item.SetParent(flight.Parent);
    }
}

/// <summary>Items are pushed away from a point, or drawn to it, and usually come back.</summary>
public sealed class CurveMoveLocalEffectActionSettings : BaseEffectActionSettings
{
    public Curve m_moveFunction = Curve.Constant(0);
    public float m_movePower = 1;
}

public class CurveMoveLocalEffectAction(CurveMoveLocalEffectActionSettings settings, Node[] items, Vector3 center)
    : ItemsEffectAction<Node, (Vector3 Position, Vector3 Away)>(settings, items)
{
    protected virtual Vector3 Center => center;

    /// <summary>Makes the push stronger or weaker.</summary>
    public float Power { get; init; } = 1;

    protected override (Vector3 Position, Vector3 Away) Remember(Node item)
    {
        Vector3 away = (item.WorldPosition - Center) with { Z = 0 };
        return (item.LocalPosition, away == Vector3.Zero ? away : Vector3.Normalize(away));
    }

    protected override void Apply(Node item, (Vector3 Position, Vector3 Away) start, float t) =>
        item.LocalPosition = start.Position + start.Away * (settings.m_moveFunction.Evaluate(t) * settings.m_movePower * Power);

    protected override void Reset(Node item, (Vector3 Position, Vector3 Away) start) => item.LocalPosition = start.Position;
}

/// <summary>Pushes things away from an object, wherever that is by the time it begins.</summary>
public sealed class CurveWaveDeformEffectAction(CurveMoveLocalEffectActionSettings settings, Node[] items, Node target)
    : CurveMoveLocalEffectAction(settings, items, default)
{
    protected override Vector3 Center => target.WorldPosition;
}
