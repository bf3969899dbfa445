namespace Quarrowfall.Engine.Inputs;

/// <summary>
/// An area of the scene that can be touched, whether something is drawn there or not. The interface comes first;
/// among colliders the one with the smallest world z is hit, whatever is drawn above it.
/// </summary>
public abstract class Collider : Component
{
    /// <summary>It takes only drags: a tap goes through it to what lies below.</summary>
    [Setting] public bool IsForDrags { get; set; }

    /// <summary>Whether a point of the node's own plane lies inside.</summary>
    public abstract bool Contains(Vector2 point);

    protected internal override void OnEnabled() => Object.World!.Part<TouchTargets>().Colliders.Add(this);

    protected internal override void OnDisabled() => Object.World!.Part<TouchTargets>().Colliders.Remove(this);
}

public sealed class BoxCollider : Collider
{
    [Setting] public Vector2 Size { get; set; } = Vector2.One;

    /// <summary>The box's middle, seen from the node.</summary>
    [Setting] public Vector2 Offset { get; set; }

    public override bool Contains(Vector2 point)
    {
        Vector2 away = Vector2.Abs(point - Offset);
        return away.X <= Size.X / 2 && away.Y <= Size.Y / 2;
    }
}

public sealed class PolygonCollider : Collider
{
    /// <summary>The corners in order; the last is joined to the first.</summary>
    [Setting] public Vector2[] Points { get; set; } = [];

    public override bool Contains(Vector2 point)
    {
        // A line from the point to the right crosses the outline an odd number of times if the point is inside.
        bool isInside = false;
        for (int i = 0, j = Points.Length - 1; i < Points.Length; j = i++)
        {
            Vector2 a = Points[i], b = Points[j];
            if (a.Y > point.Y != b.Y > point.Y && point.X < (b.X - a.X) * (point.Y - a.Y) / (b.Y - a.Y) + a.X)
                isInside = !isInside;
        }
        return isInside;
    }
}
