namespace Quarrowfall.Kit.Motion;

/// <summary>Turns its object for ever: rays behind a prize, a wheel, the sails of a mill.</summary>
public sealed class RotationComp : Component
{
    [Setting] private Vector3 axis = Vector3.UnitZ;

    /// <summary>Degrees a second.</summary>
    [Setting] private float power = 1;

    protected override void OnUpdate() => Node.LocalRotation += axis * (power * Time.Delta);
}
