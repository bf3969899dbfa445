using System.Numerics;
using Quarrowfall.Engine.Maths;

namespace Quarrowfall.Engine.Scenes;

/// <summary>
/// Where a scene object is: its place in the hierarchy, its position, rotation and scale there.
/// The game is flat: x and y are drawn, z only decides what stands in front (smaller z is nearer).
/// </summary>
public sealed class Node : Entity
{
    private readonly List<Node> children = [];

    /// <summary>Children that are asked to go: no longer counted or found, but alive until their place in the frame.</summary>
    internal List<Node>? DyingChildren;

    private Vector3 position, rotation, scale = Vector3.One;
    private Matrix3x2 world = Matrix3x2.Identity;
    private float worldZ, depthScale = 1;
    private bool isDirty = true;

    internal Node(SceneObject sceneObject) => Object = sceneObject;

    public SceneObject Object { get; }
    public Node? Parent { get; private set; }

    /// <summary>The node's rectangle in the interface; null for a plain node.</summary>
    public UiRect? Rect { get; private set; }

    /// <summary>Grows with every change of the node's place on the screen, its parents' included.</summary>
    public int Version { get; private set; }

    // Hierarchy

    public int ChildCount => children.Count;
    public IReadOnlyList<Node> Children => children;

    public Node Child(int index) => children[index];

    public int SiblingIndex
    {
        get => Siblings?.IndexOf(this) ?? 0;
        set
        {
            if (Siblings is not { } siblings || !siblings.Remove(this))
                return;
            siblings.Insert(Math.Clamp(value, 0, siblings.Count), this);
            Parent?.Rect?.ChildrenChanged();
        }
    }

    public void MoveToFront() => SiblingIndex = int.MaxValue;
    public void MoveToBack() => SiblingIndex = 0;

    private List<Node>? Siblings => Parent is { } parent ? parent.children : Object.World?.Roots;

    public bool IsChildOf(Node other)
    {
        for (Node? node = this; node is not null; node = node.Parent)
            if (ReferenceEquals(node, other))
                return true;
        return false;
    }

    /// <summary>Moves the node under another parent (none: to the top of the scene), keeping its place on the screen or its local values.</summary>
    public void SetParent(Node? parent, bool keepWorldPlace = true)
    {
        ThrowIfGone();
        if (parent == null)
            parent = null;
        if (ReferenceEquals(parent, Parent))
            return;
        if (parent is not null && parent.IsChildOf(this))
            throw new ArgumentException($"{Object.Path} can't be moved below itself.");

        Vector3 worldPosition = WorldPosition, worldRotation = WorldRotation;
        Vector2 worldScale = WorldScale;
        World? oldWorld = Object.World;
        Detach();
        Parent = parent;
        World? newWorld = parent is null ? oldWorld ?? World.Current : parent.Object.World;
        Object.SetWorld(newWorld);
        Siblings?.Add(this);
        MarkMoved();
        if (keepWorldPlace)
        {
            WorldPosition = worldPosition;
            WorldRotation = worldRotation;
            Vector2 parentScale = parent?.WorldScale ?? Vector2.One;
            LocalScale = new(worldScale.X / NotZero(parentScale.X), worldScale.Y / NotZero(parentScale.Y), scale.Z);
        }
        parent?.Rect?.ChildrenChanged();
        newWorld?.Life.Refresh(Object);
    }

    private static float NotZero(float value) => value == 0 ? 1 : value;

    /// <summary>Takes the node out of its parent's or the scene's list.</summary>
    internal void Detach()
    {
        if (Siblings?.Remove(this) != true)
            Parent?.DyingChildren?.Remove(this);
        Parent?.Rect?.ChildrenChanged();
    }

    internal void AttachNew(Node? parent)
    {
        Parent = parent;
        Siblings?.Add(this);
        parent?.Rect?.ChildrenChanged();
    }

    /// <summary>Hides the node from counts, look-ups and layouts; it stays alive until the destruction is carried out.</summary>
    internal void MoveToDying()
    {
        if (Siblings?.Remove(this) != true)
            return;
        if (Parent is { } parent)
        {
            (parent.DyingChildren ??= []).Add(this);
            parent.Rect?.ChildrenChanged();
        }
    }

    // Place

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
            if (position == value)
                return;
            position = value;
            MarkMoved();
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
        set
        {
            ThrowIfGone();
            if (rotation == value)
                return;
            rotation = value;
            MarkMoved();
        }
    }

    public Vector3 LocalScale
    {
        get
        {
            ThrowIfGone();
            return scale;
        }
        set
        {
            ThrowIfGone();
            if (scale == value)
                return;
            scale = value;
            MarkMoved();
        }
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

    /// <summary>The names from the top of the scene down, for messages.</summary>
    public override string ToString() => IsGone ? "destroyed Node" : Object.Path;
}
