namespace MatchGame;

/// <summary>
/// Super elements that go off charge a star; a full charge puts a bonus star on the board, and one that is swapped with a chip
/// destroys all elements of its colour.
/// </summary>
public sealed class StarBonusController : Component
{
    /// <summary>What a super element's points are worth when so many have gone off together.</summary>
    private static readonly int[] Coefficients = [1, 10, 15, 15, 20];

    /// <summary>The star on the booster panel, from which new stars fly to the board.</summary>
    [Setting] public SceneObject _starBonusRoot = null!;

    private int _superCellCount, _superCellReward;
    private float _logicEnergyValue;

    public bool IsEnabled { get; set; } = true;

    /// <summary>What one bonus star costs.</summary>
    public float BonusStarEnergy { get; set; }

    public bool IsPlaceStarNearTarget { get; set; }
    public bool IsLogicStateFull => _logicEnergyValue >= BonusStarEnergy;

    /// <summary>A super element has gone off.</summary>
    public void AddReward(SuperElementBaseView super)
    {
        _superCellCount++;
        _superCellReward += super.GetStarBonusPoints();
    }

    /// <summary>Credits what has gone off since the last time; a small star flies to the panel, with the hit that it belongs to.</summary>
    public void CalculateReward(CellView superElementCell, VisualState? currentVisualState)
    {
        if (!IsEnabled || _superCellReward == 0)
            return;
        _logicEnergyValue += _superCellReward * Coefficients[Math.Min(_superCellCount, Coefficients.Length - 1)];
        _superCellCount = _superCellReward = 0;
        FlySmallStarToBonusStar flight = new(_starBonusRoot, superElementCell.Node);
        if (currentVisualState is null)
        {
            flight.Run();
            return;
        }
        flight.Suspend();
        currentVisualState.Add(flight);
    }

    /// <summary>Puts a bonus star in the place of a cell's element.</summary>
    public void PlaceOnField(CellView victim)
    {
        GameObjectsFactory factory = GameControllerBase.GameObjectsFactory;
        int row = victim.CellModel.m_row, column = victim.CellModel.m_column;
        BonusStarElementView star = (BonusStarElementView)factory.CreateGameElement(new()
        {
            m_type = ElementType.StarBonus,
            m_Row = row,
            m_Column = column,
            m_pos = factory.FromCellPosToXYpos(row, column),
        });
        star.Node.WorldPosition = _starBonusRoot.Node.WorldPosition;
        star.StopElasticMove(isForce: false);

        // What the star strikes goes only when it lands.
        GameElementBaseView old = victim.ElementView;
        victim.EmptyCell(KillBy.PlaceStar, false);
        List<TaskBase> held = [];
        if (old != null && old.KillTask is { } killTask)
            held.Add(killTask);
        if (victim.CarpetView != null && victim.CarpetView.KillTask is { } carpetTask)
            held.Add(carpetTask);
        held.ForEach(static task => task.Suspend());

        victim.ElementView = star;
        star.HideElement();
        GameControllerBase.TaskManager.AddTask(new PlaceStarBonusTask(star, victim, () =>
        {
            held.ForEach(static task => task.Resume());
            star.StartElasticMove();
        }, star.ShowElement));
    }

    /// <summary>Fires a star at all elements of a colour.</summary>
    public void ActivateBonusStar(CellView starCell, GameElementColor.Color color, Action? onStartFly, Action? onComplite)
    {
        BonusStarElementView star = (BonusStarElementView)starCell.ElementView;
        ((GameElementBonusStar)star.ElementModel).Unlock();
        star.StopSpin(EStopMode.Immediate);
        List<CellView> targets = StarBonusFindCandidateController.FindRemoveElement(color);
        if (targets.Count == 0)
        {
            onComplite?.Invoke();
            return;
        }
        TouchController touches = GameControllerBase.TouchController;
        SceneObject flying = star.GetCopy();
        touches.CreateWaitTouchesAroundCells(starCell, TouchController.TouchType.TouchBySuperStar, []);
        starCell.EmptyCell(KillBy.None, false);
        CellView[] all = [.. targets];
        int left = all.Length;
        GameControllerBase.TaskManager.AddTask(new MoveSmallStarTask(flying, starCell.CellModel.m_column, starCell.CellModel.m_row, targets, cell =>
        {
            touches.CreateWaitTouchesAroundCells(cell, TouchController.TouchType.TouchBySmallStar, all);
            if (!cell.IsCellEmpty)
                GameControllerBase.BlockerController.ChangeBlockersLevels(cell, KillBy.ActivateStar, false);
            if (--left > 0)
                return;
            flying.Destroy();
            touches.StartWaitTouches();
            GameControllerBase.TaskManager.ProcessTask(onComplite);
        }));
        onStartFly?.Invoke();
        GameControllerBase.TaskManager.ProcessTask(null);
    }

    public void OffStarBonus() => IsEnabled = false;

    public void Clear()
    {
        _superCellCount = _superCellReward = 0;
        _logicEnergyValue = 0;
    }
}
