namespace MatchGame;

/// <summary>Celebrates the moment in which the last target is reached. Going on starts magic time.</summary>
public sealed class GameCompleteLumoUI : Component
{
    [Setting] private LumoUISimpleButton m_continueButton = null!;

    /// <summary>The way on and what is offered beside it; it comes when the win has been counted.</summary>
    [Setting] private SceneObject wayOn = null!;

    [Setting] private WinCounterEventLumoUI winCounterEvent = null!;

    protected override void OnCreated() => m_continueButton.NotFsmAction = static () =>
    {
        if (GameControllerBase.TargetController.IsLogicStatesTargetsCompleted())
        {
            DialogAdapter.ShowSkipMagicTime(MatchLogic.Instance.ForceFinishMagicTime);
            MatchLogic.Instance.FinishGame();
        }
    };

    protected override void OnEnabled() => Run(Present());

    private IEnumerator<Wait> Present()
    {
        wayOn.SetActive(false);
        yield return Wait.For(Run(winCounterEvent.RefreshPage()));
        wayOn.SetActive(true);
    }
}
