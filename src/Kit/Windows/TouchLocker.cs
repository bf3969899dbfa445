namespace Quarrowfall.Kit.Windows;

/// <summary>
/// Keeps the player from touching anything while something must not be interrupted: the scene's colliders feel nothing, and the
/// screen, which may be shaded, takes no touches either. What fingers were doing ends without effect. Each lock takes its shade along when it goes.
/// </summary>
public sealed class TouchLocker : Locker<TouchLocker>, IScroll
{
    private const float FadeTime = 0.4f, PauseBeforeFadeOut = 0.03f;

    private Tween? fade;

    /// <summary>Whether a second finger reaches the scene.</summary>
    public static bool Multitouch
    {
        get => Cameras.Any(camera => camera.AllowsManyTouches);
        set
        {
            Input.ReleaseTouches();
            foreach (TouchCamera camera in Cameras)
                camera.AllowsManyTouches = value;
        }
    }

    // Also those of a town or a board that is switched off at the moment: it must not come back deaf.
    private static List<TouchCamera> Cameras => World.Current.FindAll<TouchCamera>(includeInactive: true);

    /// <summary>Lets touches through to the scene at once if no lock is held, without waiting for the shade to go.</summary>
    public static void Unlock3DTouches()
    {
        bool locked = Locked;
        foreach (TouchCamera camera in Cameras)
            if (camera.Object.Layer == 0)
                camera.Enabled = !locked;
    }

    /// <summary>Whoever opens a window with a button beside it turns the wheel before he has moved the mouse there.</summary>
    void IScroll.OnScroll(Touch touch, Vector2 notches)
    {
        WindowAnimationController? window = DialogsManager.GetActiveWindow();
        if (window != null)
            window.OnScroll(touch, notches);
    }

    protected override void OnTaken(float opacity, bool isFirst)
    {
        Input.ReleaseTouches();
        if (isFirst)
            SwitchCameras(false);
        if (opacity < 0 && !isFirst)
            return;

        // A first lock without a shade lets what the last one has left of its shade go softly, and not in a flash of light.
        Background.Enabled = true;
        FadeTo(Math.Max(opacity, 0));
    }

    /// <summary>After the last lock touches come back only when the shade has gone.</summary>
    protected override void OnGivenBack(bool hadShade, bool isLast)
    {
        if (!isLast)
        {
            if (hadShade)
                FadeTo(Shade, PauseBeforeFadeOut);
            return;
        }
        if (!Background.Enabled)
        {
            SwitchCameras(true);
            return;
        }

        // A shade that can't be seen needs no time to go.
        FadeTo(0, PauseBeforeFadeOut, Background.Alpha > 0 ? FadeTime : 0).OnComplete(() =>
        {
            Background.Enabled = false;
            SwitchCameras(true);
        });
    }

    private Tween FadeTo(float opacity, float delay = 0, float time = FadeTime)
    {
        fade?.Stop();
        return fade = Tween.Opacity(Background, time, delay).To(opacity).Start();
    }

    private static void SwitchCameras(bool on)
    {
        foreach (TouchCamera camera in Cameras)
            camera.Enabled = on;
    }
}
