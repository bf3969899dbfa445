namespace MatchGame;

/// <summary>Mixes the elements of the board: each of the first half changes places with one of the second half.</summary>
public static class BoardShuffle
{
    private const int MatchSize = 3;

    /// <summary>So many mixtures are tried for an arranged move, of which the player sees only the last.</summary>
    private const int MostMixtures = 20;

    private static readonly (int Up, int Right)[] Sides = [(1, 0), (-1, 0), (0, 1), (0, -1)];

    /// <summary>Exchanges the elements and adds the tasks that show it to the next batch.</summary>
    /// <param name="arrangesMove">When chance brings no move, elements are laid so that there is one, and no match that could take it away again.</param>
    public static void Start(List<CellView> cells, bool arrangesMove)
    {
        Dictionary<GameElementBaseView, int> before = cells.Select(static (cell, index) => (cell.ElementView!, index)).ToDictionary();
        Mix(cells);
        for (int mixtures = 1; arrangesMove && !HasLastingMove && !ArrangeMove(cells) && mixtures < MostMixtures; mixtures++)
            Mix(cells);
        cells.ForEach(cell => Show(cell, before[cell.ElementView!]));
    }

    private static bool HasLastingMove => Matcher.FindMatch() is null && GameControllerBase.PossibleMatchController.HasPossibleMatches();

    private static void Mix(List<CellView> cells)
    {
        int half = cells.Count / 2;
        List<int> first = [], second = [];
        for (int i = 0; i < half; i++)
        {
            first.Add(DrawOther(first, 0, half));
            second.Add(DrawOther(second, cells.Count - half, cells.Count));
        }
        second.Reverse();
        foreach ((int from, int to) in first.Zip(second))
            Exchange(cells[from], cells[to]);
    }

    /// <summary>Tries each place around which a move could be, with each colour of which there is enough.</summary>
    private static bool ArrangeMove(List<CellView> cells)
    {
        foreach (IGrouping<GameElementColor.Color, GameElementBaseView> color in cells.Select(static cell => cell.ElementView!)
            .GroupBy(static view => view.ElementModel.GetColorForMatch()).Where(static color => color.Key != default && color.Count() >= MatchSize).ToArray())
            foreach (CellView centre in GameControllerBase.GameFieldController.FindCells(static cell => !cell.CellModel.IsHole()))
                foreach (CellView[] places in PlacesAround(centre, cells))
                    if (TryLay([.. color.Take(MatchSize)], places, cells))
                        return true;
        return false;
    }

    /// <summary>One element beside the centre that would move into it, and two that wait for it in a line.</summary>
    private static IEnumerable<CellView[]> PlacesAround(CellView centre, List<CellView> cells) =>
        from moving in Sides
        from first in Sides
        from second in (IEnumerable<(int Up, int Right)>)[(2 * first.Up, 2 * first.Right), (-first.Up, -first.Right)]
        where first != moving && second != moving
        let places = new[] { centre.Beside(moving.Up, moving.Right), centre.Beside(first.Up, first.Right), centre.Beside(second.Up, second.Right) }
        where Array.TrueForAll(places, cells.Contains)
        select places;

    private static bool TryLay(GameElementBaseView[] elements, CellView[] places, List<CellView> cells)
    {
        GameElementBaseView[] old = [.. cells.Select(static cell => cell.ElementView!)];
        for (int i = 0; i < places.Length; i++)
            Exchange(places[i], cells.Find(cell => cell.ElementView == elements[i])!);
        if (HasLastingMove)
            return true;
        for (int i = 0; i < old.Length; i++)
            cells[i].ElementView = old[i];
        return false;
    }

    private static void Exchange(CellView one, CellView other) => (one.ElementView, other.ElementView) = (other.ElementView, one.ElementView);

    /// <summary>A number of the range that hasn't come yet.</summary>
    private static int DrawOther(List<int> drawn, int start, int end)
    {
        int index;
        do
            index = Rand.Logic.Next(start, end);
        while (drawn.Contains(index));
        return index;
    }

    private static void Show(CellView cell, int cameFrom) => GameControllerBase.TaskManager.AddTask(
        new ShuffleElementTask(cell, cell.Node.LocalPosition, cameFrom * GameConfig.m_delayShuffleToFade));
}
