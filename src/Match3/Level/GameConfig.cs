namespace MatchGame;

/// <summary>The fixed numbers of the board and of what a level pays.</summary>
public static class GameConfig
{
    public const int m_MaxFieldWidth = 12;
    public const int m_MaxFieldHeight = 9;

    /// <summary>From one cell to the next, in the board's own units.</summary>
    public const int m_CellSpaceX = 76;

    public const int m_CellSpaceY = 76;

    // Seconds.
    public const float m_moveElementsSpeed = 0.058f;
    public const float m_selectedFrameFadeTime = 0.73f;
    public const float m_delayShuffleToFade = 0.01f;

    /// <summary>A cell held for so long shows what its super element would reach.</summary>
    public const float m_longTapTimer = 0.15f;

    /// <summary>After so long the player has looked at it, and doesn't tap any more, unless all his taps are slow.</summary>
    public const float TimeToLook = 0.5f;

    /// <summary>Idle for so long, the player is shown a move.</summary>
    public const float ShowMatchHelpetTime = 5;

    // How far an effect has to be for the turn to go on.
    public const float StopCreateSuperInInterval = 0.08f;
    public const float StopDestroyInIntervalByMatch = 0.5f;
    public const float StopDestroyInIntervalBySuper = 0.8f;

    // What a super element is worth to the star bonus.
    public const int m_smallLightningPoints = 100;
    public const int m_fireSparkPoints = 200;
    public const int m_fireRingPoints = 150;
    public const int m_sphereOfFirePoints = 300;
    public const int m_bigLightningPoints = 150;

    // The magic dust that a super element pays.
    public const int MagicDustSmallLightning = 2;
    public const int MagicDustFireRing = 3;
    public const int MagicDustBigLightning = 3;
    public const int MagicDustFireSpark = 4;
    public const int MagicDustSphereOfFire = 6;
    public const int MagicDustStar = 6;
    public const int MagicDustTwoStar = 20;

    /// <summary>The energy of one bonus star; a level names its entry.</summary>
    public static readonly int[] m_BonusStarTiers = [5000, 6000, 7000, 8000, 9000, 10000, 11000, 50000000, 50000000, 50000000];

    /// <summary>What the turns left over at the end turn into.</summary>
    public static readonly SuperElementType[] SuperCellsTypes =
    [
        SuperElementType.SmallLightning_h, SuperElementType.FireRing, SuperElementType.BigLightning_h, SuperElementType.BigLightning_v,
    ];
}
