namespace MatchGame;

/// <summary>Turns the level's turning guns by a quarter after each turn.</summary>
public sealed class GunController : Component
{
    private readonly List<GameElementGunView> _rotateGuns = [];
    private int _lastRotateTurn;

    public void AddRotateGun(GameElementGunView gun) => _rotateGuns.Add(gun);

    /// <summary>Once a turn, however often the board comes to rest in it.</summary>
    public void RotateGuns()
    {
        int turn = GameControllerBase.Instance.CurrentTurn;
        if (turn == _lastRotateTurn)
            return;
        _lastRotateTurn = turn;
        _rotateGuns.ForEach(static gun => gun.Rotate());
    }

    protected override void OnDisabled()
    {
        _rotateGuns.Clear();
        _lastRotateTurn = 0;
    }
}
