/*
 * Makes one move on a board written as text, lets the board settle and compares the drawing or
 * what is left on it. Places are row and column, with row 0 at the bottom, while the text begins
 * with the top row. MatchLogic.Instance.Turn starts the move and stage.Settle has to report rest
 * before anything is read, because falling and further matches go on after the call. Further tests
 * put in elements that have no letter, or disturb the effects while they run.
 */
using MatchGame;

namespace Quarrowfall.Match3.Tests;

/// <summary>A small board, a move, and the board that results. Nothing is refilled, so that every cell can be followed.</summary>
public class TurnTests
{
    /// <summary>
    /// In the first case the g at 0,2 and the r at 1,2 change places; the bottom row is then rrr
    /// and goes, and bgg and ykw sink by one row. Elements also slide sideways into gaps, as in the
    /// last case, where a k and a g end in the emptied middle column. Matches that follow from
    /// falling belong to the same turn, so the count stays 1.
    /// </summary>
    [Theory]
    [InlineData("a match goes and what stood above it falls", "ykw / bgr / rrg", "0,2 1,2", 1, "... / ykw / bgg")]
    [InlineData("a move without a match goes back and costs nothing", "ykw / bgr / rrg", "2,0 2,1", 0, "ykw / bgr / rrg")]
    [InlineData("matches at both ends are one turn", "rrb / bbr", "0,2 1,2", 1, "... / ...")]
    [InlineData("four in a row leave lightning where the element came in", "gbgbg / rbrrb / yrygy", "0,1 1,1", 1, ".b..g / gHgbb / ybygy")]
    [InlineData("five in a column leave the great one", "r# / r# / br / r# / r#", "2,1 2,0", 1, ".# / .# / .. / b# / I#")]
    [InlineData("a chip moves into a free cell", "r..r / gr.g", "0,1 0,2", 0, "r..r / gr.g")]
    [InlineData("what falls can match again", "..g. / ..br / ..rk / ggry", "2,2 2,3", 1, ".... / .... / ...k / ..by")]
    [InlineData("a super element goes off in any swap", "ykwky / bgHgb / ywkwy", "1,2 1,3", 1, "yk... / bgw.. / ywkyy")]
    [InlineData("a star takes all elements of the colour that it meets", "yk*ky / bgrgb / ywrwy", "2,2 1,2", 1, "y...y / bgkkb / ywgwy")]
    public void AMove(string what, string before, string move, int turns, string after)
    {
        using BoardStage stage = new(before);
        // Splitting at blanks and commas gives four numbers: row and column of the first cell,
        // then of the second.
        int[] places = [.. move.Split(' ', ',').Select(int.Parse)];
        MatchLogic.Instance.Turn(BoardStage.Cell(places[0], places[1]), BoardStage.Cell(places[2], places[3]));
        Assert.True(stage.Settle(), what);
        Assert.Equal(after, BoardStage.Draw());
        Assert.Equal(turns, GameControllerBase.Instance.CurrentTurn);
        Assert.Empty(stage.Faults);
    }

    [Fact]
    public void TwoStarsClearTheBoardAndAreCountedOut()
    {
        using BoardStage stage = new("yk**k / bgrgb");
        MatchLogic.Instance.Turn(BoardStage.Cell(1, 2), BoardStage.Cell(1, 3));
        Assert.True(stage.Settle());
        Assert.Equal("..... / .....", BoardStage.Draw());
        // The statistics are kept apart from the cells, so an empty drawing alone would not show
        // that they were counted down.
        Assert.All((Dictionary<string, int>)BoardStage.Board.Stats.AllStats["OnField"], static kind => Assert.Equal(0, kind.Value));
    }

    /// <summary>The move that matches the last greens leaves the star nothing to strike.</summary>
    [Fact]
    public void AStarWithoutATargetWaitsForAnother()
    {
        using BoardStage stage = new("kg*yk / ykgwy / bwgwb");
        // The g goes to the top of the middle column and completes three greens, which are all
        // there are. The star meets green and finds none left.
        MatchLogic.Instance.Turn(BoardStage.Cell(2, 1), BoardStage.Cell(2, 2));
        Assert.True(stage.Settle());
        // The star may have moved while the board settled, so it is looked up and not expected in
        // a fixed cell.
        CellView star = BoardStage.Board.FindCells(static cell => cell.Holds(GameElementBase.ElementType.StarBonus)).Single();
        // A blast that hits the star when there is nothing to aim at must not use it up.
        star.EmptyCell(KillBy.Super, false);
        Assert.True(star.Holds(GameElementBase.ElementType.StarBonus));
    }

    /// <summary>The machine sleeps while the star's sparks fly; or they never arrive.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void AStarHitsItsTargetsWhateverHappensToItsSparks(bool areLost)
    {
        using BoardStage stage = new("yk*ky / bgrgb / ywrwy");
        MatchLogic.Instance.Turn(BoardStage.Cell(2, 2), BoardStage.Cell(1, 2));
        stage.Run(0.5);
        // Stopping the routines loses the sparks in flight; the other way passes a long time in
        // one step. Either must end in the board that the same move gives in AMove, but a loss has
        // to be reported as a fault.
        if (areLost)
            GameControllerBase.EffectManager.StopRoutines();
        else
            stage.Step(10);
        Assert.True(stage.Settle(40));
        Assert.Equal("y...y / bgkkb / ywgwy", BoardStage.Draw());
        Assert.Equal(areLost, stage.Faults.Count > 0);
    }

    /// <summary>A tin opens and a bee stays where they were moved; the reward of four in a row comes beside them.</summary>
    [Theory]
    [InlineData(GameElementBase.ElementType.SecretsBox)]
    [InlineData(GameElementBase.ElementType.Bee)]
    public void AMatchEarnsItsSuperElementWhateverWasMoved(GameElementBase.ElementType moved)
    {
        using BoardStage stage = new("gbrk / rrkr");
        // One description serves both kinds, so red is given as the element's colour and as the
        // container's. Moved down to row 0, it completes four reds in a row.
        BoardStage.Put(1, 2, new() { m_type = moved, m_colour = GameElementColor.Color.Red, m_containerColour = GameElementColor.Color.Red, m_storedType = GameElementBase.ElementType.Stone });
        MatchLogic.Instance.Turn(BoardStage.Cell(1, 2), BoardStage.Cell(0, 2));
        Assert.True(stage.Settle());
        Assert.Single(SuperCells.CalculateSuperCells());
        Assert.Empty(stage.Faults);
    }

    /// <summary>The rings come out of matched tins while the blast that the same move has fired hits them.</summary>
    [Fact]
    public void ANewSuperElementTakesNothingAwayFromARunningBlast()
    {
        using BoardStage stage = new("gbHrEbb / ryggVgg / bbVHgyg / yrybkrg");
        // Both tins are green and lie in row 2. The g that comes up from row 1 joins them to a run
        // of five, columns 2 to 6, while the V it changes places with goes off in row 1.
        foreach (int column in (int[])[2, 5])
            BoardStage.Put(2, column, new()
            {
                m_type = GameElementBase.ElementType.SecretsBox, m_containerColour = GameElementColor.Color.Green,
                m_storedType = GameElementBase.ElementType.Super, m_SuperType = GameElementSuper.SuperElementType.FireRing,
            });
        MatchLogic.Instance.Turn(BoardStage.Cell(1, 4), BoardStage.Cell(2, 4));
        Assert.True(stage.Settle(), "the board never rests");
        Assert.Empty(stage.Faults);
    }
}
