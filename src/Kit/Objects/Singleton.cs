namespace Quarrowfall.Kit.Objects;

/// <summary>
/// A manager of which there is one: the component that stands in the scene or, when there is none, a new one that survives scene changes.
/// </summary>
public abstract class Singleton<T> : Component where T : Singleton<T>, new()
{
    private const string HolderName = "Singleton";

    /// <summary>No new one is made once the program ends, or while a scene is cleared away: whoever asks from a quit or destroy callback may get none.</summary>
    public static T Instance
    {
        get
        {
            T? known = Remembered<T>.Value;
            if (known != null)
                return known;
            World world = World.Current;
            T? found = world.Find<T>();
            if (found == null && (world.IsQuitting || world.IsClearing))
                return null!;
            return Remembered<T>.Value = found != null ? found : Holder(world).Add<T>();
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
