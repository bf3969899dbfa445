using Quarrowfall.Town.Land;

namespace Citizens;

/// <summary>A moon made of glass, dust and soup. In its light everybody's shadow dances, whatever its owner does.</summary>
public sealed class MagicMoon : Component
{
    /// <summary>Seconds until it shines with all its might.</summary>
    private const float RiseTime = 2.5f;

    /// <summary>Just above the roads, and behind everything that stands.</summary>
    internal const float GroundDepth = -0.02f;

    /// <summary>Its light on the ground.</summary>
    [Setting] private SpriteRenderer pool = null!;

    private float light, poolStrength;

    /// <summary>From 0 to 1.</summary>
    public float Light => light;

    /// <summary>Where it touches the ground, in the town's units.</summary>
    public Vector2 Foot { get; private set; }

    protected override void OnCreated() => poolStrength = pool.Alpha;

    protected override void OnEnabled()
    {
        SpecialCitizensController? people = People;
        if (people != null)
            people.Moon = this;
        light = 0;
    }

    protected override void OnDisabled()
    {
        SpecialCitizensController? people = People;
        if (people != null && people.Moon == this)
            people.Moon = null;
    }

    protected override void OnLateUpdate()
    {
        light = Math.Min(light + Time.Delta / RiseTime, 1);
        pool.Alpha = poolStrength * light;
        pool.Node.LocalPosition = pool.Node.LocalPosition with { Z = pool.Node.LocalPosition.Z + GroundDepth - pool.Node.WorldZ };
        Foot = new(pool.Node.WorldPosition.X, pool.Node.WorldPosition.Y);
    }

    private SpecialCitizensController? People
    {
        get
        {
            Map? map = Object.GetInParents<Map>();
            return map == null ? null : map.Get<SpecialCitizensController>();
        }
    }
}
