namespace Quarrowfall.Engine.Timing;

/// <summary>
/// All the time that the game sees. The window's loop advances it by the real clock; tests and the play tool drive it themselves.
/// </summary>
/// <param name="drivenStart">The moment at which a clock begins that only frames move; none for the device's own.</param>
public sealed class Clock(DateTime? drivenStart = null)
{
    public const float FixedStep = 1 / 60f;

    /// <summary>Longest frame that the game notices; a longer stop of the machine isn't played after.</summary>
    private const double LongestFrame = 10;

    private readonly double start = SteadyTime.Seconds;
    private double rested;
    private TimeSpan deviceOffset;

    /// <summary>How fast scaled time runs; 0 stops it.</summary>
    public float Scale { get; set; } = 1;

    /// <summary>Scaled seconds of this frame.</summary>
    public float Delta { get; private set; }

    /// <summary>Real seconds of this frame.</summary>
    public float RealDelta { get; private set; }

    /// <summary>Scaled seconds since the start.</summary>
    public float Now => (float)ScaledSeconds;

    /// <summary>Real seconds since the start.</summary>
    public float RealNow => (float)RealSeconds;

    public double ScaledSeconds { get; private set; }
    public double RealSeconds { get; private set; }

    /// <summary>
    /// Seconds since the start that also pass while no frame is made: the window is minimised, or the machine sleeps. Setting the device's clock doesn't change them.
    /// </summary>
    public double SteadySeconds => drivenStart != null ? RealSeconds + rested : SteadyTime.Seconds - start;

    public int Frame { get; private set; }

    /// <summary>
    /// Where something is in its round that never stops moving, like waves and snow: after some days of play <see cref="Now"/> goes on only in leaps that can be seen.
    /// </summary>
    /// <param name="speed">How far it comes in a scaled second.</param>
    /// <param name="round">After so much it is where it began: a whole turn for what turns, swings or waves.</param>
    public float Endless(float speed, float round = MathF.Tau) => (float)(ScaledSeconds * speed % round);

    /// <summary>The device's clock. A driven clock keeps its own, which moves with the frames.</summary>
    public DateTime UtcNow => (drivenStart is { } begin ? begin.AddSeconds(SteadySeconds) : DateTime.UtcNow) + deviceOffset;

    public DateTime LocalNow => ToLocal(UtcNow);

    /// <summary>A moment as people's clocks show it here.</summary>
    public DateTime ToLocal(DateTime utc) => drivenStart != null ? utc : utc.ToLocalTime();

    /// <summary>Sets the device's clock on without any frame passing.</summary>
    public void MoveDeviceClock(TimeSpan by) => deviceOffset += by;

    /// <summary>Lets time pass on a driven clock without any frame, as while the machine sleeps.</summary>
    public void Rest(double seconds) => rested += seconds;

    internal void Advance(double realSeconds)
    {
        realSeconds = Math.Clamp(realSeconds, 0, LongestFrame);
        RealDelta = (float)realSeconds;
        Delta = RealDelta * Scale;
        RealSeconds += realSeconds;
        ScaledSeconds += realSeconds * Scale;
        Frame++;
    }
}
