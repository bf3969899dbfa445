namespace MatchGame;

/// <summary>The boosters that the player chose before the level.</summary>
public sealed class IntroductoryBonusesController : Component
{
    public enum Match3StartingBonusType
    {
        Lightnings,
        Star,
        ExplosionAndStar,
    }
}
