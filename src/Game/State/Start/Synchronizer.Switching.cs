using MatchGame;

namespace Game;

/// <summary>The ways between the town and the board, behind the great case.</summary>
public sealed partial class Synchronizer : IBoardScene
{
    /// <summary>Seconds for which the town or the board runs under the cover before it is shown.</summary>
    private const float SettlingUnderCase = 0.5f;

    /// <summary>The clouds may still be on their way when the case has closed; but nobody waits for them for ever.</summary>
    private const float LongestWaitForClouds = 3, CloudsQuery = 0.1f;

    /// <summary>Real seconds between two levels.</summary>
    private const float RestartPause = 1;

    /// <summary>A switch between town and board is on its way.</summary>
    public bool IsSynchronizeStarted { get; private set; }

    /// <summary>The screen is covered and nothing moves on it.</summary>
    public bool IsAnimationStoped =>
        !CloudsTransition!.AreMovingIn && !CloudsTransition.AreMovingOut && CaseTransition!.State == CaseTransition.CaseState.Visible;

    /// <summary>A switch that can't end isn't begun: before the first town there is nothing to cover the screen with, and two can't run at once.</summary>
    private bool CanSwitch => CaseTransition != null && !CaseTransition.IsRunning && !IsSynchronizeStarted;

    /// <summary>Begins the level that was named by <see cref="GameController.InitFromTown"/>.</summary>
    public void SwitchToMatch3()
    {
        if (!CanSwitch)
            return;
        IsSynchronizeStarted = true;
        DialogsManager.DestroyAllWindows();
        TouchLocker.Lock();
        CaseTransition!.CaseOpen(() => WhenCovered(() =>
        {
            matchGame.SetActive(true);
            map.SetActive(false);
            Tween.Delay(SettlingUnderCase, () =>
            {
                CaseTransition.CaseShow(static () => TouchLocker.Unlock());
                SoundController.SwitchSoundEnvirounmentToMatch3();
                IsSynchronizeStarted = false;
            }).Start();
        }));
    }

    public void SwitchToTown()
    {
        if (!CanSwitch)
            return;
        IsSynchronizeStarted = true;
        SoundController.SwitchSoundEnvirounmentToTown();
        TouchLocker.Lock();
        CaseTransition!.CaseClose(() => WhenCovered(() =>
        {
            map.SetActive(true);
            Tween.Delay(SettlingUnderCase, () =>
            {
                matchGame.SetActive(false);
                IsSynchronizeStarted = false;
                DialogsManager.DestroyAllWindows();
                CaseTransition.CaseHide(static () =>
                {
                    TouchLocker.Unlock();
                    ShowHud();
                });
                RefreshTown();
            }).Start();
        }));
    }

    /// <summary>Begins another level, or the same one anew, without a look at the town.</summary>
    public void RestartMatchGame()
    {
        if (!CanSwitch)
            return;
        SoundController.SwitchSoundEnvirounmentToMatch3();
        CaseTransition!.CaseRestartOpen(() =>
        {
            matchGame.SetActive(false);
            matchGame.SetActive(true);
            Tween.Delay(RestartPause, () => CaseTransition.CaseRestartClose(null)).RealTime().Start();
        });
    }

    public LoadMatch3Game? GetNextLevel(LoadMatch3Game level) => Neighbours.Quests.GetNextLevel(level);

    private void WhenCovered(Action next, float waited = 0)
    {
        if (IsAnimationStoped || waited >= LongestWaitForClouds)
            next();
        else
            Tween.Delay(CloudsQuery, () => WhenCovered(next, waited + CloudsQuery)).Start();
    }
}
