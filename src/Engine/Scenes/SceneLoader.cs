using Quarrowfall.Engine.Assets;

namespace Quarrowfall.Engine.Scenes;

/// <summary>
/// Puts another scene in the place of the one that runs. A scene is a template "scenes/NAME"; its children become the objects at the top.
/// </summary>
public static class SceneLoader
{
    /// <summary>A new scene stands; objects that survived the change hear it too.</summary>
    public static event Action<string>? Loaded;

    /// <summary>Loads at once; false, with nothing changed, when there is no such scene.</summary>
    public static bool Load(string name)
    {
        if (Resources.Load<SceneObject>($"scenes/{name}") is not { } scene)
            return false;
        Replace(name, scene);
        return true;
    }

    /// <summary>Prepares the scene over the next frames and waits there until its activation is allowed.</summary>
    public static SceneLoading LoadInBackground(string name, bool activates = true) => new(name) { MayActivate = activates };

    internal static void Replace(string name, SceneObject scene)
    {
        World world = World.Current;
        world.DestroyAll(static root => !root.SurvivesSceneLoads);
        Cloner.CloneScene(scene);
        Loaded?.Invoke(name);
    }
}
