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

    private bool isStartingBoard, hasNoLevel;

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
            StartBoard();
            map.SetActive(false);
            Tween.Delay(SettlingUnderCase, () => ShowBoard(CaseTransition.CaseShow)).Start();
        }));
    }

    /// <summary>A level that can't be loaded asks for it too, as soon as it starts: then the board isn't shown at all.</summary>
    public void SwitchToTown()
    {
        hasNoLevel |= isStartingBoard;
        if (!CanSwitch)
            return;
        IsSynchronizeStarted = true;
        TouchLocker.Lock();
        CaseTransition!.CaseClose(() => WhenCovered(ShowTown));
    }

    /// <summary>Begins another level, or the same one anew, without a look at the town.</summary>
    public void RestartMatchGame()
    {
        if (!CanSwitch)
            return;
        IsSynchronizeStarted = true;
        TouchLocker.Lock();
        CaseTransition!.CaseRestartOpen(() =>
        {
            matchGame.SetActive(false);
            StartBoard();
            Tween.Delay(RestartPause, () => ShowBoard(CaseTransition.CaseRestartClose)).RealTime().Start();
        });
    }

    private void StartBoard()
    {
        isStartingBoard = true;
        matchGame.SetActive(true);
        isStartingBoard = false;
    }

    /// <summary>Opens the case, unless there is nothing to play.</summary>
    private void ShowBoard(Action<Action, float> openCase)
    {
        if (hasNoLevel)
        {
            ShowTown();
            return;
        }
        IsSynchronizeStarted = false;
        openCase(static () => TouchLocker.Unlock(), 0);
        SoundController.SwitchSoundEnvirounmentToMatch3();
    }

    /// <summary>Puts the town in the board's place and opens the case.</summary>
    private void ShowTown()
    {
        SoundController.SwitchSoundEnvirounmentToTown();
        map.SetActive(true);
        Tween.Delay(SettlingUnderCase, () =>
        {
            matchGame.SetActive(false);
            IsSynchronizeStarted = false;
            DialogsManager.DestroyAllWindows();
            CaseTransition!.CaseHide(() =>
            {
                TouchLocker.Unlock();
                ShowHud();
                if (hasNoLevel)
                    GameScreen.Current.Say("level_missing");
                hasNoLevel = false;
            });
            RefreshTown();
        }).Start();
    }

    public LoadMatch3Game? GetNextLevel(LoadMatch3Game level) => GameQuestsSingleton.Instance.QuestsManager.GetNextLevel(level);

    private void WhenCovered(Action next, float waited = 0)
    {
        if (IsAnimationStoped || waited >= LongestWaitForClouds)
            next();
        else
            Tween.Delay(CloudsQuery, () => WhenCovered(next, waited + CloudsQuery)).Start();
    }
}
