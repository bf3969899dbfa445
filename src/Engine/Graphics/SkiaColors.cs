/*
 * Turns engine colours into Skia's byte channels, without premultiplying opacity.
 */
using SkiaSharp;

namespace Quarrowfall.Engine.Graphics;

internal static class SkiaColors
{
    public static SKColor ToSkia(this Color color) => new(Byte(color.R), Byte(color.G), Byte(color.B), Byte(color.A));

    /// <summary>
    /// The added half makes the cast round: 0.5 gives 127.5, then 128.
    /// </summary>
    private static byte Byte(float part) => (byte)(Math.Clamp(part, 0, 1) * 255 + 0.5f);
}
