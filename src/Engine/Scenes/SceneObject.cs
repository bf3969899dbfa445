namespace Quarrowfall.Engine.Scenes;

/// <summary>
/// A thing of the game: a name, a place in the hierarchy and the components that make it do something.
/// One that stands in a template belongs to no world: nothing runs on it, it only serves to be read, changed and cloned.
/// </summary>
public sealed class SceneObject : Entity
{
    private readonly List<Component> components = [];

    /// <summary>Makes an empty object in a world (or, without one, in a template).</summary>
    internal SceneObject(string name, World? world)
    {
        Name = name;
        World = world;
        Node = new(this);
    }

    /// <summary>Makes an empty object in the running world.</summary>
    public SceneObject(string name, Node? parent = null) : this(name, parent is { } above ? above.Object.World : World.Current)
    {
        Node.AttachNew(parent);
        World?.Life.Refresh(this);
    }

    public string Name { get; set; }
    public string Tag { get; set; } = "";

    /// <summary>Decides which cameras draw the object: they name the layers they see. An object without one of its own is in its parent's.</summary>
    public int Layer { get => OwnLayer ?? (Node.Parent is { } parent ? parent.Object.Layer : 0); set => OwnLayer = value; }

    internal int? OwnLayer { get; set; }

    public Node Node { get; }

    /// <summary>None for an object that stands in a template.</summary>
    public World? World { get; private set; }

    public IReadOnlyList<Component> Components => components;

    /// <summary>Stays when another scene is loaded.</summary>
    public bool SurvivesSceneLoads { get; set; }

    /// <summary>The object's own switch. Whoever puts a new object together sets it; later <see cref="SetActive"/> does.</summary>
    public bool IsActive { get; internal set; } = true;

    /// <summary>Switched on with all its parents, in a world.</summary>
    public bool IsActiveInScene { get; internal set; }

    internal bool IsDying { get; set; }

    /// <summary>Switches the object and all below it on or off; their callbacks run inside this call.</summary>
    public void SetActive(bool on)
    {
        ThrowIfGone();
        if (IsActive == on)
            return;
        IsActive = on;
        World?.Life.Refresh(this);
    }

    public T Add<T>() where T : Component, new()
    {
        ThrowIfGone();
        T component = new();
        AttachNew(component);
        World?.Life.Refresh(component);
        return component;
    }

    /// <summary>Puts a component on the object without running anything on it yet.</summary>
    internal void AttachNew(Component component)
    {
        component.Object = this;
        components.Add(component);
    }

    internal void Remove(Component component) => components.Remove(component);

    /// <summary>The object's first component of a class or interface; null when there is none.</summary>
    public T? Get<T>() where T : class
    {
        foreach (Component component in components)
            if (component is T found && !component.IsDying)
                return found;
        return null;
    }

    public Component? Get(Type type)
    {
        foreach (Component component in components)
            if (type.IsInstanceOfType(component) && !component.IsDying)
                return component;
        return null;
    }

    public IEnumerable<T> GetAll<T>() where T : class => components.Where(component => !component.IsDying).OfType<T>();

    /// <summary>The nearest one, on the object itself or above it.</summary>
    public T? GetInParents<T>() where T : class
    {
        for (Node? node = Node; node is not null; node = node.Parent)
            if (node.Object.Get<T>() is { } found)
                return found;
        return null;
    }

    /// <summary>The first one on the object itself or below it, parents before children.</summary>
    public T? GetInChildren<T>(bool includeInactive = false) where T : class
    {
        if (Get<T>() is { } found)
            return found;
        foreach (Node child in Node.Children)
            if ((includeInactive || child.Object.IsActive) && child.Object.GetInChildren<T>(includeInactive) is { } below)
                return below;
        return null;
    }

    /// <summary>All on the object and below it, parents before children, in sibling order.</summary>
    public List<T> GetAllInChildren<T>(bool includeInactive = false) where T : class
    {
        List<T> found = [];
        Collect(this);
        return found;

        void Collect(SceneObject at)
        {
            foreach (Component component in at.components)
                if (component is T item && !component.IsDying)
                    found.Add(item);
            foreach (Node child in at.Node.Children)
                if (includeInactive || child.Object.IsActive)
                    Collect(child.Object);
        }
    }

    /// <summary>A child by its name, or by the names on the way to it, "panel/title"; inactive ones too.</summary>
    public SceneObject? Find(string path)
    {
        ReadOnlySpan<char> rest = path;
        SceneObject at = this;
        while (true)
        {
            int slash = rest.IndexOf('/');
            ReadOnlySpan<char> name = slash < 0 ? rest : rest[..slash];
            SceneObject? next = null;
            foreach (Node child in at.Node.Children)
                if (name.SequenceEqual(child.Object.Name))
                {
                    next = child.Object;
                    break;
                }
            if (next is null || slash < 0)
                return next;
            at = next;
            rest = rest[(slash + 1)..];
        }
    }

    /// <summary>The first object below this one with that name, depth first; inactive ones too.</summary>
    public SceneObject? FindDeep(string name)
    {
        foreach (Node child in Node.Children)
        {
            if (child.Object.Name == name)
                return child.Object;
            if (child.Object.FindDeep(name) is { } found)
                return found;
        }
        return null;
    }

    /// <summary>Copies this object with all below it into the running world, keeping its local placement; its callbacks run inside the call.</summary>
    public SceneObject Clone(Node? parent = null) => Cloner.Clone(this, parent, null);

    /// <summary>Copies the object to a local position, unturned, with scale 1 and wholly in its parent's layer.</summary>
    public SceneObject Clone(Node parent, Vector3 localPosition) => Cloner.Clone(this, parent, copy =>
    {
        copy.Node.LocalPosition = localPosition;
        copy.Node.LocalRotation = Vector3.Zero;
        copy.Node.LocalScale = Vector3.One;
        copy.TakeParentLayer();
    });

    /// <summary>Puts the object and all below it into the layer of the object's parent.</summary>
    public void TakeParentLayer()
    {
        OwnLayer = null;
        foreach (Node child in Node.Children)
            child.Object.TakeParentLayer();
    }

    /// <summary>Asks for the object's end. It is no longer counted or found, but works until its place in the frame.</summary>
    public void Destroy() => World?.Life.Destroy(this);

    /// <summary>Ends the object inside this call.</summary>
    public void DestroyNow() => World?.Life.DestroyNow(this);

    public string Path => Node.Parent is { } parent ? $"{parent.Object.Path}/{Name}" : Name;

    public override string ToString() => IsGone ? $"destroyed {Name}" : Name;

    internal World RequireWorld() => World ?? throw new InvalidOperationException($"{Path} stands in a template, where nothing runs.");

    internal void SetWorld(World? world)
    {
        if (World == world)
            return;
        World = world;
        foreach (Node child in Node.Children)
            child.Object.SetWorld(world);
    }
}
