namespace Quarrowfall.Town.Land.Buildings;

/// <summary>Signs that are seen only while a soft light runs over them, again and again.</summary>
public sealed class Runes : Component
{
    [Setting] private Sprite sprite = null!;
    [Setting] private bool horizontal = true;

    /// <summary>Seconds from one side to the other, and before the light sets out.</summary>
    [Setting] private float time = 10;
    [Setting] private FloatRange delay = new(2, 3);

    /// <summary>How much of the picture is lit, and how much at each end of that fades; of 1.</summary>
    [Setting] private float width = 0.1f;
    [Setting] private float fadeWidth = 0.05f;

    private SpriteRenderer lit = null!, before = null!, behind = null!;

    protected override void OnCreated()
    {
        Color dark = Color.White.WithAlpha(0), light = Color.White;
        lit = Show(null);
        before = Show(horizontal ? [dark, light, dark, light] : [dark, dark, light, light]);
        behind = Show(horizontal ? [light, dark, light, dark] : [light, light, dark, dark]);
    }

    protected override void OnEnabled() => Shine();

    protected override void OnDisabled() => Tween.Stop(this);

    private void Shine()
    {
        Clip(-1);
        Tween.Value(time, delay.Pick()).Target(this).OnUpdate(progress => Clip(2 * progress - 1)).OnComplete(Shine).Start();
    }

    private void Clip(float from)
    {
        Limit(before, from - fadeWidth, fadeWidth);
        Limit(lit, from, width);
        Limit(behind, from + width, fadeWidth);
    }

    private void Limit(SpriteRenderer part, float from, float length)
    {
        float start = Math.Clamp(from, 0, 1), extent = Math.Clamp(from + length, 0, 1) - start;
        part.Part = horizontal ? new(start, 0, extent, 1) : new(0, start, 1, extent);
        part.Enabled = extent > 0;
    }

    private SpriteRenderer Show(Color[]? corners)
    {
        SpriteRenderer part = new SceneObject("light", Node).Add<SpriteRenderer>();
        (part.Sprite, part.CornerColors) = (sprite, corners);
        return part;
    }
}
