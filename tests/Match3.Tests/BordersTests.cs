/*
 * Checks which border pieces BordersController.PiecesOf gives for each position, when all it knows
 * of the area is a function that says whether a cell is inside.
 */
using MatchGame;

namespace Quarrowfall.Match3.Tests;

public class BordersTests
{
    /// <summary>The pieces around areas marked with x, sorted.</summary>
    [Theory]
    [InlineData("x", "outer_left_bottom outer_left_top outer_right_bottom outer_right_top")]
    [InlineData("xx", "bottom_left bottom_right outer_left_bottom outer_left_top outer_right_bottom outer_right_top top_left top_right")]
    [InlineData("x. / .x", "inner_left_bottom inner_right_top outer_left_bottom outer_left_bottom outer_left_top outer_right_bottom outer_right_top outer_right_top")]
    public void PiecesOfAnArea(string area, string expected)
    {
        string[] rows = TextBoard.Rows(area);
        // The bounds come first, because PiecesOf is also asked about positions off the text,
        // where indexing would throw.
        bool IsInside(int row, int column) => row >= 0 && row < rows.Length && column >= 0 && column < rows[0].Length && rows[row][column] == 'x';
        // Both ranges begin one before the area and end one after it: a single x is searched as 3
        // by 3 positions, -1 to 1.
        IEnumerable<string> pieces = from row in Enumerable.Range(-1, rows.Length + 2)
                                     from column in Enumerable.Range(-1, rows[0].Length + 2)
                                     from piece in BordersController.PiecesOf(row, column, IsInside)
                                     select piece;
        // Sorting drops the order of the search but keeps duplicates, so a piece needed twice must
        // come twice.
        Assert.Equal(expected.Split(' ').Order(), pieces.Order());
    }

    [Fact]
    public void AHoleInTheMiddleHasTheFourInnerCorners() => Assert.Equal(
        ["inner_left_bottom", "inner_left_top", "inner_right_bottom", "inner_right_top"],
        BordersController.PiecesOf(1, 1, static (row, column) => (row, column) != (1, 1)).Order());
}
