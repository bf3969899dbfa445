namespace Quarrowfall.Town.LiveOps.Events;

/// <summary>How an event hands over what was won.</summary>
public enum RewardEventWindowType
{
    Chest = 0,

    /// <summary>The decoration comes to its place out of a scroll, before the player's eyes.</summary>
    Scroll = 1,
}
