namespace Game;

/// <summary>The picture that the player sees while the game loads, with a tip and how far it is.</summary>
public sealed class SplashScreen : Component
{
    private const int TipCount = 14;

    [Setting] private Label m_tipOfDayLabel = null!;
    [Setting] private Label m_progressLabel = null!;
    [Setting] private Slider m_progress = null!;

    /// <summary>From 0 to 1. The bar begins half full: the first half has passed before there is anything to see.</summary>
    public float Progress
    {
        set
        {
            float done = Math.Clamp(value, 0, 1);
            m_progress.Value = 0.5f + done * 0.5f;
            m_progressLabel.Text = $"{Math.Round(done * 100)} %";
        }
    }

    public void SelfDelete() => Object.Destroy();

    protected override void OnStarted()
    {
        Progress = 0;
        m_progressLabel.Text = "50%";
        m_tipOfDayLabel.Term = $"splash_screen_tip_{Chance.Range(0, TipCount)}";
    }
}
