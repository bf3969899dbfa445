namespace Quarrowfall.Town.Stages;

/// <summary>What somebody wants the player's attention for, in the order in which those who wait get it.</summary>
public enum Act
{
    /// <summary>What the player has asked for himself.</summary>
    Wanted,

    /// <summary>What the last level has brought.</summary>
    LastLevel,

    /// <summary>Lessons without which the story's next words would make no sense.</summary>
    Lesson,
    Story,
    Rank,

    /// <summary>Something that was paid for before.</summary>
    Purchase,
    DailyBonus,
    Account,
    News,
    Offer,
}
