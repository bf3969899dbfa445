using Quarrowfall.Engine.Graphics.Rendering;
using SkiaSharp;

namespace Quarrowfall.Engine.Graphics;

/// <summary>
/// A picture made of pixels that code may read and write. Row 0 is the bottom row.
/// The graphics card gets changes when the picture is next drawn.
/// </summary>
public class Texture : ISharedAsset, IDisposable
{
    /// <summary>The part that the graphics card hasn't got yet.</summary>
    internal SKRectI Changed;

    /// <summary>What the renderer keeps for the texture; another renderer makes its own.</summary>
    internal CardTexture? OnCard;

    private SKBitmap? bitmap;

    /// <summary>A transparent picture.</summary>
    public Texture(int width, int height)
    {
        Width = width;
        Height = height;
    }

    internal Texture(SKBitmap bitmap) : this(bitmap.Width, bitmap.Height)
    {
        this.bitmap = bitmap;
        Touch(new(0, 0, Width, Height));
    }

    public int Width { get; }
    public int Height { get; }
    public Vector2 Size => new(Width, Height);

    /// <summary>The pixels with premultiplied opacity and the top row first. Whoever paints on them calls <see cref="Touch"/>.</summary>
    internal virtual SKBitmap Bitmap => bitmap ??= NewBitmap(Width, Height);

    /// <summary>The pixel x from the left and y from the bottom.</summary>
    public Color this[int x, int y]
    {
        get
        {
            SKColor color = Bitmap.GetPixel(x, Height - 1 - y);
            return Color.FromBytes(color.Red, color.Green, color.Blue, color.Alpha);
        }
        set
        {
            int row = Height - 1 - y;
            Bitmap.SetPixel(x, row, value.ToSkia());
            Touch(new(x, row, x + 1, row + 1));
        }
    }

    /// <summary>
    /// Replaces a part. The rows stand one behind the other, the lowest first;
    /// a pixel is four bytes: red, green, blue and straight (not premultiplied) opacity.
    /// </summary>
    public void Write(int x, int y, int width, int height, ReadOnlySpan<byte> part)
    {
        Span<byte> pixels = Bitmap.GetPixelSpan();
        for (int row = 0; row < height; row++)
        {
            ReadOnlySpan<byte> from = part.Slice(row * width * 4, width * 4);
            Span<byte> to = pixels.Slice((Height - 1 - y - row) * Bitmap.RowBytes + x * 4, width * 4);
            for (int i = 0; i < from.Length; i += 4)
            {
                int alpha = from[i + 3];
                to[i] = (byte)((from[i] * alpha + 127) / 255);
                to[i + 1] = (byte)((from[i + 1] * alpha + 127) / 255);
                to[i + 2] = (byte)((from[i + 2] * alpha + 127) / 255);
                to[i + 3] = (byte)alpha;
            }
        }
        Touch(new(x, Height - y - height, x + width, Height - y));
    }

    /// <summary>Reads a PNG, JPEG or WebP file; null when the data is none of them.</summary>
    public static Texture? Decode(byte[] file)
    {
        using SKCodec? codec = SKCodec.Create(new SKMemoryStream(file));
        SKBitmap? read = codec is null ? null : SKBitmap.Decode(codec, new(codec.Info.Width, codec.Info.Height, SKColorType.Rgba8888, SKAlphaType.Premul));
        return read is null ? null : new(read);
    }

    public byte[] EncodePng()
    {
        using SKData data = Bitmap.Encode(SKEncodedImageFormat.Png, 100);
        return data.ToArray();
    }

    /// <summary>A copy of a part of the picture; whatever lies outside is transparent.</summary>
    public Texture Cut(int x, int y, int width, int height)
    {
        Texture part = new(width, height);
        part.Paint(canvas => canvas.DrawBitmap(Bitmap, -x, height - Height + y, SKSamplingOptions.Default));
        return part;
    }

    /// <summary>A smoothly scaled copy.</summary>
    public Texture Resize(int width, int height)
    {
        Texture scaled = new(width, height);
        using SKImage image = SKImage.FromBitmap(Bitmap);
        SKSamplingOptions smooth = new(SKFilterMode.Linear, SKMipmapMode.Linear);
        scaled.Paint(canvas => canvas.DrawImage(image, new SKRect(0, 0, width, height), smooth));
        return scaled;
    }

    /// <summary>Draws another picture into an area, measured in pixels from the lower left corner.</summary>
    public void Draw(Texture picture, Rect area, DrawMode mode = DrawMode.Over)
    {
        using SKImage image = SKImage.FromBitmap(picture.Bitmap);
        Paint(canvas => DrawImage(canvas, image, area, mode));
    }

    /// <summary>Draws a sprite into an area, measured in pixels from the lower left corner.</summary>
    public void Draw(Sprite sprite, Rect area, DrawMode mode = DrawMode.Over)
    {
        using Texture picture = sprite.ToTexture(Math.Max(area.Width / sprite.Size.X, area.Height / sprite.Size.Y));
        Draw(picture, area, mode);
    }

    private void DrawImage(SKCanvas canvas, SKImage image, Rect area, DrawMode mode)
    {
        using SKPaint paint = new()
        {
            BlendMode = mode switch
            {
                DrawMode.KeepInside => SKBlendMode.DstIn,
                DrawMode.CutOut => SKBlendMode.DstOut,
                _ => SKBlendMode.SrcOver,
            },
        };
        // A layer, so that "keep inside" also clears what lies beside the picture.
        canvas.SaveLayer(paint);
        canvas.DrawImage(image, new SKRect(area.X, Height - area.Top, area.Right, Height - area.Y), new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear));
        canvas.Restore();
    }

    /// <summary>Paints with Skia, whose y points down.</summary>
    internal void Paint(Action<SKCanvas> paint)
    {
        using SKCanvas canvas = new(Bitmap);
        paint(canvas);
        Touch(new(0, 0, Width, Height));
    }

    /// <summary>Says which pixels have changed, rows counted from the top.</summary>
    internal void Touch(SKRectI area) => Changed = Changed.IsEmpty ? area : SKRectI.Union(Changed, area);

    internal static SKBitmap NewBitmap(int width, int height)
    {
        SKBitmap made = new(new SKImageInfo(width, height, SKColorType.Rgba8888, SKAlphaType.Premul));
        made.Erase(SKColors.Transparent);
        return made;
    }

    public virtual void Dispose()
    {
        OnCard?.Release();
        OnCard = null;
        bitmap?.Dispose();
        bitmap = null;
        GC.SuppressFinalize(this);
    }
}
