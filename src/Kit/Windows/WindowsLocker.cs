namespace Quarrowfall.Kit.Windows;

/// <summary>A counted lock of the windows alone: the image on this object lies over them and catches their touches.</summary>
public sealed class WindowsLocker : Singleton<WindowsLocker>
{
    private Image background = null!;
    private int lockCount;

    public static bool Locked => Instance != null && Instance.lockCount > 0;

    public static void Lock(float opacity = 0)
    {
        if (Instance != null && Instance.lockCount++ == 0)
            Instance.Show(true, opacity);
    }

    /// <summary>Gives one lock back, or all of them.</summary>
    public static void Unlock(bool force = false)
    {
        if (Instance == null)
            return;
        Instance.lockCount = force ? 0 : Math.Max(Instance.lockCount - 1, 0);
        if (Instance.lockCount == 0)
            Instance.Show(false, 0);
    }

    protected override void OnCreated()
    {
        background = Get<Image>()!;
        if (background == null)
            background = Object.Add<Image>();
        background.CatchesTouches = true;
        Show(false, 0);
    }

    private void Show(bool on, float opacity)
    {
        background.Enabled = on;
        background.Alpha = opacity;
    }
}
