/*
 * Plays the star demonstrations on the board. Fill works in two calls: the first leaves a star in
 * _star, the second sets isCharging and starts a chain of callbacks from dust to slider to Send,
 * which hands the star to the board and clears both fields. Interrupt cuts that chain. Explode and
 * Merge don't need a filled slot, as they put their own stars onto the board; both register their
 * effect with Board.Begin and pass the same effect to Board.End after a countdown of struck views
 * has reached zero.
 */
using Quarrowfall.Match3.Effects.Stars;
using Point = Quarrowfall.Match3.Demonstration.GameField.Point;

namespace Quarrowfall.Match3.Demonstration;

/// <summary>Demonstrates what bonus stars do: one is charged in its slot and flies onto the board, one strikes all gems of a colour, two melt.</summary>
public sealed class DemoStars : Component
{
    private const float ChargeTime = 0.5f, Pause = 0.3f, RefillPause = 0.5f;

    private static readonly Point Place = new(3, 4), Beside = new(4, 4);

    /// <summary>The first is where a star waits until it is charged.</summary>
    [Setting] private Node[] m_bonusTargets = [];

    /// <summary>Fills round the star.</summary>
    [Setting] private Slider m_bonusSlider = null!;

    private Node? _star;
    /// <summary>
    /// The rotation begun when a star lands, kept so that Explode can stop it before that cell gets
    /// a new star.
    /// </summary>
    private RotateEffect? _starRotateEffect;
    /// <summary>
    /// True from the second Fill until the star has landed or Interrupt has run; meanwhile further
    /// calls of Fill do nothing.
    /// </summary>
    private bool isCharging;

    public DemoBoard Board { get; set; } = null!;

    private GameField Field => Board.Field;
    private EffectsManager Effects => Board.Effects;

    /// <summary>Puts a star into its slot; the next time charges it and sends it onto the board.</summary>
    public void Fill()
    {
        if (isCharging)
            return;
        if (_star == null)
        {
            _star = Field.CreateSample(m_bonusTargets[0], DemoPicture.Star);
            _star.Object.Name = "Star";
            return;
        }
        isCharging = true;
        Node star = _star;
        Point[] cells = [Place, new(4, 3), new(5, 3)];
        Vector3[] places = [.. cells.Select(Field.GetWorldPosition)];
        // Only (4, 3) and (5, 3) are refilled; Place, the first of the cells, is left for the star
        // to land in.
        Effects.GetEffect<DestroyObjectEffect>().Configure(Field.Items(cells)).Play(() => Field.FillObjects(cells[1..]));
        bool isReceiving = false;
        // Dust flies from the three cells to the star. When that effect ends, the slider rises for
        // half a second, and only its completion calls Send.
        Effects.GetEffect<DustFlyEffect>("DustFlyEffect-StarDust").Configuration(() =>
        {
            // Dust that arrives while the star still reacts to earlier dust is ignored, so one
            // receive effect runs at a time.
            if (isReceiving)
                return;
            isReceiving = true;
            Effects.GetEffect<ReceiveEffect>("ReceiveEffect-Star").Configuration([star]).Play(() => isReceiving = false);
        }, star.WorldPosition, places).Play(() => Tween.Leg(this, ChargeTime).OnUpdate(progress => m_bonusSlider.Value = progress).OnComplete(() => Send(star)).Start());
    }

    /// <summary>Something else is shown: the star that was on its way doesn't arrive.</summary>
    public void Interrupt()
    {
        if (!isCharging)
            return;
        // The tween was started with this component as its owner, so this stops the slider's rise,
        // whose completion would call Send.
        Tween.Stop(this);
        m_bonusSlider.Value = 0;
        if (_star != null)
            _star.Object.Destroy();
        (_star, isCharging) = (null, false);
    }

    private void Send(Node star)
    {
        Effects.GetEffect<BonusPanelExplosion>("BonusPanelExplosion-Star").Configuration(m_bonusSlider.Node.WorldPosition, [m_bonusSlider.Node]).Play();
        m_bonusSlider.Value = 0;
        Effects.GetEffect<FlyBonusEffect>("FlyBonusEffect-Star").Configuration(star, Field.GetWorldPosition(Place), Place.X, Place.Y, null, Board.PushAwayFrom(Place)).Play(() =>
        {
            Board.Arrive(star, Place);
            (_star, isCharging) = (null, false);
            // First throws on an empty sequence, so the star must be on the board by now: Arrive
            // has to come before this search.
            Point first = Board.FindAll(DemoPicture.Star).First();
            _starRotateEffect = Effects.GetEffect<RotateEffect>("RotateEffect-Star").Configuration(Field.Items(first));
            _starRotateEffect.Play();
        });
    }

    /// <summary>A star strikes all gems of some colour.</summary>
    public void Explode()
    {
        if (_starRotateEffect != null)
            _starRotateEffect.Stop(EStopMode.Immediate);
        Node star = PutStar(Place);
        int[] gems = [.. Enumerable.Range(0, DemoPicture.Gems).Where(gem => Board.FindAll(gem).Any())];
        // The colour is picked only among gems that are on the board; with none left there is
        // nothing to pick from, and the list stays empty.
        Point[] chips = gems.Length == 0 ? [] : [.. Board.FindAll(Chance.Pick(gems))];
        Node[] targets = Field.Items(chips);
        // Counts views, not cells, because Items leaves out empty cells. With three targets the
        // first two hits only count down to 1, and the third starts the destruction of all three
        // together.
        int left = targets.Length;
        StarEffect effect = Effects.GetEffect<StarEffect>();
        Board.Begin(effect, [Place, .. chips]);
        effect.Configuration(star, Place.X, Place.Y, _ =>
        {
            if (--left == 0)
                Effects.GetEffect<DestroyObjectEffect>().Configure(targets).Play(() => Effects.Delay(Pause, () => Board.End(effect)));
        }, Board.PushAwayFrom(Place), targets).Play();
    }

    /// <summary>Two stars melt, push away what lies around and sweep the board.</summary>
    public void Merge()
    {
        const int boardSize = 8;
        Node first = PutStar(Place), second = PutStar(Beside);
        Vector3 center = (first.WorldPosition + second.WorldPosition) / 2;
        // Counted after both stars are in their cells, which are then left out: a full board of 8
        // by 8 gives 64 - 2 = 62 views to strike.
        int left = Field.Items(Field.Cells).Length - 2;
        // The push that each view got from the wave, so that Strike can stop it before the view is
        // destroyed.
        Dictionary<Node, MoveLocalEffect?> pushes = [];
        SuperStarEffect effect = Effects.GetEffect<SuperStarEffect>();
        Board.Begin(effect, [.. Field.Cells]);
        effect.WaveConfiguration(boardSize, boardSize).Configuration(first, second, Place.X, Place.Y, () =>
        {
            first.Object.Destroy();
            second.Object.Destroy();
        }, (x, y, power, _) =>
        {
            Node view = Field.Item(new(x, y));
            if (view != null)
                pushes[view] = Board.Push(view, center, power);
        }, (x, y, _, _) =>
        {
            Node view = Field.Item(new(x, y));
            // The single position is where the dust goes and the list is where it starts, so here
            // the rays run from the middle between the stars out to the view.
            if (view != null)
                Effects.GetEffect<DustFlyEffect>("DustFlyEffect-StarRays").Configuration(() => Strike(view), view.WorldPosition, [center]).Play();
        }).Play();

        void Strike(Node view)
        {
            MoveLocalEffect? push = pushes.GetValueOrDefault(view);
            if (push != null)
                push.Stop(EStopMode.Immediate);
            Effects.GetEffect<DestroyObjectEffect>("DestroyObjectEffect-Wave").Configure(view == null ? [] : [view]).Play(() =>
            {
                if (--left == 0)
                    Effects.Delay(RefillPause, Refill);
            });
        }

        void Refill()
        {
            // New gems come only if End returns true; otherwise the board is left as it is.
            if (Board.End(effect))
                Field.Refill();
        }
    }

    private Node PutStar(Point at)
    {
        // FillObject destroys what was in the cell, and a new view picks a random gem when it is
        // created, so the star's picture is set afterwards.
        Node star = Field.FillObject(at);
        Board.Look(at).SetType(DemoPicture.Star);
        return star;
    }
}
