/*
 * Checks SafeInt, an integer kept in masked form, for its conversions, its saved text and its
 * arithmetic. Values go in as an int, come out through Val, and pass through ToString and TryParse
 * on the way.
 */
using Quarrowfall.Kit.Numbers;

namespace Quarrowfall.Kit.Tests;

public class SafeIntTests
{
    [Fact]
    public void NumbersComeBackWhateverTheirMask()
    {
        // Each number is wrapped 500 times to meet many masks. Equality and hash code have to
        // follow the number, whatever form holds it. The largest, int.MaxValue - 1000, is the
        // limit at which bigger values stop.
        foreach (int number in new[] { 0, 7, -1, 250, 30_000_000, -30_000_000, 2_147_482_647 })
            for (int i = 0; i < 500; i++)
            {
                SafeInt safe = number;
                Assert.Equal(number, safe.Val);
                Assert.True(SafeInt.TryParse(safe.ToString(), out SafeInt read));
                Assert.Equal(safe, read);
                Assert.Equal(safe.GetHashCode(), read.GetHashCode());
            }
        Assert.Equal(0, default(SafeInt).Val);

        // What is larger stops there; it must never turn into a debt.
        Assert.Equal((2_147_482_647, -2_147_482_647), (new SafeInt(int.MaxValue).Val, new SafeInt(int.MinValue).Val));
    }

    /// <summary>
    /// Three parts a:b:c stand for (a - b) / c: (2963 + 37) / 12 = 250. A divisor of 0 gives 0, and
    /// a plain number is read as it is.
    /// </summary>
    [Theory]
    [InlineData("250", true, 250)]
    [InlineData("2963:-37:12", true, 250)]
    [InlineData("5:0:0", true, 0)]
    [InlineData("-2147483648:0:-100", true, 21_474_836)]
    [InlineData("1:2", false, 0)]
    [InlineData("", false, 0)]
    [InlineData("a:b:c", false, 0)]
    [InlineData("99999999999", false, 0)]
    public void SavedFormsAreRead(string text, bool isRead, int number)
    {
        Assert.Equal(isRead, SafeInt.TryParse(text, out SafeInt safe));
        Assert.Equal(number, safe.Val);
    }

    /// <summary>
    /// Dividing int.MinValue by -1 gives 2,147,483,648, one more than an int holds, and .NET throws
    /// for it in int arithmetic. Parsing has to get through; the resulting value is left open.
    /// </summary>
    [Fact]
    public void ADamagedFormThatHasNoAnswerIn32BitsIsRead() => Assert.True(SafeInt.TryParse("-2147483648:0:-1", out _));

    [Fact]
    public void CountsAsAnInt()
    {
        SafeInt seven = 7;
        seven += 5;
        Assert.Equal(12, seven.Val);
        Assert.True(seven == 12 && seven != 11 && seven > 3);
        // Division by zero yields 0 instead of throwing, and -7 / 2 is cut towards zero.
        Assert.Equal(0, (seven / new SafeInt(0)).Val);
        Assert.Equal(-3, (new SafeInt(-7) / 2).Val);
        Assert.Equal(100_000_012, seven + 100_000_000);
        Assert.True(seven.Equals((object)12));
        Assert.False(seven.Equals((object)12L));
    }
}
