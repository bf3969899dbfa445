namespace MatchGame;

/// <summary>The explosions of super elements; each has a composite effect of its own.</summary>
public enum ExplosionEffectType
{
    Small,
    Medium,
    Big,
    ExtraBig,
    Horizontal,
    Vertical,
    GunRight,
    GunLeft,
    GunTop,
    GunBottom,
    Gift,
}
