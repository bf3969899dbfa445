namespace MatchGame;

/// <summary>What hits a cell.</summary>
public enum KillBy
{
    None,
    Match,
    Super,
    Touch,
    BombBonus,
    TurnTransform,
    PlaceStar,
    ActivateStar,
}
