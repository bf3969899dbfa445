namespace Quarrowfall.Engine.Particles;

/// <summary>Particles that are born all at once.</summary>
public sealed class Burst
{
    /// <summary>Seconds after the start of each round.</summary>
    public float Time { get; set; }

    public FloatRange Count { get; set; } = 10;
}
