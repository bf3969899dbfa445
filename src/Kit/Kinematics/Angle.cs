namespace Kinematics;

/// <summary>Degrees that turn the shorter way to where they are pushed.</summary>
public sealed class Angle
{
    private const float Speed = 10, Pull = 0.25f;

    private float used, target, velocity;
    private bool isFrozen, hasTarget;

    public Angle(float initialValue)
    {
        Current = target = Normal(initialValue);
        used = Current + 1;
    }

    /// <summary>From 0 up to, but not including, 360.</summary>
    public float Current { get; private set; }

    /// <summary>Gives it a push towards the target; it may come to rest before.</summary>
    public void SetTarget(float degrees)
    {
        target = Normal(degrees);
        velocity = GetDelta();
        hasTarget = isFrozen = false;
    }

    /// <summary>Pulls it all the way to the target.</summary>
    public void SetExactTarget(float degrees)
    {
        SetTarget(degrees);
        hasTarget = true;
    }

    /// <summary>The turn that is left, from -180 to 180.</summary>
    public float GetDelta()
    {
        float delta = target - Current;
        return delta > 180 ? delta - 360 : delta < -180 ? delta + 360 : delta;
    }

    /// <summary>Moves on by one frame; true when it has turned enough to be shown.</summary>
    public bool Update()
    {
        if (isFrozen)
            return false;
        if (hasTarget)
            velocity = Damping.Lerp(velocity, GetDelta(), Pull);
        float part = Time.Delta * Speed;
        Current = Normal(Current + velocity * part);
        velocity -= velocity * part;
        if (MathF.Abs(Current - used) > Damping.Still)
        {
            used = Current;
            return true;
        }
        isFrozen = MathF.Abs(velocity) + (hasTarget ? MathF.Abs(GetDelta()) : 0) < Damping.Still;
        return false;
    }

    private static float Normal(float degrees)
    {
        degrees %= 360;
        return degrees < 0 ? degrees + 360 : degrees;
    }
}
