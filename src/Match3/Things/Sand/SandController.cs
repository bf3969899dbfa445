namespace MatchGame;

/// <summary>Keeps the cells with sand, and lets the sand take one more cell in each turn in which nothing has cleared any.</summary>
public sealed class SandController : Component
{
    /// <summary>What sand may cover; it takes the first kind that it can reach.</summary>
    private static readonly Func<CellView, bool>[] Covered =
    [
        static cell => cell.IsCellEmpty,
        static cell => cell.Holds(ElementType.Color6),
        static cell => cell.IsColoredCrystalBall(),
        static cell => cell.HeldKind() is ElementType.Super or ElementType.ChipMoves or ElementType.Flower,
        static cell => cell.Holds(ElementType.StarBonus),
    ];

    /// <summary>Of two cells from which the sand could spread, the earlier one here does.</summary>
    private readonly HashSet<CellView> sand = [];

    /// <summary>The last turn in which sand was cleared, a sand bank hit or another cell taken.</summary>
    private int lastTurn;

    public bool IsHaveSandOnField => sand.Count > 0;

    public bool IsRemoveSandInCurrentTurn => lastTurn == GameControllerBase.Instance.CurrentTurn;

    /// <summary>A new level begins.</summary>
    public void Init()
    {
        sand.Clear();
        lastTurn = 0;
    }

    public void AddSand(CellView cell) => sand.Add(cell);

    public void RemoveSand(CellView cell)
    {
        sand.Remove(cell);
        HoldBack();
    }

    /// <summary>No sand spreads in this turn.</summary>
    public void HoldBack() => lastTurn = GameControllerBase.Instance.CurrentTurn;

    public void GenerateSand()
    {
        HoldBack();
        CellView cell = FindCellForSand();
        if (cell == null)
            return;
        RaiseTargets();
        SandAnimationController.AnimationType type = SandAnimationController.GetType(cell, sand);
        GameControllerBase.TaskManager.AddTask(new SpawnSandTask(CreateSand(cell), type));
        SoundsAdapter.PlaySound("sand spread");
    }

    /// <summary>Puts sand over what a cell holds; it is not to be seen yet.</summary>
    public static GameElementSandView CreateSand(CellView cell)
    {
        ElementDescription simple = new() { m_type = ElementType.Sand, m_sandType = GameElementSand.SandType.Simple };
        GameElementSandView view = (GameElementSandView)GameControllerBase.GameObjectsFactory.CreateGameElement(simple, cell.CellModel.m_row, cell.CellModel.m_column)!;
        view.HideElement();
        view.Cover(cell);
        return view;
    }

    /// <summary>There is more sand to clear than the level said.</summary>
    public static void RaiseTargets()
    {
        foreach (TargetBase target in GameControllerBase.TargetController.Targets)
            if (target.TargetType == TargetBase.Type.Sand)
                target.UpdatePenaltyTargetState();
    }

    public static void ShowBorders()
    {
        GameControllerBase.BordersController.ClearBorders(BordersController.CellType.Sand);
        GameControllerBase.BordersController.CreateBorders(BordersController.CellType.Sand);
    }

    private CellView FindCellForSand()
    {
        CellView[] reached = [.. sand.SelectMany(static from => from.Neighbours().Where(to => IsOpen(from, to)))];
        return Covered.Select(isCovered => Array.Find(reached, cell => isCovered(cell))).FirstOrDefault(static cell => cell != null)!;
    }

    private static bool IsOpen(CellView from, CellView to) => !to.CellModel.IsHole()
        && !GameControllerBase.TransporterController.IsTransporterInCell(to)
        && !GameControllerBase.BlockerController.IsCellUnderBlocker(to)
        && !GameControllerBase.FenceController.CheckFence(from, to);
}
