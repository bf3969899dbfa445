namespace Citizens;

/// <summary>Where somebody looks. Configurations hold the numbers.</summary>
public enum MinionDirection
{
    North,
    NorthEast,
    East,
    SouthEast,
    South,
    West,
    SouthWest,
    NorthWest,
}
