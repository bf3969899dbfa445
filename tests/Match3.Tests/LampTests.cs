using System.Numerics;
using MatchGame;
using static MatchGame.GameElementBase;
using static MatchGame.GameElementLamp;

namespace Quarrowfall.Match3.Tests;

public class LampTests
{
    private static readonly TargetDescription TwoLightStars = new() { m_type = TargetBase.Type.LightStar, m_quantity = 2 };

    private static BoardStage Stage(string board, int lightStars, params TargetDescription[] targets)
    {
        GameFieldDescription level = BoardStage.Describe(board, refills: false, targets);
        BoardStage stage = new(level with { m_levelSettings = level.m_levelSettings! with { m_LightStarsCount = lightStars } });
        BoardStage.Put(0, 0, new() { m_type = ElementType.Lamp });
        return stage;
    }

    /// <summary>Hits the lamp, lets the turn end, and says which elements are lit up.</summary>
    private static List<CellView> Charge(BoardStage stage, int hits)
    {
        for (int i = 0; i < hits; i++)
            BoardStage.Cell(0, 0).EmptyCell(KillBy.Super, false);
        stage.Fall();
        return BoardStage.Board.FindCells(static cell => !cell.IsCellEmpty && cell.ElementView.LigthStartView != null);
    }

    [Theory]
    [InlineData(2, 2, 0, LampGrades.SecondGrade)]
    [InlineData(3, 2, 2, LampGrades.StartGrade)]
    [InlineData(5, 2, 2, LampGrades.SecondGrade)]
    [InlineData(8, 2, 4, LampGrades.SecondGrade)]
    [InlineData(3, 50, 7, LampGrades.StartGrade)]
    public void EveryThirdHitLightsUpElementsThatWereDark(int hits, int lightStars, int lit, LampGrades grade)
    {
        using BoardStage stage = Stage("gkyb / .gyb", lightStars);
        Assert.Equal(lit, Charge(stage, hits).Count);
        Assert.Equal(grade, ((GameElementLamp)BoardStage.Cell(0, 0).ElementView!.ElementModel).CurrentGrade);

        // Neither its suns nor the tremor of the last hit leave a mark on the lamp.
        stage.Run(0.5);
        Assert.Equal(Vector3.One, BoardStage.Cell(0, 0).ElementView!.Node.LocalScale);
        Assert.Empty(stage.Faults);
    }

    [Fact]
    public void LightStarsOfDestroyedElementsFlyToTheirTargetUntilItHasEnough()
    {
        using BoardStage stage = Stage("gkyb / .gyb", 7, TwoLightStars);
        TargetBase target = GameControllerBase.TargetController.Targets[0];
        BoardStage.Put(1, 3, new() { m_type = ElementType.SecretsBox, m_containerColour = GameElementColor.Color.Red });
        List<CellView> lit = Charge(stage, 3);
        int count = 0;
        foreach (CellView cell in lit.OrderByDescending(static cell => cell.Holds(ElementType.SecretsBox)).Take(3))
        {
            cell.EmptyCell(KillBy.Super, false);
            GameControllerBase.TaskManager.ProcessTask(null);
            count = Math.Min(count + 1, 2);
            Assert.Equal(count, target.CountLogic);
            stage.Run(2);
            Assert.Equal(count, target.CountView);
        }
        Assert.Empty(stage.Faults);
    }

    [Fact]
    public void SunsThatNeverArriveLeaveNoMark()
    {
        using BoardStage stage = Stage("gkyb / .gyb", 7);
        for (int i = 0; i < 3; i++)
            BoardStage.Cell(0, 0).EmptyCell(KillBy.Super, false);
        GameControllerBase.TaskManager.ProcessTask(null);
        stage.Run(2);
        Assert.True(GameControllerBase.LampsController.FlySuns());
        GameControllerBase.TaskManager.ProcessTask(null);
        stage.Run(0.1);
        GameControllerBase.TaskManager.ForceClean();
        BoardStage.Cell(0, 1).EmptyCell(KillBy.Super, false);
        stage.Run(2);
        Assert.Empty(stage.Faults);
    }
}
