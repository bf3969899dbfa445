namespace MatchGame;

/// <summary>Warns a player who is about to lose a whole chain of levels.</summary>
public sealed class Match3LeaveWarningWindow : Component
{
    [Setting] private LumoUISimpleButton m_ExitMatch3Button = null!;

    protected override void OnCreated() => m_ExitMatch3Button.NotFsmAction = static () =>
    {
        GameControllerBase.Instance.DecrementPlayerEnergy();
        GameControllerBase.Instance.OnBackToTownClick();
    };
}
