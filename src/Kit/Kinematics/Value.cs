namespace Kinematics;

/// <summary>A number that glides to where it is pushed; bounds pull it back, limits stop it.</summary>
public sealed class Value(float initialValue)
{
    private const float Speed = 25, Pull = 0.5f;

    private float used = initialValue + 1;
    private float minValue, maxValue, minLimit, maxLimit;
    private bool isFrozen, hasTarget, hasBounds, hasLimit;

    /// <summary>How fast the motion dies away.</summary>
    public float Inertia { get; set; } = 30;

    public float Current { get; set; } = initialValue;
    public float Target { get; set; } = initialValue;

    /// <summary>The way that is left.</summary>
    public float Velocity { get; private set; }

    /// <summary>Gives it a push towards the target; it may come to rest before.</summary>
    public void SetTarget(float target)
    {
        Target = target;
        Velocity = target - Current;
        hasTarget = isFrozen = false;
    }

    /// <summary>Pulls it all the way to the target, as long as there are bounds.</summary>
    public void SetExactTarget(float target)
    {
        SetTarget(target);
        hasTarget = true;
    }

    public void SetBounds(float min, float max)
    {
        (minValue, maxValue) = Damping.Order(min, max);
        hasBounds = true;
        isFrozen = false;
    }

    public void SetLimit(float min, float max)
    {
        (minLimit, maxLimit) = Damping.Order(min, max);
        hasLimit = true;
        isFrozen = false;
    }

    /// <summary>Moves on by one frame; true when it has moved enough to be shown.</summary>
    public bool Update()
    {
        if (isFrozen)
            return false;
        Current += Velocity * Damping.Share(Speed);
        Velocity -= Velocity * Damping.Share(Inertia);
        if (hasBounds)
        {
            if (Current < minValue || Current > maxValue)
            {
                Target = Current < minValue ? minValue : maxValue;
                hasTarget = true;
            }
            if (hasTarget)
                Velocity = Damping.Lerp(Velocity, Target - Current, Pull);
        }
        if (hasLimit)
            Current = Math.Clamp(Current, minLimit, maxLimit);
        if (MathF.Abs(Velocity) + MathF.Abs(Current - used) + MathF.Abs(Target - Current) > Damping.Still)
        {
            used = Current;
            return true;
        }
        isFrozen = MathF.Abs(Velocity) + (hasTarget ? MathF.Abs(Current - Target) : 0) < Damping.Still;
        return false;
    }
}
