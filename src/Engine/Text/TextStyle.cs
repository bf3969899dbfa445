namespace Quarrowfall.Engine.Text;

/// <summary>How a text looks. All measures are interface units.</summary>
public sealed record TextStyle
{
    public string Name { get; set; } = "";
    public float Size { get; set; } = 20;

    /// <summary>How heavy the letters are: 400 regular, 500 medium, 600 semi-bold, 700 bold.</summary>
    public int Weight { get; set; } = 500;

    public Color Color { get; set; } = Color.White;

    /// <summary>Multiplied into the colour towards the foot of each line.</summary>
    public Color FootTint { get; set; } = Color.White;

    /// <summary>How far the outline stands out around the letters.</summary>
    public float Outline { get; set; }

    public Color OutlineColor { get; set; } = Color.Black;

    /// <summary>How far a second outline lies below the first, which makes the letters thick.</summary>
    public float Depth { get; set; }
}
