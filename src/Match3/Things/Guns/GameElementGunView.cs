using static MatchGame.GameElementGun;

namespace MatchGame;

/// <summary>
/// A gun that touches of its colour and blasts charge. At the last charge it fires along its barrel to the board's edge and begins anew; nothing destroys it.
/// </summary>
public sealed class GameElementGunView : SuperElementBaseView
{
    /// <summary>The parts that show the gun pointing one way; only those of its direction are switched on.</summary>
    public sealed class Side
    {
        public GunRotate Direction;
        public SceneObject Root = null!;
        public Animator Barrel = null!;
        public Image Body = null!;

        /// <summary>The body's picture, up to its colour.</summary>
        public string Picture = "";
        public Label Charge = null!;
        public ExplosionEffectType Explosion;

        /// <summary>The step from cell to cell of the shot.</summary>
        public int Up, Right;
    }

    /// <summary>Seconds in which it turns by a quarter.</summary>
    private const float TurnTime = 0.25f;

    [Setting] public List<Side> Sides = [];

    private TweenLeg? turning;

    /// <summary>No other blast hits a gun that shoots.</summary>
    private bool isShooting;

    public GameElementGun GunModel => (GameElementGun)ElementModel;

    private Side Current => Sides.Find(side => side.Direction == GunModel.Description.Rotate)
        ?? throw new ArgumentOutOfRangeException("rotate", GunModel.Description.Rotate, "A gun must point somewhere.");

    public override int GetStarBonusPoints() => 0;

    public override void Init()
    {
        foreach (Side side in Sides)
            side.Body.Sprite = ColorPictures.Of(side.Picture, GunModel.Description.TouchColor);
        Show(Current, 0);
        ShowCharge(GunModel.CurrentCharge);
        if (GunModel.Description.Type is GunType.RotateClockwise or GunType.RotateAntiClockwise)
            GameControllerBase.GunController.AddRotateGun(this);
    }

    /// <summary>Turns the gun by a quarter, once a turn: half of the way in its old picture, and the rest in the new one.</summary>
    public void Rotate()
    {
        Side old = Current;
        GunModel.Rotate();
        ShowCharge(GunModel.CurrentCharge);
        Side current = Current;
        float quarter = GunModel.Description.Type == GunType.RotateClockwise ? -90 : 90;
        turning = Tween.Leg(this, TurnTime).OnUpdate(progress =>
        {
            float turned = Easing.EaseInOutQuad(progress);
            if (turned < 0.5f)
                Show(old, quarter * turned);
            else
                Show(current, quarter * (turned - 1));
        }).Start();
    }

    /// <param name="degrees">How far its picture is turned from where it points.</param>
    private void Show(Side shown, float degrees)
    {
        foreach (Side side in Sides)
            side.Root.SetActive(side == shown);
        shown.Root.Node.LocalRotation = new(0, 0, degrees);
    }

    private void ShowCharge(int charge)
    {
        ArgumentOutOfRangeException.ThrowIfNegativeOrZero(charge);
        Current.Charge.Text = charge.ToString();
    }

    protected override void TakeTouch(TouchController.TouchParams touch) => TryKill(new(touch.Row, touch.Column));

    /// <summary>Charges the gun by one; it never dies.</summary>
    public override bool TryKill(CellView.KillEnemyParams request)
    {
        if (isShooting)
            return false;
        GunModel.CurrentCharge--;
        if (GunModel.CurrentCharge == 0)
            Shoot(request);
        else
            Charge(GunModel.CurrentCharge);
        request.Record(BlowUpTask!);
        return false;
    }

    private void Charge(int charge)
    {
        BlowUpTask = new ReduceGunTask();
        BlowUpTask.OnTaskCompleted += () => ShowCharge(charge);
        GameControllerBase.TaskManager.AddTask(BlowUpTask);
    }

    private void Shoot(CellView.KillEnemyParams request)
    {
        isShooting = true;
        GameControllerBase.GameFieldController.Stats.AddDestroyElementStats("GunShot");

        Side side = Current;
        BeginBlast(request);
        CreateBlowUpTask(side.Explosion, request);
        BlowUpSuperCellTask shot = BlowUpTask!;
        GunModel.CurrentCharge = GunModel.Description.ChargeCount;
        shot.OnTaskStart = () =>
        {
            turning?.Finish();
            side.Barrel.SetTrigger("StartShot");
            SoundsAdapter.PlaySound("frog");
        };
        shot.OnTaskCompleted = () =>
        {
            isShooting = false;
            ShowCharge(GunModel.CurrentCharge);
        };
        for (int i = 1; i <= BlastLines.ToTheEdges; i++)
            PrepareToKill(request.Row + i * side.Up, request.Column + i * side.Right);
        LandHits();
        BlowUpTask = shot;
    }
}
