namespace MatchGame;

/// <summary>One of the board's rewards, which the player gets to know in the course of the levels.</summary>
public sealed class BonusActivityModel
{
    public enum BonusType
    {
        SmallLightning = 0,
        FireRing = 1,
        FireSpark = 2,
        BigLightning = 3,
        FireSphere = 4,
        Star = 5,
        FirstLevelBonus = 21,
        SecondLevelBonus = 22,
        FirstInroductoryBonus = 31,
        SecondIntroductoryBonus = 32,
        ThirdIntroductoryBonus = 33,
        Points = 41,
    }
}
