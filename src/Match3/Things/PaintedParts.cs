namespace MatchGame;

/// <summary>Paints the grey parts of a thing in one of the board's colours. The parts are the objects below it with the names that the palette gives.</summary>
public sealed class PaintedParts : Component
{
    [Setting] public Palette Palette = null!;

    public void Paint(GameElementColor.Color color)
    {
        Palette.Paint paint = Palette.Paints.Find(paint => paint.Color == color)
            ?? throw new ArgumentOutOfRangeException(nameof(color), color, $"{Palette.Name} has no such colour.");
        foreach ((string part, Color shade) in Palette.Parts.Zip(paint.Shades))
            if (Object.FindDeep(part) is { } found)
                found.Get<Drawable>()!.Color = shade;
    }
}

/// <summary>What a thing's parts look like in each colour of the board.</summary>
public sealed class Palette : DataAsset
{
    public sealed class Paint
    {
        public GameElementColor.Color Color;

        /// <summary>One for each part.</summary>
        public Color[] Shades = [];
    }

    [Setting] public string[] Parts = [];
    [Setting] public List<Paint> Paints = [];
}
