using static MatchGame.GameElementClock;

namespace MatchGame;

/// <summary>A clock, whose dial has a quarter more or less after each move of its hand. Moves that come together are shown one after the other.</summary>
public sealed class GameElementClockView : GameElementBaseView
{
    /// <summary>The parts of the white or the black clock.</summary>
    public sealed class ClockComponents
    {
        public ClockType Type;
        public SceneObject Dial = null!;

        /// <summary>In the order in which the hand passes them.</summary>
        public ClockElementItem[] Quarters = [];

        /// <summary>Where the clock shows what it makes.</summary>
        public Node ContainElementRoot = null!;
    }

    private const float ContentScale = 0.8f;

    [Setting] public List<ClockComponents> Clocks = [];

    /// <summary>Tells strong clocks from others.</summary>
    [Setting] public SceneObject m_clamps = null!;

    private readonly Queue<(FakeTask Task, ClockElementItem[] Quarters, bool Opens)> moves = [];
    private ClockComponents components = null!;
    private int _lastTurnMove, _lastTurnTryKill = -1;

    /// <summary>Hits that came while the clock stood at twelve.</summary>
    private int overflowKills;

    public GameElementClock ClockModel => (GameElementClock)ElementModel;

    private static int Turn => GameControllerBase.Instance.CurrentTurn;

    public override void Init()
    {
        components = Clocks.Find(clock => clock.Type == ClockModel.Type)!;
        foreach (ClockComponents clock in Clocks)
            clock.Dial.SetActive(clock == components);
        m_clamps.SetActive(ClockModel.Level == ClockLevel.Strong);
        foreach (ClockElementItem quarter in components.Quarters[..(int)ClockModel.LogicState])
            quarter.ForceOpenItem();
        GameElementBaseView content = GameControllerBase.GameObjectsFactory.CreateSample(
            GameControllerBase.ClockController.SpawnOf(ClockModel.Type).Description, components.ContainElementRoot);
        content.Node.LocalScale = new(ContentScale);
    }

    /// <summary>A hit moves the hand. A strong clock only feels blasts and the hammer.</summary>
    public override bool TryKill(CellView.KillEnemyParams request)
    {
        if (ClockModel.Level == ClockLevel.Simple || request.KillType is KillBy.Super or KillBy.BombBonus)
        {
            _lastTurnTryKill = Turn;
            TakeHit(request);
        }
        return false;
    }

    /// <summary>A black clock goes on by itself, once in each turn in which nothing has hit it.</summary>
    public void MoveArrow()
    {
        if (ClockModel.Type != ClockType.Black || ClockModel.LogicState == ClockState.Twelve || Turn == _lastTurnMove || Turn == _lastTurnTryKill)
            return;
        _lastTurnMove = Turn;
        ClockModel.MoveClockwise();
        ShowMove(components.Quarters[(int)ClockModel.LogicState - 1], opens: true, new());
    }

    /// <summary>A full clock begins its next round. For a white one that round begins with the hits that it had no room for.</summary>
    public void ResetClock()
    {
        ClockModel.ResetState();
        ShowMoves(components.Quarters, opens: false, new());
        int kept = ClockModel.Type == ClockType.White ? overflowKills : 0;
        overflowKills = 0;
        for (int i = 0; i < kept; i++)
            TakeHit(new());
    }

    /// <summary>A clock that goes in the middle of a level tells no more how its hand moves, and the board mustn't wait for it.</summary>
    protected override void OnDisabled()
    {
        if (GameControllerBase.Instance.Object.IsActiveInScene)
            while (moves.TryDequeue(out var move))
                move.Task.TaskEnd();
    }

    private void TakeHit(CellView.KillEnemyParams request)
    {
        ClockState before = ClockModel.LogicState;
        if (before == ClockState.Twelve)
        {
            overflowKills++;
            return;
        }
        if (ClockModel.Type == ClockType.Black && before == ClockState.One)
            return;
        ClockModel.UpgradeLogicState();
        ClockState after = ClockModel.LogicState;
        ShowMove(components.Quarters[Math.Min((int)before, (int)after)], opens: after > before, request);
    }

    private void ShowMove(ClockElementItem quarter, bool opens, CellView.KillEnemyParams request) => ShowMoves([quarter], opens, request);

    private void ShowMoves(ClockElementItem[] quarters, bool opens, CellView.KillEnemyParams request)
    {
        FakeTask task = new(isNeedFinishTask: false);
        task.OnTaskStart = () =>
        {
            moves.Enqueue((task, quarters, opens));
            if (moves.Count > 1)
                return;
            SoundsAdapter.PlaySound("LampLevelUP");
            PlayMove();
        };
        ShowHit(task, request);
    }

    private void PlayMove()
    {
        (FakeTask task, ClockElementItem[] quarters, bool opens) = moves.Peek();
        int left = quarters.Length;
        foreach (ClockElementItem quarter in quarters)
            quarter.Turn(opens, () =>
            {
                if (--left > 0)
                    return;
                moves.Dequeue();
                if (moves.Count > 0)
                    PlayMove();
                task.TaskEnd();
            });
    }
}
