namespace MatchGame;

/// <summary>
/// The one way to the parts of the running level: each is a component of the board's scene, on the controller's own object or anywhere else.
/// </summary>
public abstract class GameControllerBase : Component
{
    private static GameController? m_instance;

    private readonly Dictionary<Type, Component> m_GameComponents = [];

    /// <summary>The level's controller; null outside the board's scene.</summary>
    public static GameController Instance
    {
        get
        {
            if (m_instance != null && m_instance.Object.World == World.Current)
                return m_instance;
            List<GameController> found = World.Current.FindAll<GameController>(includeInactive: true);
            if (found.Count > 1)
                Log.Error("GameControlllerBase: the scene has more than one GameController");
            return m_instance = found.Count == 1 ? found[0] : null!;
        }
    }

    public static TaskManager TaskManager => Part<TaskManager>();

    /// <summary>Finds a part of the scene once and keeps it while it lives.</summary>
    private static T Part<T>() where T : Component
    {
        GameControllerBase controller = Instance;
        if (controller == null)
            return null!;
        if (controller.m_GameComponents.TryGetValue(typeof(T), out Component? known) && known != null)
            return (T)known;
        if (controller.Get<T>() is not { } part)
        {
            List<T> found = World.Current.FindAll<T>(includeInactive: true);
            if (found.Count != 1)
            {
                Log.Error($"GameControlllerBase: can't find component by type '{typeof(T).Name}'");
                return null!;
            }
            part = found[0];
        }
        controller.m_GameComponents[typeof(T)] = part;
        return part;
    }
}
