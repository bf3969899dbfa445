namespace Quarrowfall.Engine.Particles;

/// <summary>Where particles are born, and so which way they set out.</summary>
public enum EmissionShape
{
    /// <summary>At the node, in a direction of the system's spread.</summary>
    Point,

    /// <summary>Anywhere in an ellipse, away from its middle.</summary>
    Circle,

    /// <summary>On the edge of an ellipse, away from its middle.</summary>
    Ring,

    /// <summary>Anywhere in a rectangle, in a direction of the system's spread.</summary>
    Box,
}
