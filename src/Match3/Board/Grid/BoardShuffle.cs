namespace MatchGame;

/// <summary>Mixes the elements of the board: each of the first half changes places with one of the second half.</summary>
public static class BoardShuffle
{
    /// <summary>Exchanges the elements and adds the tasks that show it to the next batch.</summary>
    public static void Start(List<CellView> cells)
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
        {
            (cells[from].ElementView, cells[to].ElementView) = (cells[to].ElementView, cells[from].ElementView);
            Show(cells[to], from);
            Show(cells[from], to);
        }

        // Of an odd number the one in the middle stays.
        if (cells.Count % 2 == 1)
            Show(cells[half], half);
    }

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
        new ShuffleElementTask(cell, cell.Node.LocalPosition, null, null, cameFrom * GameConfig.m_delayShuffleToFade));
}
