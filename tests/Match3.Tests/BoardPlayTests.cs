/*
 * Drives a full board through moves, touches, blasts, a bonus pair and a shuffle, and checks that
 * it comes to rest in order. A test builds a BoardStage, starts something through MatchLogic, the
 * board or touch input, and calls Settle, which steps time until logic and tasks are idle.
 * AssertTidy then compares what is seen with what the cells hold. Some tests keep element views in
 * locals: a destroyed view compares equal to null, which tells whether a certain piece is gone.
 */
using System.Numerics;
using MatchGame;
using static MatchGame.GameElementBase;
using static MatchGame.GameElementSuper;

namespace Quarrowfall.Match3.Tests;

/// <summary>Plays the real board, with all its animations.</summary>
public class BoardPlayTests
{
    /// <summary>
    /// Nine rows of twelve, top row first. The # signs leave 103 cells, and as the top row has
    /// holes in columns 0, 1, 10 and 11, refills get no generators there.
    /// </summary>
    private const string Level = """
        ##grkwbygr## / #kgybkrwgykb / rbykggbwrykb / wgbrywkygbwg / krwybgrkwrgw / ykgwrgbykwyr / bwrkygrkwbgy / rgbwkybgrwyk / gbwyrkgbykrw
        """;

    private static readonly TargetDescription ManyRed = new() { m_type = TargetBase.Type.Color6, m_color = GameElementColor.Color.Red, m_quantity = 500 };

    /// <summary>Everything has come to rest where the rules have put it, and nothing of the effects is left.</summary>
    private static void AssertTidy(BoardStage stage)
    {
        // Settle waits for logic and tasks alone, so effects get two more seconds to end.
        stage.Run(2);
        foreach (CellView cell in BoardStage.Board.FindCells(static cell => !cell.IsCellEmpty))
        {
            GameElementBaseView view = cell.ElementView!;
            Assert.True(Vector3.Distance(view.Node.WorldPosition, cell.Node.WorldPosition) < 0.001f, $"{view} lies beside {cell}");
            Assert.True(Vector3.Distance(view.m_Background.Node.WorldPosition, cell.Node.WorldPosition) < 0.001f, $"{view} is seen beside {cell}");
            Assert.True(view.Node.LocalScale == Vector3.One && view.m_Background.Alpha == 1, $"{view} in {cell} isn't whole");
            Assert.Equal(0, view.PlayEffectCount);
            Assert.Empty(cell.VisualStates);
            Assert.False(cell.IsPlaying);
        }
        // Hidden views count too: a piece left behind in the scene makes this number too high.
        Assert.Equal(BoardStage.Board.FindCells(static cell => !cell.IsCellEmpty).Count,
            UiController.Instance.Object.GetAllInChildren<GameElementBaseView>(includeInactive: true).Count);
        Assert.Empty(stage.Faults);
    }

    [Fact]
    public void ManyMovesLeaveATidyBoard()
    {
        using BoardStage stage = new(Level, refills: true, ManyRed);
        TargetBase target = GameControllerBase.TargetController.Targets[0];
        // 25 moves stay within the 30 turns that BoardStage gives the level; a board without a
        // move ends the loop sooner.
        for (int move = 0; move < 25; move++)
        {
            if (MatchHelperController.FindMove() is not { } next)
                break;
            MatchLogic.Instance.Turn(next.PossibleCell, next.MissingCell);
            Assert.True(stage.Settle(), $"move {move} never ends: {string.Join(", ", GameControllerBase.TaskManager.GetRunTaskNames() ?? [])}");
        }
        AssertTidy(stage);
        Assert.True(target.CountLogic > 0);
        // Read after AssertTidy, whose two extra seconds give the shown count time to catch up.
        Assert.Equal(target.CountLogic, target.CountView);
    }

    [Fact]
    public void AMoveWithoutAMatchGoesBack()
    {
        using BoardStage stage = new(Level);
        GameElementBaseView first = BoardStage.Cell(4, 5).ElementView!, second = BoardStage.Cell(4, 6).ElementView!;
        MatchLogic.Instance.Turn(BoardStage.Cell(4, 5), BoardStage.Cell(4, 6));
        // Turn only starts the swap: the cell keeps its piece at first, holds the other one 0.25
        // seconds later, and has its own back once the board rests.
        Assert.True(BoardStage.Cell(4, 5).ElementView == first);
        stage.Run(0.25);
        Assert.True(BoardStage.Cell(4, 5).ElementView == second);
        Assert.True(stage.Settle());
        Assert.True(BoardStage.Cell(4, 5).ElementView == first);
        AssertTidy(stage);
    }

    [Fact]
    public void AFingerPullsTapsAndHoldsElements()
    {
        using BoardStage stage = new(Level, refills: true, ManyRed);

        // Held, a super element shows what it would hit; tapped twice, it goes off.
        CellView middle = BoardStage.Cell(4, 5);
        GameElementBaseView super = BoardStage.Put(4, 5, new() { m_type = ElementType.Super, m_SuperType = SuperElementType.FireRing });
        int CountMarks() => UiController.Instance.m_ExplosionArea.Node.Children.Count(static mark => mark.Object is { Name: "BlastMarker", IsActive: true });
        // The marks come between 0.1 and 0.2 seconds of holding, and their number, 20, is the
        // reach that BlastTests expects of a FireRingView from this cell.
        stage.Press(middle, 0.1);
        Assert.Equal(0, CountMarks());
        stage.Run(0.1);
        Assert.Equal(20, CountMarks());
        stage.Release(middle);
        // The release before this ended the first tap, so this press and release are the second.
        stage.Press(middle);
        stage.Release(middle);
        Assert.Equal(0, CountMarks());
        Assert.True(stage.Settle());
        stage.Run(1);
        Assert.True(super == null);

        PossibleMatch move = MatchHelperController.FindMove()!;
        GameElementBaseView? pulled = move.PossibleCell.ElementView;
        stage.Press(move.PossibleCell);
        // Release moves the finger to the given cell before lifting it, so naming another cell
        // than the pressed one makes this a pull.
        stage.Release(move.MissingCell);
        Assert.True(stage.Settle());
        stage.Run(1);
        Assert.True(pulled == null);

        // Looked up anew, since the pull has changed the board.
        move = MatchHelperController.FindMove()!;
        GameElementBaseView? tapped = move.PossibleCell.ElementView;
        foreach (CellView cell in (CellView[])[move.PossibleCell, move.MissingCell])
        {
            stage.Press(cell);
            stage.Release(cell);
        }
        Assert.True(stage.Settle());
        stage.Run(1);
        Assert.True(tapped == null);
        AssertTidy(stage);
    }

    /// <summary>Every kind sets off every other one in its reach, in the middle and in a corner.</summary>
    [Theory]
    [InlineData(4, 5)]
    [InlineData(0, 0)]
    [InlineData(6, 11)]
    public void SuperElementsSetEachOtherOff(int row, int column)
    {
        // The last of these kinds also serves as the struck neighbour in all rounds.
        SuperElementType[] kinds = [.. Enum.GetValues<SuperElementType>().Where(static kind => kind is not (SuperElementType.None or SuperElementType.TwoStarBonus))];
        using BoardStage stage = new(Level, refills: true);
        foreach (SuperElementType kind in kinds)
        {
            // The neighbour is on the right, but on the left for column 11, the board's last: (6,
            // 11) gets (6, 10).
            GameElementBaseView struck = BoardStage.Put(row, column == 11 ? column - 1 : column + 1, new() { m_type = ElementType.Super, m_SuperType = kinds[^1] });
            BoardStage.Put(row, column, new() { m_type = ElementType.Super, m_SuperType = kind });
            MatchLogic.Instance.DoubleClickCell(BoardStage.Cell(row, column));
            Assert.True(stage.Settle(), $"{kind} never ends: {string.Join(", ", GameControllerBase.TaskManager.GetRunTaskNames() ?? [])}");
            stage.Run(1);
            Assert.True(struck == null, $"{kind} leaves its neighbour");
        }
        AssertTidy(stage);
    }

    [Fact]
    public void TwoBonusStarsClearTheBoard()
    {
        using BoardStage stage = new(Level, refills: true);
        BoardStage.Put(4, 5, new() { m_type = ElementType.StarBonus });
        BoardStage.Put(4, 6, new() { m_type = ElementType.StarBonus });
        BoardStage.Put(0, 0, new() { m_type = ElementType.Super, m_SuperType = SuperElementType.FireRing });
        // Taken after the three Puts, so the stars and the ring in the far corner must go as well;
        // refills are new views and aren't in the list.
        GameElementBaseView[] old = [.. BoardStage.Board.FindCells(static cell => !cell.IsCellEmpty).Select(static cell => cell.ElementView!)];
        MatchLogic.Instance.Turn(BoardStage.Cell(4, 5), BoardStage.Cell(4, 6));
        Assert.True(stage.Settle());
        AssertTidy(stage);
        Assert.All(old, static view => Assert.True(view == null));
    }

    [Fact]
    public void AShuffleFadesEveryElementToItsNewCell()
    {
        using BoardStage stage = new(Level);
        GameElementBaseView[] before = [.. BoardStage.Board.FindCells(static cell => !cell.IsCellEmpty).Select(static cell => cell.ElementView!)];
        BoardStage.Board.StartShuffleField(arrangesMove: false, MatchLogic.Instance.StartFallElements);
        Assert.True(stage.Settle());
        AssertTidy(stage);
        // Zip pairs by position, which fits cell to cell while the same cells are filled before
        // and after; one changed piece is enough.
        Assert.Contains(BoardStage.Board.FindCells(static cell => !cell.IsCellEmpty).Zip(before), static pair => pair.First.ElementView != pair.Second);
    }
}
