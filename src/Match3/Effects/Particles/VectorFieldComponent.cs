namespace Quarrowfall.Match3.Effects.Particles;

/// <summary>A field around its object that drives things away from it, or with a negative sign draws them to it. Lengths are in the object's own units.</summary>
public sealed class VectorFieldComponent : Component
{
    /// <summary>The speed that the field gives.</summary>
    [Setting] public float Sign = 1;

    /// <summary>Makes the field weaker along an axis, or turns it round there.</summary>
    [Setting] public Vector2 VelocityMult = Vector2.One;

    [Setting] public float Radius = 10;

    /// <summary>So near to the middle all comes to rest.</summary>
    [Setting] public float MinRadius = 0.1f;

    /// <summary>What the field does at a place in the world; nothing outside its radius.</summary>
    public Vector2? GetVector(Vector3 position)
    {
        Vector3 local = Node.ToLocal(position);
        Vector2 way = new(local.X, local.Y);
        float distance = way.Length();
        return distance < MinRadius ? Vector2.Zero : distance < Radius ? way / distance * VelocityMult * Sign : null;
    }
}
