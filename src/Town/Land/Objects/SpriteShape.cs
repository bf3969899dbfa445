using System.Runtime.CompilerServices;

namespace Quarrowfall.Town.Land.Objects;

/// <summary>Where a picture can be touched: on what is painted and close beside it, but not on its shadow.</summary>
internal sealed class SpriteShape
{
    private const float PixelsAUnit = 0.25f, LeastAlpha = 0.6f;

    /// <summary>A finger is broader than the legs of a bench.</summary>
    private const int PixelsBeside = 2;

    private static readonly ConditionalWeakTable<Sprite, SpriteShape> Known = [];

    private readonly bool[,] painted;

    private SpriteShape(Sprite sprite)
    {
        using Texture picture = sprite.ToTexture(PixelsAUnit);
        painted = new bool[picture.Width, picture.Height];
        for (int x = 0; x < picture.Width; x++)
            for (int y = 0; y < picture.Height; y++)
                if (picture[x, y].A >= LeastAlpha)
                    Paint(x, y);
    }

    public static SpriteShape Of(Sprite sprite) => Known.GetValue(sprite, static sprite => new(sprite));

    /// <param name="part">The point as fractions of the picture from its lower left corner.</param>
    public bool Contains(Vector2 part) =>
        painted[Math.Clamp((int)(part.X * painted.GetLength(0)), 0, painted.GetLength(0) - 1), Math.Clamp((int)(part.Y * painted.GetLength(1)), 0, painted.GetLength(1) - 1)];

    private void Paint(int middleX, int middleY)
    {
        for (int x = Math.Max(middleX - PixelsBeside, 0); x <= Math.Min(middleX + PixelsBeside, painted.GetLength(0) - 1); x++)
            for (int y = Math.Max(middleY - PixelsBeside, 0); y <= Math.Min(middleY + PixelsBeside, painted.GetLength(1) - 1); y++)
                painted[x, y] = true;
    }
}
