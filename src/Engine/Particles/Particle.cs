namespace Quarrowfall.Engine.Particles;

/// <summary>One living particle. Its place and speed are in the system's own plane, or in the world's when it lives there.</summary>
public struct Particle
{
    public Vector2 Position, Velocity;

    /// <summary>The width it was born with; the system's curve over life works on top of it.</summary>
    public float StartSize;

    public Color StartColor;

    /// <summary>Degrees, and degrees a second.</summary>
    public float Turn, Spin;

    /// <summary>Seconds since its birth, and in all.</summary>
    public float Age, Lifetime;

    /// <summary>Which of the system's sprites it shows.</summary>
    public int Sprite;
}
