using Quarrowfall.Town.Land.Prices;

namespace Quarrowfall.Town.Land.Objects;

/// <summary>How an object looks at one of its levels, and what that costs. Level 0 is the ruin of something that can be restored. One level is switched on at a time.</summary>
public class MapObjectLevel : Component
{
    private static readonly Cost Free = new();

    [Setting] public int level = 1;

    /// <summary>To how many cells around it the colour comes back that the curse has taken.</summary>
    [Setting] public float colour;

    /// <summary>Who lives in the town from this level on.</summary>
    [Setting] public CitizenName[] citizens = [];

    /// <summary>Pictures of the same thing turned another way, among which the player chooses.</summary>
    [Setting] private Sprite[] variants = [];

    /// <summary>Pictures among which the place decides, so that neighbours of one kind differ.</summary>
    [Setting] private Sprite[] looks = [];

    /// <summary>How windows show it, when in the town some of it moves.</summary>
    [Setting] private Sprite? portrait;

    /// <summary>What must stand in the town before this level can be had.</summary>
    [Setting] private BuildingCondition[] requiredBuildings = [];

    /// <summary>What falls out of it when it is tapped.</summary>
    [Setting] internal ParticleSystem? selectParticles;

    private SpriteRenderer? picture;

    public SpriteRenderer Picture => picture != null ? picture : picture = Get<SpriteRenderer>()!;

    /// <summary>The whole of it in one picture, for windows.</summary>
    public Sprite Portrait => portrait ?? Picture.Sprite!;

    /// <summary>The picture for windows of one that isn't built yet, in the look that it will have.</summary>
    internal Sprite PortraitOf(int look) => HasLooks ? looks[Math.Abs(look % looks.Length)] : Portrait;

    /// <summary>What it takes to reach the level, and the prestige that it gives.</summary>
    public Cost Cost => requiredBuildings.Length == 0 ? CostOf(CostType.Build) : CostOf(CostType.Build) with { RequiredBuildings = requiredBuildings };

    /// <summary>What it takes to clear the object away, and to keep it for later.</summary>
    public Cost DestroyCost => CostOf(CostType.Destroy);
    public Cost StockCost => CostOf(CostType.Store);

    public int Prestige => Cost.Prestige;

    public bool CanRotate => variants.Length > 1;

    /// <summary>The place of the shown picture among the variants.</summary>
    public int CurrentSprite { get; private set; }

    public void RotateSprite() => LoadSprite((CurrentSprite + 1) % variants.Length);

    /// <summary>Keeps the first picture when there is no such variant.</summary>
    internal void LoadSprite(int variant)
    {
        if (variant < 0 || variant >= variants.Length)
            return;
        CurrentSprite = variant;
        Picture.Sprite = variants[variant];
    }

    internal bool HasLooks => looks.Length > 0;

    internal void ChooseLook(int look)
    {
        if (HasLooks)
            Picture.Sprite = PortraitOf(look);
    }

    private Cost CostOf(CostType type) => GameMapObjectsConfig.Instance.GetCost(Node.Parent!.Object.Name, level, type) ?? Free;
}
