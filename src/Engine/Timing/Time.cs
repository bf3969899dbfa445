namespace Quarrowfall.Engine.Timing;

/// <summary>The running world's clock, in short words.</summary>
public static class Time
{
    public static Clock Clock => World.Current.Clock;

    /// <inheritdoc cref="Timing.Clock.Delta"/>
    public static float Delta => Clock.Delta;

    /// <inheritdoc cref="Timing.Clock.RealDelta"/>
    public static float RealDelta => Clock.RealDelta;

    /// <inheritdoc cref="Timing.Clock.Now"/>
    public static float Now => Clock.Now;

    /// <inheritdoc cref="Timing.Clock.RealNow"/>
    public static float RealNow => Clock.RealNow;

    public static float Scale { get => Clock.Scale; set => Clock.Scale = value; }

    /// <inheritdoc cref="Timing.Clock.Endless"/>
    public static float Endless(float speed, float round = MathF.Tau) => Clock.Endless(speed, round);
}
