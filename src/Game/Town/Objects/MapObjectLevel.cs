namespace Quarrowfall.Game.Town;

/// <summary>How an object looks at one of its levels. Level 0 is the ruin of something that can be restored. One level is switched on at a time.</summary>
public sealed class MapObjectLevel : Component
{
    [Setting] public int level = 1;

    /// <summary>The prestige that the town has from the object at this level.</summary>
    [Setting] public int prestige;

    /// <summary>The level's main picture.</summary>
    public SpriteRenderer Picture => Get<SpriteRenderer>()!;
}
