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

    public bool IsFirstBonusActive { get; private set; }
    public bool IsSecondBonusActive { get; private set; }
    public bool IsThirdBonusActive { get; private set; }

    /// <summary>The booster that helps most in this level.</summary>
    public Match3StartingBonusType MostEffectiveBonus { get; private set; }

    public void SetMostEffectiveBonus(Match3StartingBonusType bonus) => MostEffectiveBonus = bonus;

    public void ClearingSelectedBonuses() => IsFirstBonusActive = IsSecondBonusActive = IsThirdBonusActive = false;
}
