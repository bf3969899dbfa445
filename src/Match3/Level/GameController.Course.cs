using Quarrowfall.Player.Publishing;

namespace MatchGame;

/// <summary>
/// The course of a level, in the order in which the player goes through it. The windows on the way only answer; what follows from an answer stands here.
/// </summary>
public sealed partial class GameController
{
    private Routine? course;

    /// <summary>A level is there to be played, and the player isn't on his way out yet.</summary>
    public bool IsRunning => course is { IsRunning: true };

    private static bool AreTargetsReached => TargetController.IsLogicStatesTargetsCompleted();

    /// <summary>Nothing happens on the board. A record that is played back may go on after the last turn, with turns that were bought.</summary>
    private static bool IsAtRest => !MatchLogic.Instance.IsActive && ReplayManager.Playing is null;

    /// <summary>However the level ends, the player gets away from it. What has failed isn't his fault, so it costs no life.</summary>
    private IEnumerator<Wait> LeadThrough()
    {
        bool hasEnded = false;
        LoadMatch3Game? next = null;
        yield return Wait.Try(PlayLevel(chosen => (next, hasEnded) = (chosen, true)));
        if (!hasEnded)
        {
            m_DecrementedLifeForLostGame = false;
            GiveLifeBack();
        }
        if (next is null)
            OnBackToTownClick();
        else
            PlayOn(next);
    }

    /// <summary>A step that fails ends all of it: begun anew, it would only fail again.</summary>
    /// <param name="goOn">Hears with which level the player goes on; with none he goes back to the town.</param>
    private IEnumerator<Wait> PlayLevel(Action<LoadMatch3Game?> goOn)
    {
        yield return Wait.Call(DialogAdapter.ShowStartTargetsInfoDialog);
        TestAdapter.StarBonusInit();
        yield return Wait.Call(MatchLogic.Instance.ActivateStartBonus);
        StartGame();

        WinCounterEvent.Win? counted = null;
        bool isGivenUp = false;
        while (!isLevelWin && !isGivenUp)
        {
            State = GameState.Playing;
            LockController.UnLockGameField();
            yield return Wait.Until(() => AreTargetsReached || IsTurnFinish && IsAtRest);
            LockController.LockGameField();
            if (AreTargetsReached)
                counted = StoreWin();

            // The last things are still on their way to the panel.
            while (!IsAtRest || !TargetController.AreVisualStatesUpdated())
                yield return Wait.Frame;
            State = GameState.FinishGame;
            SwapElementsController.LetGo();
            if (!isLevelWin)
            {
                // Turns may come from elsewhere, too: what counts is that they are there.
                OfferTurns(() => isGivenUp = true);
                yield return Wait.Until(() => isGivenUp || !IsTurnFinish || AreTargetsReached);
                DialogAdapter.HideLoseGameDialog();
            }
        }

        if (isLevelWin)
            yield return Wait.For(Celebrate(counted, goOn));
        else
            yield return Ask<bool>(AskToTryAgain, isWanted => goOn(isWanted ? Level : null));
    }

    private IEnumerator<Wait> Celebrate(WinCounterEvent.Win? counted, Action<LoadMatch3Game?> goOn)
    {
        SoundsAdapter.PlaySound("VictoryInM3");
        AnalyticsAdapter.SendCompleteEvent(m_levelID, TargetController.Targets, CurrentTurn, m_levelSessinID, GameCurrencyController.GetGameCurrencyCount(false, false, false), Level.Stars);
        yield return Wait.Call(done => DialogAdapter.ShowWinGameDialog(counted, done));

        DialogAdapter.ShowSkipMagicTime(MatchLogic.Instance.ForceFinishMagicTime);
        SoundsAdapter.PlaySound("VictoryCreateSuperCell");
        yield return Wait.Call(MatchLogic.Instance.FinishGame);
        DialogAdapter.HideSkipMagicTime();
        StarBonusController.StopEffectOnStarts();

        // Turns that a player who skips hasn't seen leaving are on the board already.
        ClearTurns();

        // What magic time has paid counts too, also for a player who goes on to the next level without a look at the town.
        ScoreController.Settle(MagicDust);
        SendLevelResult();
        AnalyticsAdapter.SendFinishLevelEvent(m_levelID, TargetController.Targets, CurrentTurn, m_levelSessinID, MagicDust, Level.EventId);
        if (Level.Stars > 0 || Level.Stars == 0 && MagicDust > 0)
        {
            yield return Ask<LoadMatch3Game?>(chosen => DialogAdapter.ShowFinalDialog(MagicDust, Level.Stars, chosen), goOn);
            yield return Wait.Call(ReminderOffer.ShowLocalPushWindow);
        }
        else
            goOn(null);
    }

    /// <summary>The player is ready: the tutorial begins, and a board that offers no move is shuffled.</summary>
    public void StartGame()
    {
        TaskManager.ForceClean();
        TutorialController.Init();
        State = GameState.Playing;
        AnalyticsAdapter.SendStartEvent(m_levelID, TargetController.Targets, m_turns, m_levelSessinID, IntroductoryBonusesController.GetActivateBonusesForAnalytic());
        MatchLogic.Instance.CheckFirstMove();
        TestAdapter.OnStartGameAction?.Invoke();
    }

    /// <summary>The result is safe before the player sees it: whatever happens now, the level stays won.</summary>
    /// <returns>What the win has counted for; null while no wins are counted.</returns>
    private WinCounterEvent.Win? StoreWin()
    {
        WinCounterEvent.Win? counted = null;
        isLevelWin = true;
        SaveDataAtapter.Player.SaveTogether(() =>
        {
            IntroductoryBonusesController.SaveBonusSettings();
            SendLevelResult();
            GiveLifeBack();

            // Counted wins bring boosters; who still learns them isn't bothered with that.
            counted = TutorialController.AreStartingBoostersKnown ? SaveDataAtapter.Player.CountWin() : null;
        });
        DialogAdapter.HideAllWindows();
        return counted;
    }

    /// <summary>The turns have run out. On a board that has no move, more of them would be of no use.</summary>
    private void OfferTurns(Action giveUp)
    {
        if (PossibleMatchController.HasPossibleMatches())
            DialogAdapter.ShowLoseGameDialog(giveUp);
        else
            DialogAdapter.ShowNoCombinationsDialog(giveUp);
        SoundsAdapter.PlaySound("DefeatInM3");
        AnalyticsAdapter.SendFailEvent(m_levelID, TargetController.Targets, CurrentTurn, m_levelSessinID);
    }

    /// <summary>The level is lost. Who has lost a life with it is asked, and who hasn't tries again at once, if he can.</summary>
    private void AskToTryAgain(Action<bool> answer)
    {
        if (hasMoved)
            DecrementPlayerEnergy();
        if (!hasMoved || LevelExit.IsInChain)
            answer(false);
        else if (IsLifeAtStake)
            LostLiveWindow.Ask(answer);
        else
            answer(SaveDataAtapter.Player is { HasUnlimitedLives: true } or { Lives: > 0 });
    }

    /// <summary>Waits for an answer, and goes on when it was heard.</summary>
    private static Wait Ask<T>(Action<Action<T>> question, Action<T> hear) => Wait.Call(done => question(answer =>
    {
        hear(answer);
        done();
    }));
}
