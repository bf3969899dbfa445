using Pair = System.Numerics.Vector2;

namespace Kinematics;

/// <summary>A place that glides to where it is dragged; bounds pull it back, limits stop it. Its tuning is set for each axis.</summary>
public sealed class Vector2(Pair initialPosition)
{
    // How it springs back from beyond its bounds, until the owner tunes it anew.
    private const float ReturnInertia = 15, ReturnFollowSpeed = 0.2f, ReturnMagnitude = 10;

    private static readonly Rect Everywhere = new(float.MinValue, float.MinValue, float.PositiveInfinity, float.PositiveInfinity);

    private Pair used = initialPosition + Pair.One, current = initialPosition, target = initialPosition, velocity;
    private Pair followSpeed = new(0.9f), magnitude = new(5), inertia = new(5);
    private Rect bounds = Everywhere, limit = Everywhere;
    private bool isFrozen, hasBounds, hasLimit;
    private bool hasXTarget, hasYTarget;

    public Pair Current { get => current; set => current = value; }
    public Pair Target { get => target; set => target = value; }

    /// <summary>The way that is left.</summary>
    public Pair Velocity { get => velocity; set => velocity = value; }

    /// <summary>The part of the way to an exact target that is taken up in each frame.</summary>
    public Pair FollowSpeed { get => followSpeed; set => followSpeed = value; }

    public Pair Magnitude { get => magnitude; set => magnitude = value; }

    /// <summary>How fast the motion dies away.</summary>
    public Pair Inertia { get => inertia; set => inertia = value; }

    /// <summary>How much harder it is to drag beyond the bounds.</summary>
    public float BorderDragFactor { get; set; } = 3;

    /// <summary>How far a finger has to drag to reach the limit.</summary>
    public Rect MaxTargetLimit { get; private set; } = Everywhere;

    /// <summary>Sets where it goes, and leaves as it is whether it is pulled there.</summary>
    public void UpdateTarget(Pair to)
    {
        for (int axis = 0; axis < 2; axis++)
        {
            float min = bounds.Min[axis], max = bounds.Max[axis];
            if (hasBounds && to[axis] < min)
                to[axis] = min + (to[axis] - min) / BorderDragFactor;
            else if (hasBounds && to[axis] > max)
                to[axis] = max + (to[axis] - max) / BorderDragFactor;
        }
        target = Pair.Clamp(to, limit.Min, limit.Max);
        velocity = target - current;
        isFrozen = false;
    }

    /// <summary>Gives it a push towards the target; it may come to rest before.</summary>
    public void SetTarget(Pair to)
    {
        UpdateTarget(to);
        RemoveTarget();
    }

    /// <summary>Pulls it all the way to the target, as long as there are bounds.</summary>
    public void SetExactTarget(Pair to)
    {
        UpdateTarget(to);
        hasXTarget = hasYTarget = true;
    }

    public void RemoveTarget() => hasXTarget = hasYTarget = false;

    public void SetBounds(float minX, float maxX, float minY, float maxY)
    {
        bounds = Ordered(minX, maxX, minY, maxY);
        hasBounds = true;
        isFrozen = false;
    }

    public void SetLimit(float minX, float maxX, float minY, float maxY)
    {
        limit = MaxTargetLimit = Ordered(minX, maxX, minY, maxY);
        if (hasBounds)
            MaxTargetLimit = Rect.FromCorners(
                limit.Min + BorderDragFactor * (limit.Min - bounds.Min),
                limit.Max + BorderDragFactor * (limit.Max - bounds.Max));
        hasLimit = true;
        isFrozen = false;
    }

    /// <summary>Moves on by one frame; true when it has moved enough to be shown.</summary>
    public bool Update()
    {
        if (isFrozen)
            return false;
        for (int axis = 0; axis < 2; axis++)
        {
            current[axis] += velocity[axis] * Damping.Share(magnitude[axis]);
            velocity[axis] -= velocity[axis] * Damping.Share(inertia[axis]);
        }
        if (hasBounds)
        {
            Pull(0, ref hasXTarget);
            Pull(1, ref hasYTarget);
        }
        if (hasLimit)
            current = Pair.Clamp(current, limit.Min, limit.Max);

        Pair moved = Pair.Abs(current - used);
        if (moved.X + moved.Y > Damping.Still)
        {
            used = current;
            return true;
        }
        isFrozen = IsStill(0, hasXTarget) && IsStill(1, hasYTarget);
        return false;
    }

    private void Pull(int axis, ref bool hasTarget)
    {
        float min = bounds.Min[axis], max = bounds.Max[axis];
        if (current[axis] < min && (target[axis] < min || velocity[axis] <= 0))
            Return(axis, min, ref hasTarget);
        else if (current[axis] > max && (target[axis] > max || velocity[axis] >= 0))
            Return(axis, max, ref hasTarget);
        if (hasTarget)
            velocity[axis] = Damping.Lerp(velocity[axis], target[axis] - current[axis], followSpeed[axis]);
    }

    private void Return(int axis, float edge, ref bool hasTarget)
    {
        hasTarget = true;
        target[axis] = edge;
        inertia[axis] = ReturnInertia;
        followSpeed[axis] = ReturnFollowSpeed;
        magnitude[axis] = ReturnMagnitude;
    }

    private bool IsStill(int axis, bool hasTarget) =>
        MathF.Abs(velocity[axis]) + (hasTarget ? MathF.Abs(current[axis] - target[axis]) : 0) < Damping.Still;

    private static Rect Ordered(float minX, float maxX, float minY, float maxY)
    {
        (minX, maxX) = Damping.Order(minX, maxX);
        (minY, maxY) = Damping.Order(minY, maxY);
        return Rect.FromCorners(new(minX, minY), new(maxX, maxY));
    }
}
