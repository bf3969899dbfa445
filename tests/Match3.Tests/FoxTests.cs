/*
 * Tests the fox, which walks along its carpet by as many steps as it has been given. Stage turns a
 * map into a board, Walk adds steps directly and lets the board come to rest, and FoxCell finds
 * out where the fox stands now. The last two tests leave Walk aside and let paws give the steps,
 * once through a real match and once through ten tasks that end together.
 */
using MatchGame;
using Quarrowfall.Engine.Audio;
using Quarrowfall.Engine.Ui;
using static MatchGame.GameElementBase;

namespace Quarrowfall.Match3.Tests;

public class FoxTests
{
    /// <summary>
    /// A map of the carpet, with the fox (F), a chest (C), a box (B) and a paw that lies in the way (p) on it.
    /// </summary>
    private static BoardStage Stage(string map, string? chips = null)
    {
        // Rows gives the bottom row first, so that an index is a row number; for the drawing the
        // order is turned round again.
        string[] rows = TextBoard.Rows(map);
        (int Row, int Column, char Sign)[] cells = [.. rows.SelectMany(static (line, row) => line.Select((sign, column) => (row, column, sign)))];
        // Without chips the board is as large as the map and empty. Carpet lies below every sign
        // but the dot, so below the fox, the chest and the box too.
        BoardStage stage = new(BoardStage.Describe(chips ?? string.Join('/', rows.Reverse().Select(static row => new string('.', row.Length)))) with
        {
            m_FoxCarpets = [.. cells.Where(static cell => cell.Sign != '.').Select(static cell => new FoxCarpetCell { Row = cell.Row, Column = cell.Column })],
        });
        // An x is bare carpet. Elements are put on after the board is made and so take the place
        // of chips drawn there.
        foreach ((int row, int column, char sign) in cells)
            if (sign is not ('.' or 'x'))
                BoardStage.Put(row, column, new()
                {
                    m_type = sign switch { 'F' => ElementType.Fox, 'C' => ElementType.Chest, 'B' => ElementType.Granite, _ => ElementType.Paw },
                    m_colour = GameElementColor.Color.White,
                    m_Row = row,
                    m_Column = column,
                });
        return stage;
    }

    /// <summary>
    /// Returns the cell in which the fox ends after the given number of steps.
    /// </summary>
    private static (int Row, int Column) Walk(BoardStage stage, int steps)
    {
        GameElementFoxView fox = (GameElementFoxView)FoxCell.ElementView!;
        for (int i = 0; i < steps; i++)
            fox.AddStep();
        stage.Fall();
        // Steps that the fox can't use, as before a box, must be gone and not saved up. Only a fox
        // that has finished may have some left.
        Assert.Equal(0, fox.FoxFinished ? 0 : fox.StepCount);
        Assert.Empty(stage.Faults);
        return (FoxCell.CellModel.m_row, FoxCell.CellModel.m_column);
    }

    /// <summary>
    /// Searches anew at each use, since the fox changes cells, and fails unless there is exactly
    /// one.
    /// </summary>
    private static CellView FoxCell => Assert.Single(BoardStage.Board.FindCells(static cell => cell.Holds(ElementType.Fox)));

    /// <summary>
    /// At the corner in the second map the fox goes right, not up. In xFx it stops at the right end
    /// and doesn't turn back with its two spare steps. A box or a gap in the carpet stops it, and
    /// it halts on the cell of a chest with a step to spare.
    /// </summary>
    [Theory]
    [InlineData("Fxxx", 2, 0, 2)]
    [InlineData("xxx / x.x / Fxx", 1, 0, 1)]
    [InlineData("xxx / x.x / Fxx", 4, 2, 2)]
    [InlineData("xFx", 3, 0, 2)]
    [InlineData("FxBx", 3, 0, 1)]
    [InlineData(".x. / FBx", 2, 0, 0)]
    [InlineData("FxCx", 3, 0, 2)]
    [InlineData("F.x", 2, 0, 0)]
    public void AFoxFollowsItsCarpetAsFarAsItCan(string map, int steps, int row, int column)
    {
        using BoardStage stage = Stage(map);
        Assert.Equal((row, column), Walk(stage, steps));
    }

    [Fact]
    public void AFoxChangesPlacesWithWhatLiesInItsWayAndStaysWhereItFoundAChest()
    {
        using BoardStage stage = Stage("FpxCx");
        // One step takes the fox to the paw's cell and the paw to the one that the fox left.
        Assert.Equal((0, 1), Walk(stage, 1));
        Assert.True(BoardStage.Cell(0, 0).Holds(ElementType.Paw));
        Assert.Equal((0, 3), Walk(stage, 2));
        Assert.Empty(FoxesController.TraveledFoxes());
        // There is more carpet at (0, 4), but a fox that has reached its chest stays.
        Assert.Equal((0, 3), Walk(stage, 1));
    }

    /// <summary>Also when the match earns a charged charm, into which its other elements melt.</summary>
    [Theory]
    [InlineData("kgygy / g..kg / .kwgk")]
    [InlineData("kgygy / g..kw / .kwgk")]
    public void EveryMatchedPawGivesAStep(string chips)
    {
        using BoardStage stage = Stage("..... / .pp.. / Fxxxx", chips);
        // The swap brings this white chip down beside the two white paws. In the first drawing
        // that makes a line of three; in the second, w at (1, 4) makes it four.
        BoardStage.Put(2, 3, new() { m_type = ElementType.Color6, m_colour = GameElementColor.Color.White });
        MatchLogic.Instance.Turn(BoardStage.Cell(2, 3), BoardStage.Cell(1, 3));
        Assert.True(stage.Settle());
        // Two paws give two steps; the chips in the line give none.
        Assert.Equal((0, 2), (FoxCell.CellModel.m_row, FoxCell.CellModel.m_column));
        Assert.Contains(Sound.Played, static sound => sound.StartsWith("FlyToTargetSound", StringComparison.Ordinal));
        Assert.Empty(stage.Faults);
    }

    /// <summary>Each lights up the fox once. If they lit up each other's lights as well, these would soon be thousands.</summary>
    [Fact]
    public void TenPawsThatReachAFoxTogetherLightItUpTenTimes()
    {
        using BoardStage stage = Stage("Fpppppppppp");
        GameElementFoxView fox = (GameElementFoxView)FoxCell.ElementView!;
        // Counted before any light is added, as the measure for what one paw may add.
        int pictures = fox.Object.GetAllInChildren<Image>().Count;
        for (int column = 1; column <= 10; column++)
        {
            GameElementPawView paw = (GameElementPawView)BoardStage.Cell(0, column).ElementView!;
            // From the same spot the paws have the same way to go and arrive together.
            paw.Node.WorldPosition = BoardStage.Cell(0, 1).Node.WorldPosition;
            new KillPawElementTask(fox, paw, default).Run();
        }
        // Stops at the first frame with a step, and after 60 frames at the latest.
        for (int frame = 0; frame < 60 && fox.StepCount == 0; frame++)
            stage.Step(0.02);
        // Ten steps in that frame show that they came together. Each paw may add one set of the
        // fox's own pictures; copying the lights as well would double the number each time, to
        // 1024 sets after ten.
        Assert.Equal((10, 10 * pictures), (fox.StepCount, fox.Object.GetAllInChildren<Image>().Count - pictures));
    }
}
