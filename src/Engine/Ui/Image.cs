namespace Quarrowfall.Engine.Ui;

/// <summary>The part of an image that a fill amount shows.</summary>
public enum ImageFill
{
    /// <summary>All of it.</summary>
    Whole,

    /// <summary>From the left.</summary>
    Horizontal,

    /// <summary>From below.</summary>
    Vertical,

    /// <summary>With the clock, from the top.</summary>
    Radial,
}

/// <summary>A picture, or a plain colour, that fills its node's rectangle.</summary>
public sealed class Image : Graphic
{
    public Image() => CatchesTouches = true;

    [Setting] public Sprite? Sprite { get; set; }

    /// <summary>
    /// Left, bottom, right and top parts that keep their size while the middle is stretched; all zero takes the sprite's own border.
    /// </summary>
    [Setting] public Vector4 Slice { get; set; }

    /// <summary>Fits the picture into the rectangle without distorting it.</summary>
    [Setting] public bool KeepAspect { get; set; }

    [Setting] public Blend Blend { get; set; }

    /// <summary>What is shown of the picture, as fractions from its lower left corner.</summary>
    [Setting] public Rect Part { get; set; } = new(0, 0, 1, 1);

    /// <summary>Shifts the picture inside the rectangle, in parts of its size; what leaves at one side comes in at the other.</summary>
    [Setting] public Vector2 Drift { get; set; }

    [Setting] public ImageFill Fill { get; set; }

    /// <summary>From 0 to 1, for images that aren't shown whole.</summary>
    [Setting] public float FillAmount { get; set; } = 1;

    /// <summary>Multiplied into the colour by the control that the image belongs to.</summary>
    internal Color Tint { get; set; } = Color.White;

    /// <summary>How much of itself that control adds to it.</summary>
    internal float Light { get; set; }

    /// <summary>What that control shows in place of the sprite.</summary>
    internal Sprite? StateSprite { get; set; }

    /// <summary>Gives the rectangle the size of its picture.</summary>
    public void UseNativeSize()
    {
        if (Sprite is { } sprite)
            Node.UseRect().Size = sprite.Size;
    }

    /// <summary>A template that gives no size means the picture's own.</summary>
    protected internal override void OnCreated()
    {
        if (Node.UseRect() is { } rect && rect.SizeDelta == Vector2.Zero && rect.AnchorMin == rect.AnchorMax)
            UseNativeSize();
    }

    protected override void Paint(DrawList list, in Matrix3x2 place, float opacity)
    {
        Color color = Color * Tint;
        color = color.WithAlpha(color.A * opacity);
        if (color.A <= 0)
            return;
        new ImageMesh(list, StateSprite ?? Sprite, Blend, place, color, Part).Add(this);
        if (Light > 0)
            new ImageMesh(list, StateSprite ?? Sprite, Blend.Additive, place, color.WithAlpha(color.A * Light), Part).Add(this);
    }
}
