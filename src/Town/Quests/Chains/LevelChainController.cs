using MatchGame;
using Quarrowfall.Town.Ui.Dialogues;
using Quarrowfall.Town.Ui.Lives;

namespace Quests;

/// <summary>Leads from the town into the levels of a chain and back. A level that is lost takes those with it that were won before.</summary>
public abstract class LevelChainController(GameQuestsManager quests, QuestType type, DialogType talk)
{
    /// <summary>Seconds for a look at the town before a window covers it.</summary>
    private const float PauseBeforeWindow = 0.5f;

    protected GameQuestsManager Quests => quests;

    protected void StartLevel(ILevelChain chain, string level, string eventId = "")
    {
        if (State.Player.Energy.IsEnergyOver)
        {
            DialogsManager.GetWindowFSMLumoUI(LifesLumoUI.WindowName).Show();
            return;
        }
        int index = chain.Levels.TakeWhile(other => other != level).Count() + 1;
        quests.LeaveFor(quests.CreateMatchParam(new(level) { Stars = 0 }) with
        {
            Number = index,
            LevelIndex = index,
            QuestType = type,
            EventId = eventId,
            IsFamiliar = quests.IsPuzzleComplete(quests.Config.Puzzles[0].ID),
            ShowExitToTownButton = true,
            ShowPlayNextLevelButton = false,
        });
    }

    /// <summary>Books a visit to the board.</summary>
    protected static void Book(Match3Result result, Action<string> won, Action lost)
    {
        if (result is { UsedLives: > 0, FailedGames.Length: > 0 })
            lost();
        else
            foreach (LevelResult level in result.CompletedGames)
            {
                won(level.LevelId);
                new Reward(RewardName.dust, level.GameCurrencyCount).Give();
            }
    }

    /// <summary>Opens a window in the town after a level, unless that has taken the last life. Who left the game on the board comes back to his town, and to nothing else.</summary>
    protected void GoOnAfterLevel(Action next)
    {
        if (quests.M3State != Match3State.Match3Finished)
            return;
        Map.Instance!.Run(Stage.Current.Show(Act.LastLevel, () =>
        {
            if (State.Player.Energy.IsEnergyOver)
                DialogsManager.GetWindowFSMLumoUI(LifesLumoUI.WindowName).Show();
            else
                next();
        }, pause: PauseBeforeWindow));
    }

    /// <summary>Plays a dialogue, in a turn on the stage.</summary>
    /// <param name="view">What the player is shown before the first word.</param>
    protected IEnumerator<Wait> Speak(DialogDescription dialog, CameraDescription? view = null)
    {
        if (dialog.Dialog.Count > 0 && view is { Zoom: > 0 })
        {
            Map.Instance!.mapPanZoom.ZoomTo(view);
            yield return Wait.Seconds(view.Duration);
        }
        yield return Wait.For(CutSceneManager.Instance.Play(talk, dialog, showSkip: true));
    }

    /// <summary>People say what the player is to play for, and then its window opens.</summary>
    /// <param name="chain">The event or the round: who asks for it again hears it once.</param>
    /// <param name="said">Notes that he has heard it.</param>
    protected void Introduce(string chain, DialogDescription dialog, CameraDescription? view, Action said, Action open)
    {
        Map.Instance!.Run(Play());

        IEnumerator<Wait> Play()
        {
            using (Turn? turn = Stage.Current.AskOnce(chain))
            {
                if (turn is null)
                    yield break;
                yield return turn.Begin;
                yield return Wait.For(Speak(dialog, view));
            }
            said();
            State.Player.Save();
            open();
        }
    }
}
