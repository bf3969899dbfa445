using Quarrowfall.Engine.Graphics.Rendering;
using SkiaSharp;

namespace Quarrowfall.Engine.Graphics.Pictures;

/// <summary>A large texture that many pictures share, standing in rows of about equal height.</summary>
internal sealed class AtlasPage(CardTexture texture)
{
    private readonly List<Row> rows = [];
    private int filled;

    private sealed class Row(int top, int height)
    {
        public readonly int Top = top, Height = height;
        public int Filled;
    }

    public CardTexture Texture { get; } = texture;

    public long Bytes => (long)Texture.Width * Texture.Height * 4;

    /// <summary>All that was placed here, also what has moved to another page since.</summary>
    public List<SpritePicture> Pictures { get; } = [];

    /// <summary>The frame in which something on it was last drawn.</summary>
    public int LastUsed { get; set; }

    /// <summary>So many bytes of it were on the screen when somebody last looked.</summary>
    public long Shown { get; set; }

    /// <summary>Too little of it is still drawn: that moves to other pages, and then this one goes.</summary>
    public bool IsLeaving { get; set; }

    public bool TryPlace(int width, int height, out SKPointI at)
    {
        at = default;
        Row? best = null;
        foreach (Row row in rows)
            if (row.Height >= height && row.Height <= height * 1.3f + 8 && Texture.Width - row.Filled >= width && (best is null || row.Height < best.Height))
                best = row;
        if (best is null)
        {
            if (Texture.Height - filled < height || Texture.Width < width)
                return false;
            rows.Add(best = new(filled, height));
            filled += height;
        }
        at = new(best.Filled, best.Top);
        best.Filled += width;
        return true;
    }
}
