namespace Quarrowfall.Engine.Scenes;

public sealed partial class Node
{
    private Vector3 position, rotation, scale = Vector3.One;
    private Matrix3x2 world = Matrix3x2.Identity;
    private float worldZ, depthScale = 1;
    private bool isDirty = true;

    /// <summary>Grows with every change of the node's place on the screen, its parents' included.</summary>
    public int Version { get; private set; }

    /// <summary>Relative to the parent. In the interface it is worked out from anchors and pivot, and setting it moves the rectangle.</summary>
    public Vector3 LocalPosition
    {
        get
        {
            ThrowIfGone();
            return Rect is { } rect ? new(rect.AnchorPoint + rect.AnchoredPosition, position.Z) : position;
        }
        set
        {
            ThrowIfGone();
            if (Rect is { } rect)
            {
                position.Z = value.Z;
                rect.AnchoredPosition = new Vector2(value.X, value.Y) - rect.AnchorPoint;
                MarkMoved();
                return;
            }
            Move(ref position, value);
        }
    }

    /// <summary>Degrees about the three axes; z turns against the clock.</summary>
    public Vector3 LocalRotation
    {
        get
        {
            ThrowIfGone();
            return rotation;
        }
        set => Move(ref rotation, value);
    }

    public Vector3 LocalScale
    {
        get
        {
            ThrowIfGone();
            return scale;
        }
        set => Move(ref scale, value);
    }

    public Vector3 WorldPosition
    {
        get
        {
            Update();
            return new(world.M31, world.M32, worldZ);
        }
        set => LocalPosition = Parent is { } parent ? parent.ToLocal(value) : value;
    }

    public Vector3 WorldRotation
    {
        get => Parent is { } parent ? parent.WorldRotation + rotation : rotation;
        set => LocalRotation = Parent is { } parent ? value - parent.WorldRotation : value;
    }

    public Vector2 WorldScale => Parent is { } parent ? parent.WorldScale * new Vector2(scale.X, scale.Y) : new(scale.X, scale.Y);

    /// <summary>From the node's own plane to the world's.</summary>
    public ref readonly Matrix3x2 WorldMatrix
    {
        get
        {
            Update();
            return ref world;
        }
    }

    public float WorldZ
    {
        get
        {
            Update();
            return worldZ;
        }
    }

    /// <summary>It is scaled to nothing: nobody can see it, and nobody can touch it.</summary>
    public bool IsSquashed => WorldMatrix.GetDeterminant() == 0;

    public Vector3 ToWorld(Vector3 local)
    {
        Update();
        return new(Vector2.Transform(new(local.X, local.Y), world), worldZ + local.Z * depthScale);
    }

    public Vector3 ToLocal(Vector3 point)
    {
        Update();
        if (!Matrix3x2.Invert(world, out Matrix3x2 inverse))
            return Vector3.Zero;
        return new(Vector2.Transform(new(point.X, point.Y), inverse), (point.Z - worldZ) / NotZero(depthScale));
    }

    /// <summary>Gives the node a rectangle, as every part of the interface has one.</summary>
    public UiRect UseRect()
    {
        if (Rect is { } rect)
            return rect;
        Vector3 place = LocalPosition;
        Rect = new(this);
        LocalPosition = place;
        return Rect;
    }

    internal void CopyPlace(Node other)
    {
        position = other.position;
        rotation = other.rotation;
        scale = other.scale;
        if (other.Rect is { } rect)
            Rect = new(this, rect);
    }

    internal void MarkMoved()
    {
        Version++;
        if (isDirty)
            return;
        isDirty = true;
        foreach (Node child in children)
            child.MarkMoved();
        if (DyingChildren != null)
            foreach (Node child in DyingChildren)
                child.MarkMoved();
    }

    private void Move(ref Vector3 part, Vector3 to)
    {
        ThrowIfGone();
        if (part == to)
            return;
        part = to;
        MarkMoved();
    }

    private void Update()
    {
        ThrowIfGone();
        if (!isDirty)
            return;
        Vector3 local = LocalPosition;
        Matrix3x2 matrix = LocalMatrix(local);
        if (Parent is { } parent)
        {
            parent.Update();
            world = matrix * parent.world;
            worldZ = parent.worldZ + local.Z * parent.depthScale;
            depthScale = scale.Z * parent.depthScale;
        }
        else
        {
            world = matrix;
            worldZ = local.Z;
            depthScale = scale.Z;
        }
        isDirty = false;
    }

    private Matrix3x2 LocalMatrix(Vector3 local)
    {
        const float toRadians = MathF.PI / 180;
        (float sinZ, float cosZ) = rotation.Z == 0 ? (0, 1) : MathF.SinCos(rotation.Z * toRadians);
        if (rotation.X == 0 && rotation.Y == 0)
            return new(scale.X * cosZ, scale.X * sinZ, -scale.Y * sinZ, scale.Y * cosZ, local.X, local.Y);

        // A thing turned about the other axes is seen from the front: its turned x and y axes, without their depth.
        Matrix4x4 turned = Matrix4x4.CreateRotationZ(rotation.Z * toRadians)
            * Matrix4x4.CreateRotationX(rotation.X * toRadians)
            * Matrix4x4.CreateRotationY(rotation.Y * toRadians);
        return new(scale.X * turned.M11, scale.X * turned.M12, scale.Y * turned.M21, scale.Y * turned.M22, local.X, local.Y);
    }

    private static float NotZero(float value) => value == 0 ? 1 : value;
}
