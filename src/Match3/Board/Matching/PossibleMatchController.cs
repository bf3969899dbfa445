/*
 * Searches the board for swaps that would do something, and judges a swap between two given cells.
 * GetPossibleMatch takes each cell as a target and asks which pattern the colour of each neighbour
 * would complete there; the highest m_priority wins. HasPossibleMatches starts that search only
 * when no super element or star with prey has settled the question. IsMove instead exchanges two
 * colours in a MatchColors table and looks for a pattern at both ends. Nothing is kept between
 * calls: board, fences and transporters are read anew through GameControllerBase.
 */
namespace MatchGame;

/// <summary>Finds the moves that the board still offers.</summary>
public sealed class PossibleMatchController : Component
{
    /// <summary>
    /// Rows grow upward, so (1, 0) belongs to Up. Step and flag must agree: the colour and the
    /// moving cell are read by the step, while Matcher.FindPattern is told the flag.
    /// </summary>
    private static readonly (int Row, int Column, PlusCells From)[] Sides =
    [
        (0, -1, PlusCells.Left), (0, 1, PlusCells.Right), (1, 0, PlusCells.Up), (-1, 0, PlusCells.Down),
    ];

    /// <summary>Super elements and bonus stars are moves by themselves: a swap fires them.</summary>
    public bool HasPossibleMatches() =>
        GameControllerBase.GameFieldController.FindCells(static cell => cell.HasFreeElement() && (cell.Holds(ElementType.Super) || IsStarWithPrey(cell))).Count > 0
        || GetPossibleMatch() is not null;

    /// <summary>The move with the most wanted match; of equal ones the lowest, then the leftmost.</summary>
    public PossibleMatch? GetPossibleMatch()
    {
        GameFieldController board = GameControllerBase.GameFieldController;
        MatchColors colors = MatchColors.Of(board);
        PossibleMatch? best = null;
        board.CreatePassageAcrossField((cell, row, column) =>
        {
            // Priorities in the pattern table start at 1, so 0 lets any first move in. The strict
            // comparison keeps the earlier of two equal moves, which makes the order of the
            // passage decide ties.
            if (GetPossibleMatch(board, colors, cell, row, column) is { } move && move.Priority > (best?.Priority ?? 0))
                best = move;
        });
        return best;
    }

    /// <summary>Two neighbours of which the first holds one kind and the second the other, with nothing between them.</summary>
    public PossibleMatch? FindNeighbours(ElementType first, ElementType second)
    {
        // The cell of the first kind becomes the moving one. BaseCells holds just its neighbour,
        // and Priority stays 0 because no pattern is involved.
        foreach (CellView cell in GameControllerBase.GameFieldController.FindCells(cell => cell.HasFreeElement() && cell.Holds(first)))
            if (cell.Neighbours().FirstOrDefault(other => other.HasFreeElement() && other.Holds(second) && IsOpen(cell, other)) is var found && found != null)
                return new(cell, found, [found]);
        return null;
    }

    /// <summary>Whether the player may drag a cell's element onto its neighbour; what comes of it is another question.</summary>
    public static bool MayMove(CellView from, CellView to) => !from.IsCellEmpty && from.ElementView.ElementModel.CanSwapWith(to.HeldKind());

    /// <summary>Whether two neighbours that change places make a match or fire something.</summary>
    public static bool IsMove(CellView from, CellView to)
    {
        if (!from.CellModel.IsBeside(to.CellModel) || !IsMovable(from) || !MayHold(from) || !MayHold(to) || !IsOpen(from, to)
            || GameControllerBase.BlockerController.IsCellUnderBlocker(to) || !MayMove(from, to))
            return false;
        // These swaps count without any match, so they are settled before colours are compared.
        // The star is tried at both ends, since either element may be the one dragged.
        if (from.Holds(ElementType.Super) || to.Holds(ElementType.Super) || IsStarWithPrey(from, to) || IsStarWithPrey(to, from))
            return true;
        MatchColors colors = MatchColors.Of(GameControllerBase.GameFieldController);
        (int row, int column, int otherRow, int otherColumn) = (from.CellModel.m_row, from.CellModel.m_column, to.CellModel.m_row, to.CellModel.m_column);
        (colors[row, column], colors[otherRow, otherColumn]) = (colors[otherRow, otherColumn], colors[row, column]);
        // The exchange was made in the colour table only; the elements stay put. Both ends are
        // checked because the element pushed back can complete a match too.
        return Matcher.FindPattern(colors, row, column) is not null || Matcher.FindPattern(colors, otherRow, otherColumn) is not null;
    }

    private static bool IsStarWithPrey(CellView star, CellView other) =>
        star.Holds(ElementType.StarBonus) && (other.Holds(ElementType.StarBonus) || MatchColors.Of(other) != GameElementColor.Color.None);

    /// <summary>
    /// The two kinds form one pattern, so the conditions joined by &amp;&amp; hold for a chip and a
    /// star alike.
    /// </summary>
    private static bool IsStarWithPrey(CellView star) => star.Holds(ElementType.StarBonus) && MayHold(star) && star.Neighbours().Any(other =>
        other.HasFreeElement() && other.HeldKind() is ElementType.Color6 or ElementType.StarBonus && MayHold(other) && IsOpen(star, other));

    /// <summary>The best move into one cell.</summary>
    private static PossibleMatch? GetPossibleMatch(GameFieldController board, MatchColors colors, CellView target, int row, int column)
    {
        // An empty target passes, as an element may move into it; an occupied one must hold
        // something movable, because it has to give way.
        if (target == null || target.CellModel.IsHole() || !MayHold(target) || !target.IsCellEmpty && !IsMovable(target))
            return null;
        PossibleMatch? best = null;
        foreach ((int rowStep, int columnStep, PlusCells from) in Sides)
        {
            GameElementColor.Color color = colors[row + rowStep, column + columnStep];
            // A later side must beat the best so far: after a 6 an 8 replaces it, but another 8 is
            // skipped.
            if (color == GameElementColor.Color.None
                || Matcher.FindPattern(colors, row, column, color, from) is not { } pattern
                || pattern.m_priority <= (best?.Priority ?? 0)
                || colors.IsVain([(row + rowStep, column + columnStep), .. Matcher.PlacesOf(pattern, row, column)]))
                continue;
            CellView moving = board[row + rowStep, column + columnStep];
            if (!IsMovable(moving) || !MayHold(moving) || !IsOpen(moving, target))
                continue;
            // The cell that brings the colour comes first, even if the move is turned round below
            // and the target's element is the one to drag. If neither direction is allowed, this
            // side adds nothing.
            CellView[] matched = [moving, .. Matcher.PlacesOf(pattern, row, column).Select(place => board[place.Row, place.Column])];

            // Some elements can't be moved onto others, but those onto them.
            if (MayMove(moving, target))
                best = new(moving, target, matched, pattern.m_priority);
            else if (MayMove(target, moving))
                best = new(target, moving, matched, pattern.m_priority);
        }
        return best;
    }

    private static bool IsMovable(CellView cell) => cell.HasFreeElement() && cell.ElementView!.ElementModel.CanSelectable();

    private static bool MayHold(CellView cell) => GameControllerBase.TransporterController.IsCellWithLilyOrWithoutTransporter(cell);

    private static bool IsOpen(CellView from, CellView to) => !GameControllerBase.FenceController.CheckFence(from, to);
}
