namespace Quarrowfall.Match3.Effects.Particles;

/// <summary>
/// Shows the short effects of the board's kinds: a chain that snaps, ice that cracks, a box that opens. Each is a template
/// "effects/particles/NAME" with an <see cref="EffectView"/>, of which copies are kept in a pool.
/// </summary>
public sealed class EffectController : Component
{
    private const string Folder = "effects/particles/";

    /// <summary>So many of one effect are seldom to be seen at once.</summary>
    private const int CopiesOfEach = 4;

    /// <summary>Shows an effect at a place in the world, above the board.</summary>
    public EffectView Show(string name, Vector3 place, float angle = 0) => Show(name, place, GameControllerBase.EffectManager.m_effectsTopRoot, angle);

    /// <summary>Shows an effect whose pieces may take on a colour.</summary>
    public EffectView Show(string name, Vector3 place, GameElementColor.Color color)
    {
        EffectView effect = Show(name, place);
        if (effect.Get<PaintedParts>() is { } parts)
            parts.Paint(color);
        return effect;
    }

    /// <summary>Shows an effect on an object, with which it moves.</summary>
    public EffectView Show(string name, Node on) => Show(name, on.WorldPosition, on);

    public EffectView Show(string name, Vector3 place, Node layer, float angle = 0) =>
        GameControllerBase.EffectManager.Show(Load(name), place, layer, angle).Get<EffectView>()!;

    /// <summary>Has the effects of some kinds ready, so that none of them has to be read in the middle of a turn. Their names begin with the kind's.</summary>
    public void CacheEffects(IEnumerable<string> kinds)
    {
        foreach (string path in kinds.SelectMany(static kind => Resources.List<SceneObject>($"{Folder}{kind.ToLowerInvariant()}_")))
            GameControllerBase.EffectManager.pool.Prepare(Resources.Load<SceneObject>(path)!, CopiesOfEach);
    }

    private static SceneObject Load(string name) => Resources.Load<SceneObject>(Folder + name)
        ?? throw new FileNotFoundException($"There is no board effect \"{name}\".", Folder + name);
}
