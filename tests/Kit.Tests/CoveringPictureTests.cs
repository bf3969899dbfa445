/*
 * Checks the scale a picture of 1000 by 600 gets in windows of several sizes, with and without a
 * painted margin on both sides. With a margin of 100 a window 1800 wide gives 1800 / 1200 = 1.5.
 * One 800 wide is narrower than the picture itself, so the margin doesn't count: 800 / 1000 = 0.8.
 */
using Quarrowfall.Engine.Assets;
using Quarrowfall.Engine.Scenes;

namespace Quarrowfall.Kit.Tests;

public sealed class CoveringPictureTests
{
    [Theory]
    [InlineData(1000, 600, 0, 1)]
    [InlineData(1500, 600, 0, 1.5)]
    [InlineData(1000, 900, 0, 1.5)]
    [InlineData(1200, 600, 100, 1)]
    [InlineData(1800, 600, 100, 1.5)]
    [InlineData(1200, 900, 100, 1.5)]
    [InlineData(800, 300, 100, 0.8)]
    public void APictureGrowsOnlyBeyondWhatIsPaintedBesideIt(float width, float height, float beside, float scale)
    {
        using MemoryAssets assets = new(new()
        {
            ["window.xml"] = FormattableString.Invariant($"""
                <object size="{width} {height}"><object name="picture" size="1000 600"><CoveringPicture beside="{beside}" /></object></object>
                """),
        });
        _ = new World();
        SceneObject window = Resources.Load<SceneObject>("window")!.Clone();
        Assert.Equal(scale, window.Node.Children[0].LocalScale.X, 3);
    }
}
