namespace MatchGame;

/// <summary>
/// The one way to the parts of the running level: each is a component of the board's scene, on the controller's own object or anywhere else.
/// </summary>
public abstract class GameControllerBase : Component
{
    /// <summary>The level's controller; null outside the board's scene.</summary>
    public static GameController Instance
    {
        get
        {
            GameController? known = Remembered<GameController>.Value;
            if (known != null)
                return known;
            List<GameController> found = World.Current.FindAll<GameController>(includeInactive: true);
            if (found.Count > 1)
                Log.Error("GameControlllerBase: the scene has more than one GameController");
            return (Remembered<GameController>.Value = found.Count == 1 ? found[0] : null)!;
        }
    }

    public static BlockerController BlockerController => Part<BlockerController>();
    public static BonusController BonusController => Part<BonusController>();
    public static BordersController BordersController => Part<BordersController>();
    public static CatchersController CatchersController => Part<CatchersController>();
    public static ClockController ClockController => Part<ClockController>();
    public static ConverterController ConverterController => Part<ConverterController>();
    public static EffectController EffectController => Part<EffectController>();
    public static EffectsManager EffectManager => Part<EffectsManager>();
    public static FenceController FenceController => Part<FenceController>();
    public static FoxesController FoxesController => Part<FoxesController>();
    public static GameFieldController GameFieldController => Part<GameFieldController>();
    public static GameObjectsFactory GameObjectsFactory => Part<GameObjectsFactory>();
    public static GeneratorController GeneratorController => Part<GeneratorController>();
    public static GunController GunController => Part<GunController>();
    public static IntroductoryBonusesController IntroductoryBonusesController => Part<IntroductoryBonusesController>();
    public static LampsController LampsController => Part<LampsController>();
    public static LockGameFieldController LockController => Part<LockGameFieldController>();
    public static MatchHelperController MatchHelperController => Part<MatchHelperController>();
    public static PortalsController PortalsController => Part<PortalsController>();
    public static PossibleMatchController PossibleMatchController => Part<PossibleMatchController>();
    public static RandomColorsController RandomColorsController => Part<RandomColorsController>();
    public static RandomElementController RandomElementController => Part<RandomElementController>();
    public static SandController SandController => Part<SandController>();
    public static ScoreController ScoreController => Part<ScoreController>();
    public static ScreenShotController ScreenShotController => Part<ScreenShotController>();
    public static SelectElementController SelectElementController => Part<SelectElementController>();
    public static StarBonusController StarBonusController => Part<StarBonusController>();
    public static SwapElementsController SwapElementsController => Part<SwapElementsController>();
    public static TargetController TargetController => Part<TargetController>();
    public static TaskManager TaskManager => Part<TaskManager>();
    public static TouchController TouchController => Part<TouchController>();
    public static TransporterController TransporterController => Part<TransporterController>();
    public static TutorialController TutorialController => Part<TutorialController>();

    /// <summary>Finds a part of the scene once and keeps it while it lives. A scene may have some of them without having a level.</summary>
    private static T Part<T>() where T : Component
    {
        T? part = Remembered<T>.Value;
        if (part != null)
            return part;
        GameController controller = Instance;
        part = controller == null ? null : controller.Get<T>();
        if (part == null)
        {
            List<T> found = World.Current.FindAll<T>(includeInactive: true);
            if (found.Count != 1)
            {
                if (controller != null)
                    Log.Error($"GameControlllerBase: can't find component by type '{typeof(T).Name}'");
                return null!;
            }
            part = found[0];
        }
        Remembered<T>.Value = part;
        return part;
    }
}
