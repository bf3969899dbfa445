namespace Quarrowfall.Kit.Objects;

/// <summary>
/// A manager of which there is one: the component that stands in the scene or, when there is none, a new one that survives scene changes.
/// </summary>
public abstract class Singleton<T> : Component where T : Singleton<T>, new()
{
    private const string HolderName = "Singleton";

    private static T? instance;

    /// <summary>None once the program ends: whoever asks from a quit or destroy callback has to expect it.</summary>
    public static T Instance
    {
        get
        {
            World world = World.Current;
            if (instance != null && instance.Object.World == world)
                return instance;
            if (world.IsQuitting)
                return null!;
            instance = world.Find<T>();
            if (instance == null)
                instance = Holder(world).Add<T>();
            return instance;
        }
    }

    private static SceneObject Holder(World world)
    {
        SceneObject? holder = world.Find(HolderName);
        if (holder == null)
            holder = new(HolderName);
        holder.SurvivesSceneLoads = true;
        return holder;
    }
}
