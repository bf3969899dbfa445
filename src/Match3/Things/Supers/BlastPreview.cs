/*
 * Shows the reach of a held super element with a pool of markers. Show clears the old preview,
 * then places one marker for each position that FindReach yields. FindReach follows chained blasts
 * breadth first, using the same GetReach as the real blast. Hide switches the markers off but
 * keeps them for the next preview.
 */
namespace MatchGame;

/// <summary>Marks every cell that a held super element would hit, together with those of all super elements that it would set off.</summary>
public sealed class BlastPreview
{
    private const string Marker = "board/elements/BlastMarker";

    /// <summary>Made as needed and kept while the board stands; one that is switched on plays its animation from the start.</summary>
    private readonly List<SceneObject> markers = [];

    private BlastPieceView? shown;

    private static BlastPreview Now => World.Current.Part<BlastPreview>();

    public static void Show(BlastPieceView view, CellView cell)
    {
        BlastPreview preview = Now;
        // Repeated calls for the same view leave the markers alone, so their animation doesn't
        // restart; Hide must run before it can be drawn anew.
        if (preview.shown == view)
            return;
        // Must come before shown is set, because Hide resets it to null.
        Hide();
        preview.shown = view;
        int count = 0;
        foreach (Vector2 position in FindReach(view, cell))
        {
            // The pool grows only when all its markers are in use.
            if (count == preview.markers.Count)
                preview.markers.Add(Resources.Load<SceneObject>(Marker)!.Clone(UiController.Instance.m_ExplosionArea.Node));
            preview.markers[count].Node.LocalPosition = new(position, 0);
            preview.markers[count++].SetActive(true);
        }
    }

    public static void Hide()
    {
        BlastPreview preview = Now;
        preview.shown = null;
        // Entries that compare as null go first, since the next step and Show call into each one
        // left.
        preview.markers.RemoveAll(static marker => marker == null);
        preview.markers.ForEach(static marker => marker.SetActive(false));
    }

    private static IEnumerable<Vector2> FindReach(BlastPieceView first, CellView firstCell)
    {
        // Holding the first cell from the start keeps a chained blast from marking it or queuing
        // it again.
        HashSet<CellView> seen = [firstCell];
        Queue<(BlastPieceView View, CellView Cell)> blasts = new([(first, firstCell)]);
        while (blasts.TryDequeue(out var blast))
        {
            foreach ((int row, int column) in blast.View.GetReach(blast.Cell.CellModel.m_row, blast.Cell.CellModel.m_column))
            {
                CellView cell = GameControllerBase.GameFieldController[row, column];
                if (!seen.Add(cell) || cell.CellModel.IsHole() || cell.IsCellEmpty)
                    continue;
                // A chained super element is queued instead of marked. One under a blocker is
                // marked like any other element and spreads nothing.
                if (cell.ElementView is BlastPieceView chained && !GameControllerBase.BlockerController.IsCellUnderBlocker(cell))
                    blasts.Enqueue((chained, cell));
                else
                    yield return GameControllerBase.GameObjectsFactory.FromCellPosToXYpos(row, column);
            }
        }
    }
}
