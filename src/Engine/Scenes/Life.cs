namespace Quarrowfall.Engine.Scenes;

/// <summary>
/// Runs the components' callbacks in their fixed order. Everything else only says what changed (a switch, a parent, an end)
/// and this class works out who has to hear of it.
/// </summary>
internal sealed class Life
{
    private readonly List<Component> awaitingStart = [];
    private readonly List<Entity> dying = [];
    private readonly CallList fixedUpdates = new(Callbacks.FixedUpdate), updates = new(Callbacks.Update), lateUpdates = new(Callbacks.LateUpdate);
    private readonly Stack<List<Component>> spareLists = new();

    /// <summary>Brings an object and all below it in line with its switches and parents.</summary>
    public void Refresh(SceneObject root)
    {
        bool on = root.IsActive && (root.Node.Parent is not { } parent || parent.Object.IsActiveInScene);
        if (!on && !root.IsActiveInScene)
            return;

        List<Component> components = spareLists.TryPop(out List<Component>? spare) ? spare : [];
        try
        {
            // First the flags of the whole subtree, so that every callback sees them right; then all created; then all enabled.
            Mark(root, on, components);
            if (on)
                foreach (Component component in components)
                    Create(component);
            for (int i = 0; i < components.Count; i++)
                Switch(components[i]);
        }
        finally
        {
            components.Clear();
            spareLists.Push(components);
        }
    }

    public void Refresh(Component component)
    {
        if (component.Object.IsActiveInScene)
            Create(component);
        Switch(component);
    }

    private static void Mark(SceneObject at, bool on, List<Component> components)
    {
        at.IsActiveInScene = on;
        foreach (Component component in at.Components)
            components.Add(component);
        foreach (Node child in at.Node.Children)
            if (child.Object.IsActive || child.Object.IsActiveInScene)
                Mark(child.Object, on && child.Object.IsActive, components);
        if (at.Node.DyingChildren is { } dyingChildren)
            foreach (Node child in dyingChildren)
                if (child.Object.IsActive || child.Object.IsActiveInScene)
                    Mark(child.Object, on && child.Object.IsActive, components);
    }

    private static void Create(Component component)
    {
        if (component.WasCreated || !component.Object.IsActiveInScene)
            return;
        component.WasCreated = true;
        Guard.Run(component, static c => c.OnCreated());
    }

    private void Switch(Component component)
    {
        bool on = component.IsActive && component.WasCreated;
        if (component.IsSwitchedOn != on && !component.IsGone)
        {
            component.IsSwitchedOn = on;
            if (on)
            {
                Callbacks callbacks = ComponentType.Of(component.GetType()).Callbacks;
                fixedUpdates.Add(component, callbacks);
                updates.Add(component, callbacks);
                lateUpdates.Add(component, callbacks);
                if (!component.WasStarted && !component.AwaitsStart)
                {
                    component.AwaitsStart = true;
                    awaitingStart.Add(component);
                }
                Guard.Run(component, static c => c.OnEnabled());
            }
            else
            {
                Guard.Run(component, static c => c.OnDisabled());
            }
        }
        if (!component.IsGone && !component.Object.IsActiveInScene)
            component.StopRoutines();
    }

    /// <summary>Runs what has been waiting for its start, in order of creation.</summary>
    public void StartWaiting()
    {
        for (int i = 0; i < awaitingStart.Count; i++)
        {
            Component component = awaitingStart[i];
            component.AwaitsStart = false;
            if (!component.IsSwitchedOn || component.IsGone)
                continue;
            component.WasStarted = true;
            Guard.Run(component, static c => c.OnStarted());
        }
        awaitingStart.Clear();
    }

    public void FixedUpdate() => Run(fixedUpdates, static c => c.OnFixedUpdate());
    public void Update() => Run(updates, static c => c.OnUpdate());
    public void LateUpdate() => Run(lateUpdates, static c => c.OnLateUpdate());

    private void Run(CallList list, Action<Component> call)
    {
        StartWaiting();
        list.Run(call);
    }

    public void Destroy(Entity entity)
    {
        switch (entity)
        {
            case SceneObject { IsDying: false, IsGone: false } sceneObject:
                sceneObject.IsDying = true;
                sceneObject.Node.MoveToDying();
                dying.Add(sceneObject);
                break;
            case Component { IsDying: false, IsGone: false } component:
                component.IsDying = true;
                dying.Add(component);
                break;
        }
    }

    /// <summary>Carries out the destructions that were asked for, also those asked for meanwhile.</summary>
    public void DestroyDying()
    {
        for (int i = 0; i < dying.Count; i++)
            if (dying[i] is SceneObject sceneObject)
                DestroyNow(sceneObject);
            else if (dying[i] is Component component)
                DestroyNow(component);
        dying.Clear();
    }

    public void DestroyNow(Component component)
    {
        if (component.IsGone)
            return;
        component.IsDying = true;
        SwitchOff(component);
        End(component);
        component.Object.Remove(component);
    }

    public void DestroyNow(SceneObject root)
    {
        if (root.IsGone)
            return;
        root.IsDying = true;
        root.Node.Detach();
        List<SceneObject> objects = [];
        Collect(root, objects);
        foreach (SceneObject at in objects)
            at.IsActiveInScene = false;
        foreach (SceneObject at in objects)
            for (int i = 0; i < at.Components.Count; i++)
                SwitchOff(at.Components[i]);
        foreach (SceneObject at in objects)
            for (int i = 0; i < at.Components.Count; i++)
                End(at.Components[i]);
        foreach (SceneObject at in objects)
            at.IsGone = at.Node.IsGone = true;
    }

    private static void Collect(SceneObject at, List<SceneObject> objects)
    {
        objects.Add(at);
        foreach (Node child in at.Node.Children)
            Collect(child.Object, objects);
        if (at.Node.DyingChildren is { } dyingChildren)
            foreach (Node child in dyingChildren)
                Collect(child.Object, objects);
    }

    private static void SwitchOff(Component component)
    {
        if (component.IsSwitchedOn)
        {
            component.IsSwitchedOn = false;
            Guard.Run(component, static c => c.OnDisabled());
        }
        component.StopRoutines();
    }

    private static void End(Component component)
    {
        if (component.IsGone)
            return;
        if (component.WasCreated)
            Guard.Run(component, static c => c.OnDestroyed());
        component.IsGone = true;
    }
}
