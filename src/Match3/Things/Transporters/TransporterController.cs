namespace MatchGame;

/// <summary>
/// Rings of water cells on which lilies float. Only a lily can carry an element there; once a turn each lily goes on by one cell with what it carries.
/// </summary>
public sealed class TransporterController : Component, IEndOfTurnMove
{
    /// <summary>The cells of each ring in their order.</summary>
    private CellView[][] rings = [];

    private HashSet<CellView> water = [];
    private Dictionary<CellView, SceneObject> _lilyCells = [];
    private int _lastMoveTurn;

    public bool CanMove => water.Count > 0 && GameControllerBase.Instance.CurrentTurn != _lastMoveTurn;

    public void Init(ConveyorCell[]? transporterCells, WaterLilyCell[]? waterLilyCells)
    {
        GameFieldController board = GameControllerBase.GameFieldController;
        rings = [.. (transporterCells ?? []).GroupBy(static cell => cell.ConveyorId)
            .Select(ring => ring.Select(cell => board[cell.Row, cell.Column]).Distinct().ToArray())];
        water = [.. rings.SelectMany(static ring => ring)];
        _lilyCells = (waterLilyCells ?? []).ToDictionary(
            lily => board[lily.Row, lily.Column], static lily => GameControllerBase.GameObjectsFactory.CreateLily(lily));
        _lastMoveTurn = 0;
        GameControllerBase.BordersController.CreateBorders(BordersController.CellType.Transporter);
    }

    public bool IsTransporterInCell(CellView cell) => water.Contains(cell);

    /// <summary>Whether the cell can hold an element.</summary>
    public bool IsCellWithLilyOrWithoutTransporter(CellView cell) => !water.Contains(cell) || _lilyCells.ContainsKey(cell);

    public void Move(Action onComplete)
    {
        _lastMoveTurn = GameControllerBase.Instance.CurrentTurn;
        List<(CellView To, GameElementBaseView Element)> arriving = [];
        Dictionary<CellView, SceneObject> lilies = [];
        foreach (CellView[] ring in rings)
            for (int i = 0; i < ring.Length; i++)
            {
                CellView from = ring[i], to = ring[(i + 1) % ring.Length];
                if (!_lilyCells.TryGetValue(from, out SceneObject? lily))
                    continue;
                lilies[to] = lily;
                arriving.Add((to, from.ElementView!));
                GameControllerBase.TaskManager.AddTask(from.CellModel.IsBeside(to.CellModel)
                    ? new MoveTransporterTask(lily, from.ElementView!, to.Node.LocalPosition)
                    : new PortalTransporterTask(lily, from.ElementView!, to.Node.LocalPosition));
                from.ElementView = null;
            }
        _lilyCells = lilies;

        // Only now, because a lily may go where another one has just left.
        foreach ((CellView to, GameElementBaseView element) in arriving)
            to.ElementView = element;
        GameControllerBase.TaskManager.ProcessTask(onComplete);
    }

    protected override void OnDisabled()
    {
        rings = [];
        water.Clear();
        _lilyCells.Clear();
    }
}
