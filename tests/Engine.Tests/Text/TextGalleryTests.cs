using Quarrowfall.Engine.Graphics;
using Quarrowfall.Engine.Scenes;
using Quarrowfall.Engine.Tests.Gallery;

namespace Quarrowfall.Engine.Tests.Text;

public class TextGalleryTests
{
    [Theory]
    [InlineData(1334, 750)]
    [InlineData(2668, 1500)]
    [InlineData(750, 1334)]
    public void Draws(int width, int height)
    {
        using GalleryScene scene = new("text", width, height);
        scene.DrawAsKept();
    }

    [Fact]
    public void TextAtRestLiesOnWholePixels()
    {
        using GalleryScene scene = new("text");
        Node text = scene.Root.FindDeep("typed")!.Node;
        byte[] still = Pixels(0), moved = Pixels(1);
        foreach (float part in new[] { 0.2f, 0.45f, 0.7f })
        {
            text.Rect!.AnchoredPosition += new System.Numerics.Vector2(part, 0);
            byte[] between = Pixels(0);
            Assert.True(Math.Min(Difference(between, still), Difference(between, moved)) < 4, $"smeared at {part}");
            text.Rect!.AnchoredPosition -= new System.Numerics.Vector2(part, 0);
        }

        static int Difference(byte[] a, byte[] b) => a.Zip(b, (left, right) => Math.Abs(left - right)).Max();

        // The text stands alone in this area; moving the area to the left is moving the text to the right.
        byte[] Pixels(int shift)
        {
            using Texture picture = scene.Draw();
            using Texture area = picture.Cut(790 - shift, 135, 400, 40);
            return area.Bitmap.Bytes;
        }
    }
}
