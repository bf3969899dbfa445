namespace Game;

/// <summary>The town's resources: the first digit is the kind, the second the level. Saves hold the numbers.</summary>
public enum ResourceType
{
    Metal1 = 11, Metal2, Metal3, Metal4, Metal5, Metal6,
    Mushroom1 = 21, Mushroom2, Mushroom3, Mushroom4, Mushroom5, Mushroom6,
    Water1 = 31, Water2, Water3, Water4, Water5, Water6,
    Stone1 = 41, Stone2, Stone3, Stone4, Stone5, Stone6,
}
