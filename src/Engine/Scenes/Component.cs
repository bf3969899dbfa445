using Quarrowfall.Engine.Routines;

namespace Quarrowfall.Engine.Scenes;

/// <summary>
/// A piece of behaviour of a scene object. The callbacks run in the order in which they stand here;
/// an error in one is logged with the object's path, and all others go on.
/// </summary>
public abstract class Component : Entity
{
    private bool enabled = true;

    internal List<Routine>? Routines;

    /// <summary>The enabled callback has run and the disabled one hasn't.</summary>
    internal bool IsSwitchedOn;
    internal bool WasCreated, WasStarted, AwaitsStart;

    /// <summary>Asked to go; look-ups skip it already.</summary>
    internal bool IsDying;

    public SceneObject Object { get; internal set; } = null!;
    public Node Node => Object.Node;
    public string Name => Object.Name;

    /// <summary>The component's own switch; it stays on while only its object is off.</summary>
    [Setting]
    public bool Enabled
    {
        get => enabled;
        set
        {
            if (enabled == value)
                return;
            enabled = value;
            if (Object is { World: { } world, IsActiveInScene: true })
                world.Life.Refresh(this);
        }
    }

    /// <summary>Switched on itself, on an object that is active with all its parents.</summary>
    public bool IsActive => enabled && !IsGone && Object.IsActiveInScene;

    /// <summary>Once, when the object is first active in the scene.</summary>
    protected internal virtual void OnCreated() { }

    /// <summary>At each activation, inside the call that activates.</summary>
    protected internal virtual void OnEnabled() { }

    /// <summary>Once, after the creating call has returned and before the first step of any kind.</summary>
    protected internal virtual void OnStarted() { }

    /// <summary>Every 1/60 s of scaled time.</summary>
    protected internal virtual void OnFixedUpdate() { }

    protected internal virtual void OnUpdate() { }

    /// <summary>After every component's update, all routines, tweens and animators of the frame.</summary>
    protected internal virtual void OnLateUpdate() { }

    /// <summary>The program is minimised (true) or back (false); not on a mere loss of focus.</summary>
    protected internal virtual void OnPaused(bool paused) { }

    /// <summary>The program ends; runs before anything is switched off.</summary>
    protected internal virtual void OnQuit() { }

    protected internal virtual void OnDisabled() { }

    protected internal virtual void OnDestroyed() { }

    public T? Get<T>() where T : class => Object.Get<T>();

    /// <summary>Runs the first step at once; the routine ends for good when the object is switched off.</summary>
    public Routine Run(IEnumerator<Wait> steps) => Object.RequireWorld().Routines.Start(this, steps);

    public void StopRoutines()
    {
        if (Routines != null)
            for (int i = Routines.Count - 1; i >= 0; i--)
                if (i < Routines.Count)
                    Routines[i].Stop();
    }

    /// <summary>Asks for the component's end; its object stays.</summary>
    public void Destroy() => Object.World?.Life.Destroy(this);

    public override string ToString() => IsGone ? $"destroyed {GetType().Name}" : $"{Object.Name} ({GetType().Name})";
}
