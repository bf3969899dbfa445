namespace Quests;

/// <summary>Where the player is, seen from the town.</summary>
public enum Match3State
{
    StartGame,
    InTown,
    Match3Finished,
}
