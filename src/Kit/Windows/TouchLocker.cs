namespace Quarrowfall.Kit.Windows;

/// <summary>
/// Keeps the player from touching anything while something must not be interrupted: the scene's colliders feel nothing, and the image
/// on this object, which may shade the screen, catches what would reach the interface behind it. Each lock needs its unlock, and takes its shade along.
/// </summary>
public sealed class TouchLocker : Singleton<TouchLocker>
{
    private const float FadeTime = 0.4f, PauseBeforeFadeOut = 0.03f;

    private readonly List<Taken> locks = [];
    private Image background = null!;
    private Tween? fade;

    /// <summary>Touches are about to be cut off or let through: whoever follows a finger has to let it go.</summary>
    public static Signal ReleaseTouches { get; } = new();

    /// <summary>Someone holds a lock. After the last one touches come back only when the shade has gone.</summary>
    public static bool Locked => Instance != null && Instance.locks.Count > 0;

    /// <summary>Whether a second finger reaches the scene.</summary>
    public static bool Multitouch
    {
        get => Cameras.Any(camera => camera.AllowsManyTouches);
        set
        {
            ReleaseTouches.Invoke();
            foreach (TouchCamera camera in Cameras)
                camera.AllowsManyTouches = value;
        }
    }

    // Also those of a town or a board that is switched off at the moment: it must not come back deaf.
    private static List<TouchCamera> Cameras => World.Current.FindAll<TouchCamera>(includeInactive: true);

    /// <summary>Takes a lock and shades the screen to the given opacity; a negative one leaves the shade as it is.</summary>
    public static void Lock(float opacity = -1)
    {
        if (Instance != null)
            Instance.Take(new(opacity));
    }

    /// <summary>A lock that belongs to whoever disposes of it: in a routine's "using" it goes with the routine.</summary>
    public static IDisposable Hold(float opacity = -1)
    {
        Taken held = new(opacity) { IsHeld = true };
        if (Instance != null)
            Instance.Take(held);
        return held;
    }

    /// <summary>Gives back the last lock that belongs to nobody, or all of them.</summary>
    public static void Unlock(bool force = false)
    {
        if (Instance == null)
            return;
        if (force)
            Instance.locks.Clear();
        Instance.GiveBack(Instance.locks.FindLast(static taken => !taken.IsHeld));
    }

    /// <summary>Lets touches through to the scene at once if no lock is held, without waiting for the shade to go.</summary>
    public static void Unlock3DTouches()
    {
        bool locked = Locked;
        foreach (TouchCamera camera in Cameras)
            if (camera.Object.Layer == 0)
                camera.Enabled = !locked;
    }

    protected override void OnCreated()
    {
        background = Get<Image>()!;
        if (background == null)
            background = Object.Add<Image>();
        background.Alpha = 0;
        background.CatchesTouches = true;
        background.Enabled = false;
    }

    private void Take(Taken taken)
    {
        locks.Add(taken);
        bool isFirst = locks.Count == 1;
        if (isFirst)
        {
            StopFade();
            SwitchCameras(false);
        }
        if (taken.Opacity >= 0)
        {
            background.Enabled = true;
            FadeTo(taken.Opacity);
        }
        else if (isFirst)
        {
            background.Enabled = true;
            background.Alpha = 0;
        }
    }

    private void GiveBack(Taken? taken)
    {
        if (taken is not null)
            locks.Remove(taken);
        if (locks.Count > 0)
        {
            if (taken is { Opacity: >= 0 })
                FadeTo(locks.FindLast(static other => other.Opacity >= 0)?.Opacity ?? 0, PauseBeforeFadeOut);
            return;
        }
        if (!background.Enabled)
        {
            SwitchCameras(true);
            return;
        }

        // A shade that can't be seen needs no time to go.
        FadeTo(0, PauseBeforeFadeOut, background.Alpha > 0 ? FadeTime : 0).OnComplete(() =>
        {
            background.Enabled = false;
            SwitchCameras(true);
        });
    }

    private Tween FadeTo(float opacity, float delay = 0, float time = FadeTime)
    {
        StopFade();
        return fade = Tween.Opacity(background, time, delay).To(opacity).Start();
    }

    private void StopFade() => fade?.Stop();

    private static void SwitchCameras(bool on)
    {
        ReleaseTouches.Invoke();
        foreach (TouchCamera camera in Cameras)
            camera.Enabled = on;
    }

    /// <summary>A lock, with the shade that it wants; one that is held belongs to whoever disposes of it.</summary>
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
