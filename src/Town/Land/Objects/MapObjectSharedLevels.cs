namespace Quarrowfall.Town.Land.Objects;

/// <summary>A part of an object's picture that stays over several levels: it lies before or behind what changes.</summary>
public sealed class MapObjectSharedLevels : Component
{
    [Setting] private int first = 1;
    [Setting] private int last = int.MaxValue;

    internal void Show(int level) => Object.SetActive(level >= first && level <= last);

    internal IEnumerable<SpriteRenderer> Pictures => Object.GetAllInChildren<SpriteRenderer>(includeInactive: true);
}
