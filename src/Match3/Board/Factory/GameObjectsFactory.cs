/*
 * Clones templates from the resources and turns level descriptions into the views of cells,
 * elements, ice, portals and the other board parts. Most methods work out a position, clone a
 * template through Create, give the view its model and, for the kinds that are counted, report a
 * key to the board's statistics. Random elements are first resolved by their controllers, and the
 * result comes back through CreateGameElement or straight from the controller. The caller stores
 * the finished view in a cell or a controller. Cells must be on the board before a generator is
 * made, because a generator looks up its cell there.
 */
namespace MatchGame;

/// <summary>
/// Makes what stands and lies on the board: a copy of the template of its kind, in the layer where it belongs, with a model made from its description.
/// The templates carry the names of the kinds.
/// </summary>
public sealed class GameObjectsFactory : Component
{
    /// <summary>
    /// Template and the error messages put this before a template's name. The cell backgrounds are
    /// loaded by their full path and don't use it.
    /// </summary>
    private const string Folder = "board/elements/";

    /// <summary>
    /// Its members are the layers under which the clones are hung.
    /// </summary>
    private static UiController Roots => UiController.Instance;

    /// <summary>The middle of a cell, in the board's own units.</summary>
    public Vector2 FromCellPosToXYpos(int row, int column) => new(column * GameConfig.m_CellSpaceX, row * GameConfig.m_CellSpaceY);

    /// <summary>Makes an element where a cell is, but doesn't put it into that.</summary>
    public GameElementBaseView? CreateGameElement(ElementDescription element, int row, int column) =>
        CreateGameElement(element with { m_Row = row, m_Column = column, m_pos = FromCellPosToXYpos(row, column) });

    /// <summary>Makes an element, but puts it into no cell; none for kinds that are no elements.</summary>
    public GameElementBaseView? CreateGameElement(ElementDescription element)
    {
        // Random kinds are settled before a model is looked up. RandomElement calls this method
        // again with the drawn description, so the element is counted once, in the inner call. The
        // two random colour cases return the controller's view directly and never reach the count
        // below.
        switch (element.m_type)
        {
            case ElementType.RandomElement:
                return CreateGameElement(GameControllerBase.RandomElementController.GetRandomDescription(element));
            case ElementType.RandomColor:
                return GameControllerBase.RandomColorsController.GenerateRandomColorElement(element.m_Row, element.m_Column);
            case ElementType.RandomColorAndBear:
                return GameControllerBase.RandomColorsController.GenerateRandomColorAndBearElement(element.m_Row, element.m_Column);
            // A colour element without a colour can't be made, so the caller gets null and the
            // cell stays empty. A paw without a colour is made all the same, as a white one.
            case ElementType.Color6 when element.m_colour == GameElementColor.Color.None:
                Log.Error($"Tried to create color element with no color: row:{element.m_Row} col:{element.m_Column}");
                return null;
            case ElementType.Paw when element.m_colour == GameElementColor.Color.None:
                Log.Error($"None color in paw setting: row:{element.m_Row} col:{element.m_Column}, set default white color");
                element = element with { m_colour = GameElementColor.Color.White };
                break;
        }
        // Empty is a normal entry in a level and gives null silently; any other kind without a
        // model gives null too, but is logged.
        if (ElementKind.Of(element.m_type) is not { } kind)
        {
            if (element.m_type != ElementType.Empty)
                Log.Error($"No model says what a {element.m_type} is");
            return null;
        }
        // The element's m_pos is used as it stands, so callers of this overload must have filled
        // it in. The overload with row and column does that itself.
        GameElementBaseView? view = CreateView(element, kind.Layer(Roots).Node);
        if (view != null)
            Count(view.ElementModel.StatisticsKey);
        return view;
    }

    /// <summary>Makes an element that is only to be looked at; it belongs to no cell.</summary>
    public GameElementBaseView CreateSample(ElementDescription element, Node under)
    {
        // Row and column -1 mark the sample as lying in no cell. CreateView is called directly, so
        // a sample isn't counted in the statistics and random kinds aren't resolved. The kind must
        // be one that has a model, as the result is used without a check.
        GameElementBaseView view = CreateView(element with { m_pos = Vector2.Zero, m_Row = -1, m_Column = -1 }, under)!;
        view.StopElasticMove(isForce: true);
        return view;
    }

    /// <summary>
    /// Makes the ice and counts it, but ties it to no cell; the caller does that with
    /// ControlObject.
    /// </summary>
    public GameElementIceView CreateIce(IceDescription ice)
    {
        GameElementIceView view = Create<GameElementIceView>("Ice", Roots.m_staticGameObjects.Node, FromCellPosToXYpos(ice.m_row, ice.m_column));
        Init(view, new IceModel(ice));
        Count(view.ElementModel.StatisticsKey);
        return view;
    }

    /// <summary>
    /// Gives null when the kind is unknown or makes no model from this description. The model
    /// chooses the template, so it has to exist before the clone.
    /// </summary>
    private static GameElementBaseView? CreateView(ElementDescription element, Node layer)
    {
        if (ElementKind.Of(element.m_type)?.Create(element) is not { } model)
            return null;
        GameElementBaseView view = Create<GameElementBaseView>(model.Template, layer, element.m_pos);
        Init(view, model);
        return view;
    }

    /// <summary>
    /// The model is set first, so that the view's own Init can already read it.
    /// </summary>
    private static void Init(GameElementBaseView view, GameElementBase model)
    {
        view.ElementModel = model;
        view.Init();
    }

    /// <summary>
    /// Setting CellModel to a hole switches the object off, and the method then returns without
    /// background or carpet. The caller puts the view on the board.
    /// </summary>
    public CellView CreateCell(CellDescription cell)
    {
        Vector2 place = FromCellPosToXYpos(cell.m_row, cell.m_column);
        CellView view = Create<CellView>("Cell", Roots.m_cellViewRoot, place);
        view.Object.Name = $"{cell.m_namePrefix}_Cell_{cell.m_row}x{cell.m_column}";
        if (BoardBuilder.IsHole(cell))
        {
            view.CellModel = new CellHole(cell.m_row, cell.m_column);
            return view;
        }
        view.CellModel = new CellFill(cell.m_row, cell.m_column);
        // Gives a chequered board: row 0, column 0 has the even sum 0 and gets cell_a; row 2,
        // column 3 has the sum 5 and gets cell_b.
        view.Background.Sprite = Resources.Load<Sprite>((cell.m_row + cell.m_column) % 2 == 0 ? "board/cell_a" : "board/cell_b");
        // A missing description and the level None both mean no carpet: nothing is made or
        // counted, and IsCellHasCarpet stays false.
        if (cell.m_CarpetDescription is { m_Level: not CarpetModel.CarpetLevels.None } carpet)
        {
            view.CarpetView = Create<CarpetView>("Carpet", Roots.m_CarpetsView, place);
            view.CarpetView.m_CarpetModel = new(carpet.m_Level);
            Count(GameFieldControllerStatsKeyGenerator.GenerateKey(carpet.m_Level));
        }
        return view;
    }

    /// <summary>
    /// Wraps each step of the description in its own settings and hands the view its cell, which
    /// must therefore be on the board by now.
    /// </summary>
    public GeneratorView CreateGeneratorSlot(GeneratorDescription generator)
    {
        GeneratorView view = Create<GeneratorView>("Generator", Roots.m_GeneratorsView, FromCellPosToXYpos(generator.m_Row, generator.m_Column));
        view.Init(new([.. generator.m_StepElements.Select(static step => new GeneratorSlotSettings(step))]),
            GameControllerBase.GameFieldController[generator.m_Row, generator.m_Column]);
        return view;
    }

    /// <summary>
    /// Makes one catcher, and the top flag decides which. A description with both flags would give
    /// just the top one, so the caller splits it into two.
    /// </summary>
    public CatcherView CreateCatcher(CatcherDescription catcher)
    {
        CatcherView view = Create<CatcherView>(catcher.m_HasTopCatcher ? "TopCatcher" : "BottomCatcher",
            catcher.m_HasTopCatcher ? Roots.m_TopCatchersView : Roots.m_BottomCatchersView, FromCellPosToXYpos(catcher.m_Row, catcher.m_Column));
        view.m_CatcherDescr = catcher;
        return view;
    }

    /// <summary>
    /// m_IsEntry alone chooses the template, the layer and which of the two cells in the
    /// description gives the place; m_IsExit isn't read here.
    /// </summary>
    public PortalView CreatePortal(PortalDescription portal)
    {
        PortalView view = portal.m_IsEntry
            ? Create<PortalView>("EntryPortal", Roots.m_EntryPortalsView, FromCellPosToXYpos(portal.m_EntryRow, portal.m_EntryColumn))
            : Create<PortalView>("ExitPortal", Roots.m_ExitPortalsView, FromCellPosToXYpos(portal.m_ExitRow, portal.m_ExitColumn));
        view.m_PortalModel = new(portal);
        return view;
    }

    /// <summary>
    /// The chain lies halfway between its two cells: for row 2, columns 3 and 4, that is 3.5 column
    /// widths across and 2 row heights up.
    /// </summary>
    public ChainView CreateChain(ChainDescription chain)
    {
        ChainView view = Create<ChainView>("Chain", Roots.m_ChainsView, (FromCellPosToXYpos(chain.m_FirstElementRow, chain.m_FirstElementColumn)
            + FromCellPosToXYpos(chain.m_SecondElementRow, chain.m_SecondElementColumn)) / 2);
        view.Initialize(new(chain));
        Count(GameFieldControllerStatsKeyGenerator.GenerateKey(chain.m_Level));
        return view;
    }

    public FenceView CreateFence(FenceDescription fence)
    {
        FenceView view = Create<FenceView>("Fence", Roots.m_FenceView, (FromCellPosToXYpos(fence.m_FirstElementRow, fence.m_FirstElementColumn)
            + FromCellPosToXYpos(fence.m_SecondElementRow, fence.m_SecondElementColumn)) / 2);
        view.Initialize(new(fence));
        // The picture is turned by a quarter for a horizontal fence and left as the template has
        // it otherwise.
        if (view.FenceModel.GetOrientation() == FenceModel.Orientation.Horizontal)
            view.BackgroundImage.Node.LocalRotation = new(0, 0, 90);
        Count(GameFieldControllerStatsKeyGenerator.GenerateKey(fence.m_Type));
        return view;
    }

    /// <summary>
    /// Shares the carpets' layer. It returns the bare object without a model and isn't counted.
    /// </summary>
    public SceneObject CreateLily(WaterLilyCell lily) =>
        Template("Lily").Clone(Roots.m_CarpetsView.Node, new(FromCellPosToXYpos(lily.Row, lily.Column), 0));

    /// <summary>
    /// Takes a position in the board's units, not a row and a column, so a star can start anywhere.
    /// </summary>
    public LightStarView CreateLightStarGameElement(Vector2 place) => Create<LightStarView>("LightStar", Roots.m_GameObjectsView, place);

    /// <summary>The frame around the element that the player has tapped.</summary>
    public Image CreateFrame() => Template("Frame").Clone(GameControllerBase.EffectManager.m_effectsTopRoot, Vector3.Zero).Get<Image>()!;

    private static T Create<T>(string template, SceneObject layer, Vector2 place) where T : Component => Create<T>(template, layer.Node, place);

    /// <summary>
    /// Throws when the template lacks the wanted component, so callers never have to check for
    /// null.
    /// </summary>
    private static T Create<T>(string template, Node layer, Vector2 place) where T : Component =>
        Template(template).Clone(layer, new(place, 0)).Get<T>() ?? throw new InvalidOperationException($"The template {Folder}{template} has no {typeof(T).Name}.");

    /// <summary>
    /// A missing template stops the work with its full path in the message instead of giving null.
    /// </summary>
    private static SceneObject Template(string name) =>
        Resources.Load<SceneObject>(Folder + name) ?? throw new FileNotFoundException($"There is no template {Folder}{name}.");

    /// <summary>
    /// Adds to the statistics of the current board, so GameFieldController must be set before
    /// anything counted is made.
    /// </summary>
    private static void Count(string key) => GameControllerBase.GameFieldController.Stats.AddFieldElementStats(key);
}
