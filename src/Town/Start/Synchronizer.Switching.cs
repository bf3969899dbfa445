using MatchGame;

namespace Game;

/// <summary>The ways between the town and the board, behind the great case.</summary>
public sealed partial class Synchronizer : IBoardScene
{
    /// <summary>Seconds for which the town or the board runs under the cover before it is shown.</summary>
    private const float SettlingUnderCase = 0.5f;

    /// <summary>The clouds may still be on their way when the case has closed; but nobody waits for them for ever.</summary>
    private const float LongestWaitForClouds = 3;

    /// <summary>Real seconds between two levels.</summary>
    private const float RestartPause = 1;

    /// <summary>A switch between town and board is on its way.</summary>
    public bool IsSynchronizeStarted { get; private set; }

    /// <summary>The screen is covered and nothing moves on it.</summary>
    public bool IsAnimationStoped =>
        !CloudsTransition!.AreMovingIn && !CloudsTransition.AreMovingOut && CaseTransition!.State == CaseTransition.CaseState.Visible;

    public bool IsWinter => Map.Instance!.Colours.IsWinter;

    /// <summary>Begins the level that was named by <see cref="GameController.InitFromTown"/>.</summary>
    public void SwitchToMatch3() => Go(ToBoard);

    public void SwitchToTown() => Go(ToTown);

    /// <summary>Begins another level, or the same one anew, without a look at the town.</summary>
    public void RestartMatchGame() => Go(ToNextLevel);

    public string GetQuest(string level) =>
        GameQuestsSingleton.Instance.QuestsManager.Config.Quests.FirstOrDefault(quest => quest.Levels.Any(own => own.ID == level))?.ID ?? level;

    public LoadMatch3Game? GetNextLevel(LoadMatch3Game level) => GameQuestsSingleton.Instance.QuestsManager.GetNextLevel(level);

    /// <summary>Only one way is gone at a time, and none while the town is loaded: at the first time there is nothing to cover the screen with.</summary>
    private void Go(Func<IEnumerator<Wait>> way)
    {
        if (CaseTransition != null && !IsSynchronizing && !IsSynchronizeStarted)
            Run(Lead(way()));
    }

    /// <summary>The player can only watch, and afterwards he can go on: a way that fails has led to the town.</summary>
    private IEnumerator<Wait> Lead(IEnumerator<Wait> way)
    {
        using IDisposable touches = TouchLocker.Hold(), windows = WindowsLocker.Hold();
        bool hasArrived = false;
        IsSynchronizeStarted = true;
        try
        {
            yield return Wait.For(way);
            hasArrived = true;
        }
        finally
        {
            IsSynchronizeStarted = false;

            // With the whole scene both go, and neither comes back.
            if (!hasArrived && IsActive)
                BringTownBack();
        }
    }

    private void BeginLevel()
    {
        SaveDataAtapter.ChoosePlayer(GameController.Level.IsTrial);
        matchGame.SetActive(true);
    }

    /// <summary>Whatever was tried on the board is over by now, however it has ended.</summary>
    private void SwitchTownOn()
    {
        SaveDataAtapter.ChoosePlayer(isTrial: false);
        map.SetActive(true);
    }

    private IEnumerator<Wait> ToBoard()
    {
        DialogsManager.DestroyAllWindows();
        yield return Wait.For(CaseTransition!.CaseOpen());
        yield return Wait.Until(() => IsAnimationStoped, LongestWaitForClouds);
        BeginLevel();
        map.SetActive(false);
        yield return Wait.Seconds(SettlingUnderCase);
        yield return Wait.For(ShowBoard(CaseTransition.CaseShow()));
    }

    private IEnumerator<Wait> ToNextLevel()
    {
        yield return Wait.For(CaseTransition!.CaseRestartOpen());
        matchGame.SetActive(false);
        BeginLevel();
        yield return Tween.Delay(RestartPause).RealTime().Start().End;
        yield return Wait.For(ShowBoard(CaseTransition.CaseRestartClose()));
    }

    private IEnumerator<Wait> ToTown()
    {
        yield return Wait.For(CaseTransition!.CaseClose());
        yield return Wait.Until(() => IsAnimationStoped, LongestWaitForClouds);
        yield return Wait.For(ShowTown());
    }

    /// <summary>Opens the case on the board, unless there is no such level to play.</summary>
    private IEnumerator<Wait> ShowBoard(IEnumerator<Wait> openCase)
    {
        if (GameController.Instance.IsRunning)
        {
            SoundController.SwitchSoundEnvirounmentToMatch3();
            yield return Wait.For(openCase);

            // It may have failed meanwhile, when no other way could be gone.
            if (!GameController.Instance.IsRunning)
                yield return Wait.For(ToTown());
            yield break;
        }
        yield return Wait.For(ShowTown());
        GameScreen.Current.Say("level_missing");
    }

    /// <summary>Puts the town in the board's place and opens the case on it.</summary>
    private IEnumerator<Wait> ShowTown()
    {
        SoundController.SwitchSoundEnvirounmentToTown();
        SwitchTownOn();
        yield return Wait.Seconds(SettlingUnderCase);
        matchGame.SetActive(false);
        DialogsManager.DestroyAllWindows();
        RefreshTown();
        yield return Wait.For(CaseTransition!.CaseHide());
        ShowHud();
    }

    private void BringTownBack()
    {
        CaseTransition!.TakeAway();
        matchGame.SetActive(false);
        SwitchTownOn();
        DialogsManager.DestroyAllWindows();
        SoundController.SwitchSoundEnvirounmentToTown();
        ShowHud();
    }
}
