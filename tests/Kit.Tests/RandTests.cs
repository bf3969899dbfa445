/*
 * Pins down the exact output of the random generator Rand: its sequences for known seeds, its
 * ranges and fractions, and its behaviour at the edges of a range. Draw gives each check a fresh
 * generator with seed 12345, while Fixed replaces the sample by a constant to reach an edge that
 * chance seldom meets.
 */
using Quarrowfall.Kit.Numbers;

namespace Quarrowfall.Kit.Tests;

public class RandTests
{
    private sealed class Fixed(float fraction) : Rand(1)
    {
        protected override float Sample() => fraction;
    }

    // The figures come from a second implementation in another language; replays break if one of them changes.
    [Theory]
    [InlineData(1, 534011718, 237820880, 1002897798, 821387445)]
    [InlineData(12345, 143337951, 150666398, 1663795458, 265926275)]
    [InlineData(-12345, 143337951, 150666398, 1663795458, 265926275)]
    [InlineData(int.MaxValue, 1559595546, 1755192844, 1649316172, 1926836777)]
    [InlineData(int.MinValue, 1559595546, 1755192844, 1649316172, 1926836777)]
    public void SeedsGiveTheirKnownSequence(int seed, int first, int second, int third, int number203)
    {
        // A seed and its negative give the same sequence, and int.MinValue, whose positive doesn't
        // fit an int, behaves like int.MaxValue.
        Rand rand = new(seed);
        Assert.Equal([first, second, third], [rand.Next(), rand.Next(), rand.Next()]);
        // Draws numbers 4 to 202, so that the next one is the 203rd.
        for (int i = 4; i < 203; i++)
            rand.Next();
        Assert.Equal(number203, rand.Next());
        rand.Seed = seed;
        Assert.Equal(first, rand.Next());
    }

    [Fact]
    public void RangesAndFractionsAreExactToTheBit()
    {
        // The first draw, 143337951, is about 0.0667 of int.MaxValue; times 12 that is 0.80, cut
        // to 0. From -100 on, the same 0.80 gives -100: the offset is cut, not the sum of -99.2.
        Assert.Equal([0, 0, 9, 6, 9, 9, 1, 8, 3, 6, 2, 4], Draw(12, rand => rand.Next(12)));
        Assert.Equal([-100, -100, -91, -94], Draw(4, rand => rand.Next(-100, -88)));
        // This range is wider than an int can count, so its width must not be computed in 32 bits.
        Assert.Equal([-143337984, 1663795456, -1712597888, -356393728], Draw(4, rand => rand.Next(int.MinValue, int.MaxValue)));
        Assert.Equal([0x3d88b29e, 0x3d8fafca, 0x3f465702, 0x3f02da06], Draw(4, rand => BitConverter.SingleToInt32Bits(rand.NextFloat())));
        Assert.Equal([0x3d969d33, 0x3da8c90d, 0x3ff50ab5, 0x3f9d4ea1], Draw(4, rand => BitConverter.SingleToInt32Bits(rand.Next(-0.1f, 2.5f))));
    }

    private static int[] Draw(int count, Func<Rand, int> draw)
    {
        Rand rand = new(12345);
        return [.. Enumerable.Range(0, count).Select(_ => draw(rand))];
    }

    [Fact]
    public void TheEndOfARangeNeverComes()
    {
        // A sample of 1 would land on the excluded end, and has to be pulled back to the last
        // number within.
        Rand rand = new Fixed(1);
        Assert.Equal(11, rand.Next(12));
        Assert.Equal(4, rand.Next(3, 5));
        Assert.Equal(int.MaxValue - 1, rand.Next(int.MaxValue));
        Assert.Equal(0, rand.Next(0));
        Assert.Equal(3, rand.Next(3, 3));
        Assert.Throws<ArgumentOutOfRangeException>(() => rand.Next(4, 3));
        Assert.Throws<ArgumentOutOfRangeException>(() => rand.Next(-1));
    }

    [Fact]
    public void ARangeOfOneNumberStillDraws()
    {
        Rand drawn = new(5), rest = new(5);
        // The result can only be 3, but one number must be used up all the same, or everything
        // drawn later would shift.
        drawn.Next(3, 3);
        rest.Next();
        Assert.Equal(rest.Next(), drawn.Next());
    }
}
