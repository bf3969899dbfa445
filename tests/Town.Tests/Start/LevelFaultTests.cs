using Game;
using MatchGame;
using Quarrowfall.Engine.Ui;
using Quarrowfall.Kit.Windows;
using Quarrowfall.Player.Reports;

namespace Quarrowfall.Town.Tests.Start;

/// <summary>Whatever fails on the way through a level, the player gets away from it.</summary>
public sealed class LevelFaultTests : PlayedGame
{
    /// <summary>Pressed as soon as they can be.</summary>
    private static readonly string[] Buttons = ["play", "give_up", "continue", "skip", "town"];

    /// <summary>What was won before stays won.</summary>
    [Theory]

    // On the way into a level, and out of a lost one.
    [InlineData(false, "M3GameTaskWindow", "StartGame", "the wait for the end", "SarvikM3GameLostWindow", "FailGame_0", "LostLiveWindow")]

    // Of a won one.
    [InlineData(true, "ExitWindow", "CompleteTargets", "SarvikM3GameCompleteWindow", "M3SkipMagicTimeWindow", "magic time", "FinishGame", "SarvikM3RewardGameWindow", "M3LocalPushWindow")]
    public void TheTownOpensAndTheLifeIsBack(bool isWon, params string[] steps)
    {
        StartAfterStory();
        int lives = State.Player.Energy.GetCurrentEnergy();
        foreach (string step in steps)
        {
            int stars = State.Player.QuestStars;
            GameController.InitFromTown(new("loc00q08_1") { QuestType = QuestType.PlayLine, Number = 30, Stars = 1 });
            Action? mend = null;
            TestAdapter.OnLevelInitAction = () => mend = Break(step);
            Main.Instance.synchronizer.SwitchToMatch3();
            Host.Run(1);
            PlayThrough(isWon, step);
            mend!();
            OpenTown.WaitFor(Host);
            Assert.True(Failures.Count > 0, $"{step} hasn't failed.");
            Failures.Clear();
            Assert.Equal((step, lives, isWon), (step, State.Player.Energy.GetCurrentEnergy(), State.Player.QuestStars > stars));
        }
    }

    private void PlayThrough(bool isWon, string step)
    {
        bool hasMoved = false;
        for (double left = 60; GameController.IsActiceMatchGame; left -= 0.5)
        {
            Assert.True(left > 0, $"{step}: the player never gets off the board.");
            Host.Run(0.5);
            if (hasMoved || GameControllerBase.Instance.State != GameController.GameState.Playing)
            {
                Button? button = DialogsManager.WindowsLgui.GetAllInChildren<Button>().Find(static one => Buttons.Contains(one.Object.Name));
                if (button != null)
                    button.Press();
            }
            else
            {
                hasMoved = true;
                GameControllerBase.Instance.MakeTurn();
                if (isWon)
                    GameControllerBase.Instance.ForceWinMatchGame();
                else
                    GameControllerBase.Instance.ClearTurns();
            }
        }
    }

    /// <summary>Has one step of the level fail. The answer mends what outlasts the level.</summary>
    private static Action Break(string step)
    {
        void Fail() => throw new InvalidOperationException($"{step} fails");
        void FailToReport(string line)
        {
            if (line.Contains($"\"{step}\"") && line.Contains("Match3Events"))
                Fail();
        }

        switch (step)
        {
            case "the wait for the end":
                Action spoil = static () => GameControllerBase.TargetController.Targets.Add(null!);
                TestAdapter.OnStartGameAction += spoil;
                return () => TestAdapter.OnStartGameAction -= spoil;
            case "magic time":
                TestAdapter.OnLevelCompliteAction += Fail;
                return () => TestAdapter.OnLevelCompliteAction -= Fail;
            case "ExitWindow":
                // Still open when the win has been stored.
                DialogsManager.GetWindowFSMLumoUI(step).OnStartHideWindow += Fail;
                TestAdapter.OnStartGameAction += ShowPause;
                return static () => TestAdapter.OnStartGameAction -= ShowPause;
            case string window when window.EndsWith("Window", StringComparison.Ordinal):
                DialogsManager.GetWindowFSMLumoUI(window, window == "LostLiveWindow" ? "" : "Match3/").OnStartShowWindow += Fail;
                return static () => { };
            default:
                ReportFile.Reported += FailToReport;
                return () => ReportFile.Reported -= FailToReport;
        }
    }

    private static void ShowPause() => DialogsManager.GetWindowFSMLumoUI("ExitWindow").Show();
}
