namespace MatchGame;

/// <summary>How an element leaves the board.</summary>
public enum KillGameElementTaskType
{
    Destroy,

    /// <summary>A blast's wave destroys it.</summary>
    DestroyByExplosion,

    /// <summary>It flies to the counter of the level's target that counts it.</summary>
    FlyToTarget,

    /// <summary>It flies to the counter of the turns, which it raises.</summary>
    FlyToTurn,

    FlyToTargetBear,
}
