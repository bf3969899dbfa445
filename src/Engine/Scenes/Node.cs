namespace Quarrowfall.Engine.Scenes;

/// <summary>
/// Where a scene object is: its place in the hierarchy, and, in the other part of the class, its position, rotation and scale there.
/// The game is flat: x and y are drawn, z only decides what stands in front (smaller z is nearer).
/// </summary>
public sealed partial class Node : Entity
{
    private readonly List<Node> children = [];

    /// <summary>Children that are asked to go: no longer counted or found, but alive until their place in the frame.</summary>
    internal List<Node>? DyingChildren;

    internal Node(SceneObject sceneObject) => Object = sceneObject;

    public SceneObject Object { get; }
    public Node? Parent { get; private set; }

    /// <summary>The node's rectangle in the interface; null for a plain node.</summary>
    public UiRect? Rect { get; private set; }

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

    /// <summary>Destroys all that hangs below, to make room for something new.</summary>
    public void DestroyChildren()
    {
        while (children.Count > 0)
            children[0].Object.Destroy();
    }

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

    /// <summary>The names from the top of the scene down, for messages.</summary>
    public override string ToString() => IsGone ? "destroyed Node" : Object.Path;
}
