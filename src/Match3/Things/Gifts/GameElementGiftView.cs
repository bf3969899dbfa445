namespace MatchGame;

/// <summary>
/// A gift over four cells, each of which has a view of its own; only that of the upper left one is to be seen. When its last gem is out,
/// the gift explodes over the whole board.
/// </summary>
public sealed class GameElementGiftView : SuperElementBaseView
{
    [Setting] public SceneObject Root = null!;
    [Setting] public Animator CoreAnimator = null!;
    [Setting] public GiftItem[] Items = [];

    /// <summary>The matches that the gift has felt; one that lies beside several of its cells counts once.</summary>
    private readonly HashSet<int> touches = [];

    public GameElementGift GiftModel => (GameElementGift)ElementModel;

    public override int GetStarBonusPoints() => 0;

    public override void Init()
    {
        Root.SetActive(GiftModel.IsMainCell);
        if (!GiftModel.IsMainCell)
            return;
        GiftDescription gift = GiftModel.Gift;
        if (gift.Colors.Count != Items.Length)
            throw new ArgumentException($"At the moment, only a gift with 5 elements is realized, not {gift}");
        Node.LocalPosition = new((PlaceOf(gift.TopLeftCell) + PlaceOf(gift.BottomRightCell)) / 2, 0);
        foreach ((GiftItem item, GameElementColor.Color color) in Items.Zip(gift.Colors))
            item.Init(color);
    }

    protected override void TakeTouch(TouchController.TouchParams touch)
    {
        GameElementGiftView main = (GameElementGiftView)CellOf(GiftModel.Gift.TopLeftCell).ElementView!;
        if (!main.touches.Add(touch.Id))
            return;
        main.OffGiftItem(touch.Color);
        if (main.GiftModel.Gift.Colors.Count == 0)
            main.KillGift();
    }

    /// <summary>The first gem of a colour that is still lit goes out.</summary>
    public void OffGiftItem(GameElementColor.Color color)
    {
        GiftItem? item = Array.Find(Items, item => item.MatchColor == color && !item.IsOff);
        if (item == null)
            return;
        GiftModel.DeleteColor(color);
        item.PutOut();
        CoreAnimator.SetTrigger(Items.Count(static item => item.IsOff).ToString());
        GameControllerBase.EffectController.Show("gift_fill", Node.WorldPosition, Node, item.Angle);
        SoundsAdapter.PlaySound("LampLevelUP");
    }

    private void KillGift()
    {
        foreach (GiftCellDescription place in GiftModel.Gift.Cells)
        {
            CellView cell = CellOf(place);
            cell.ElementView!.Kill(new(place.Row, place.Column));
            cell.ElementView = null;
        }
    }

    public override void Kill(CellView.KillEnemyParams request)
    {
        CountAsDestroyed();
        if (!GiftModel.IsMainCell)
        {
            DestroyGameObject();
            return;
        }
        GameFieldController board = GameControllerBase.GameFieldController;
        board.Stats.AddDestroyElementStats("GiftExplosion");
        BeginBlast(request);
        CreateBlowUpTask(ExplosionEffectType.Gift, request);
        BlowUpTask!.OnTaskStart = () =>
        {
            GameControllerBase.EffectController.Show("gift_explosion", Node.WorldPosition);
            SoundsAdapter.PlaySound("ExplosionSuperSF7");
            Root.SetActive(false);
        };
        BlowUpTask.OnTaskCompleted += DestroyGameObject;
        board.CreatePassageAcrossField((_, row, column) => PrepareToKill(row, column));
        LandHits();
    }

    private static CellView CellOf(GiftCellDescription place) => GameControllerBase.GameFieldController[place.Row, place.Column];

    private static Vector2 PlaceOf(GiftCellDescription cell) => GameControllerBase.GameObjectsFactory.FromCellPosToXYpos(cell.Row, cell.Column);
}
