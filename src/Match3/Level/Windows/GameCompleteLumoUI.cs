namespace MatchGame;

/// <summary>Celebrates the moment in which the last target is reached. Going on starts magic time.</summary>
public sealed class GameCompleteLumoUI : Component
{
    [Setting] private LumoUISimpleButton m_continueButton = null!;

    protected override void OnCreated() => m_continueButton.NotFsmAction = static () =>
    {
        TouchLocker.Unlock(force: true);
        if (GameControllerBase.TargetController.IsLogicStatesTargetsCompleted())
        {
            DialogAdapter.ShowSkipMagicTime(MatchLogic.Instance.ForceFinishMagicTime);
            MatchLogic.Instance.FinishGame();
        }
    };
}
