namespace MatchGame;

/// <summary>
/// The board: a grid of cells with what lies in them. Rows count from the bottom, columns from the left.
/// </summary>
public sealed class GameFieldController : Component
{
    public readonly int m_rows = GameConfig.m_MaxFieldHeight;
    public readonly int m_columns = GameConfig.m_MaxFieldWidth;

    /// <summary>How far the frame reaches beyond the outermost cells.</summary>
    private const int FrameWidth = 20;

    private CellView[,]? m_GameLevel;
    private Vector3? m_GameFieldPosition;

    /// <summary>A board stands.</summary>
    public bool IsLevelLoaded { get; private set; }

    public GameFieldControllerStats Stats { get; } = new();

    /// <summary>
    /// Builds the level of that name, out of the first source that has a sound one. Answers false, and leaves the board as it was, when none has.
    /// </summary>
    public bool LoadLevel(string name)
    {
        ReplayManager.SeedBoard();
        if (LevelSource.FindPlayable(name, Log.Error) is not var (source, level))
            return false;
        TestAdapter.OnLevelLoadAction?.Invoke(source.Path);
        GameControllerBase.Instance.m_levelID = Path.GetFileName(source.Path);
        Build(level);
        Log.Info($"Loaded level from '{source.Path}'");
        return true;
    }

    public void Build(GameFieldDescription level)
    {
        if (IsLevelLoaded)
            ClearLevel();
        m_GameLevel = new CellView[m_rows, m_columns];
        new BoardBuilder(this, level).Build();
        AlignGameField();
        IsLevelLoaded = true;
    }

    /// <summary>The cell at a place of the board.</summary>
    public CellView this[int row, int column] => m_GameLevel![row, column];

    /// <summary>The cell at a place that may lie outside the board; null there.</summary>
    public CellView? GetCellView(int row, int column) =>
        m_GameLevel is not null && row >= 0 && row < m_rows && column >= 0 && column < m_columns ? m_GameLevel[row, column] : null;

    public void SetCellView(CellView cell) => m_GameLevel![cell.CellModel.m_row, cell.CellModel.m_column] = cell;

    /// <summary>Visits every cell, from the bottom row up and from the left.</summary>
    public void CreatePassageAcrossField(Action<CellView, int, int> visit)
    {
        if (m_GameLevel is null)
            return;
        for (int row = 0; row < m_rows; row++)
            for (int column = 0; column < m_columns; column++)
                visit(m_GameLevel[row, column], row, column);
    }

    /// <summary>The cells that fit, in the order of <see cref="CreatePassageAcrossField"/>.</summary>
    public List<CellView> FindCells(Func<CellView, bool> isWanted)
    {
        List<CellView> cells = [];
        CreatePassageAcrossField((cell, _, _) =>
        {
            if (cell != null && isWanted(cell))
                cells.Add(cell);
        });
        return cells;
    }

    /// <summary>How much of a shadow the board catches at a place of the world: all of it over its cells, less towards their rim, and none beside them.</summary>
    public float GroundAt(Vector3 place)
    {
        Vector3 local = UiController.Instance.m_cellViewRoot.Node.ToLocal(place);
        Vector2 at = new(local.X / GameConfig.m_CellSpaceX, local.Y / GameConfig.m_CellSpaceY);
        (int column, int row) = ((int)MathF.Floor(at.X), (int)MathF.Floor(at.Y));
        float below = Along(row), above = Along(row + 1);

        // On the rim itself half of what is around is board.
        return Math.Max(2 * float.Lerp(below, above, at.Y - row) - 1, 0);

        float Along(int row) => float.Lerp(GroundOf(GetCellView(row, column)), GroundOf(GetCellView(row, column + 1)), at.X - column);

        static float GroundOf(CellView? cell) => cell == null || cell.CellModel.IsHole() ? 0 : 1;
    }

    /// <summary>What a full lamp may light up.</summary>
    public List<GameElementBaseView> GetElementsForFlySuns() =>
    [
        .. FindCells(static cell => !cell.CellModel.IsHole() && !cell.IsCellEmpty && !cell.ElementView!.IsHighlighted
            && cell.ElementView.ElementModel.CanFlySunToElement()).Select(static cell => cell.ElementView!),
    ];

    /// <summary>Forgets hits that no blast will come to show.</summary>
    public void DeleteAllVisualStates() => FindCells(static _ => true).ForEach(static cell => cell.VisualStates.Clear());

    /// <summary>Mixes the board.</summary>
    /// <param name="arrangesMove">Not left to chance: afterwards there is a move, if the elements allow any.</param>
    public void StartShuffleField(bool arrangesMove, Action onComplete)
    {
        BoardShuffle.Start(FindCells(static cell => cell.HasFreeElement() && cell.ElementView!.ElementModel.CanShuffled()), arrangesMove);
        GameControllerBase.TaskManager.ProcessTask(onComplete);
    }

    /// <summary>Ends the level's board.</summary>
    public void ClearLevel()
    {
        Stats.ClearAllStat();
        IsLevelLoaded = false;
        foreach (Node layer in UiController.Instance.m_GameFieldView.Node.Children)
            foreach (Node child in layer.Children.ToArray())
                child.Object.Destroy();
        m_GameLevel = null;
    }

    /// <summary>Puts the level's shape into the middle of the screen, whatever part of the grid it uses.</summary>
    private void AlignGameField()
    {
        UiController roots = UiController.Instance;
        Node board = roots.m_cellViewRoot.Node.Parent!;
        Vector3 start = m_GameFieldPosition ??= board.LocalPosition;
        List<CellView> used = FindCells(static cell => !cell.CellModel.IsHole());
        if (used.Count == 0)
            return;
        int left = used.Min(static cell => cell.CellModel.m_column), right = m_columns - 1 - used.Max(static cell => cell.CellModel.m_column);
        int bottom = used.Min(static cell => cell.CellModel.m_row), top = m_rows - 1 - used.Max(static cell => cell.CellModel.m_row);
        board.LocalPosition = roots.m_BordersView.Node.Parent!.LocalPosition = new(
            start.X + (right - left) * GameConfig.m_CellSpaceX / 2f, start.Y + (top - bottom) * GameConfig.m_CellSpaceY / 2f, 0);

        // Blasts end at the frame.
        GameControllerBase.EffectManager.m_effectsFieldRoot.Rect!.Size = new(
            (m_columns - left - right) * GameConfig.m_CellSpaceX + 2 * FrameWidth, (m_rows - top - bottom) * GameConfig.m_CellSpaceY + 2 * FrameWidth);
    }
}
