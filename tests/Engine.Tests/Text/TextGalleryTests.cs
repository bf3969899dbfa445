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
        scene.Draw();
    }
}
