using Quarrowfall.Town.Land.Ambience;

namespace Citizens;

/// <summary>
/// A moon made of glass, dust and soup. In its light everybody's shadow dances, whatever its owner does: in the whole town as long as the moon is news,
/// and at night; by day only around it.
/// </summary>
public sealed class MagicMoon : Component
{
    /// <summary>Seconds until it shines with all its might.</summary>
    private const float RiseTime = 2.5f;

    /// <summary>Just above the roads, and behind everything that stands.</summary>
    internal const float GroundDepth = -0.02f;

    /// <summary>How far it reaches by day, and where its light begins to fade, in the town's units.</summary>
    private const float Reach = 3.2f, FullReach = 2.2f;

    /// <summary>The chapter in which it is news.</summary>
    [Setting] private string newIn = "";

    /// <summary>Its light on the ground.</summary>
    [Setting] private SpriteRenderer pool = null!;

    private float light, poolStrength;
    private Night? night;
    private bool isEverywhere;

    /// <summary>Where it touches the ground, in the town's units.</summary>
    public Vector2 Foot { get; private set; }

    /// <summary>How much of it falls on a place, from 0 to 1.</summary>
    public float LightAt(Vector2 place) => light * (isEverywhere ? 1 : Math.Clamp((Reach - Vector2.Distance(place, Foot)) / (Reach - FullReach), 0, 1));

    protected override void OnCreated() => poolStrength = pool.Alpha;

    protected override void OnStarted() => night = Object.GetInParents<Map>()?.Object.GetInChildren<Night>();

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
        isEverywhere = night != null && night.IsNight || !GameQuestsSingleton.Instance.QuestsManager.IsPuzzleComplete(newIn);
        pool.Alpha = poolStrength * light;
        pool.Node.LocalPosition = pool.Node.LocalPosition with { Z = pool.Node.LocalPosition.Z + GroundDepth - pool.Node.WorldZ };
        Foot = new(pool.Node.WorldPosition.X, pool.Node.WorldPosition.Y);
    }

    private SpecialCitizensController? People => Object.GetInParents<SpecialCitizensController>();
}
