using System.Diagnostics;
using Quarrowfall.Engine.Graphics.Rendering;
using SkiaSharp;

namespace Quarrowfall.Engine.Graphics.Pictures;

/// <summary>
/// Gives vector sprites their pixels, in a few steps of size. What is drawn and isn't painted yet is asked for at once;
/// until it comes, another step stands in. All pictures together stay within a budget, however large the screen.
/// </summary>
internal sealed class Atlas(Renderer renderer)
{
    /// <summary>The first page is half as high as the others: what the first screen shows fits on it, and it is there sooner.</summary>
    private const int PageSize = 2048, FirstPageHeight = 1024, LargestShared = 1000;

    /// <summary>What wasn't wanted for so many frames isn't on the screen any more.</summary>
    private const int Recent = 30;

    /// <summary>
    /// A frame that took long counts as those that a quick machine had shown meanwhile, up to so many: else a slow one,
    /// which has the least room, would keep longest what has gone from the screen.
    /// </summary>
    private const int LongestFrame = 6;

    /// <summary>The share of a page that must be on the screen when room is scarce.</summary>
    private const float WorthKeeping = 0.7f;

    /// <summary>Pixels a unit. Closer steps would be painted too often while the player zooms.</summary>
    private static readonly float[] Steps = [0.5f, 0.75f, 1, 1.5f, 2, 3, 4];

    /// <summary>So much larger a picture is in the next step, at most.</summary>
    private const float LargestGrowth = 1.5f * 1.5f;

    private readonly PicturePainter painter = new();
    private readonly List<AtlasPage> pages = [];
    private int frame, lastChange, nextLook;
    private long begun = Stopwatch.GetTimestamp();

    /// <summary>Pictures are so many steps below the right one, as the screen shows more than the budget holds.</summary>
    private int coarser;

    /// <summary>Sprites that couldn't be drawn since the frame began, and those drawn at another resolution than they should be.</summary>
    private int missing, replaced;

    /// <summary>So many bytes all pages may take; built-in graphics keep them in the machine's own memory.</summary>
    public long Budget { get; set; } = 256 << 20;

    /// <summary>What the pages take.</summary>
    public long Bytes { get; private set; }

    public void BeginFrame()
    {
        frame += Math.Clamp((int)(Stopwatch.GetElapsedTime(begun).TotalSeconds * 60), 1, LongestFrame);
        begun = Stopwatch.GetTimestamp();
        if (missing + replaced > 0)
            lastChange = frame;
        missing = replaced = 0;
        painter.OldestWanted = frame - Recent;
        pages.RemoveAll(static page => page.Texture.IsReleased);
        TakePainted();
        KeepBudget();
    }

    /// <summary>Something couldn't be drawn since the frame began.</summary>
    public bool LacksPictures => missing > 0;

    /// <summary>All that was drawn since the frame began was as sharp as it can be.</summary>
    public bool IsComplete => missing + replaced + coarser == 0;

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
        int step = StepOf(sprite, pixelsAUnit);
        SpritePicture picture = Ask(sprite, step, wantedIn: frame);
        if (picture.Fault is not null)
            return null;
        if (!picture.IsReady)
        {
            if (NearestReady(sprite.Pictures, step) is not { } other)
            {
                missing++;
                return null;
            }
            replaced++;
            picture = other;
            picture.LastWanted = frame;
        }
        picture.Page!.LastUsed = frame;
        return picture;
    }

    /// <summary>Has a sprite painted before it is drawn, as long as there is room.</summary>
    public void Prepare(Sprite sprite, float pixelsAUnit)
    {
        if (Bytes < Budget)
            Ask(sprite, StepOf(sprite, pixelsAUnit), wantedIn: int.MaxValue);
    }

    /// <summary>The pictures that are on the screen.</summary>
    public IEnumerable<SpritePicture> Shown => pages.SelectMany(page => page.Pictures.Where(picture => IsShown(picture, page)));

    private int StepOf(Sprite sprite, float pixelsAUnit)
    {
        int step = 0;
        while (step < Steps.Length - 1 && Steps[step] < pixelsAUnit * 0.99f)
            step++;
        step = Math.Max(0, step - coarser);
        while (step > 0 && Math.Max(sprite.Size.X, sprite.Size.Y) * Steps[step] > renderer.LargestTexture - 2)
            step--;
        return step;
    }

    /// <summary>The picture in one step, on its way if it isn't there.</summary>
    private SpritePicture Ask(Sprite sprite, int step, int wantedIn)
    {
        if (sprite.PicturesOwner != this)
        {
            sprite.PicturesOwner = this;
            sprite.Pictures = new SpritePicture?[Steps.Length];
        }
        SpritePicture picture = sprite.Pictures[step] ??= new(sprite, Steps[step]);
        picture.LastWanted = wantedIn;
        if (picture.NeedsPainting)
        {
            picture.IsMissing = !picture.IsReady && NearestReady(sprite.Pictures, step) is null;
            picture.IsAsked = true;
            painter.Add(picture);
        }
        return picture;
    }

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
            picture.IsAsked = false;
            picture.LastWanted = Math.Min(picture.LastWanted, frame);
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
                if (!known.IsLeaving && known.TryPlace(width, height, out at))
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
        page.Pictures.Add(picture);
        page.LastUsed = frame;
    }

    /// <summary>Above the budget the page goes that wasn't drawn for longest.</summary>
    private void KeepBudget()
    {
        Bytes = 0;
        for (int i = pages.Count - 1; i >= 0; i--)
            if (pages[i].IsLeaving && IsIdle(pages[i]))
                Release(pages[i]);
            else
                Bytes += pages[i].Bytes;
        while (Bytes > Budget && LongestIdle() is { } idle)
        {
            Bytes -= idle.Bytes;
            Release(idle);
        }

        // What was decided last takes some frames to show.
        if (frame < nextLook || Bytes <= Budget && coarser == 0)
            return;
        nextLook = frame + Recent;
        Rearrange();
    }

    /// <summary>
    /// With all pages in use, those of which little is on the screen are emptied. When all are well filled the screen shows too much,
    /// and coarser pictures do until there is room again.
    /// </summary>
    private void Rearrange()
    {
        long shown = 0;
        foreach (AtlasPage page in pages)
        {
            page.Shown = 0;
            foreach (SpritePicture picture in page.Pictures)
                if (IsShown(picture, page))
                    page.Shown += picture.Bytes;
            shown += page.Shown;
        }
        if (Bytes > Budget && !IsEmptying)
            EmptyPages();
        if (IsEmptying || frame - lastChange <= 2 * Recent)
            return;
        if (Bytes > Budget)
            coarser = Math.Min(coarser + 1, Steps.Length - 1);
        else if (coarser > 0 && shown * LargestGrowth < Budget * WorthKeeping)
            coarser--;
    }

    private bool IsEmptying => pages.Exists(static page => page.IsLeaving);

    /// <summary>Begins with the emptiest; what moves at a time fits on one new page.</summary>
    private void EmptyPages()
    {
        long excess = Bytes - Budget, moving = 0;

        // The last one is still being filled.
        foreach (AtlasPage page in pages.SkipLast(1).Where(static page => page.Shown < page.Bytes * WorthKeeping).OrderBy(static page => page.Shown))
        {
            moving += page.Shown;
            if (excess <= 0 || moving > page.Bytes)
                return;
            excess -= page.Bytes - page.Shown;
            page.IsLeaving = true;
        }
    }

    private AtlasPage? LongestIdle()
    {
        AtlasPage? found = null;
        foreach (AtlasPage page in pages)
            if (IsIdle(page) && (found is null || page.LastUsed < found.LastUsed))
                found = page;
        return found;
    }

    private void Release(AtlasPage page)
    {
        page.Texture.Release();
        pages.Remove(page);
    }

    private bool IsIdle(AtlasPage page) => frame - page.LastUsed > Recent;

    /// <summary>It may have moved to another page.</summary>
    private bool IsShown(SpritePicture picture, AtlasPage page) => picture.Page == page && frame - picture.LastWanted <= Recent;
}
