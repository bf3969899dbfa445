using MatchGame;
using static MatchGame.GameElementBase;

namespace Quarrowfall.Play.Players;

/// <summary>What a move brings before anything falls: all that its matches and blasts hit, each cell once.</summary>
/// <param name="colors">The board as it stands; it is the same again when a move has been looked at.</param>
internal sealed class MoveWorth(Wishes wishes, MatchColors colors)
{
    /// <summary>A swap that makes a match counts as a move, also when it hits nothing that anybody wants.</summary>
    private const float Any = 0.1f;

    private readonly GameFieldController board = GameControllerBase.GameFieldController;
    private readonly HashSet<CellView> hit = [];

    /// <summary>0 for a swap that would go back.</summary>
    public float Of(Move move)
    {
        (CellView from, CellView to) = move;
        if (move.IsTap)
            return OfBlast(from, from);
        if (from.Holds(ElementType.StarBonus) && to.Holds(ElementType.StarBonus))
            return board.FindCells(static _ => true).Sum(Hit);
        Exchange(from, to);
        float worth = OfMatch(to, from, to) + OfMatch(from, from, to);
        Exchange(from, to);
        if (from.Holds(ElementType.Super) || to.Holds(ElementType.Super))
            worth += from.Holds(ElementType.Super) ? OfBlast(from, to) : OfBlast(to, from);
        else if (from.Holds(ElementType.StarBonus) || to.Holds(ElementType.StarBonus))
            worth += from.Holds(ElementType.StarBonus) ? OfStar(from, to) : OfStar(to, from);
        return worth > 0 ? worth + wishes.OfSwap(from, to) : 0;
    }

    private void Exchange(CellView from, CellView to)
    {
        (int row, int column, int otherRow, int otherColumn) = (from.CellModel.m_row, from.CellModel.m_column, to.CellModel.m_row, to.CellModel.m_column);
        (colors[row, column], colors[otherRow, otherColumn]) = (colors[otherRow, otherColumn], colors[row, column]);
    }

    private float OfMatch(CellView centre, CellView from, CellView to)
    {
        (int row, int column) = (centre.CellModel.m_row, centre.CellModel.m_column);
        if (Matcher.FindPattern(colors, row, column) is not { } pattern)
            return 0;
        CellView[] cells = [centre, .. Matcher.PlacesOf(pattern, row, column).Select(place => board[place.Row, place.Column])];
        float worth = cells.Sum(cell => Hit(cell == from ? to : cell == to ? from : cell));
        foreach (CellView beside in cells.SelectMany(static cell => cell.Neighbours()).Except(cells))
            if (beside.HasFreeElement() && beside.ElementView!.ElementModel.FeelsMatch(colors[row, column]))
                worth += Hit(beside);
        return worth + Any;
    }

    /// <summary>All that a super element sets off from a cell.</summary>
    private float OfBlast(CellView super, CellView place)
    {
        float worth = 0;
        hit.Add(super);
        Queue<(BlastPieceView View, CellView Cell)> blasts = new([((BlastPieceView)super.ElementView!, place)]);
        while (blasts.TryDequeue(out (BlastPieceView View, CellView Cell) blast))
            foreach ((int row, int column) in blast.View.GetReach(blast.Cell.CellModel.m_row, blast.Cell.CellModel.m_column))
                if (board[row, column] is var cell && cell.HasFreeElement() && cell.ElementView is BlastPieceView chained)
                {
                    if (hit.Add(cell))
                        blasts.Enqueue((chained, cell));
                }
                else
                {
                    worth += Hit(cell);
                }
        return worth;
    }

    /// <summary>A bonus star takes all charms of a colour along, and frees its own cell.</summary>
    private float OfStar(CellView star, CellView other) => MatchColors.Of(other) is var color && color == GameElementColor.Color.None
        ? 0
        : Hit(star) + board.FindCells(cell => MatchColors.Of(cell) == color).Sum(Hit);

    private float Hit(CellView cell) => cell.CellModel.IsHole() || !hit.Add(cell) ? 0 : wishes.OfHit(cell);
}
