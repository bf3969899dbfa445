namespace MatchGame;

/// <summary>
/// Super elements that go off charge a star; a full charge puts a bonus star on the board, and one that is swapped with a chip
/// destroys all elements of its colour.
/// </summary>
public sealed class StarBonusController : Component
{
    /// <summary>New stars wait for the small ones that still fly to the ring, but not longer than this.</summary>
    private const float LongestWait = 4;

    /// <summary>What a super element's points are worth when so many have gone off together.</summary>
    private static readonly int[] Coefficients = [1, 10, 15, 15, 20];

    private readonly Queue<PlaceStarBonusTask> _placeStarsQueue = [];

    [Setting] public StarBonusSliderController _bonusSlider = null!;

    /// <summary>The star on the board's panel, from which new stars fly to the board.</summary>
    [Setting] public SceneObject _starBonusRoot = null!;

    private int _superCellCount, _superCellReward;
    private float _logicEnergyValue, _viewEnergyValue;

    /// <summary>The panel's star takes in a piece of dust. What arrives meanwhile doesn't have it begin again.</summary>
    private ReceiveEffect? _receiving;

    /// <summary>Some levels come before the player knows the star; after a win it is off too.</summary>
    public bool IsEnabled { get; private set; } = true;

    /// <summary>What one bonus star costs.</summary>
    public float BonusStarEnergy { get; set; }

    public bool IsPlaceStarNearTarget { get; set; }
    public bool IsLogicStateFull => _logicEnergyValue >= BonusStarEnergy;

    /// <summary>A level begins.</summary>
    public void Init(bool isEnabled)
    {
        IsEnabled = isEnabled;
        _starBonusRoot.SetActive(isEnabled);
        _bonusSlider.Object.SetActive(isEnabled);
    }

    public void OffStarBonus() => IsEnabled = false;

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
        float gain = _superCellReward * Coefficients[Math.Min(_superCellCount, Coefficients.Length - 1)];
        _superCellCount = _superCellReward = 0;
        _logicEnergyValue += gain;
        FlySmallStarToBonusStar flight = new(_starBonusRoot.Node, superElementCell.Node, ReceiveDust);
        flight.OnTaskCompleted += () =>
        {
            _viewEnergyValue += gain;
            ShowEnergy();
        };
        if (currentVisualState is null)
        {
            flight.Run();
            return;
        }
        flight.Suspend();
        currentVisualState.Add(flight);
    }

    private void ReceiveDust()
    {
        if (_receiving != null && !_receiving.IsFinished)
            return;
        _receiving = GameControllerBase.EffectManager.GetEffect<ReceiveEffect>("ReceiveEffect-Star").Configuration([_starBonusRoot.Node]);
        _receiving.Play();
    }

    /// <summary>Puts a bonus star on one candidate after the other, as long as the energy lasts.</summary>
    public void PlaceStars(List<CellView> candidates, Action onComplete) => Run(PlaceWhenCharged(candidates, onComplete));

    private IEnumerator<Wait> PlaceWhenCharged(List<CellView> candidates, Action onComplete)
    {
        for (float waited = 0; waited < LongestWait && (_bonusSlider.IsFilling || _logicEnergyValue != _viewEnergyValue); waited += Time.Delta)
            yield return Wait.Frame;
        Common.ShuffleList(candidates);
        for (int i = 0; i < candidates.Count && IsLogicStateFull; i++)
        {
            AddPlacing(candidates[i], waits: _placeStarsQueue.Count > 0);
            _logicEnergyValue -= BonusStarEnergy;
        }
        GameControllerBase.TaskManager.ProcessTask(onComplete);
    }

    /// <summary>Puts a bonus star in the place of a cell's element, free of charge, with the next batch of tasks.</summary>
    public void PlaceOnField(CellView victim) => AddPlacing(victim, waits: false);

    /// <summary>Fires a star at all elements of a colour.</summary>
    public void ActivateBonusStar(CellView starCell, GameElementColor.Color color, Action? onStartFly, Action? onComplite)
    {
        // Another star may have taken this one along. The move itself may have taken the last of the colour; then the star stays for another.
        List<CellView> targets = StarBonusFindCandidateController.FindRemoveElement(color);
        if (targets.Count == 0 || !starCell.Holds(ElementType.StarBonus))
        {
            onComplite?.Invoke();
            return;
        }
        BonusStarElementView star = (BonusStarElementView)starCell.ElementView!;
        ((GameElementBonusStar)star.ElementModel).Unlock();
        star.StopSpin(EStopMode.Immediate);
        TouchController touches = GameControllerBase.TouchController;
        SceneObject flying = star.GetCopy();
        touches.CreateWaitTouchesAroundCells(starCell, TouchController.TouchType.TouchBySuperStar, []);
        starCell.EmptyCell(KillBy.None, false);
        GameControllerBase.TaskManager.AddTask(new MoveSmallStarTask(flying, starCell.CellModel.m_column, starCell.CellModel.m_row, targets));
        onStartFly?.Invoke();
        GameControllerBase.TaskManager.ProcessTask(() =>
        {
            try
            {
                flying.Destroy();
                foreach (CellView cell in targets)
                {
                    touches.CreateWaitTouchesAroundCells(cell, TouchController.TouchType.TouchBySmallStar, targets);
                    if (!cell.IsCellEmpty)
                        GameControllerBase.BlockerController.ChangeBlockersLevels(cell, KillBy.ActivateStar, false);
                }
                touches.StartWaitTouches();
            }
            finally
            {
                GameControllerBase.TaskManager.ProcessTask(onComplite);
            }
        });
    }

    /// <summary>The stars on the board stand still.</summary>
    public static void StopEffectOnStarts()
    {
        foreach (CellView cell in GameControllerBase.GameFieldController.FindCells(static cell => cell.Holds(ElementType.StarBonus)))
            ((BonusStarElementView)cell.ElementView!).StopSpin(EStopMode.ForceStart);
    }

    public void Clear()
    {
        _superCellCount = _superCellReward = 0;
        _logicEnergyValue = _viewEnergyValue = 0;
        _placeStarsQueue.Clear();
        _receiving = null;
        _bonusSlider.OnFullFillAction = null;
        _bonusSlider.SliderValue = 0;
    }

    private void AddPlacing(CellView place, bool waits)
    {
        PlaceStarBonusTask task = CreatePlaceStarBonusTask(place, CreateStarBonus(place.CellModel.m_row, place.CellModel.m_column));
        if (waits)
            task.Suspend();
        _placeStarsQueue.Enqueue(task);
        GameControllerBase.TaskManager.AddTask(task);
    }

    /// <summary>A star in the panel, not yet on its way.</summary>
    private BonusStarElementView CreateStarBonus(int row, int column)
    {
        BonusStarElementView star = (BonusStarElementView)GameControllerBase.GameObjectsFactory.CreateGameElement(new() { m_type = ElementType.StarBonus }, row, column)!;
        star.Node.WorldPosition = _starBonusRoot.Node.WorldPosition;
        return star;
    }

    private PlaceStarBonusTask CreatePlaceStarBonusTask(CellView victim, BonusStarElementView star)
    {
        star.StopElasticMove(isForce: false);

        // What the star strikes goes only when it lands.
        GameElementBaseView? old = victim.ElementView;
        CarpetView? carpet = victim.CarpetView;
        victim.EmptyCell(KillBy.PlaceStar, false);
        List<TaskBase> held = [];
        if (old != null && old.KillTask is { } killTask)
            held.Add(killTask);
        if (old != null && old.LigthStartView != null && old.LigthStartView.FlyLightStarTask is { } lightTask)
            held.Add(lightTask);
        if (carpet != null && carpet.KillTask is { } carpetTask)
            held.Add(carpetTask);
        held.ForEach(static task => task.Suspend());

        victim.ElementView = star;
        star.HideElement();
        return new(star, victim, () =>
        {
            held.ForEach(static task => task.Resume());
            star.StartElasticMove();
        }, () => OnStarSetsOut(star));
    }

    /// <summary>The ring empties as a star leaves it. Further ones wait until it has filled again.</summary>
    private void OnStarSetsOut(BonusStarElementView star)
    {
        star.ShowElement();
        _bonusSlider.PlayExplotionSlider();
        _placeStarsQueue.TryDequeue(out _);
        _bonusSlider.SliderValue = 0;
        if (_placeStarsQueue.Count == 0)
        {
            _bonusSlider.OnFullFillAction = null;
            _viewEnergyValue = _logicEnergyValue;
            ShowEnergy();
            return;
        }
        _bonusSlider.SliderValue = 1;
        _bonusSlider.OnFullFillAction = () =>
        {
            _bonusSlider.SliderValue = 0;
            if (_placeStarsQueue.TryPeek(out PlaceStarBonusTask? next) && next.IsTaskOnPause)
                next.Resume();
        };
    }

    private void ShowEnergy() => _bonusSlider.SliderValue = _viewEnergyValue / BonusStarEnergy;
}
