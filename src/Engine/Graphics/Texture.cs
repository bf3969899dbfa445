namespace Quarrowfall.Engine.Graphics;

/// <summary>Pixels that meshes show. Row 0 is the lowest; a pixel is red, green, blue and straight (not premultiplied) opacity.</summary>
public sealed class Texture(int width, int height)
{
    private readonly byte[] pixels = new byte[width * height * 4];

    public int Width { get; } = width;
    public int Height { get; } = height;
    public ReadOnlySpan<byte> Pixels => pixels;

    /// <summary>Replaces a part; the rows stand one behind the other, the lowest first.</summary>
    public void Write(int x, int y, int width, int height, ReadOnlySpan<byte> part)
    {
        for (int row = 0; row < height; row++)
            part.Slice(row * width * 4, width * 4).CopyTo(pixels.AsSpan(((y + row) * Width + x) * 4));
    }
}
