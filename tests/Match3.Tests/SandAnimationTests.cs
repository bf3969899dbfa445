using MatchGame;
using static MatchGame.SandAnimationController.AnimationType;

namespace Quarrowfall.Match3.Tests;

public class SandAnimationTests
{
    /// <summary>Sand (s) around the cell in the middle, on some boards with a fence to its right.</summary>
    [Theory]
    [InlineData("... / ... / ss.", false, SandUp1)]
    [InlineData(".s. / ... / .s.", false, SandDown4)]
    [InlineData("s.. / s.. / s..", false, SandRight2)]
    [InlineData("... / s.. / sss", false, SandUr3)]
    [InlineData("... / s.. / .s.", false, None)]
    [InlineData("sss / s.s / ...", false, SandDownFill4)]
    [InlineData("sss / s.s / ...", true, SandDr1)]
    [InlineData("sss / s.s / sss", false, SandFullFill)]
    [InlineData("sss / s.s / ss.", false, None)]
    public void TheSandAroundDecides(string sand, bool hasFence, SandAnimationController.AnimationType expected)
    {
        string[] rows = TextBoard.Rows(sand);
        using BoardStage stage = new(BoardStage.Describe("... / ... / ...") with
        {
            m_Fences = hasFence ? [new() { m_Type = FenceModel.FenceType.Destructible, m_FirstElementRow = 1, m_FirstElementColumn = 1, m_SecondElementRow = 1, m_SecondElementColumn = 2 }] : [],
        });
        List<CellView> cells = BoardStage.Board.FindCells(cell => !cell.CellModel.IsHole() && rows[cell.CellModel.m_row][cell.CellModel.m_column] == 's');
        Assert.Equal(expected, SandAnimationController.GetType(BoardStage.Cell(1, 1), cells));
    }
}
