/*
 * Checks how texts become curves, easings and gradients, and which values these give at chosen
 * times, including times outside their keys. Texts that can't be read have to throw a
 * FormatException.
 */
using Quarrowfall.Engine.Animation;
using Quarrowfall.Engine.Maths;

namespace Quarrowfall.Engine.Tests.Animation;

public class CurveTests
{
    /// <summary>
    /// Before the first key and after the last the end values hold. An easing shapes the way to its
    /// own key: 10 * 0.5² = 2.5. Four numbers are time, value, slope in and slope out: with flat
    /// slopes 3t² - 2t³ gives 0.15625 at 0.25.
    /// </summary>
    [Theory]
    [InlineData("0 0, 0.5 1, 1 0", 0.25, 0.5)]
    [InlineData("0 2, 1 4", -3, 2)]
    [InlineData("0 2, 1 4", 7, 4)]
    [InlineData("0 0, 2 10 easeInQuad", 1, 2.5)]
    [InlineData("0 0 0 0, 1 1 0 0", 0.25, 0.15625)]
    [InlineData("0 0 0 2, 1 2 2 0", 0.3, 0.6)]
    [InlineData("easeOutCubic", 0.5, 0.875)]
    [InlineData("3.5", 12, 3.5)]
    public void ATextBecomesACurve(string text, float time, float expected) => Assert.Equal(expected, Curve.Parse(text).Evaluate(time), 1e-5f);

    [Theory]
    [InlineData("")]
    [InlineData("0 0, 1")]
    [InlineData("0 0, 1 1 easeSideways")]
    public void ABrokenTextIsRefused(string text) => Assert.Throws<FormatException>(() => Curve.Parse(text));

    [Fact]
    public void EveryEasingLeadsFromZeroToOne()
    {
        foreach (string name in new[] { "quad", "cubic", "quart", "quint", "sine", "expo", "circ", "bounce", "back", "elastic" })
            foreach (string way in new[] { "easeIn", "easeOut", "easeInOut" })
            {
                Func<float, float> easing = Easing.Find(way + name)!;
                Assert.Equal(0, easing(0), 0.002f);
                Assert.Equal(1, easing(1), 0.002f);
                // Compares both sides of the middle, where the halves of an easeInOut meet and
                // must not jump.
                Assert.Equal(easing(0.5f - 1e-5f), easing(0.5f + 1e-5f), 0.01f);
            }
    }

    [Fact]
    public void AGradientMixesItsColours()
    {
        Gradient gradient = Gradient.Parse("0 #ff0000, 0.5 #ffffff, 1 #ffffff00");
        Assert.Equal(new Color(1, 0.5f, 0.5f), gradient.Evaluate(0.25f));
        Assert.Equal(new Color(1, 1, 1, 0), gradient.Evaluate(2));
        Assert.Throws<FormatException>(() => Gradient.Parse("#ff0000"));
    }
}
