/*
 * Draws small scenes on a headless host and compares single pixels with what order, blending,
 * cameras, masks and sizes should give. Vector wraps SVG content into a sprite, Square and Show
 * build on it, and MiddleOf reads the pixel where most scenes overlap. Host and camera are made
 * anew for each test, since xUnit creates an instance for each. Tests that look at order or
 * visibility instead of pixels call Step and read the renderers' own state.
 */
using System.Text;
using Quarrowfall.Engine.Assets;
using Quarrowfall.Engine.Graphics;
using Quarrowfall.Engine.Graphics.Pictures;
using Quarrowfall.Engine.Hosting;
using Quarrowfall.Engine.Maths;
using Quarrowfall.Engine.Scenes;

namespace Quarrowfall.Engine.Tests.Graphics;

/// <summary>The screen is 100 pixels wide and high and shows 1 world unit, so that a sprite's unit is a pixel.</summary>
public sealed class DrawingTests : IDisposable
{
    private static readonly Color Red = new(1, 0, 0), Green = new(0, 1, 0), Blue = new(0, 0, 1);

    private readonly HeadlessHost host = new(width: 100, height: 100);
    /// <summary>
    /// Comes after the host because field initialisers run in the order written, and the camera's
    /// object needs a world to stand in.
    /// </summary>
    private readonly Camera camera = new SceneObject("camera").Add<Camera>();

    public DrawingTests() => camera.Size = 0.5f;

    public void Dispose() => host.Dispose();

    private static Sprite Vector(string svg) => SpriteReader.Read("test", Encoding.UTF8.GetBytes($"<svg xmlns='http://www.w3.org/2000/svg' {svg}</svg>"));

    /// <summary>A white square of 40 units.</summary>
    private static Sprite Square() => Vector("viewBox='-20 -20 40 40'><rect x='-20' y='-20' width='40' height='40' fill='#fff'/>");

    private static SpriteRenderer Show(string name, Color color, Node? parent = null)
    {
        SpriteRenderer shown = new SceneObject(name, parent).Add<SpriteRenderer>();
        shown.Sprite = Square();
        shown.Color = color;
        return shown;
    }

    private Color MiddleOf(Texture picture) => picture[50, 50];

    [Fact]
    public void WhatStandsInFrontFollowsLayerOrderDepthAndHierarchyInThisOrder()
    {
        // Both squares lie at the same place, so the hierarchy alone decides and the later one
        // wins. Each step below gives the hidden square an advantage of the next stronger kind:
        // depth, then order, then layer.
        SpriteRenderer first = Show("first", Red), second = Show("second", Green);
        Assert.Equal(Green, MiddleOf(host.Draw()));
        // A smaller z is nearer to the camera.
        first.Node.LocalPosition = new(0, 0, -1);
        Assert.Equal(Red, MiddleOf(host.Draw()));
        second.Order = 1;
        Assert.Equal(Green, MiddleOf(host.Draw()));
        first.SortingLayer = "clouds";
        Assert.Equal(Red, MiddleOf(host.Draw()));
    }

    [Fact]
    public void ASortingGroupStaysTogetherAndOnlyANamedLayerLeavesIt()
    {
        SceneObject window = new("window"), above = new("above");
        window.Add<SortingGroup>();
        above.Add<SortingGroup>();
        SpriteRenderer inWindow = Show("bold", Red, window.Node);
        Show("panel", Green, above.Node);
        // Counts only among the members of its own group, so the panel in the later group stays in
        // front.
        inWindow.Order = 100;
        Assert.Equal(Green, MiddleOf(host.Draw()));
        inWindow.SortingLayer = "Clouds";
        Assert.Equal(Red, MiddleOf(host.Draw()));
        // Without a named layer the square is back in its group, and only the order of the whole
        // group can now lift it.
        inWindow.SortingLayer = "";
        window.Get<SortingGroup>()!.Order = 1;
        Assert.Equal(Red, MiddleOf(host.Draw()));
    }

    [Fact]
    public void APictureLiesWithItsOriginOnItsNodeAndYPointsUp()
    {
        SpriteRenderer flag = new SceneObject("flag").Add<SpriteRenderer>();
        // SVG counts y downwards, so the red half from -30 to -15 is the upper one. With the
        // origin at pixel 50, blue covers rows 50 to 65 and red rows 65 to 80, which is why row 45
        // stays black.
        flag.Sprite = Vector("viewBox='-10 -30 20 30'><rect x='-10' y='-30' width='20' height='15' fill='#f00'/><rect x='-10' y='-15' width='20' height='15' fill='#00f'/>");
        Texture picture = host.Draw();
        Assert.Equal((Red, Blue, Color.Black), (picture[50, 70], picture[50, 55], picture[50, 45]));
        // The upper half in fractions of the picture. It stays where it was and isn't stretched,
        // so row 55 turns black.
        flag.Part = new(0, 0.5f, 1, 0.5f);
        picture = host.Draw();
        Assert.Equal((Red, Color.Black), (picture[50, 70], picture[50, 55]));
        // A quarter turn counterclockwise about the origin: what stood 20 pixels above it now lies
        // 20 pixels to its left, at column 30.
        flag.Node.LocalRotation = new(0, 0, 90);
        Assert.Equal(Red, host.Draw()[30, 50]);
    }

    /// <summary>At odd sizes neither a seam between neighbours nor a dark rim around smooth edges may show.</summary>
    [Theory]
    [InlineData(0.37f)]
    [InlineData(0.5f)]
    [InlineData(0.83f)]
    public void EdgesStayCleanAtEverySize(float size)
    {
        camera.Size = size;
        // Five tiles of 0.4 units in each direction reach from -1 to 1, more than the 0.83 that
        // the largest size shows to each side. Every pixel must therefore be white, and whatever
        // is darker is a seam or a rim.
        for (int i = -2; i < 3; i++)
            for (int j = -2; j < 3; j++)
                Show("tile", Color.White).Node.LocalPosition = new(i * 0.4f, j * 0.4f, 0);
        SpriteRenderer ball = new SceneObject("ball").Add<SpriteRenderer>();
        // Made after the tiles and so drawn over them; white on white, its smoothed edge shows
        // only if it is mixed wrongly.
        ball.Sprite = Vector("viewBox='-20 -20 40 40'><circle r='15' fill='#fff'/>");
        ball.Node.LocalRotation = new(0, 0, 20);
        Texture picture = host.Draw();
        for (int x = 0; x < 100; x++)
            for (int y = 0; y < 100; y++)
                Assert.True(picture[x, y].R > 0.98f, $"{x}, {y} is {picture[x, y]}");
    }

    [Fact]
    public void LightAddsAndOpacityMixes()
    {
        Show("below", Blue);
        SpriteRenderer above = Show("above", Red);
        above.Alpha = 0.5f;
        Color mixed = MiddleOf(host.Draw());
        // Half of red over blue leaves half of each. Rounding to one digit allows for colours of 8
        // bits, where a half becomes 128 / 255 = 0.502.
        Assert.Equal((0.5, 0.5), (Math.Round(mixed.R, 1), Math.Round(mixed.B, 1)));
        above.Blend = Blend.Additive;
        Color lit = MiddleOf(host.Draw());
        // Added light takes nothing from what lies below, so blue stays whole.
        Assert.Equal((0.5, 1), (Math.Round(lit.R, 1), Math.Round(lit.B, 1)));
    }

    [Fact]
    public void CamerasDrawTheirLayersOnTheScreenOrIntoATexture()
    {
        Show("world", Red);
        Show("far", Green).Object.Layer = 5;
        // The green square was made later and would cover the red one if this camera drew its
        // layer too.
        camera.Layers = [0];
        Assert.Equal(Red, MiddleOf(host.Draw()));

        Camera second = new SceneObject("second").Add<Camera>();
        second.Size = 0.5f;
        second.Layers = [5];
        second.Order = 1;
        second.Background = Blue;
        Texture picture = host.Draw();
        // The second camera comes later by its order, and its background covers what the first one
        // drew, also where it has no square.
        Assert.Equal((Green, Blue), (picture[50, 50], picture[50, 5]));

        // A camera that is off still takes a picture when it is asked.
        second.Enabled = false;
        second.Background = Color.Clear;
        RenderTexture target = new(20, 10);
        second.Target = target;
        // The target shows 1 unit in 10 rows. A camera 0.3 higher sees the square 3 rows lower, on
        // rows 0 to 4, so row 1 is green and row 9 stays clear.
        second.Node.LocalPosition = new(0, 0.3f, 0);
        second.DrawNow();
        Assert.Equal((Green, 0), (target[10, 1], target[10, 9].A));
        Assert.Equal(Red, MiddleOf(host.Draw()));
    }

    /// <summary>The window goes on with a coarser picture until the right one is painted; a picture that is kept would stay blurred.</summary>
    [Fact]
    public void OnlyWhatIsKeptWaitsUntilAllOfItIsSharp()
    {
        host.World.Part<SceneView>().IsDriven = false;
        int whole = 0;
        camera.DrawnWhole += () => whole++;
        Show("line", Red).Sprite = Vector("viewBox='-20 -20 40 40'><rect x='0' y='-20' width='1' height='40' fill='#fff'/>");
        camera.Size = 1;
        // The limit of 100 frames lets the test fail instead of hanging if the event never comes.
        for (int frame = 0; whole == 0 && frame < 100; frame++)
            host.Draw();
        Assert.Equal(1, whole);

        camera.Size = 0.25f;
        // One frame at a new size still shows the coarser picture, so the event must not be
        // raised.
        host.Draw();
        Assert.Equal(1, whole);
        // Now 100 pixels show 0.25 units, and the line of one sprite unit is 4 pixels wide, from
        // column 50 on. At size 1 it was half a pixel, so a picture kept from then would give no
        // pure red here.
        camera.Size = 0.125f;
        RenderTexture kept = new(100, 100);
        camera.Target = kept;
        camera.DrawNow();
        Assert.Equal((Red, 2), (MiddleOf(kept), whole));
    }

    [Fact]
    public void VisibilityIsToldOnceAndAlsoWhenNobodyDraws()
    {
        List<bool> told = [];
        SpriteRenderer bird = Show("bird", Red);
        bird.VisibilityChanged += told.Add;
        Assert.False(bird.IsVisible);
        host.Step();
        // A second step without any change must not tell it again.
        host.Step();
        Assert.Equal([true], told);
        // The bird reaches 0.2 to each side and the screen ends at 0.5, so the limit is 0.7: at
        // 0.71 it is just outside, at 0.69 just inside.
        bird.Node.LocalPosition = new(0.71f, 0, 0);
        host.Step();
        bird.Node.LocalPosition = new(0.69f, 0, 0);
        host.Step();
        Assert.Equal([true, false, true], told);
        bird.Object.SetActive(false);
        host.Step();
        Assert.Equal([true, false, true, false], told);
    }

    [Fact]
    public void MasksCutPicturesInMemory()
    {
        Texture picture = new(40, 40);
        picture.Draw(Square(), new(0, 0, 40, 40));
        picture.Draw(Square(), new(0, 0, 10, 20), DrawMode.KeepInside);
        picture.Draw(Square(), new(0, 0, 10, 5), DrawMode.CutOut);
        // What is left is the part with x below 10 and y from 5 to 20. The four points lie in the
        // hole, in the rest, above the mask and beside it.
        Assert.Equal((0f, 1f, 0f, 0f), (picture[5, 2].A, picture[5, 10].A, picture[5, 30].A, picture[30, 10].A));
        Texture part = picture.Cut(5, 10, 20, 20);
        // The cut begins at (5, 10), so its (2, 2) is (7, 12) of the whole, which is opaque, and
        // its (2, 15) is (7, 25), which is clear.
        Assert.Equal((1f, 0f), (part[2, 2].A, part[2, 15].A));
        Assert.Equal(part[2, 2], Texture.Decode(part.EncodePng())![2, 2]);
    }

    [Theory]
    [InlineData("<svg viewBox='0 0 10 10'><rect")]
    [InlineData("<svg viewBox='0 0 ten'/>")]
    [InlineData("neither")]
    public void ADamagedPictureIsNoneAndOneLineInTheLog(string content)
    {
        string folder = Path.Combine(Device.DataFolder, "pictures");
        Directory.CreateDirectory(folder);
        File.WriteAllText(Path.Combine(folder, "damaged.svg"), content);
        FolderSource source = new(folder);
        List<string> faults = [];
        Logging.Log.Faults += faults.Add;
        Resources.AddSource(source);
        try
        {
            Assert.Null(Resources.Load<Sprite>("damaged"));
            // Asked a second time, the same damaged file must not add another line to the log.
            Assert.Null(Resources.Load<Sprite>("damaged"));
            Assert.Contains("damaged.svg", Assert.Single(faults));
        }
        finally
        {
            Resources.RemoveSource(source);
            // Delegates of the same method and list are equal, so this takes away the handler
            // added above. Log and Resources are static and would carry both into later tests.
            Logging.Log.Faults -= faults.Add;
        }
    }

    /// <summary>The order of the last frame is only put right, so few or many may change their place, come or go.</summary>
    [Theory]
    [InlineData(1)]
    [InlineData(100)]
    public void WhateverMovesTheNearerOneIsInFront(int moving)
    {
        // A fixed seed makes a failure repeatable.
        Random random = new(1);
        List<SpriteRenderer> things = [.. Enumerable.Range(0, 100).Select(_ => Show("thing", Red))];
        for (int frame = 0; frame < 20; frame++)
        {
            for (int i = 0; i < moving; i++)
                things[random.Next(things.Count)].Node.LocalPosition = new(0, 0, random.NextSingle());
            // Frames 9 and 19 switch a thing off, 4 and 14 switch one on, which may be on already.
            if (frame % 5 == 4)
                things[random.Next(things.Count)].Object.SetActive(frame % 2 == 0);
            host.Step();
            List<SpriteRenderer> shown = [.. things.Where(static thing => thing.IsSwitchedOn).OrderBy(static thing => thing.DrawPlace)];
            // The farthest is drawn first. The sort is stable, so things at equal depth keep the
            // order they have and either order passes.
            Assert.Equal(shown.OrderByDescending(static thing => thing.Node.WorldZ), shown);
        }
    }

    [Fact]
    public void AFrameAtRestAllocatesNothing()
    {
        SceneObject group = new("group");
        group.Add<SortingGroup>();
        for (int i = 0; i < 500; i++)
            Show("thing", Red, i % 2 == 0 ? group.Node : null).Order = i % 3;
        // The first steps may still allocate, while lists grow and the order is made; only the ten
        // after them are measured.
        for (int i = 0; i < 5; i++)
            host.Step();
        Assert.Equal(0, Allocated.By(() =>
        {
            for (int i = 0; i < 10; i++)
                host.Step();
        }));
    }
}
