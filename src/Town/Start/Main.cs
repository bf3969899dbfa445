using Game.Debugging;
using MatchGame;
using Quarrowfall.Town.Server;
using Quarrowfall.Town.Ui.Settings;

namespace Game;

/// <summary>The top of the game's scene: what the town, the board and the interface need of each other is reached from here.</summary>
public sealed class Main : Singleton<Main>
{
    /// <summary>The game's normal speed.</summary>
    public const float timeScale = 1.1f;

    /// <summary>The title screen, behind which the game itself gets ready.</summary>
    public const string FirstScene = "title";

    /// <summary>Of the resources that can come as downloads.</summary>
    public const string BundleVersion = "1";

    private const int FrameRate = 60, LowDeviceFrameRate = 30;

    [Setting] public Synchronizer synchronizer = null!;

    /// <summary>The town's root.</summary>
    [Setting] public SceneObject map = null!;

    [Setting] public Camera cameraLGUI = null!;
    [Setting] public Camera camera3D = null!;

    /// <summary>Players' programs tell only of faults that are counted; developers may want it all.</summary>
    [Setting] private bool m_logEnabled;

    public static void Begin() => SceneLoader.Load(FirstScene);

    /// <summary>What the player has chosen, what the operator has named, and what the device can do.</summary>
    public static void ApplySettings()
    {
        Screen.FrameRate = DeviceAdapter.IsLowDevice() ? LowDeviceFrameRate : FrameRate;
        MessageBox.OpenStorePage = static () =>
        {
            if (ServiceConfig.Current.Page is { Length: > 0 } page)
                Browser.Open(page);
        };
        SoundController.Apply();
        PlayerLanguage.Apply();
    }

    protected override void OnCreated()
    {
        Log.IsOn = m_logEnabled;
        AbTest.EndIfOutdated();
        Time.Scale = timeScale;
        ApplySettings();
        ReplayManager.StartRecord();
        map.SetActive(false);

        // When everything is there that it lies over.
        World.Current.Post(CustomDebug.BringBack);
    }
}
