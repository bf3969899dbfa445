namespace Quarrowfall.Town.Land.BottomPanel;

/// <summary>Shows something that the selected thing can become, and how long that takes.</summary>
public sealed class FormButton : Component
{
    private const float LockedAlpha = 0.4f;

    [Setting] private Image picture = null!;
    [Setting] private SceneObject lockSign = null!;

    /// <summary>Shown only for what takes its time.</summary>
    [Setting] private SceneObject clock = null!;
    [Setting] private Label time = null!;

    /// <summary>Tells a higher level from another form.</summary>
    [Setting] private SceneObject upSign = null!;

    internal LumoUIButtonWithPrice Button => Get<LumoUIButtonWithPrice>()!;

    internal void Init(Sprite shown, int seconds, bool isLocked, bool isNextLevel, Action choose)
    {
        picture.Sprite = shown;
        picture.Alpha = isLocked ? LockedAlpha : 1;
        lockSign.SetActive(isLocked);
        clock.SetActive(seconds > 0 && !isLocked);
        time.Text = TimeText.GetTime(seconds);
        upSign.SetActive(isNextLevel && !isLocked);
        Button.NotFsmAction = choose;
    }
}
