namespace Quarrowfall.Game.Town;

/// <summary>Where an object stands: its cells, its depth and its district.</summary>
public sealed partial class MapObject
{
    /// <summary>How bright something is that stands in the darkness.</summary>
    private const float DarkShade = 0.66f;

    /// <summary>Things of more cells stand a little further back than their nearest cell says.</summary>
    private const float DepthOfFront = 902, DepthStep = 1000;

    private float shade = 1;

    /// <summary>The nearest of its cells.</summary>
    public Cell Cell { get; private set; }

    /// <summary>The district in which it stands; of several the one that opens last.</summary>
    public byte LocationId { get; private set; }

    /// <summary>The middle of its ground, seen from its node.</summary>
    public Vector2 Middle => Cell.PositionOf((columns - 1) / 2f, (rows - 1) / 2f) - Cell.PositionOf(0, 0);

    /// <summary>Moves it. What grows there gives way; whoever else stands there keeps his cells.</summary>
    public void SetPosition(Cell cell)
    {
        ClearCells();
        Cell = cell;
        LocationId = 0;
        Node.LocalPosition = new(cell.Position, isFlat ? 0 : -(DepthOfFront - columns - rows - 2 * (cell.X + cell.Y)) / DepthStep);
        foreach (MapCellInfo own in Cells())
        {
            LocationId = Math.Max(LocationId, own.LocationId);
            if (own.MapObject != null && own.MapObject.isGroundObject)
                Map.MapObjectsController.Remove(own.MapObject);
            if (own.IsEmpty)
                own.MapObject = this;
        }
        foreach (IMapObjectPart part in Object.GetAll<IMapObjectPart>())
            part.OnPlace(this);
        Map.SetDirty();
    }

    internal void SetDark(bool isDark)
    {
        shade = isDark ? DarkShade : 1;
        CurrentLevel.SetShade(shade);
    }

    private IEnumerable<MapCellInfo> Cells()
    {
        for (int x = 0; x < columns; x++)
            for (int y = 0; y < rows; y++)
                if (Map.MapCellsController.GetCell(Cell.Plus(x, y)) is { } own)
                    yield return own;
    }

    private void ClearCells()
    {
        foreach (MapCellInfo own in Cells())
            if (own.MapObject == this)
                own.MapObject = null;
    }
}
