using Quarrowfall.Engine.Graphics;
using Quarrowfall.Engine.Graphics.Rendering;
using Quarrowfall.Engine.Tests.Gallery;
using Quarrowfall.Engine.Text;
using Quarrowfall.Engine.Text.Drawing;

namespace Quarrowfall.Engine.Tests.Text;

/// <summary>What texts may cost in each frame.</summary>
public class TextCostTests
{
    [Fact]
    public void CountingNumberUploadsAndAllocatesNothing()
    {
        using GalleryScene scene = new("text");
        Label label = scene.Find<Label>("moves");
        string[] counts = [.. Enumerable.Range(0, 1000).Select(count => count.ToString("N0"))];

        Count(scene, label, counts);
        int drawn = GlyphAtlas.Drawn;
        long allocated = Count(scene, label, counts);
        Assert.Equal(drawn, GlyphAtlas.Drawn);
        Assert.InRange(allocated / counts.Length, 0, 100);
    }

    /// <summary>A text flies close past the camera, or a very large one is set by mistake.</summary>
    [Fact]
    public void GiantLettersShareOneSize()
    {
        using GalleryScene scene = new("text");
        Label label = scene.Find<Label>("big");
        DrawList list = new();
        int drawn = GlyphAtlas.Drawn;
        for (float scale = 20; scale < 100; scale += 5)
        {
            label.Node.LocalScale = new(scale);
            for (int frame = 0; frame < 2; frame++)
            {
                list.Begin(Renderer.Current, scene.Find<Camera>("camera"));
                label.Draw(list);
            }
        }
        Assert.InRange(GlyphAtlas.Drawn - drawn, 1, 3 * label.Text.Length);
    }

    private static long Count(GalleryScene scene, Label label, string[] counts)
    {
        DrawList list = new();
        list.Begin(Renderer.Current, scene.Find<Camera>("camera"));
        label.Draw(list);
        long before = GC.GetAllocatedBytesForCurrentThread();
        foreach (string count in counts)
        {
            label.Text = count;
            list.Begin(Renderer.Current, scene.Find<Camera>("camera"));
            label.Draw(list);
        }
        return GC.GetAllocatedBytesForCurrentThread() - before;
    }
}
