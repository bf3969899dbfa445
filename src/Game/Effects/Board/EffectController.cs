using MatchGame;

namespace Quarrowfall.Game.Effects;

/// <summary>
/// Shows the short effects of the board's kinds: a chain that snaps, ice that cracks, a box that opens. Each is a template
/// "board/effects/NAME" with an <see cref="EffectView"/>, of which copies are kept in a pool.
/// </summary>
public sealed class EffectController : Component
{
    private const string Folder = "board/effects/";

    /// <summary>Shows an effect at a place in the world, above the board.</summary>
    public EffectView Show(string name, Vector3 place) => Show(name, place, GameControllerBase.EffectManager.m_effectsTopRoot);

    /// <summary>Shows an effect on an object, with which it moves.</summary>
    public EffectView Show(string name, Node on) => Show(name, on.WorldPosition, on);

    public EffectView Show(string name, Vector3 place, Node layer) => GameControllerBase.EffectManager.Show(Load(name), place, layer).Get<EffectView>()!;

    private static SceneObject Load(string name) => Resources.Load<SceneObject>(Folder + name)
        ?? throw new FileNotFoundException($"There is no board effect \"{name}\".", Folder + name);
}
