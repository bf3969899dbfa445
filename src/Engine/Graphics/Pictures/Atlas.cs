using System.Numerics;
using Quarrowfall.Engine.Graphics.Rendering;
using Quarrowfall.Engine.Logging;
using SkiaSharp;

namespace Quarrowfall.Engine.Graphics.Pictures;

/// <summary>
/// Gives vector sprites their pixels, in steps of a half, 1, 2 and 4 a unit. What is drawn and isn't painted yet is asked for at once;
/// until it comes, another step stands in.
/// </summary>
internal sealed class Atlas(Renderer renderer)
{
    /// <summary>The first page is half as high as the others: what the first screen shows fits on it, and it is there sooner.</summary>
    private const int PageSize = 2048, FirstPageHeight = 1024, LargestShared = 1000;

    /// <summary>Pages that nothing was drawn from for so many frames go when there are many.</summary>
    private const int IdleFrames = 1800, PagesToKeep = 12;

    private static readonly float[] Steps = [0.5f, 1, 2, 4];

    private readonly PicturePainter painter = new();
    private readonly List<AtlasPage> pages = [];
    private int frame;

    /// <summary>Sprites that couldn't be drawn since the frame began, and those drawn at another resolution than they should be.</summary>
    private int missing, replaced;

    public void BeginFrame()
    {
        frame++;
        missing = replaced = 0;
        pages.RemoveAll(static page => page.Texture.IsReleased);
        TakePainted();
        if (pages.Count > PagesToKeep)
            DropIdlePages();
    }

    /// <summary>Something couldn't be drawn since the frame began.</summary>
    public bool LacksPictures => missing > 0;

    /// <summary>Waits for what couldn't be drawn.</summary>
    public void WaitForMissing(TimeSpan atMost) => painter.Finish(all: false, atMost);

    /// <summary>Waits for every picture in its right size; false when all have been there.</summary>
    public bool WaitForAll()
    {
        if (missing + replaced == 0)
            return false;
        painter.Finish(all: true, Timeout.InfiniteTimeSpan);
        return true;
    }

    /// <summary>The sprite in the smallest step that isn't below its size on the screen.</summary>
    public SpritePicture? Find(Sprite sprite, float pixelsAUnit)
    {
        int step = 0;
        while (step < Steps.Length - 1 && Steps[step] < pixelsAUnit * 0.99f)
            step++;
        while (step > 0 && Math.Max(sprite.Size.X, sprite.Size.Y) * Steps[step] > renderer.LargestTexture - 2)
            step--;

        if (sprite.PicturesOwner != this)
        {
            sprite.PicturesOwner = this;
            sprite.Pictures = new SpritePicture?[Steps.Length];
        }
        SpritePicture?[] pictures = sprite.Pictures;
        SpritePicture? picture = pictures[step];
        if (picture is null || picture.Page is { Texture.IsReleased: true })
        {
            picture = pictures[step] = new(sprite, Pixels(sprite.Size.X, step), Pixels(sprite.Size.Y, step))
            {
                IsMissing = NearestReady(pictures, step) is null,
            };
            painter.Add(picture);
        }
        if (picture.Fault is not null)
            return null;
        if (!picture.IsReady)
        {
            picture = NearestReady(pictures, step);
            if (picture is null)
            {
                missing++;
                return null;
            }
            replaced++;
        }
        picture.Page!.LastUsed = frame;
        return picture;
    }

    private static int Pixels(float size, int step) => Math.Max(1, (int)MathF.Ceiling(size * Steps[step] - 0.01f));

    private static SpritePicture? NearestReady(SpritePicture?[] pictures, int step)
    {
        for (int larger = step + 1; larger < pictures.Length; larger++)
            if (pictures[larger] is { IsReady: true } found)
                return found;
        for (int smaller = step - 1; smaller >= 0; smaller--)
            if (pictures[smaller] is { IsReady: true } found)
                return found;
        return null;
    }

    private void TakePainted()
    {
        while (painter.TryTake(out SpritePicture? picture))
        {
            if (picture.Fault is { } fault)
                Log.Error($"{picture.Sprite.Path} can't be drawn: {fault}");
            if (picture.Painted is not { } painted)
                continue;
            Place(picture, painted);
            painted.Dispose();
            picture.Painted = null;
        }
    }

    /// <summary>Puts a picture on a page.</summary>
    private void Place(SpritePicture picture, SKBitmap painted)
    {
        int width = picture.Width + 2, height = picture.Height + 2;
        AtlasPage? page = null;
        SKPointI at = default;
        bool isShared = Math.Max(width, height) <= LargestShared;
        if (isShared)
            foreach (AtlasPage known in pages)
                if (known.TryPlace(width, height, out at))
                {
                    page = known;
                    break;
                }
        if (page is null)
        {
            page = new(isShared ? renderer.CreateTexture(PageSize, pages.Count == 0 ? FirstPageHeight : PageSize, isTarget: false) : renderer.CreateTexture(width, height, isTarget: false));
            page.TryPlace(width, height, out at);
            pages.Add(page);
        }

        using SKPixmap pixels = painted.PeekPixels();
        page.Texture.Update(at.X, at.Y, pixels);
        Vector2 size = new(page.Texture.Width, page.Texture.Height);
        picture.Page = page;
        picture.Place = new Vector2(at.X + 1, at.Y + 1) / size;
        picture.Extent = new Vector2(picture.Width, picture.Height) / size;
        page.LastUsed = frame;
    }

    private void DropIdlePages()
    {
        for (int i = pages.Count - 1; i >= 0; i--)
            if (frame - pages[i].LastUsed > IdleFrames)
            {
                pages[i].Texture.Release();
                pages.RemoveAt(i);
            }
    }
}
