namespace Quarrowfall.Kit.Windows;

/// <summary>
/// Keeps the player from something while anybody holds it: the image on its object lies over that and catches the touches.
/// Whoever needs it takes it with <see cref="Hold"/>, so that nobody gives back what is another's.
/// </summary>
public abstract class Locker<T> : Singleton<T> where T : Locker<T>, new()
{
    private readonly List<Taken> locks = [];

    /// <summary>Someone holds a lock.</summary>
    public static bool Locked => Instance != null && Instance.locks.Count > 0;

    protected Image Background { get; private set; } = null!;

    /// <summary>The opacity that the latest of those who want a shade has asked for.</summary>
    protected float Shade => locks.FindLast(static taken => taken.Opacity >= 0)?.Opacity ?? 0;

    /// <summary>A lock that belongs to whoever disposes of it: in a routine's "using" it goes with the routine. A negative opacity leaves the shade as it is.</summary>
    public static IDisposable Hold(float opacity = -1) => Take(new(opacity) { IsHeld = true });

    /// <summary>Takes a lock that belongs to nobody, until <see cref="Unlock"/>.</summary>
    public static void Lock(float opacity = -1) => Take(new(opacity));

    /// <summary>Gives back the last lock that belongs to nobody, or all of them.</summary>
    public static void Unlock(bool force = false)
    {
        if (Instance == null)
            return;
        if (force)
            Instance.locks.Clear();
        Instance.GiveBack(Instance.locks.FindLast(static taken => !taken.IsHeld));
    }

    /// <param name="opacity">Negative when this lock wants no shade.</param>
    protected abstract void OnTaken(float opacity, bool isFirst);

    /// <param name="hadShade">The lock had a shade of its own, which goes with it.</param>
    protected abstract void OnGivenBack(bool hadShade, bool isLast);

    protected override void OnCreated()
    {
        Background = Get<Image>()!;
        if (Background == null)
            Background = Object.Add<Image>();
        Background.Alpha = 0;
        Background.CatchesTouches = true;
        Background.Enabled = false;
    }

    private static Taken Take(Taken taken)
    {
        if (Instance == null)
            return taken;
        Instance.locks.Add(taken);
        Instance.OnTaken(taken.Opacity, Instance.locks.Count == 1);
        return taken;
    }

    private void GiveBack(Taken? taken)
    {
        if (taken is not null)
            locks.Remove(taken);
        OnGivenBack(taken is { Opacity: >= 0 }, locks.Count == 0);
    }

    private sealed class Taken(float opacity) : IDisposable
    {
        public float Opacity => opacity;
        public bool IsHeld { get; init; }

        public void Dispose()
        {
            if (Instance != null && Instance.locks.Contains(this))
                Instance.GiveBack(this);
        }
    }
}
