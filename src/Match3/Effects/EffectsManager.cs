namespace Quarrowfall.Match3.Effects;

/// <summary>Hands out composite effects by name, a fresh copy for every play, and knows the layers of the board's scene that they use.</summary>
public sealed class EffectsManager : Component
{
    private const string Folder = "effects/motions/";

    /// <summary>Lighter templates of the same names, for those effects that are too much for a slow machine.</summary>
    private const string LowFolder = "effects/low/";

    /// <summary>Seconds in which a strip of light has come and gone.</summary>
    private const float StripTime = 0.4f;

    /// <summary>More lights at once would turn the board white, so that nobody sees what happens on it.</summary>
    private const int MostFlashes = 3;

    private const float FlashTime = 0.3f;

    private int flashes;

    /// <summary>Where things are while they move.</summary>
    [Setting] public Node m_effectsMoveRoot = null!;

    /// <summary>Over everything: particles and auras.</summary>
    [Setting] public Node m_effectsTopRoot = null!;

    /// <summary>Right over the board: glows and rings.</summary>
    [Setting] public Node m_effectsFieldRoot = null!;

    [Setting] public EffectsPool pool = null!;

    /// <summary>Whether the lighter templates are used.</summary>
    public bool IsLow { get; set; } = MatchGame.DeviceAdapter.IsLowDevice();

    /// <summary>Takes an effect by its name; without one, by that of its class.</summary>
    public T GetEffect<T>(string? name = null) where T : BaseEffect
    {
        name ??= typeof(T).Name;
        string path = Folder + name;
        return GetEffect(Resources.Load<T>(path) ?? throw new FileNotFoundException($"EffectsManager: can't find '{name}' effect", path));
    }

    public T GetEffect<T>(T template) where T : BaseEffect
    {
        string light = LowFolder + template.Name;
        T effect = (IsLow && Resources.Has<T>(light) ? Resources.Load<T>(light)! : template).CloneAsset();
        effect.Initialize(this);
        return effect;
    }

    /// <summary>Runs a single action without an effect around it.</summary>
    public void Play(BaseEffectAction action, Action? onCompleted = null) => action.Play(this, onCompleted);

    /// <summary>Has something done after scaled seconds, unless the board goes off before.</summary>
    public void Delay(float seconds, Action action)
    {
        Run(Wait());

        IEnumerator<Wait> Wait()
        {
            yield return Engine.Routines.Wait.Seconds(seconds);
            action();
        }
    }

    /// <summary>Shows a pooled copy of a template at a place in the world, above all in its layer. Whoever shows it takes it back.</summary>
    public SceneObject Show(SceneObject template, Vector3 place, Node layer, float angle = 0)
    {
        SceneObject copy = pool.Take(template);
        copy.Node.SetParent(layer, keepWorldPlace: false);
        copy.Node.WorldPosition = place with { Z = layer.WorldZ };
        copy.Node.LocalRotation = new(0, 0, angle);
        copy.SetActive(true);
        return copy;
    }

    /// <summary>Shows a pooled copy for a while.</summary>
    public SceneObject ShowFor(float seconds, SceneObject template, Vector3 place, Node layer, float angle = 0)
    {
        SceneObject copy = Show(template, place, layer, angle);
        Delay(seconds, () => TakeBack(copy));
        return copy;
    }

    /// <summary>Joins two places by a strip of light. The template is as long as it is wider than the way, and has an animation of its own.</summary>
    public void ShowStrip(SceneObject template, Vector3 from, Vector3 to)
    {
        Vector3 way = m_effectsMoveRoot.ToLocal(to) - m_effectsMoveRoot.ToLocal(from);
        SceneObject strip = ShowFor(StripTime, template, from, m_effectsMoveRoot, MathF.Atan2(way.Y, way.X) * 180 / MathF.PI);
        Vector2 size = template.Node.Rect!.Size;
        strip.Node.Rect!.Size = size with { X = size.X + new Vector2(way.X, way.Y).Length() };
    }

    /// <summary>Shows a pooled particle effect until its last particle is gone.</summary>
    public SceneObject Burst(SceneObject template, Vector3 place, Node layer, float angle = 0) =>
        ShowFor(template.GetAllInChildren<ParticleSystem>().Max(static particles => particles.Delay + particles.Duration + particles.Lifetime.Max), template, place, layer, angle);

    /// <summary>Throws pooled particle effects out all around a place, each template in turn.</summary>
    /// <param name="stretch">By how much each is longer than its template, by its angle.</param>
    public void BurstAround(SceneObject[] templates, int count, float startAngle, Vector3 place, Node layer, Func<float, float>? stretch = null)
    {
        for (int i = 0; i < count && templates.Length > 0; i++)
        {
            float angle = 360f / count * i + startAngle;
            SceneObject thrown = Burst(templates[i % templates.Length], place, layer, angle);
            if (stretch is not null)
                thrown.Node.LocalScale *= new Vector3(stretch(angle), 1, 1);
        }
    }

    /// <summary>Whether there is room for the bright light of another blast; it is taken for a moment.</summary>
    public bool TryFlash()
    {
        if (flashes >= MostFlashes)
            return false;
        flashes++;
        Delay(FlashTime, () => flashes--);
        return true;
    }

    /// <summary>Ends all that still runs or waits for its time, wherever its things are by now, and takes back what was shown for it.</summary>
    public void StopAll()
    {
        StopRoutines();
        flashes = 0;
        pool.TakeAllBack();
    }

    protected override void OnDisabled() => flashes = 0;

    public void TakeBack(SceneObject copy) => pool.GiveBack(copy);

    /// <summary>All pictures on and under some objects.</summary>
    public static List<Image> ImagesOf(IEnumerable<Node> items) =>
        [.. items.Where(static item => item != null).SelectMany(static item => item.Object.GetAllInChildren<Image>())];
}
