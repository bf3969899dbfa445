namespace Quarrowfall.Kit.Motion;

/// <summary>Keeps the upper side of its object in front while something else moves it.</summary>
public sealed class LookAtMoveDirection : Component
{
    /// <summary>Shorter ways add up before they count, so that a tremble doesn't turn the object about.</summary>
    [Setting] private float m_stepSize = 0.1f;

    private Vector3 lastPosition;

    protected override void OnCreated() => lastPosition = Node.WorldPosition;

    protected override void OnStarted() => lastPosition = Node.WorldPosition;

    protected override void OnUpdate()
    {
        Vector3 position = Node.WorldPosition, way = position - lastPosition;
        if (way.LengthSquared() <= m_stepSize * m_stepSize)
            return;
        Node.WorldRotation = new(0, 0, MathF.Atan2(way.Y, way.X) * 180 / MathF.PI - 90);
        lastPosition = position;
    }
}
