namespace Game;

/// <summary>The fixed numbers of the player's economy.</summary>
public static class GameConfig
{
    public const int MaxLifeCount = 5;

    /// <summary>Seconds until a missing life is back.</summary>
    public const int LifeRestoreTime = 1500;

    /// <summary>Coins for each missing life.</summary>
    public const int m_oneRestoringEnergyCost = 18;

    // Coins for each further turn in a level, dearer with every purchase.
    public const int m_oneStepCostFirstPurchase = 18;
    public const int m_oneStepCostSecondPurchase = 24;
    public const int m_oneStepCostThirdAndFurtherPurchase = 40;

    /// <summary>Turns that one purchase adds.</summary>
    public const int m_additionStepsAmount = 5;
}
