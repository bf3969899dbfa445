namespace MatchGame;

/// <summary>Marks every cell that a held super element would hit, together with those of all super elements that it would set off.</summary>
public static class BlastPreview
{
    private const string Marker = "board/elements/BlastMarker";

    /// <summary>Made as needed and kept while the board stands; one that is switched on plays its animation from the start.</summary>
    private static readonly List<SceneObject> markers = [];

    private static BlastPieceView shown = null!;

    public static void Show(BlastPieceView view, CellView cell)
    {
        if (shown == view)
            return;
        Hide();
        shown = view;
        int count = 0;
        foreach (Vector2 position in FindReach(view, cell))
        {
            if (count == markers.Count)
                markers.Add(Resources.Load<SceneObject>(Marker)!.Clone(UiController.Instance.m_ExplosionArea.Node));
            markers[count].Node.LocalPosition = new(position, 0);
            markers[count++].SetActive(true);
        }
    }

    public static void Hide()
    {
        shown = null!;
        markers.RemoveAll(static marker => marker == null);
        markers.ForEach(static marker => marker.SetActive(false));
    }

    private static IEnumerable<Vector2> FindReach(BlastPieceView first, CellView firstCell)
    {
        HashSet<CellView> seen = [firstCell];
        Queue<(BlastPieceView View, CellView Cell)> blasts = new([(first, firstCell)]);
        while (blasts.TryDequeue(out var blast))
        {
            foreach ((int row, int column) in blast.View.GetReach(blast.Cell.CellModel.m_row, blast.Cell.CellModel.m_column))
            {
                CellView cell = GameControllerBase.GameFieldController.GetCellView(row, column);
                if (!seen.Add(cell) || cell.CellModel.IsHole() || cell.IsCellEmpty)
                    continue;
                if (cell.ElementView is BlastPieceView chained && !GameControllerBase.BlockerController.IsCellUnderBlocker(cell))
                    blasts.Enqueue((chained, cell));
                else
                    yield return GameControllerBase.GameObjectsFactory.FromCellPosToXYpos(row, column);
            }
        }
    }
}
