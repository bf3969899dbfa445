namespace MatchGame;

/// <summary>Warns a player who is about to lose a whole chain of levels.</summary>
public sealed class Match3LeaveWarningWindow : Component
{
    [Setting] private LumoUISimpleButton m_ExitMatch3Button = null!;

    /// <summary>Whoever stays is shown moves again.</summary>
    protected override void OnDisabled()
    {
        if (GameController.IsActiceMatchGame)
            GameControllerBase.MatchHelperController.Run();
    }

    protected override void OnCreated() => m_ExitMatch3Button.NotFsmAction = static () =>
    {
        GameControllerBase.Instance.DecrementPlayerEnergy();
        GameControllerBase.Instance.OnBackToTownClick();
    };
}
