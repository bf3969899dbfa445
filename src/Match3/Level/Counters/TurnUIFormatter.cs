namespace MatchGame;

/// <summary>The turns left. Turns that are won or bought fly in.</summary>
public sealed class TurnUIFormatter : Component
{
    /// <summary>So few turns make the counter beat.</summary>
    private const int FewTurns = 5;

    [Setting] private Label m_TurnsText = null!;
    [Setting] private FlyInNumbers m_rootEffect = null!;

    private int oldValue;

    protected override void OnCreated() => GameControllerBase.Instance.OnTurnAction += OnChange;

    private void OnChange(int newValue)
    {
        bool isGain = newValue > oldValue && GameControllerBase.Instance.State != GameController.GameState.Inited;
        if (isGain)
            m_rootEffect.Add($"+{newValue - oldValue}", () => Show(oldValue)); // Another turn may have been made meanwhile.
        else
            Show(newValue);
        oldValue = newValue;
    }

    private void Show(int turns)
    {
        m_TurnsText.Text = Math.Max(0, turns).ToString();
        if (turns is > 0 and <= FewTurns && GameControllerBase.Instance.State == GameController.GameState.Playing)
            Tween.PunchScale(m_TurnsText, new(0.25f, 0.25f, 0), 0.6f).Start();
    }
}
