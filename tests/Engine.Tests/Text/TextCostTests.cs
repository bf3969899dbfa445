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
