namespace MatchGame;

/// <summary>The boosters with which a level can begin.</summary>
public enum Match3StartingBonusType
{
    /// <summary>A level and an upright big lightning.</summary>
    Lightnings,

    /// <summary>A bonus star.</summary>
    Star,

    /// <summary>A spark and a bonus star.</summary>
    ExplosionAndStar,
}
