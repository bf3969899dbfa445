namespace Quarrowfall.Town.Ui.Rewards;

/// <summary>Something for the town that comes by a magic scroll, and what comes with it.</summary>
/// <param name="Place">What it will take of the town's view.</param>
/// <param name="Camera">How near that is shown, and after how many seconds.</param>
/// <param name="Taken">Runs when the player takes everything, and is saved with it.</param>
public sealed record ScrollPrize(BuildingDescription Thing, ChestRewardSettings Content, Rect Place, CameraDescription Camera, Action Taken);

/// <summary>
/// A magic scroll shows what the town gets, over the place where it will stand. When the player takes it, the scroll drops there.
/// </summary>
public abstract class ScrollRewardWindow : Component
{
    /// <summary>Seconds of the scroll's way here and down into the town, and how far its way bends aside.</summary>
    private const float ArrivalTime = 1, DropTime = 0.6f, Bend = 0.25f;

    /// <summary>It leaps up before it drops, and arrives small.</summary>
    private const float Leap = 130, DroppedScale = 0.2f;

    private const float Shade = 0.25f;

    /// <summary>Seconds in which scroll, prize and button turn into each other.</summary>
    private const float TurnTime = 0.15f;

    [Setting] private Label m_Title = null!;
    [Setting] private OpacityGroup _scroll = null!;
    [Setting] private OpacityGroup _prize = null!;
    [Setting] private Image _decoration = null!;
    [Setting] private Label decorationName = null!;
    [Setting] private Node _prizes = null!;
    [Setting] private RewardParams _prizeTemplate = null!;
    [Setting] private OpacityGroup _getRewardButton = null!;

    private ScrollPrize shown = null!;
    private Vector3? start;
    private bool isTaken, isDropped;

    protected abstract string WindowName { get; }

    /// <summary>All but the thing for the town, which is shown by itself.</summary>
    private IEnumerable<Reward> Extras => shown.Content.Rewards.Where(static reward => reward is { Quantity: > 0, Name: not RewardName.decoration }).OrderBy(static reward => reward.OrderPlace);

    private WindowAnimationController Window => DialogsManager.GetWindowFSMLumoUI(WindowName);

    /// <param name="from">Where the scroll was seen before; it is there at once without it.</param>
    /// <returns>Ends when the scroll has come down on the place.</returns>
    protected IEnumerator<Wait> Show(ScrollPrize prize, Vector3? from)
    {
        (shown, start, isTaken, isDropped) = (prize, from, false, false);
        Window.Show(Shade);
        yield return Wait.Until(() => isDropped);
    }

    public void OnGetRewardClick()
    {
        if (!_getRewardButton.Object.IsActive || isTaken)
            return;
        isTaken = true;
        _getRewardButton.ShowSoftly(false, TurnTime);
        shown.Content.Rewards.Give(shown.Taken);
        Run(Drop());
    }

    protected override void OnEnabled()
    {
        m_Title.Term = shown.Content.Title;
        _decoration.Sprite = shown.Thing.Picture;
        decorationName.Term = $"obj_{shown.Thing.Id}_name";
        _prizeTemplate.Fill(_prizes, Extras);
        _getRewardButton.Object.SetActive(false);
        _prize.Object.SetActive(start is null);
        _scroll.Object.SetActive(start is not null);
        _scroll.Node.LocalPosition = Vector3.Zero;
        _scroll.Node.LocalScale = Vector3.One;
        Run(Present());
    }

    private IEnumerator<Wait> Present()
    {
        Map.Instance!.mapPanZoom.ZoomToSee(shown.Place, shown.Camera.Zoom, shown.Camera.Duration);
        if (start is { } from)
            for (float passed = 0; passed < ArrivalTime; passed += Time.Delta)
            {
                Vector3 way = _scroll.Node.Parent!.WorldPosition - from, aside = new(way.Y, -way.X, 0);
                float part = passed / ArrivalTime;
                _scroll.Node.WorldPosition = from + way * Easing.EaseInOutSine(part) + aside * Bend * MathF.Sin(part * MathF.PI);
                yield return Wait.Frame;
            }
        Turn(_scroll, _prize);
        yield return Wait.Seconds(Math.Max(shown.Camera.Duration - (start is null ? 0 : ArrivalTime), 0));
        _getRewardButton.ShowSoftly(true, TurnTime);
    }

    private IEnumerator<Wait> Drop()
    {
        Extras.FlyFrom(_prizes);
        Turn(_prize, _scroll);
        Vector3 place = _scroll.Node.Parent!.ToLocal(FlyingPrize.OverTown(new(shown.Place.Center, 0)));
        for (float passed = 0; passed < DropTime; passed += Time.Delta)
        {
            float part = passed / DropTime;
            _scroll.Node.LocalPosition = place * part + new Vector3(0, Leap * MathF.Sin(part * MathF.PI), 0);
            _scroll.Node.LocalScale = Vector3.Lerp(Vector3.One, new(DroppedScale, DroppedScale, 1), Easing.EaseInQuad(part));
            yield return Wait.Frame;
        }
        Window.Hide();
        isDropped = true;
    }

    private static void Turn(OpacityGroup leaving, OpacityGroup coming)
    {
        leaving.ShowSoftly(false, TurnTime);
        coming.ShowSoftly(true, TurnTime);
    }
}
