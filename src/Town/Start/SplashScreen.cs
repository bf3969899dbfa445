using Quarrowfall.Town.Start.Title;

namespace Game;

/// <summary>The picture that the player sees while the game loads, with a tip and how far it is.</summary>
public sealed class SplashScreen : Component
{
    private const int TipCount = 14;

    /// <summary>Most tips speak of things that somebody who has never played doesn't know; this one he understands.</summary>
    private const int FirstTip = 6;

    /// <summary>Real seconds in which it gives way to what has been loaded behind it.</summary>
    private const float FadeTime = 0.35f;

    [Setting] private Label m_tipOfDayLabel = null!;
    [Setting] private Label m_progressLabel = null!;
    [Setting] private Slider m_progress = null!;
    [Setting] private RisingNight night = null!;

    /// <summary>All that tells of the loading; nobody needs it while nothing loads.</summary>
    [Setting] private OpacityGroup work = null!;

    /// <summary>How much of the bar is full, from 0 to 1.</summary>
    public float Bar
    {
        get => m_progress.Value;
        set
        {
            m_progress.Value = value;
            m_progressLabel.Text = $"{Math.Round(value * 100)} %";
        }
    }

    /// <summary>From 0 to 1. The bar begins half full: the first half has passed before there is anything to see.</summary>
    public float Progress
    {
        set
        {
            float done = Math.Clamp(value, 0, 1);
            Bar = 0.5f + done * 0.5f;
            m_progressLabel.Text = $"{Math.Round(done * 100)} %";
            night.Lifted = 1;
        }
    }

    /// <summary>How far the night is off the town, from 0 to 1.</summary>
    public float Morning { set => night.Lifted = value; }

    public bool ShowsWork { set => work.ShowSoftly(value); }

    /// <summary>
    /// The picture of the title screen stays while the game's scene takes that one's place, so that nothing on it stands still.
    /// It comes to where the scene has one of its own.
    /// </summary>
    public static SplashScreen TakeOver(SplashScreen own)
    {
        SplashScreen? title = World.Current.FindAll<SplashScreen>().Find(other => other != own);
        if (title == null)
            return own;
        SceneObject canvas = title.Node.Parent!.Object;
        int place = own.Node.SiblingIndex;
        title.Node.SetParent(own.Node.Parent, keepWorldPlace: false);
        title.Node.SiblingIndex = place;
        title.Object.TakeParentLayer();
        canvas.DestroyNow();
        own.Object.DestroyNow();
        return title;
    }

    /// <summary>Keeps the picture when another scene is loaded.</summary>
    public void Stay() => Node.Parent!.Object.SurvivesSceneLoads = true;

    public void SelfDelete() => Get<OpacityGroup>()!.Leave(FadeTime, Object.Destroy);

    protected override void OnStarted() => m_tipOfDayLabel.Term = $"splash_screen_tip_{(Prefs.Exists(GameState.StoreId) ? Chance.Range(0, TipCount) : FirstTip)}";
}
