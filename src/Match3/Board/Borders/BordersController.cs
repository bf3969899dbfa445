namespace MatchGame;

/// <summary>Draws the areas of the board: what lies in their cells, and the rim around them, quarter by quarter of each cell.</summary>
public sealed class BordersController : Component
{
    /// <summary>The areas that have a rim.</summary>
    public enum CellType
    {
        GameCell,

        /// <summary>What the lesson or the hammer points at.</summary>
        TutorialCell,

        Sand,
        Transporter,
        FoxCarpet,
    }

    private static readonly (int Row, int Column, string UpDown, string Side)[] Corners =
    [
        (1, -1, "top", "left"), (1, 1, "top", "right"), (-1, 1, "bottom", "right"), (-1, -1, "bottom", "left"),
    ];

    private readonly Dictionary<CellType, List<SceneObject>> pieces = [];
    private readonly HashSet<CellView> tutorialCells = [];

    public void AddTutorialCell(CellView cell)
    {
        if (cell != null && !cell.CellModel.IsHole())
            tutorialCells.Add(cell);
    }

    public void CreateBorders(CellType area)
    {
        GameFieldController board = GameControllerBase.GameFieldController;
        (string pictures, string? ground, SceneObject layer) = LookOf(area);
        if (ground is not null)
            foreach (CellView cell in board.FindCells(cell => IsInside(cell, area)))
                Draw(ground, cell.CellModel.m_row, cell.CellModel.m_column, area, layer);
        for (int row = 0; row < board.m_rows; row++)
            for (int column = 0; column < board.m_columns; column++)
                foreach (string piece in PiecesOf(row, column, (r, c) => IsInside(board.GetCellView(r, c), area)))
                    Draw($"{pictures}_{piece}", row, column, area, layer);
    }

    public void ClearBorders(CellType area)
    {
        if (pieces.Remove(area, out List<SceneObject>? old))
            old.ForEach(static piece => piece.Destroy());
        if (area == CellType.TutorialCell)
            tutorialCells.Clear();
    }

    /// <summary>
    /// The pictures that a cell needs. An inside cell has an outer corner or half an edge at each of its corners, as long as the cell across is outside;
    /// the inner corners are drawn by the outside cell that they bend around.
    /// </summary>
    public static IEnumerable<string> PiecesOf(int row, int column, Func<int, int, bool> isInside)
    {
        bool isCellInside = isInside(row, column);
        foreach ((int rowStep, int columnStep, string upDown, string side) in Corners)
        {
            bool isUpDownInside = isInside(row + rowStep, column), isSideInside = isInside(row, column + columnStep);
            if (!isCellInside)
            {
                if (isUpDownInside && isSideInside)
                    yield return $"inner_{side}_{upDown}";
            }
            else if (!isInside(row + rowStep, column + columnStep))
            {
                if (!isUpDownInside && !isSideInside)
                    yield return $"outer_{side}_{upDown}";
                else if (!isUpDownInside)
                    yield return $"{upDown}_{side}";
                else if (!isSideInside)
                    yield return $"{side}_{upDown}";
            }
        }
    }

    private bool IsInside(CellView? cell, CellType area) => cell != null && area switch
    {
        CellType.GameCell => !cell.CellModel.IsHole(),
        CellType.TutorialCell => tutorialCells.Contains(cell),
        CellType.Sand => cell.Holds(ElementType.Sand),
        CellType.Transporter => GameControllerBase.TransporterController.IsTransporterInCell(cell),
        CellType.FoxCarpet => GameControllerBase.FoxesController.IsCellContainCarpet(cell),
        _ => throw new ArgumentOutOfRangeException(nameof(area)),
    };

    /// <summary>The pictures of an area's rim, what lies in each of its cells, and where both are drawn.</summary>
    private static (string Rim, string? Ground, SceneObject Layer) LookOf(CellType area)
    {
        UiController roots = UiController.Instance;
        return area switch
        {
            CellType.GameCell => ("frame", null, roots.m_BordersView),
            CellType.TutorialCell => ("tutorial_frame", null, roots.m_TutorialBordersView),
            CellType.Sand => ("sand_frame", null, roots.m_sandBorders),
            CellType.Transporter => ("water_frame", "water", roots.m_transporterBorders),
            _ => ("fox_frame", "fox_carpet", roots.m_foxCarpetBorders),
        };
    }

    private void Draw(string picture, int row, int column, CellType area, SceneObject layer)
    {
        SceneObject piece = new(picture, layer.Node);
        Image image = piece.Add<Image>();
        image.Sprite = Resources.Load<Sprite>($"board/{picture}");
        image.CatchesTouches = false;
        image.UseNativeSize();

        // A piece is drawn around the middle of its cell.
        piece.Node.Rect!.Pivot = image.Sprite?.Pivot ?? new(0.5f);
        Vector2 place = GameControllerBase.GameObjectsFactory.FromCellPosToXYpos(row, column);
        piece.Node.LocalPosition = new(place, 0);
        if (!pieces.TryGetValue(area, out List<SceneObject>? created))
            pieces[area] = created = [];
        created.Add(piece);
    }
}
