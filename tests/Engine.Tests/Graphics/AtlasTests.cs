/*
 * Checks that the atlas comes back within its budget of bytes and that the scene memory recalls
 * what a scene began with. Each test works on the atlas of the current renderer, whose budget the
 * constructor sets before anything is drawn. The two budget tests put squares on top of each other
 * with Show, let Draw run Settling frames, and then look at the bytes, the resolution of the
 * pictures shown and the pixel that Middle reads.
 */
using System.Text;
using Quarrowfall.Engine.Assets;
using Quarrowfall.Engine.Graphics;
using Quarrowfall.Engine.Graphics.Pictures;
using Quarrowfall.Engine.Graphics.Rendering;
using Quarrowfall.Engine.Hosting;
using Quarrowfall.Engine.Maths;
using Quarrowfall.Engine.Scenes;

namespace Quarrowfall.Engine.Tests.Graphics;

/// <summary>The screen shows the middle of large squares, each of which takes 3 MB; the budget holds 14 of them.</summary>
public sealed class AtlasTests : IDisposable
{
    private const int Budget = 60 << 20, Settling = 800;

    private readonly HeadlessHost host = new(width: 100, height: 100);
    /// <summary>
    /// Field initialisers run in the order written, so the host exists before the current renderer
    /// is asked for its atlas.
    /// </summary>
    private readonly Atlas atlas = Renderer.Current.Atlas;

    public AtlasTests()
    {
        new SceneObject("camera").Add<Camera>().Size = 0.5f;
        atlas.Budget = Budget;
    }

    public void Dispose() => host.Dispose();

    private static SpriteRenderer Show(string color)
    {
        SpriteRenderer shown = new SceneObject(color).Add<SpriteRenderer>();
        shown.Sprite = SpriteReader.Read(color, Encoding.UTF8.GetBytes($"<svg xmlns='http://www.w3.org/2000/svg' viewBox='-450 -450 900 900'><rect x='-450' y='-450' width='900' height='900' fill='{color}'/></svg>"));
        return shown;
    }

    private Color Middle()
    {
        using Texture picture = host.Draw();
        return picture[50, 50];
    }

    private void Draw(int frames)
    {
        for (int i = 0; i < frames; i++)
            host.Draw().Dispose();
    }

    [Fact]
    public void WhatIsNoLongerSeenGoesAlsoFromPagesOfWhichSomethingIsSeen()
    {
        const int squares = 36;
        for (int i = 1; i <= squares; i++)
        {
            SpriteRenderer shown = Show($"#0000{i:x2}");
            Assert.Equal(Color.FromBytes(0, 0, (byte)i), Middle());
            // Of the 36 squares only 4, 8 and so on up to 36 stay. These nine are spread among
            // those that go, so that a page can hold both kinds.
            if (i % 4 != 0)
                shown.Object.DestroyNow();
        }
        // Makes sure that the budget was really exceeded; otherwise the check after settling would
        // prove nothing.
        Assert.InRange(atlas.Bytes, Budget, long.MaxValue);
        Draw(Settling);
        Assert.InRange(atlas.Bytes, 1, Budget);
        Assert.Equal(squares / 4, atlas.Shown.Count(static picture => picture.PixelsAUnit == 1));
        Assert.Equal(Color.FromBytes(0, 0, squares), Middle());
    }

    [Fact]
    public void CoarserPicturesDoWhileTheScreenShowsMoreThanTheBudgetHolds()
    {
        SpriteRenderer[] all = [.. Enumerable.Range(1, 20).Select(static i => Show($"#00{i:x2}00"))];
        Draw(Settling);
        Assert.InRange(atlas.Bytes, 1, Budget);
        // At 1 pixel a unit a square takes 900 * 900 * 4 = 3,240,000 bytes, and 20 of them exceed
        // the 62,914,560 of the budget. At 0.75 a side has 675 pixels, and all 20 take about 36
        // million.
        Assert.All(atlas.Shown, static picture => Assert.Equal(0.75f, picture.PixelsAUnit));
        Assert.Equal(Color.FromBytes(0, 20, 0), Middle());

        foreach (SpriteRenderer shown in all[1..])
            shown.Object.DestroyNow();
        Draw(Settling);
        Assert.Equal(1, Assert.Single(atlas.Shown).PixelsAUnit);
    }

    [Fact]
    public void TheNextStartKnowsWhatASceneBeganWith()
    {
        new SceneObject("chip").Add<SpriteRenderer>().Sprite = Resources.Load<Sprite>("board/chip_red_0");
        SceneMemory memory = new();
        Assert.Empty(SceneMemory.Recall("game"));
        memory.Begin("game");
        // Two frames show the chip; the other 998 calls only report that a frame has ended.
        for (int i = 0; i < 1000; i++)
        {
            if (i < 2)
                host.Draw().Dispose();
            memory.FrameEnded(atlas);
        }
        Assert.Equal([("board/chip_red_0", 1f)], SceneMemory.Recall("game"));

        // Another user's file can't be opened.
        using FileStream held = new(Path.Combine(Device.CacheFolder, "game-pictures.txt"), FileMode.Open, FileAccess.Read, FileShare.None);
        Assert.Empty(SceneMemory.Recall("game"));
    }
}
