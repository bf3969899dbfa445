namespace Quarrowfall.Kit.Windows;

/// <summary>
/// Keeps the player from touching anything while something must not be interrupted: the scene's colliders feel nothing, and the image
/// on this object, which may shade the screen, catches what would reach the interface behind it. Locks are counted; each needs its unlock.
/// </summary>
public sealed class TouchLocker : Singleton<TouchLocker>
{
    private const float FadeTime = 0.4f, PauseBeforeFadeOut = 0.03f;

    private Image background = null!;
    private Tween? fade;
    private int lockCount;

    /// <summary>Touches are about to be cut off or let through: whoever follows a finger has to let it go.</summary>
    public static Signal ReleaseTouches { get; } = new();

    /// <summary>Someone holds a lock. After the last one touches come back only when the shade has gone.</summary>
    public static bool Locked => Instance != null && Instance.lockCount > 0;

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
            Instance.TakeLock(opacity);
    }

    /// <summary>A lock that belongs to whoever disposes of it: in a routine's "using" it goes with the routine.</summary>
    public static IDisposable Hold(float opacity = -1)
    {
        Lock(opacity);
        return new Held();
    }

    /// <summary>Gives one lock back, or all of them.</summary>
    public static void Unlock(bool force = false)
    {
        if (Instance != null)
            Instance.GiveBackLock(force);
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

    private void TakeLock(float opacity)
    {
        bool isFirst = lockCount++ == 0;
        if (isFirst)
        {
            StopFade();
            SwitchCameras(false);
        }
        if (opacity >= 0)
        {
            background.Enabled = true;
            FadeTo(opacity);
        }
        else if (isFirst)
        {
            background.Enabled = true;
            background.Alpha = 0;
        }
    }

    private void GiveBackLock(bool force)
    {
        lockCount = force ? 0 : Math.Max(lockCount - 1, 0);
        if (lockCount > 0)
            return;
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

    private sealed class Held : IDisposable
    {
        private bool isOver;

        public void Dispose()
        {
            if (!isOver)
                Unlock();
            isOver = true;
        }
    }
}
