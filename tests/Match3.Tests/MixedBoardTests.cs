using System.Numerics;
using MatchGame;
using static MatchGame.GameElementBase;

namespace Quarrowfall.Match3.Tests;

/// <summary>Plays boards on which everything meets everything. Whatever happens, the board must come to rest, with all its elements whole and in their places.</summary>
public class MixedBoardTests
{
    private const int Moves = 20;

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    [InlineData(4)]
    [InlineData(15)]
    public void EveryBoardComesToRest(int seed)
    {
        Random random = new(seed);
        GameFieldDescription level = new RandomLevel(seed).Create();
        Assert.Null(new LevelCheck(level).FindProblem());
        using BoardStage stage = new(level);
        for (int move = 0; move < Moves; move++)
        {
            string what = Act(random);
            Assert.True(stage.Settle(30), $"{what} never ends: {string.Join(", ", GameControllerBase.TaskManager.GetRunTaskNames() ?? [])}");
            Assert.True(stage.Faults.Count == 0, $"{what}: {string.Join('\n', stage.Faults)}");
        }
        GameControllerBase.MatchHelperController.Stop();
        stage.Run(2);
        List<CellView> cells = BoardStage.Board.FindCells(static cell => !cell.IsCellEmpty);
        foreach (CellView cell in cells.Where(static cell => !cell.Holds(ElementType.Gift)))
        {
            GameElementBaseView view = cell.ElementView!;
            Assert.True(Vector3.Distance(view.Node.WorldPosition, cell.Node.WorldPosition) < 0.001f, $"{view} lies beside {cell}");
            Assert.True(view.Object.IsActiveInScene && view.Node.LocalScale == Vector3.One && view.PlayEffectCount == 0, $"{view} isn't whole");
            Assert.True(cell.VisualStates.Count == 0 && !cell.IsPlaying, $"{cell} still plays");
        }

        AssertCounted();

        // What sand or ice holds is hidden, or lies in it.
        Assert.DoesNotContain(UiController.Instance.Object.GetAllInChildren<GameElementBaseView>(includeInactive: true), view =>
            view.Node.LocalScale != Vector3.Zero && !cells.Exists(cell => view.Node.IsChildOf(cell.ElementView!.Node)));
    }

    /// <summary>
    /// The board's statistics know what stands on it, in ice and sand too. What a clock only shows isn't there yet, and who of a crowd has woken counts no more.
    /// </summary>
    private static void AssertCounted()
    {
        Dictionary<string, int> counted = (Dictionary<string, int>)BoardStage.Board.Stats.AllStats["OnField"];
        IEnumerable<GameElementBaseView> standing = UiController.Instance.Object.GetAllInChildren<GameElementBaseView>(includeInactive: true)
            .Where(static view => view.ElementModel is not null and not GameElementCrowd { Level: GameElementCrowd.CrowdLevels.Level_Destroy }
                && view.Node.Parent!.Object.GetInParents<GameElementClockView>() == null);
        Assert.Equal(standing.CountBy(static view => view.ElementModel.StatisticsKey).Select(static kind => $"{kind.Key} {kind.Value}").Order(),
            counted.Where(static kind => kind.Value != 0 && !kind.Key.StartsWith("Carpet") && !kind.Key.StartsWith("Chain") && !kind.Key.StartsWith("Fence"))
                .Select(static kind => $"{kind.Key} {kind.Value}").Order());
    }

    /// <summary>The hammer, a super element, or the move that the hint would show.</summary>
    private static string Act(Random random)
    {
        CellView cell = BoardStage.Cell(random.Next(GameConfig.m_MaxFieldHeight), random.Next(GameConfig.m_MaxFieldWidth));
        if (random.Next(4) == 0 && !cell.IsCellEmpty && cell.ElementView.ElementModel.IsHammerDestroy())
        {
            string what = $"the hammer on {cell.ElementView}";
            MatchLogic.Instance.BombActivate(cell);
            return what;
        }
        if (random.Next(3) == 0 && SuperCells.CalculateSuperCells() is [var super, ..])
        {
            string what = $"{super.ElementView}";
            MatchLogic.Instance.DoubleClickCell(super);
            return what;
        }
        if (MatchHelperController.FindMove() is { } move)
            MatchLogic.Instance.Turn(move.PossibleCell, move.MissingCell);
        return "a move";
    }
}
