namespace Quarrowfall.Town.Land.Objects;

/// <summary>A part of an object's picture that stays over several levels: it lies before or behind what changes.</summary>
public sealed class MapObjectSharedLevels : Component
{
    [Setting] private int first = 1;
    [Setting] private int last = int.MaxValue;

    internal void Show(int level) => Object.SetActive(level >= first && level <= last);

    internal void SetShade(float light)
    {
        foreach (SpriteRenderer picture in Object.GetAllInChildren<SpriteRenderer>(includeInactive: true))
            picture.Color = new(light, light, light, picture.Alpha);
    }

    internal void SetAlpha(float alpha)
    {
        foreach (SpriteRenderer picture in Object.GetAllInChildren<SpriteRenderer>(includeInactive: true))
            picture.Alpha = alpha;
    }
}
