/*
 * Builds the effects scene: on start it wires up the board and the controls, and fills a
 * dictionary with one action for each button name. The actions come from the methods marked with
 * ConsoleButton, here and in DemoPieces, and from the paths in SingleEffects. A click goes through
 * Show, which stops what still runs, puts the board in order and only then calls the action, so an
 * operation can begin on a filled board. Operations go on in callbacks and delays, which enter
 * moved views at their new cells or refill emptied ones.
 */
using System.Globalization;
using System.Reflection;
using Quarrowfall.Match3.Effects.Blasts;
using Point = Quarrowfall.Match3.Demonstration.GameField.Point;

namespace Quarrowfall.Match3.Demonstration;

/// <summary>
/// The scene in which whoever makes effects sees each by itself, as slowly as he likes. First come the buttons of the operations below, which show how
/// the board uses effects; then one for each effect by its name.
/// </summary>
public sealed class DemoRoot : Component
{
    /// <summary>A board without three of a kind in a row is filled anew, but not for ever.</summary>
    private const int MostTries = 50;

    private const float SpawnPause = 0.2f;

    /// <summary>Where things fly; the first collects the gems.</summary>
    [Setting] private Node[] m_Targets = [];

    [Setting] private Node buttons = null!;
    [Setting] private SceneObject m_TemplateButton = null!;
    [Setting] private SceneObject m_TemplateCompleteButton = null!;

    [Setting] private Slider speed = null!;
    [Setting] private Label m_textSpeed = null!;
    [Setting] private Toggle isLow = null!;
    [Setting] private Button back = null!;

    /// <summary>
    /// Filled by AddButton and never removed from, which is why its keys come in the order of the
    /// buttons.
    /// </summary>
    private readonly Dictionary<string, Action> shows = [];
    /// <summary>
    /// What Open has put on the board; destroyed when Open next brings a picture on.
    /// </summary>
    private readonly List<SceneObject> temps = [];

    private DemoBoard board = null!;
    private GameField m_gameField = null!;
    private EffectsManager m_effectsManager = null!;
    private SingleEffects singles = null!;
    /// <summary>
    /// These three are kept so that Show can stop them; each is null until its button is first
    /// used.
    /// </summary>
    private HintEffect? hint;
    private ArrowEffect? _arrowEffect;
    private RotateEffect? _keyEffect;

    /// <summary>All that can be shown, in the order of the buttons.</summary>
    public IEnumerable<string> Names => shows.Keys;

    /// <summary>
    /// The name must be one of Names. An unknown one throws at the lookup, after the board has
    /// already been put in order.
    /// </summary>
    public void Show(string name)
    {
        foreach (BaseEffect? endless in (BaseEffect?[])[hint, _arrowEffect, _keyEffect])
            if (endless != null)
                endless.Stop(EStopMode.ForceStart);
        Get<DemoStars>()!.Interrupt();
        board.PutInOrder();
        shows[name]();
    }

    public void ChangeGameSpeed(float scale)
    {
        Time.Scale = scale;
        // The invariant culture gives a decimal point in any system language: 0.5 is shown as
        // 0.50.
        m_textSpeed.Text = scale.ToString("0.00", CultureInfo.InvariantCulture);
    }

    protected override void OnStarted()
    {
        m_gameField = Get<GameField>()!;
        m_effectsManager = Get<EffectsManager>()!;
        foreach (Node target in m_Targets)
            target.Rect!.Size = m_gameField.CellSize;
        // Must come before the next two lines: the single effects, the stars and the pieces all
        // work on this one board.
        board = new(m_gameField, m_effectsManager, Get<RecycleController>()!);
        singles = new(board, m_Targets[0]);
        Get<DemoStars>()!.Board = Get<DemoPieces>()!.Board = board;
        // The order of these calls is the order of the buttons: the operations here, then the
        // pieces, then the single effects.
        AddButtons(this);
        AddButtons(Get<DemoPieces>()!);
        // The button bears only the last part of the path, while Play gets all of it. Two paths
        // that end alike would clash in AddButton.
        foreach (string path in SingleEffects.Paths)
            AddButton(Path.GetFileName(path), m_TemplateButton, () => singles.Play(path));

        speed.Changed.Add(ChangeGameSpeed);
        // Applies the value with which the slider starts, since no change has reported it.
        ChangeGameSpeed(speed.Value);
        // Set before the listener is added, so that the first state isn't written back to the
        // manager.
        isLow.IsOn = m_effectsManager.IsLow;
        isLow.Changed.Add(isOn => m_effectsManager.IsLow = isOn);
        back.Click.Add(static () => SceneLoader.LoadInBackground("title"));
    }

    /// <summary>
    /// Time.Scale holds for the whole game, so the speed chosen here must not outlast the scene.
    /// </summary>
    protected override void OnDisabled() => Time.Scale = 1;

    /// <summary>
    /// GetMethods finds only public methods and promises no order, so they are sorted by metadata
    /// token, which in practice follows their declaration. A marked method must take no parameters
    /// and return nothing, or CreateDelegate throws.
    /// </summary>
    private void AddButtons(Component operations)
    {
        foreach (MethodInfo method in operations.GetType().GetMethods().OrderBy(static method => method.MetadataToken))
            if (method.GetCustomAttribute<ConsoleButtonAttribute>() is { } mark)
                AddButton(mark.m_ButtonText, mark.m_Complete ? m_TemplateCompleteButton : m_TemplateButton, method.CreateDelegate<Action>(operations));
    }

    private void AddButton(string name, SceneObject template, Action show)
    {
        // Throws on a name that is already there, so names must differ across all groups of
        // buttons.
        shows.Add(name, show);
        SceneObject button = template.Clone(buttons);
        button.Name = name;
        button.Find("Text")!.Get<Label>()!.Text = name;
        // Goes through Show and not straight to the action, so that a click first clears away what
        // went before.
        button.Get<Button>()!.Click.Add(() => Show(name));
    }

    /// <summary>The first three equal pictures side by side, or else one above the other.</summary>
    private Point[] FindThreeInRow()
    {
        for (int tries = 0; tries < MostTries; tries++)
        {
            // (1, 0) goes right and (0, 1) goes up. The whole board is searched in the first
            // direction before the second is tried.
            foreach ((int right, int up) in ((int, int)[])[(1, 0), (0, 1)])
                foreach ((int x, int y) in m_gameField.Cells)
                {
                    Point[] row = [new(x, y), new(x + right, y + up), new(x + 2 * right, y + 2 * up)];
                    // Testing the last cell is enough: the first is on the board, and the middle
                    // one lies between them. From (3, 4) upwards the three are (3, 4), (3, 5) and
                    // (3, 6).
                    if (m_gameField.IsValidPos(row[2]) && row.Select(at => board.Look(at).Type).Distinct().Count() == 1)
                        return row;
                }
            m_gameField.Refill();
        }
        // Reached after 50 boards without three alike. Three cells of row 0 then get the same
        // picture, so that callers receive a row in any case.
        Point[] lucky = [new(0, 0), new(1, 0), new(2, 0)];
        foreach (Point at in lucky)
            board.Look(at).SetType(0);
        return lucky;
    }

    [ConsoleButton("1 Hint", true)]
    public void InvokeShakeHintEffect()
    {
        hint = m_effectsManager.GetEffect<HintEffect>();
        // The gem at (3, 3) would move left to (2, 3) and stand between (2, 2) and (2, 4), which
        // make up the rest of the match. The pictures aren't compared.
        hint.Configuration(m_gameField.Item(new(3, 3)), m_gameField.GetWorldPosition(new(2, 3)), m_gameField.Items(new(2, 2), new(2, 4))).Play();
    }

    [ConsoleButton("2 Fall", true)]
    public void FallEffect()
    {
        const int column = 3;
        foreach (Node view in m_gameField.Items(Enumerable.Range(0, m_gameField.m_Height).Select(static y => new Point(column, y))))
            view.Object.Destroy();
        // Begins with row 0; Spawn goes on upwards by itself.
        Spawn(new(column, 0));
    }

    /// <summary>
    /// Makes the view for one cell, and after SpawnPause starts both the next cell's view and the
    /// fall of its own. The rows are served from 0 upwards, 0.2 s apart, and the chain ends at row
    /// m_Height - 1.
    /// </summary>
    private void Spawn(Point cell)
    {
        Node view = m_gameField.SpawnSigleObject(cell.X);
        // Until Land the view belongs to no cell; entered here, it can be found and destroyed by
        // PutInOrder.
        board.Send(view, cell);
        m_effectsManager.GetEffect<ImageEffect>("ImageEffect-Spawn").Configurate([view]).Play();
        m_effectsManager.Delay(SpawnPause, () =>
        {
            // The view may have been destroyed during the pause; then the rest of the column isn't
            // spawned either.
            if (view == null)
                return;
            if (cell.Y < m_gameField.m_Height - 1)
                Spawn(cell with { Y = cell.Y + 1 });
            m_effectsManager.GetEffect<FlyEffect>("FlyEffect-Fall").Configuration(null, m_gameField.GetWorldPosition(cell), [view]).Play(() => Land(view, cell));
        });
    }

    private void Land(Node view, Point cell)
    {
        if (view == null)
            return;
        board.Arrive(view, cell);
        // The further a view has fallen, the harder it bounces: on a board nine high, row 0 gives
        // 9 / 9 = 1 and row 8 gives 1 / 9. Without the cast the division would drop the fraction.
        float power = (float)(m_gameField.m_Height - cell.Y) / m_gameField.m_Height;
        // The push starts from a point one unit below the view, and so drives it upwards.
        m_effectsManager.GetEffect<MoveLocalEffect>("MoveLocalEffect-AfterFall").Configuration(view.WorldPosition - Vector3.UnitY, power, [view]).Play();
    }

    [ConsoleButton("3.1 collapse and fly", true)]
    public void InvokeCollapseAndFlyEffect()
    {
        Point[] cells = [.. FindThreeInRow().Reverse()];
        // The target takes the look of the gems that it is about to collect.
        m_Targets[0].Object.Get<Image>()!.Sprite = board.Look(cells[0]).TrailSprite;
        // Counts the gems not yet received. The callback runs for each one, and only the last,
        // which brings the count from 3 to 0, refills all the cells together.
        int left = cells.Length;
        m_effectsManager.GetEffect<FlyEffect>("FlyEffect-Element").Configuration(arrived =>
            m_effectsManager.GetEffect<ImageEffect>("ImageEffect-Element Receive").Configurate([arrived]).Play(() =>
            {
                if (--left == 0)
                    m_gameField.FillObjects(cells);
            }), m_Targets[0].WorldPosition, m_gameField.Items(cells)).Play();
    }

    [ConsoleButton("3.2 Destroy Effect", true)]
    public void DestroyEffect()
    {
        Point[] cells = FindThreeInRow();
        m_effectsManager.GetEffect<DestroyObjectEffect>().Configure(m_gameField.Items(cells)).Play(() => m_gameField.FillObjects(cells));
    }

    [ConsoleButton("5. Collapse to superchip", true)]
    public void SuperChipEffect() => singles.Melt(m_effectsManager.GetEffect<CreateSuperChip>());

    /// <summary>
    /// Each stage gives a picture, its effect and the picture that follows. A whole pod takes two
    /// shows: 12 becomes 13, and 13 becomes 1, a plain gem.
    /// </summary>
    [ConsoleButton("6. Destroy pod", true)]
    public void DestroyPod() => Open((DemoPicture.Pod, "Pod1_explosion", DemoPicture.CrackedPod), (DemoPicture.CrackedPod, "Pod2_explosion", 1));

    /// <summary>
    /// A closed chest takes three shows: 16 becomes 15, then 14, then the plain gem 0.
    /// </summary>
    [ConsoleButton("7. Open Chest", true)]
    public void DestroyChest() => Open((DemoPicture.OpenChest, "Chest_1_effect", 0), (DemoPicture.LooseChest, "Chest_2_effect", DemoPicture.OpenChest),
        (DemoPicture.Chest, "Chest_3_effect", DemoPicture.LooseChest));

    /// <summary>Brings everything of some pictures one stage on. A board without them gets new ones.</summary>
    private void Open(params (int Picture, string Effect, int Next)[] stages)
    {
        // ToArray finds the cells of all stages before any picture changes. Otherwise a pod
        // cracked by the first stage would be found again by the second and be gone in a single
        // show.
        Point[][] found = [.. stages.Select(stage => board.FindAll(stage.Picture).ToArray())];
        if (found.All(static cells => cells.Length == 0))
        {
            m_gameField.Refill();
            return;
        }
        temps.ForEach(static old => old.Destroy());
        temps.Clear();
        foreach (((int _, string effect, int next), Point[] cells) in stages.Zip(found))
            foreach (Point at in cells)
            {
                SceneObject shown = Resources.Load<SceneObject>($"demo/{effect}")!.Clone(m_effectsManager.m_effectsTopRoot);
                shown.Node.WorldPosition = m_gameField.GetWorldPosition(at);
                temps.Add(shown);
                board.Look(at).SetType(next);
            }
    }

    [ConsoleButton("8.1 Swap - One way", true)]
    public void Invoke8SwapOneWayEffect()
    {
        (Point first, Point second) = Neighbours();
        // Both views are fetched before the effect, because the callback enters each at the
        // other's cell.
        Node a = m_gameField.Item(first), b = m_gameField.Item(second);
        m_effectsManager.GetEffect<SwapEffect>().Configuration(a, b).Play(() =>
        {
            m_gameField.SetSingleObject(b, first);
            m_gameField.SetSingleObject(a, second);
        });
    }

    [ConsoleButton("8.2 Swap - In Out", true)]
    public void Invoke8SwapInOutEffect()
    {
        (Point first, Point second) = Neighbours();
        // Needs no callback: nothing is entered anew, and each view keeps its cell.
        m_effectsManager.GetEffect<SwapEffect>().Configuration(m_gameField.Item(first), m_gameField.Item(second), SwapType.InOut).Play();
    }

    /// <summary>A cell near the middle, and the one above it or to its right.</summary>
    private static (Point First, Point Second) Neighbours()
    {
        // The upper bound is left out: 0 gives (4, 5), the cell above, and 1 gives (5, 4), the one
        // to the right.
        int offset = Chance.Range(0, 2);
        return (new(4, 4), new(4 + offset, 5 - offset));
    }

    [ConsoleButton("Explosion Demo", true)]
    public void ExplosionDemo()
    {
        const float refillPause = 1;
        Point center = new(4, 4);
        // A cell is added once its own destruction has ended. The list is read refillPause after
        // the end of the wave, which leaves the last cells time to get into it.
        List<Point> destroyed = [];
        WaveEffectActionSettings ring = new() { m_endRadius = 6, m_Duration = 0.5f, m_DestroyR = 1 };
        m_effectsManager.Play(new WaveEffectAction(ring, cell =>
        {
            // The wave reports cells relative to its centre, so (1, 0) means (5, 4) on the board.
            Point at = new(center.X + cell.X, center.Y + cell.Y);
            m_effectsManager.GetEffect<DestroyObjectEffect>("DestroyObjectEffect-Wave").Configure(m_gameField.Items(at)).Play(() => destroyed.Add(at));
        }), () => m_effectsManager.Delay(refillPause, () => m_gameField.FillObjects(destroyed)));
    }

    [ConsoleButton("Explosion Small", true)]
    public void Explosion4Effect() => Explosion("ExplosionEffect-Small");

    [ConsoleButton("Explosion Medium", true)]
    public void Explosion5Effect() => Explosion("ExplosionEffect-Medium");

    [ConsoleButton("Explosion Horizontal", true)]
    public void ExplosionHorizontalEffect() => Explosion("ExplosionEffect-Horizontal");

    [ConsoleButton("Explosion Vertical", true)]
    public void ExplosionVerticalEffect() => Explosion("ExplosionEffect-Vertical");

    [ConsoleButton("Explosion  Big", true)]
    public void ExplosionBigEffect() => Explosion("ExplosionEffect-Big");

    [ConsoleButton("Explosion Extra Big", true)]
    public void ExplosionExtraBigEffect() => Explosion("ExplosionEffect-ExtraBig");

    /// <summary>Somewhere on the board.</summary>
    private void Explosion(string name) =>
        board.Explode(m_effectsManager.GetEffect<ExplosionEffect>(name), new(Chance.Range(0, m_gameField.m_Width), Chance.Range(0, m_gameField.m_Height)));

    [ConsoleButton("Fill Star", true)]
    public void StarEffect() => Get<DemoStars>()!.Fill();

    [ConsoleButton("Explosion Star", true)]
    public void StarEffect2() => Get<DemoStars>()!.Explode();

    [ConsoleButton("SuperStar", true)]
    public void SuperStarEffect() => Get<DemoStars>()!.Merge();

    [ConsoleButton("Arrows", true)]
    public void ArrowsEffect()
    {
        _arrowEffect = m_effectsManager.GetEffect<ArrowEffect>("ArrowEffect-Down").Configuration(-Vector3.UnitY, m_gameField.ArrowObjects);
        _arrowEffect.Play();

        // The key is made once, unless something has destroyed it.
        Point place = new(6, 0);
        // PutInOrder keeps the picture of each filled cell, so the key of an earlier show is
        // usually still here.
        if (board.Look(place).Type != DemoPicture.Key)
        {
            // Filled first, so that the picture is set on the new view.
            m_gameField.FillObject(place);
            board.Look(place).SetType(DemoPicture.Key);
        }
        _keyEffect = m_effectsManager.GetEffect<RotateEffect>("RotateEffect-Star").Configuration(m_gameField.Items(place));
        _keyEffect.Play();
    }

    [ConsoleButton("Hammer", true)]
    public void HammerEffect()
    {
        Point at = new(3, 4);
        // Each step begins in the callback of the one before: the blow, then the destruction, then
        // the refill. Meanwhile the wave of the blow pushes the views that it reaches.
        m_effectsManager.GetEffect<HammerEffect>().Configuration(m_gameField.Item(at), at.X, at.Y, board.PushAwayFrom(at)).Play(() =>
            m_effectsManager.GetEffect<DestroyObjectEffect>().Configure(m_gameField.Items(at)).Play(() => m_gameField.FillObject(at)));
    }
}
