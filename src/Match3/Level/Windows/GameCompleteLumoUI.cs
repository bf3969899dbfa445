using Quarrowfall.Player.Publishing;

namespace MatchGame;

/// <summary>Celebrates the moment in which the last target is reached.</summary>
public sealed class GameCompleteLumoUI : Component
{
    [Setting] private LumoUISimpleButton m_continueButton = null!;

    /// <summary>The way on and what is offered beside it; it comes when the win has been counted.</summary>
    [Setting] private SceneObject wayOn = null!;

    [Setting] private WinCounterEventLumoUI winCounterEvent = null!;

    private WinCounterEvent.Win? counted;

    /// <param name="win">What the win has counted for; null while no wins are counted.</param>
    public void Initialize(WinCounterEvent.Win? win, Action goOn)
    {
        counted = win;
        m_continueButton.NotFsmAction = goOn;
    }

    protected override void OnEnabled() => Run(Present());

    /// <summary>The chest of a reward has the screen for itself.</summary>
    protected override void OnUpdate() => wayOn.Node.Parent!.LocalScale = new(DialogsManager.IsWindowActive(CommonRewardWindow.WindowName) ? 0 : 1);

    private IEnumerator<Wait> Present()
    {
        wayOn.SetActive(false);
        yield return Wait.For(Run(winCounterEvent.RefreshPage(counted)));
        wayOn.SetActive(true);
    }
}
