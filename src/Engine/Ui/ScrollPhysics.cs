namespace Quarrowfall.Engine.Ui;

/// <summary>How scrolled content feels: it runs out after a throw and is held back beyond its ends. Each direction moves by itself.</summary>
internal static class ScrollPhysics
{
    /// <summary>The part of the speed that is left after a second of free movement.</summary>
    private const float SpeedKept = 0.135f;

    /// <summary>About the time in seconds in which content that was pulled too far comes back.</summary>
    private const float ReturnTime = 0.1f;

    /// <summary>How much of the rest of its way content goes that was sent somewhere: it begins quickly, and is as good as there when its time is over.</summary>
    /// <param name="seconds">How long it moves.</param>
    /// <param name="time">Seconds for the whole way.</param>
    public static float Approach(float seconds, float time) => time > 0 ? 1 - MathF.Exp(-5 * seconds / time) : 1;

    /// <summary>How far content goes that is pulled beyond its end: it follows the finger less and less.</summary>
    public static float Resist(float pull, float viewSize) =>
        viewSize > 0 ? (1 - 1 / (MathF.Abs(pull) * 0.55f / viewSize + 1)) * viewSize * MathF.Sign(pull) : 0;

    /// <summary>The way and the new speed of content that nobody holds.</summary>
    /// <param name="excess">How far it must move to be back at its end; 0 while it is between them.</param>
    /// <param name="speed">Units a second.</param>
    /// <param name="seconds">How long it moves.</param>
    public static (float Way, float Speed) Glide(float excess, float speed, float seconds)
    {
        if (excess == 0)
        {
            speed *= MathF.Pow(SpeedKept, seconds);
            return MathF.Abs(speed) < 1 ? (0, 0) : (speed * seconds, speed);
        }

        // A spring that comes to rest without swinging.
        const float pull = 2 / ReturnTime;
        float x = pull * seconds, decay = 1 / (1 + x + 0.48f * x * x + 0.235f * x * x * x);
        float change = (speed - pull * excess) * seconds, rest = (change - excess) * decay;
        speed = (speed - pull * change) * decay;
        return MathF.Abs(rest) < 0.05f && MathF.Abs(speed) < 5 ? (excess, 0) : (excess + rest, speed);
    }
}
