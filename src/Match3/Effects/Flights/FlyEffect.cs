namespace Quarrowfall.Match3.Effects.Flights;

/// <summary>Items fly to a point, each in its own time; the effect ends when the longest flight is over.</summary>
public sealed class FlyEffect : BaseEffect
{
    public enum FlyType
    {
        /// <summary>The time grows with the distance between two limits.</summary>
        Duration,

        /// <summary>All fly at one speed.</summary>
        Speed,
    }

    [Setting] public FlyType m_flyType;

    /// <summary>In the units of the layer in which things move: up to the first distance a flight takes the shortest time, from the second on the longest.</summary>
    [Setting] public float m_MinDistance;
    [Setting] public float m_MaxDistance = 900;
    [Setting] public float m_MinDistanceTimeMove = 1;
    [Setting] public float m_MaxDistanceTimeMove = 2;

    /// <summary>Units a second, for flights of one speed.</summary>
    [Setting] public float m_Speed = 1000;

    [Setting] public CurveMoveEffectActionSettings m_moveSettings = new();
    [Setting] public CurveScaleEffectActionSettings m_scaleSettings = new();
    [Setting] public CurveAlphaEffectActionSettings? m_MainAlpha;

    /// <summary>Each path's bow is as wide as the settings say, times a random factor between these.</summary>
    [Setting] public FloatRange m_Random = 1;

    /// <summary>Particles that fly along.</summary>
    [Setting] public SceneObject? m_particlesPrefab;

    /// <summary>Particles that take on the item's own look and stay behind it.</summary>
    [Setting] public SceneObject? m_trailPrefab;

    /// <summary>A picture that follows each item over the board.</summary>
    [Setting] public SceneObject? m_shadowPrefab;

    /// <summary>From the item to its shadow, in the units of the layer right over the board.</summary>
    [Setting] public Vector2 m_shadowOffset;
    [Setting] public CurveAlphaEffectActionSettings m_alphaShadowSettings = new();
    [Setting] public CurveScaleEffectActionSettings m_scaleShadowSettings = new();

    /// <summary>Seconds between the arrival and the effect's end.</summary>
    [Setting] public float DelayWaitFinishFly;

    private Action<Node>? onReach;
    private Vector3 target;
    private Node[] items = [];

    /// <summary>Seconds of each item's flight.</summary>
    public float[] Duration { get; private set; } = [];

    public float MaxDuration => Duration.Length == 0 ? 0 : Duration.Max();

    public FlyEffect Configuration(Action<Node>? onReachTarget, Vector3 to, Node[] flying)
    {
        (onReach, target, items) = (onReachTarget, to, flying);
        Node root = _manager.m_effectsMoveRoot;
        Vector3 end = root.ToLocal(target);
        Duration = [.. items.Select(item => TimeFor(Vector3.Distance(root.ToLocal(item.WorldPosition) with { Z = 0 }, end with { Z = 0 })))];
        return this;
    }

    private float TimeFor(float distance)
    {
        if (m_flyType == FlyType.Speed)
            return distance / m_Speed;
        float share = m_MaxDistance > m_MinDistance ? Math.Clamp((distance - m_MinDistance) / (m_MaxDistance - m_MinDistance), 0, 1) : 0;
        return m_MinDistanceTimeMove + (m_MaxDistanceTimeMove - m_MinDistanceTimeMove) * share;
    }

    protected override void OnPlay(Action effectFinished)
    {
        int longest = Array.IndexOf(Duration, MaxDuration);
        for (int i = 0; i < items.Length; i++)
            Fly(items[i], Duration[i], i == longest ? effectFinished : null);
    }

    private void Fly(Node item, float seconds, Action? onEnd)
    {
        SceneObject[] followers = [.. ShowFollowers(item)];
        Play(new CurveScaleEffectAction(m_scaleSettings, [item]) { Duration = seconds });
        if (m_MainAlpha is { } alpha)
        {
            AlphaChildEffect? children = item.Object.GetInChildren<AlphaChildEffect>();
            Play(new CurveAlphaEffectAction(alpha, EffectsManager.ImagesOf([item])) { Duration = seconds, Children = children }, () =>
            {
                if (children != null && children.Target != null)
                    children.Target.SetActive(true);
            });
        }
        float bow = m_Random.Pick();
        FlyShadow(item, seconds, bow);
        Play(new CurveMoveEffectAction(m_moveSettings, _manager.m_effectsMoveRoot, [item], target) { Duration = seconds, OffsetFactor = bow }, () =>
        {
            // Whoever waits for the item may destroy it, and what hangs on it would end with it.
            foreach (SceneObject follower in followers)
                LetGo(follower);
            onReach?.Invoke(item);
            Delay(DelayWaitFinishFly, () => onEnd?.Invoke());
        });
    }

    private IEnumerable<SceneObject> ShowFollowers(Node item)
    {
        if (m_trailPrefab != null && item.Object.Get<IHasTrailForFlyEffect>() is { TrailSprite: { } look })
        {
            SceneObject trail = Show(m_trailPrefab, item.WorldPosition, item);
            trail.Node.MoveToBack();
            trail.Get<ParticleSystem>()!.Sprites = [look];
            yield return trail;
        }
        if (m_particlesPrefab != null)
            yield return Show(m_particlesPrefab, item.WorldPosition, item);
    }

    /// <summary>Lets what has been born end its life.</summary>
    private void LetGo(SceneObject follower)
    {
        if (follower == null)
            return;
        follower.Node.SetParent(_manager.m_effectsMoveRoot);
        ParticleSystem particles = follower.Get<ParticleSystem>()!;
        particles.Stop();
        Delay(particles.Lifetime.Max, () => TakeBack(follower));
    }

    private void FlyShadow(Node item, float seconds, float bow)
    {
        if (m_shadowPrefab == null)
            return;
        Node layer = _manager.m_effectsFieldRoot;
        Vector3 offset = new(m_shadowOffset, 0);
        SceneObject shadow = Show(m_shadowPrefab, layer.ToWorld(layer.ToLocal(item.WorldPosition) + offset), layer);
        Node[] shadows = [shadow.Node];
        Play(new CurveAlphaEffectAction(m_alphaShadowSettings, EffectsManager.ImagesOf(shadows)) { Duration = seconds });
        Play(new CurveScaleEffectAction(m_scaleShadowSettings, shadows) { Duration = seconds });
        Play(new CurveMoveEffectAction(m_moveSettings, layer, shadows, layer.ToWorld(layer.ToLocal(target) + offset)) { Duration = seconds, OffsetFactor = bow },
            () => TakeBack(shadow));
    }
}
