/*
 * Turns a level description into a playable board in one pass of Build. The controllers for chance
 * and counting are prepared first, then come cells, elements, generators and furniture, then the
 * random colours and the ice, and last the targets and effects. Views come from
 * GameObjectsFactory, and this class places them on the board or hands them to their controllers.
 * The order matters, since later steps look up cells and elements that earlier ones have put
 * there. Cells, elements, generators and the global generator settings must be present in the
 * level; the other lists may be null.
 */
namespace MatchGame;

/// <summary>Builds the board of a level that has been checked, and hands every part of the level to the controller that runs it.</summary>
public sealed class BoardBuilder(GameFieldController board, GameFieldDescription level)
{
    private readonly GameObjectsFactory factory = GameControllerBase.GameObjectsFactory;
    private readonly RandomColorsController randomColors = GameControllerBase.RandomColorsController;
    /// <summary>
    /// A level without settings gets default ones, so the steps below can read them without a null
    /// check.
    /// </summary>
    private readonly LevelSettingsDescription settings = level.m_levelSettings ?? new();

    /// <summary>
    /// The type Fill outweighs the flag: a Fill cell with m_isHole set is no hole, while with any
    /// other type either the flag or the type Hole is enough. The factory uses the same test when
    /// it chooses the cell's model.
    /// </summary>
    public static bool IsHole(CellDescription cell) =>
        cell.m_type != CellBase.CellType.Fill && (cell.m_isHole || cell.m_type == CellBase.CellType.Hole);

    public void Build()
    {
        GameControllerBase.Instance.StepsToCreateBonuses = settings._introBonuses;
        PrepareRandomElements();
        GameControllerBase.ClockController.Init(level.m_WhiteClock, level.m_BlackClock);
        GameControllerBase.SandController.Init();
        GameControllerBase.ConverterController.Init(settings.m_ConvertCount);
        GameControllerBase.LampsController.Init(settings.m_LightStarsCount);
        // All cells come before the first element, because PutElement looks its cell up on the
        // board.
        foreach (CellDescription cell in level.m_Cells!)
            board.SetCellView(factory.CreateCell(cell));
        // The position is worked out here, since the factory overload that PutElement calls takes
        // m_pos as given.
        foreach (ElementDescription element in level.m_Elements!)
            PutElement(element with { m_pos = factory.FromCellPosToXYpos(element.m_Row, element.m_Column) });
        AddGenerators();
        AddFurniture();
        randomColors.Init();
        // Ice skips empty cells, and cells for random colours get no element in PutElement.
        // Freezing before randomColors.Init could therefore leave out ice that the level asks for.
        Freeze();
        randomColors.DealUntilThereIsAMove();
        ApplySettings();
        GameControllerBase.EffectController.CacheEffects(FindKinds());
    }

    /// <summary>
    /// Must run before the elements are put down, as the factory asks RandomElementController for a
    /// description whenever it meets a RandomElement.
    /// </summary>
    private void PrepareRandomElements()
    {
        GameControllerBase.RandomElementController.Init(level.m_RandomElements);
        // Counts the elements that may still become a colour or a bear, whether as their own type
        // or as the type stored in them. An element with both counts once.
        int openDecisions = level.m_Elements!.Count(static element =>
            element.m_type == ElementType.RandomColorAndBear || element.m_storedType == ElementType.RandomColorAndBear);
        randomColors.InitBeforeLevelLoad(level.m_RandomColors, settings.m_BearCount, openDecisions);
    }

    private void PutElement(ElementDescription element)
    {
        CellView cell = board[element.m_Row, element.m_Column];
        switch (element.m_type)
        {
            // These wait until everything else stands, so that no match is ready at the start.
            case ElementType.RandomColor:
                randomColors.AddRandomColor(cell);
                break;
            case ElementType.RandomColorAndBear:
                randomColors.AddRandomColorAndBear(cell);
                break;
            default:
                // RandomElement comes this way too and is resolved in the factory. When the
                // factory gives null, as for Empty, the cell isn't touched and stays empty.
                GameElementBaseView? view = factory.CreateGameElement(element);
                if (view != null)
                    cell.ElementView = view;
                break;
        }
    }

    /// <summary>
    /// Init comes before the first AddSlot, and the whole step after the cells, because the factory
    /// looks up the cell of each generator.
    /// </summary>
    private void AddGenerators()
    {
        GeneratorController generators = GameControllerBase.GeneratorController;
        generators.Init(level.m_GlobalGeneratorsSettings!, board.Stats);
        foreach (GeneratorDescription generator in level.m_Generators!)
            generators.AddSlot(factory.CreateGeneratorSlot(generator));
    }

    private void AddFurniture()
    {
        CatchersController catchers = GameControllerBase.CatchersController;
        foreach (CatcherDescription catcher in level.m_Catchers ?? [])
        {
            // A description with both flags becomes two catchers, each with the other flag
            // cleared; one with neither flag gives none.
            if (catcher.m_HasTopCatcher)
                catchers.AddCatcher(factory.CreateCatcher(catcher with { m_HasBottomCatcher = false }));
            if (catcher.m_HasBottomCatcher)
                catchers.AddCatcher(factory.CreateCatcher(catcher with { m_HasTopCatcher = false }));
        }
        foreach (PortalDescription portal in level.m_Portals ?? [])
            GameControllerBase.PortalsController.AddPair(
                factory.CreatePortal(portal with { m_IsEntry = true }), factory.CreatePortal(portal with { m_IsExit = true }));
        // Entries of level or type None, here and for the fences below, are passed over before the
        // factory is called, so they don't enter the statistics.
        foreach (ChainDescription chain in level.m_Chains ?? [])
            if (chain.m_Level != ChainModel.ChainLevels.None)
                GameControllerBase.BlockerController.ChainController.AddChain(factory.CreateChain(chain));
        foreach (FenceDescription fence in level.m_Fences ?? [])
            if (fence.m_Type != FenceModel.FenceType.None)
                GameControllerBase.FenceController.AddFence(factory.CreateFence(fence));
        GameControllerBase.TransporterController.Init(level.m_Conveyors, level.m_WaterLilies);
        GameControllerBase.FoxesController.Init(level.m_FoxCarpets);
        GameControllerBase.BordersController.CreateBorders(BordersController.CellType.GameCell);
        SandController.ShowBorders();
    }

    /// <summary>Puts ice around what stands in its cells by now; where nothing stands, there is nothing to freeze.</summary>
    private void Freeze()
    {
        foreach (IceDescription ice in level.m_Ice ?? [])
        {
            CellView cell = board[ice.m_row, ice.m_column];
            // Ice of level Kill isn't made at all. ControlObject then ties new ice to the cell
            // whose element it surrounds.
            if (ice.m_Level != IceModel.IceLevels.Kill && !cell.IsCellEmpty)
                factory.CreateIce(ice).ControlObject(cell);
        }
    }

    /// <summary>The names of all kinds of things that the level holds.</summary>
    private HashSet<string> FindKinds()
    {
        // Takes the stored type as well as the type itself, so that what is hidden inside an
        // element is known too. The set drops repeats: ten paws give one name.
        HashSet<string> kinds = [.. level.m_Elements!.SelectMany(static element => (ElementType[])[element.m_type, element.m_storedType]).Select(static kind => kind.ToString())];
        // Here the mere presence of a description or an entry counts, whatever its level, so a
        // kind can be named although no view of it was made.
        if (level.m_Cells!.Any(static cell => cell.m_CarpetDescription is not null))
            kinds.Add("Carpet");
        if (level.m_Ice is { Length: > 0 })
            kinds.Add("Ice");
        if (level.m_Chains is { Length: > 0 })
            kinds.Add("Chain");
        if (level.m_Fences is { Length: > 0 })
            kinds.Add("Fence");
        return kinds;
    }

    private void ApplySettings()
    {
        GameControllerBase.TutorialController.Prepare(level.m_Tutorial);
        // Without targets the level gets no turn limit, star bonus or introductory bonus from
        // here; the tutorial has been prepared by then in either case.
        if (settings.m_targets is not { } targets)
            return;
        // The number of turns is set just for levels limited by turns, and a count of zero or less
        // is ignored.
        if (settings is { m_Type: LevelSettingsDescription.LevelType.TurnsLimit, m_Turns: > 0 })
            GameControllerBase.Instance.SetupLevelTurns(settings.m_Turns);
        GameControllerBase.TargetController.InitializeController(targets);
        GameControllerBase.StarBonusController.IsPlaceStarNearTarget = settings.m_IsPlaceStarNearTarget;
        // m_IndexOfTier must be a valid index of the tier table, or the lookup throws while the
        // board is being built.
        GameControllerBase.StarBonusController.BonusStarEnergy = GameConfig.m_BonusStarTiers[settings.m_IndexOfTier];
        GameControllerBase.IntroductoryBonusesController.SetMostEffectiveBonus(settings.m_MostEffectiveIntroBonus);
    }
}
