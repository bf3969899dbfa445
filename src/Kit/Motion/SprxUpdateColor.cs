namespace Quarrowfall.Kit.Motion;

/// <summary>Gives some sprites one colour while it is on, and another while it is off.</summary>
public sealed class SprxUpdateColor : Component
{
    [Setting] private SpriteRenderer[] sprites = [];
    [Setting] private Color enabledColor = Color.White;
    [Setting] private Color disabledColor = Color.White;

    protected override void OnEnabled() => Paint(enabledColor);

    protected override void OnDisabled() => Paint(disabledColor);

    private void Paint(Color color)
    {
        foreach (SpriteRenderer sprite in sprites)
            sprite.Color = color;
    }
}
