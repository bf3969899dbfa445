namespace Citizens;

/// <summary>Where somebody looks. Configurations hold the numbers.</summary>
public enum MinionDirection
{
    North = 0,
    NorthEast = 1,
    East = 2,
    SouthEast = 3,
    South = 4,
    West = 5,
    SouthWest = 6,
    NorthWest = 7,
}
