namespace Quests;

/// <summary>How far the story is. Whenever the player comes to his town it goes on from there.</summary>
public enum StoryPhase
{
    /// <summary>Whoever gives the next quest has yet to speak.</summary>
    Offered,

    /// <summary>The quest's levels are played.</summary>
    Played,

    /// <summary>All of them are won: the reward waits for the player.</summary>
    RewardWaits,

    /// <summary>The player has it. What was found, the piece of the picture and the closing words follow.</summary>
    Rewarded,

    /// <summary>The chapter's picture is whole, and what it hides can be dug up.</summary>
    ChestWaits,

    /// <summary>The player has the chest. The chapter's building, scroll and comics follow.</summary>
    ChestTaken,

    /// <summary>Nothing is left to tell.</summary>
    Over,
}
