using SkiaSharp;

namespace Quarrowfall.Engine.Text.Drawing;

/// <summary>Where a glyph's picture lies in the atlas, and where its corners stand in pixels around the glyph's own point.</summary>
internal readonly record struct GlyphPicture(Texture? Page, Vector2 TextureMin, Vector2 TextureMax, Vector2 Min, Vector2 Max, bool IsColored);

/// <summary>
/// Pictures of all glyphs in use, side by side in a few textures. A text whose glyphs are there already costs no upload.
/// When the textures are full, all begin anew.
/// </summary>
internal static class GlyphAtlas
{
    private const int PageSize = 1024, MostPages = 16;

    /// <summary>Pixels left free around each picture, for the smoothing at its edge.</summary>
    private const int Gap = 1;

    private static readonly Dictionary<GlyphLook, GlyphPicture> Pictures = [];
    private static readonly List<Shelf> Shelves = [];
    private static readonly List<Texture> Pages = [], Retired = [];
    private static int pageTop, retiredIn;

    /// <summary>A row of pictures of about the same height.</summary>
    private sealed class Shelf(Texture page, int top, int height)
    {
        public readonly Texture Page = page;
        public readonly int Top = top, Height = height;
        public int Used;
    }

    /// <summary>Changes when the pictures have moved, so that texts must look for theirs again.</summary>
    public static int Version { get; private set; }

    /// <summary>How many pictures were drawn since the program started.</summary>
    public static int Drawn { get; private set; }

    public static GlyphPicture Get(in GlyphLook look)
    {
        if (Pictures.TryGetValue(look, out GlyphPicture known))
            return known;
        DisposeRetired();
        using GlyphDrawing drawing = new(look);
        SKRectI bounds = drawing.Bounds;
        Drawn++;
        return Pictures[look] = bounds.IsEmpty || Math.Max(bounds.Width, bounds.Height) > PageSize - 2 * Gap ? default : Add(drawing);
    }

    private static GlyphPicture Add(GlyphDrawing drawing)
    {
        SKRectI bounds = drawing.Bounds;
        Shelf shelf = FindShelf(bounds.Width + Gap, bounds.Height + Gap);
        int x = shelf.Used + Gap, y = shelf.Top + Gap;
        shelf.Used += bounds.Width + Gap;
        using (SKCanvas canvas = new(shelf.Page.Bitmap))
            drawing.DrawAt(canvas, x, y);
        shelf.Page.Touch(new(x, y, x + bounds.Width, y + bounds.Height));

        // The bitmap's rows start at the top, the texture's places at the bottom.
        Vector2 textureMin = new Vector2(x, PageSize - y - bounds.Height) / PageSize, size = new(bounds.Width, bounds.Height);
        Vector2 corner = new(bounds.Left, -bounds.Bottom);
        return new(shelf.Page, textureMin, textureMin + size / PageSize, corner, corner + size, drawing.IsColored);
    }

    private static Shelf FindShelf(int width, int height)
    {
        Shelf? best = null;
        foreach (Shelf shelf in Shelves)
            if (shelf.Height >= height && shelf.Height <= height * 5 / 4 + 2 && shelf.Used + width + Gap <= PageSize && (best is null || shelf.Height < best.Height))
                best = shelf;
        if (best is not null)
            return best;
        int shelfHeight = (height + 3) / 4 * 4;
        if (Pages.Count == 0 || pageTop + shelfHeight + Gap > PageSize)
            AddPage();
        Shelves.Add(best = new(Pages[^1], pageTop, shelfHeight));
        pageTop += shelfHeight;
        return best;
    }

    private static void AddPage()
    {
        if (Pages.Count == MostPages)
            Retire();
        Pages.Add(new(PageSize, PageSize));
        pageTop = 0;
    }

    /// <summary>What is already queued for this frame still shows the old textures, so they go in a later one.</summary>
    private static void Retire()
    {
        Retired.AddRange(Pages);
        retiredIn = World.Current.Clock.Frame;
        Pages.Clear();
        Pictures.Clear();
        Shelves.Clear();
        Version++;
    }

    private static void DisposeRetired()
    {
        if (Retired.Count == 0 || World.Current.Clock.Frame == retiredIn)
            return;
        Retired.ForEach(static texture => texture.Dispose());
        Retired.Clear();
    }
}
