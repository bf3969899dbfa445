namespace Quarrowfall.Engine.Inputs;

/// <summary>
/// Stands beside a camera and lets touches through it to the colliders of the scene. While it is switched off they feel nothing;
/// the interface isn't concerned.
/// </summary>
public sealed class TouchCamera : Component
{
    /// <summary>A second finger reaches colliders too.</summary>
    [Setting] public bool AllowsManyTouches { get; set; } = true;
}
