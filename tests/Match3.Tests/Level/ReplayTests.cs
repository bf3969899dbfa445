using MatchGame;
using Quarrowfall.Engine.Hosting;
using Quarrowfall.Kit.Windows;

namespace Quarrowfall.Match3.Tests.Level;

public sealed class ReplayTests : IDisposable
{
    private readonly LevelStage stage = new();

    public ReplayTests() => ReplayManager.StartRecord();

    public void Dispose()
    {
        ReplayManager.StopReplay();
        ReplayManager.StopRecord();
        stage.Dispose();
    }

    private static string Outcome => $"{BoardStage.Draw()}, {GameControllerBase.ScoreController.Points} points, {LevelStage.Level.TurnsLeftLogic} turns, "
        + $"{GameControllerBase.TargetController.Targets[0].CountLogic} red";

    /// <summary>Boosters, moves, the hammer and bought turns: all of it happens again.</summary>
    [Fact]
    public void ARecordedLevelComesToTheSameBoardAndPoints()
    {
        LevelStage.Player.SetStartingBonusCount(0, 1);
        LevelStage.Player.SetStartingBonusCount(2, 1);
        LevelStage.Player.BombBonusCount = 1;
        stage.Open();
        stage.Press("lightnings");
        stage.Press("blast");
        stage.Press("play");
        stage.Settle();
        for (int i = 0; i < 4; i++)
            stage.Move();
        GameControllerBase.BonusController.m_bonuses[0].Activate();
        GameControllerBase.BonusController.SelectCell(BoardStage.Cell(0, 3));
        stage.Run(3);
        stage.Settle();
        CellView super = SuperCells.CalculateSuperCells()[0];
        MatchLogic.Instance.DoubleClickCell(super);
        stage.Settle();
        LevelStage.Level.BuyTurns(5);
        stage.Move();
        string outcome = Outcome;
        Assert.DoesNotContain(" 0 points", outcome);

        Replay replay = Replay.Read(ReplayManager.GetLevelHash()!)!;
        Assert.Equal([true, false, true], replay.startBonuses);
        Assert.True(ReplayManager.Play(replay));
        for (int i = 0; i < 200 && ReplayManager.Playing is not null; i++)
            stage.Run(0.5);
        stage.Settle();
        Assert.Equal(outcome, Outcome);
        Assert.Equal(0, LevelStage.Player.BombBonusCount);
        Assert.Empty(stage.Faults);
    }

    [Fact]
    public void ARecordIsKeptUnderItsLevelsNameAndPlayedOnlyOnThatLevel()
    {
        Clipboard.Text = "an older record";
        Assert.Equal((null, ""), (ReplayManager.CopyLevelHistory(), Clipboard.Text));
        stage.Open();
        string file = ReplayManager.CopyLevelHistory()!;
        Assert.Equal($"{LevelStage.Name}.json", Path.GetFileName(file));
        Assert.Equal(File.ReadAllText(file), Clipboard.Text);
        Replay replay = Replay.Read(Clipboard.Text)!;
        Assert.False(ReplayManager.Play(replay with { checksum = "of another file" }));
        Assert.Null(Replay.Read("{\"seed\": \"none\"}"));
        Assert.Equal(3, Replay.Read("""{"seed":7,"checksum":"","level":"old","turns":[]}""")!.startBonuses.Length);
    }

    /// <summary>A hammer before the first move has the turn end once more, without boosters to place.</summary>
    [Fact]
    public void ExchangesAndBoostersAreRecordedWhateverComesFirst()
    {
        LevelStage.Player.SetStartingBonusCount(0, 1);
        stage.Open();
        stage.Press("lightnings");
        stage.Press("play");
        stage.Settle();
        MatchLogic.Instance.Exchange(BoardStage.Cell(0, 0), BoardStage.Cell(5, 6));
        stage.Settle();
        stage.Move();
        string outcome = Outcome;
        Replay replay = Replay.Read(ReplayManager.GetLevelHash()!)!;
        Assert.Equal([true, false, false], replay.startBonuses);
        PlayBack(replay);
        Assert.Equal((null, outcome), (ReplayManager.Problem, Outcome));
    }

    [Fact]
    public void AnExchangeWithAnEmptyCellIsPlayedAgain()
    {
        stage.Begin();
        Replay replay = Replay.Read(ReplayManager.GetLevelHash()!)!;
        replay.turns.Add(new() { type = TurnInfo.TurnType.Exchange, row1 = 0, column1 = 0, row2 = 0, column2 = 1 });
        TestAdapter.OnStartGameAction += Empty;
        PlayBack(replay);
        TestAdapter.OnStartGameAction -= Empty;
        Assert.Null(ReplayManager.Problem);

        static void Empty() => BoardStage.Cell(0, 1).ElementView = null;
    }

    /// <summary>The record of a won level is complete while its reward is shown, and nobody could watch it behind that.</summary>
    [Fact]
    public void TheRewardMakesWayForTheRecord()
    {
        stage.Begin();
        stage.Move();
        Replay replay = Replay.Read(ReplayManager.GetLevelHash()!)!;
        GameControllerBase.TargetController.ForceCompleteTargets();
        stage.WaitFor("SarvikM3GameCompleteWindow");
        stage.Press("continue");
        stage.WaitFor("SarvikM3RewardGameWindow");
        PlayBack(replay);
        Assert.Equal((null, GameController.GameState.Playing), (DialogsManager.GetActiveWindow(), LevelStage.Level.State));
    }

    [Fact]
    public void ARecordThatCantBePlayedEndsWithAWord()
    {
        stage.Begin();
        Replay replay = Replay.Read(ReplayManager.GetLevelHash()!)!;
        replay.turns.Add(new() { type = TurnInfo.TurnType.Swap, row1 = 0, column1 = 0, row2 = 0, column2 = 1 });
        PlayBack(replay);
        Assert.Contains("makes nothing", ReplayManager.Problem);
    }

    /// <summary>The cells aren't there, or there is nothing in them.</summary>
    [Theory]
    [InlineData(TurnInfo.TurnType.Swap, -1)]
    [InlineData(TurnInfo.TurnType.Exchange, 99)]
    [InlineData(TurnInfo.TurnType.BombActiviate, 99)]
    [InlineData(TurnInfo.TurnType.Swap, 0)]
    public void ADamagedRecordIsRefused(TurnInfo.TurnType type, int row)
    {
        stage.Begin();
        Replay replay = Replay.Read(ReplayManager.GetLevelHash()!)!;
        replay.turns.Add(new() { type = type, row1 = row, column1 = 0, row2 = 0, column2 = 1 });
        Assert.True(ReplayManager.Play(replay));
        if (row == 0)
            TestAdapter.OnStartGameAction += static () => BoardStage.Cell(0, 0).ElementView = null;
        for (int i = 0; i < 200 && ReplayManager.Playing is not null; i++)
            stage.Run(0.5);
        Assert.Contains("nobody can do", ReplayManager.Problem);
        Assert.Single(stage.Faults);
    }

    private void PlayBack(Replay replay)
    {
        Assert.True(ReplayManager.Play(replay));
        for (int i = 0; i < 200 && ReplayManager.Playing is not null; i++)
            stage.Run(0.5);
        Assert.Null(ReplayManager.Playing);
        Assert.Equal(LevelStage.Name, UiController.Instance.m_currentLevel.Text);
        stage.Settle();
    }
}
