using MatchGame;
using Quarrowfall.Town.Server;
using Quarrowfall.Town.Ui.Settings;

namespace Game;

/// <summary>The top of the game's scene: what the town, the board and the interface need of each other is reached from here.</summary>
public sealed class Main : Singleton<Main>
{
    /// <summary>The game's normal speed.</summary>
    public const float timeScale = 1.1f;

    private const int FrameRate = 60, LowDeviceFrameRate = 30;

    [Setting] public Synchronizer synchronizer = null!;

    /// <summary>The town's root.</summary>
    [Setting] public SceneObject map = null!;

    [Setting] public Camera cameraLGUI = null!;
    [Setting] public Camera camera3D = null!;

    /// <summary>Players' programs tell only of faults that are counted; developers may want it all.</summary>
    [Setting] private bool m_logEnabled;

    /// <summary>Puts the game's scene in the place of whatever runs.</summary>
    public static void Begin() => SceneLoader.Load("game");

    protected override void OnCreated()
    {
        Log.IsOn = m_logEnabled;
        AbTest.EndIfOutdated();
        Time.Scale = timeScale;
        Screen.FrameRate = DeviceAdapter.IsLowDevice() ? LowDeviceFrameRate : FrameRate;
        SoundController.Apply();
        PlayerLanguage.Apply();
        ReplayManager.StartRecord();
        map.SetActive(false);
    }
}
