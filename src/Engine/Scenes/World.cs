using System.Collections.Concurrent;
using Quarrowfall.Engine.Routines;
using Quarrowfall.Engine.Timing;

namespace Quarrowfall.Engine.Scenes;

/// <summary>
/// All living scene objects and the frame that moves them. One world runs at a time; it is reached from everywhere,
/// and everything in it happens on the thread that steps it.
/// </summary>
public sealed class World
{
    private static World? current;

    private readonly FrameContext frames;
    private readonly ConcurrentQueue<Action> posted = new();
    private readonly Dictionary<Type, object> parts = [];
    private double fixedTimeLeft;

    public World(Clock? clock = null)
    {
        Clock = clock ?? new Clock();
        Life = new();
        Routines = new(Clock);
        frames = new(this);
        current = this;
    }

    public static World Current => current ?? throw new InvalidOperationException("No world runs.");

    public Clock Clock { get; }

    /// <summary>The program is about to end: objects that pay a reward when they are switched off must not.</summary>
    public bool IsQuitting { get; private set; }

    /// <summary>The scene is being cleared away, for another one or for good: whoever says goodbye now must not put anything new into its place.</summary>
    public bool IsClearing { get; private set; }

    /// <summary>The player wants to go: the program ends after this frame.</summary>
    public bool IsLeft { get; private set; }

    /// <summary>The objects at the top of the scene, in their order.</summary>
    public IReadOnlyList<Node> RootNodes => Roots;

    internal List<Node> Roots { get; } = [];
    internal Life Life { get; }
    internal RoutineRunner Routines { get; }

    // The frame's places where other parts of the engine and the game's own tween driver work, in their order.
    public event Action? ReadingInput;
    public event Action? Tweening;
    public event Action? Animating;
    public event Action? LayingOut;
    public event Action? Drawing;

    public event Action<bool>? Paused;

    /// <summary>The program is minimised and makes no frames; whoever has to keep an eye on the time hears of it some times a second.</summary>
    public event Action? Idling;
    public event Action? Quitting;

    /// <summary>
    /// What somebody keeps for one run of the game (its touches, its layout, its screen): made when it is first asked for,
    /// and then joined to the frame by its own constructor, if it has work in each.
    /// </summary>
    public T Part<T>() where T : class, new()
    {
        if (!parts.TryGetValue(typeof(T), out object? part))
            parts.Add(typeof(T), part = new T());
        return (T)part;
    }

    /// <summary>Has something done at the start of the next frame; the only call that other threads may make.</summary>
    public void Post(Action action) => posted.Enqueue(action);

    /// <summary>Runs one frame that takes the given real time. What is awaited in it goes on in a later frame.</summary>
    public void Step(double realSeconds)
    {
        using FrameContext.Stay stay = frames.Enter();
        RunFrame(realSeconds);
    }

    private void RunFrame(double realSeconds)
    {
        Clock.Advance(realSeconds);

        RunPosted();
        Raise(ReadingInput, "input");

        // A frame of several seconds, as the start-up makes them, runs all its fixed steps.
        fixedTimeLeft += Clock.Delta;
        while (fixedTimeLeft + 0.001 >= Clock.FixedStep)
        {
            fixedTimeLeft -= Clock.FixedStep;
            Life.FixedUpdate();
        }
        Life.Update();
        Routines.Step();
        Raise(Tweening, "tweens");
        Raise(Animating, "animators");
        Life.LateUpdate();
        Life.DestroyDying();
        Life.StartWaiting();
        Raise(LayingOut, "layout");
        Raise(Drawing, "drawing");
        Routines.StepEndOfFrame();
        Life.DestroyDying();
    }

    private void RunPosted()
    {
        for (int waiting = posted.Count; waiting > 0 && posted.TryDequeue(out Action? action); waiting--)
            Guard.Run(action, "posted work");
    }

    private static void Raise(Action? phase, string name)
    {
        if (phase != null)
            Guard.Run(phase, name);
    }

    /// <summary>Closes the program as if the player had closed its window.</summary>
    public void Leave() => IsLeft = true;

    /// <summary>Tells everyone that the program is minimised or back.</summary>
    public void Pause(bool paused)
    {
        using FrameContext.Stay stay = frames.Enter();
        Tell(component => component.OnPaused(paused));
        Guard.Run(() => Paused?.Invoke(paused), "pause");
    }

    /// <summary>Takes the place of a frame while the program is minimised.</summary>
    public void Idle() => Raise(Idling, "idling");

    /// <summary>Tells everyone that the program ends, then ends all objects.</summary>
    public void Quit()
    {
        if (IsQuitting)
            return;

        // A minimised game makes no frames, and whoever still waits for an answer that has come would send nothing further to the server.
        using FrameContext.Stay stay = frames.Enter();
        RunPosted();
        IsQuitting = true;
        Tell(static component => component.OnQuit());
        Raise(Quitting, "quit");
        DestroyAll(_ => true);
    }

    private void Tell(Action<Component> message)
    {
        foreach (Component component in FindAll<Component>())
            if (component.IsActive)
                Guard.Run(component, message);
    }

    internal void DestroyAll(Func<SceneObject, bool> which)
    {
        IsClearing = true;
        foreach (Node root in Roots.ToArray())
            if (which(root.Object))
                root.Object.DestroyNow();
        IsClearing = false;
    }

    /// <summary>An active object by its name, or by the names on the way to it from the top of the scene, "Canvas/Windows".</summary>
    public SceneObject? Find(string path)
    {
        int slash = path.IndexOf('/');
        foreach (Node root in Roots)
        {
            if (!root.Object.IsActiveInScene)
                continue;
            SceneObject? found = slash < 0
                ? FindActive(root.Object, path)
                : path.AsSpan(0, slash).SequenceEqual(root.Object.Name) ? root.Object.Find(path[(slash + 1)..]) : null;
            if (found is { IsActiveInScene: true })
                return found;
        }
        return null;
    }

    private static SceneObject? FindActive(SceneObject at, string name)
    {
        if (at.Name == name)
            return at;
        foreach (Node child in at.Node.Children)
            if (child.Object.IsActiveInScene && FindActive(child.Object, name) is { } found)
                return found;
        return null;
    }

    /// <summary>The first component of a kind on an active object.</summary>
    public T? Find<T>() where T : class
    {
        foreach (Node root in Roots)
            if (root.Object.IsActiveInScene && root.Object.GetInChildren<T>() is { } found)
                return found;
        return null;
    }

    /// <summary>All components of a kind on active objects, or on all objects.</summary>
    public List<T> FindAll<T>(bool includeInactive = false) where T : class
    {
        List<T> found = [];
        foreach (Node root in Roots)
            if (includeInactive || root.Object.IsActiveInScene)
                found.AddRange(root.Object.GetAllInChildren<T>(includeInactive));
        return found;
    }
}
