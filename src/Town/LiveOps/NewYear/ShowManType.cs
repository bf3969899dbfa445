namespace Quarrowfall.Town.LiveOps.NewYear;

/// <summary>How a snowman looks at the player.</summary>
public enum ShowManType
{
    /// <summary>His level is won.</summary>
    Complete,

    /// <summary>His level is next, and he means to keep it.</summary>
    Open,

    /// <summary>He waits.</summary>
    Close,
}
