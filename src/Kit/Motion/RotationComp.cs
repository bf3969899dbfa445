namespace Quarrowfall.Kit.Motion;

/// <summary>Turns its object for ever: rays behind a prize, a wheel, the sails of a mill.</summary>
public sealed class RotationComp : Component
{
    [Setting] private Vector3 axis = Vector3.UnitZ;

    /// <summary>Degrees a second.</summary>
    [Setting] private float power = 1;

    /// <summary>Without whole turns: after some days such an angle would be too large for a frame's step to change it.</summary>
    protected override void OnUpdate()
    {
        Vector3 turned = Node.LocalRotation + axis * (power * Time.Delta);
        Node.LocalRotation = turned - 360 * Vector3.Truncate(turned / 360);
    }
}
