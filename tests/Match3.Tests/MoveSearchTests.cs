using MatchGame;

namespace Quarrowfall.Match3.Tests;

public class MoveSearchTests
{
    /// <summary>The cell whose element moves and the cell into which it moves: row and column, from the bottom left.</summary>
    private static string FindMove(GameFieldDescription level)
    {
        using BoardStage stage = new(level);
        Assert.Equal(MatchHelperController.FindMove() is not null || BoardStage.Board.FindCells(static cell => cell.Holds(GameElementBase.ElementType.Super)).Count > 0,
            GameControllerBase.PossibleMatchController.HasPossibleMatches());
        return MatchHelperController.FindMove() is not { } move ? ""
            : $"{move.PossibleCell.CellModel.m_row},{move.PossibleCell.CellModel.m_column} {move.MissingCell.CellModel.m_row},{move.MissingCell.CellModel.m_column}";
    }

    [Theory]
    [InlineData("three in a line", "gbrk / rryk", "1,2 0,2")]
    [InlineData("into a free cell", "gbky / rr.r", "0,3 0,2")]
    [InlineData("four are better than three, wherever they lie", "ggkg / kbgk / yrbw / rbry", "2,2 3,2")]
    [InlineData("a super element is a move, but none to show", "gbkH / kgyb", "")]
    [InlineData("two stars before a star and a chip", "k** / gby", "1,1 1,2")]
    [InlineData("a star and a chip", "g#* / ##k", "1,2 0,2")]
    public void TheBestMoveIsFound(string what, string board, string move)
    {
        string found = FindMove(BoardStage.Describe(board));
        Assert.True(move == found, $"{what}: {found}");
    }

    /// <summary>Nothing but a bee may be moved onto a bee, so the hint moves the bee, and only where that makes a match.</summary>
    [Theory]
    [InlineData(GameElementBase.ElementType.Color6, "0,2 1,2")]
    [InlineData(GameElementBase.ElementType.Paw, "")]
    public void AMoveThatTheGameRefusesIsNone(GameElementBase.ElementType above, string move)
    {
        using BoardStage stage = new("gbrk / rrwg");
        BoardStage.Put(0, 2, new() { m_type = GameElementBase.ElementType.Bee, m_colour = GameElementColor.Color.Yellow });
        BoardStage.Put(1, 2, new() { m_type = above, m_colour = GameElementColor.Color.Red });
        PossibleMatch? found = MatchHelperController.FindMove();
        Assert.Equal(move, found is null ? "" : $"{found.PossibleCell.CellModel.m_row},{found.PossibleCell.CellModel.m_column} {found.MissingCell.CellModel.m_row},{found.MissingCell.CellModel.m_column}");
        Assert.Equal(move != "", GameControllerBase.PossibleMatchController.HasPossibleMatches());
    }
}
