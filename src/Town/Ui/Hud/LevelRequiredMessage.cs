namespace Quarrowfall.Town.Ui.Hud;

/// <summary>A plate that slides in and says which level the player has to reach first.</summary>
public sealed class LevelRequiredMessage : Component
{
    /// <summary>Heights over the screen's upper edge: outside, where it can be read, and where it goes.</summary>
    private const float Above = 321, Shown = -321, Gone = 251;

    private const float ComeTime = 0.3f, GoTime = 0.2f, AgainTime = 0.15f, ReadingTime = 2.5f;

    [Setting] private SceneObject panel = null!;
    [Setting] private Label message = null!;

    public static void Show(int level) => LguiHud.Current!.Object.GetInChildren<LevelRequiredMessage>()!.ShowPanel(level);

    public void Hide() => Move(Gone, GoTime).OnComplete(() => panel.SetActive(false));

    private void ShowPanel(int level)
    {
        message.OnTranslating = text => string.Format(text, $"<color=#ffcc00>{level}</color>");
        message.Term = "map_level_required";
        if (panel.IsActive)
        {
            // It comes anew, so that the player sees that he was heard.
            Move(Above, AgainTime).OnComplete(Come);
            return;
        }
        panel.SetActive(true);
        panel.Node.Rect!.AnchoredPosition = new(0, Above);
        Come();
    }

    protected override void OnDisabled()
    {
        Tween.Stop(panel);
        panel.SetActive(false);
    }

    private void Come() => Move(Shown, ComeTime).OnComplete(() => Tween.Delay(ReadingTime, Hide).Target(panel).Start());

    private TweenValue Move(float height, float time)
    {
        Tween.Stop(panel);
        UiRect place = panel.Node.Rect!;
        float from = place.AnchoredPosition.Y;
        return Tween.Value(time).Target(panel).Ease(Easing.EaseOutQuad).OnUpdate(progress => place.AnchoredPosition = new(0, float.Lerp(from, height, progress))).Start();
    }
}
