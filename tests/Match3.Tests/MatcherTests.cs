using MatchGame;
using static MatchGame.GameElementSuper.SuperElementType;

namespace Quarrowfall.Match3.Tests;

public class MatcherTests
{
    /// <summary>
    /// A board in text, the top row first; letters are colours, a point is anything that doesn't match.
    /// The second text marks what the largest match takes: its centre with a capital O, the others with o.
    /// </summary>
    [Theory]
    [InlineData("three in a row", None, "rrr", "Ooo")]
    [InlineData("two are no match, nor are three around a corner", None, "rr. / r..", "")]
    [InlineData("four in a row", SmallLightning_h, "rrrr", "oOoo")]
    [InlineData("four in a column", SmallLightning_v, "r / r / r / r", "o / o / O / o")]
    [InlineData("five in a row", BigLightning_v, "rrrrr", "ooOoo")]
    [InlineData("five in a column", BigLightning_h, "r / r / r / r / r", "o / o / O / o / o")]
    [InlineData("an L", FireRing, "r.. / r.. / rrr", "o.. / o.. / Ooo")]
    [InlineData("a T", FireRing, "rrr / .r. / .r.", "oOo / .o. / .o.")]
    [InlineData("a long T from the second cell", FireSpark, ".r.. / .r.. / rrrr", ".o.. / .o.. / oOoo")]
    [InlineData("a long T from the middle", SphereOfFire, "..r.. / ..r.. / rrrrr", "..o.. / ..o.. / ooOoo")]
    [InlineData("a great plus leaves its upper arm", SphereOfFire, "..r.. / ..r.. / rrrrr / ..r.. / ..r..", "..... / ..... / ooOoo / ..o.. / ..o..")]
    [InlineData("a small plus is only a column", None, ".r. / rrr / .r.", ".o. / .o. / .O.")]
    [InlineData("a T with a stub on each side leaves one out", FireRing, ".r.. / rrrr / .r..", ".o.. / .Ooo / .o..")]
    [InlineData("a crowded corner loses its left cell", FireRing, ".r.. / .r.. / rrrr / .... / .r..", ".o.. / .o.. / .Ooo / .... / ....")]
    [InlineData("of equal matches the lowest", None, "rrr / ... / bbb", "... / ... / Ooo")]
    public void LargestMatch(string what, GameElementSuper.SuperElementType reward, string board, string taken)
    {
        MatchColors colors = TextBoard.Colors(board);
        var match = Matcher.FindLargest(colors);
        if (taken == "")
        {
            Assert.True(match is null, what);
            return;
        }
        Assert.True(match is not null, what);
        Assert.Equal(reward, match.Value.Pattern.m_defaultReward);
        Assert.Equal(TextBoard.Tidy(taken), TextBoard.Draw(colors, match.Value));
    }

    [Fact]
    public void AMovedElementDoesntMatchWithTheSideItComesFrom()
    {
        MatchColors colors = TextBoard.Colors("r.rr");
        Assert.NotNull(Matcher.FindPattern(colors, 0, 1, colors[0, 0], PlusCells.Left));
        Assert.Null(Matcher.FindPattern(colors, 0, 1, colors[0, 2], PlusCells.Right));
    }

    [Fact]
    public void ALevelCanKeepARewardBack()
    {
        try
        {
            PatternsDescription.PreparePatterns([new() { m_BonusType = BonusActivityModel.BonusType.FireRing }]);
            Assert.DoesNotContain(PatternsDescription.m_Match3Patterns, static pattern => pattern.m_SuperSellReward == FireRing);
            Assert.Contains(PatternsDescription.m_Match3Patterns, static pattern => pattern.m_SuperSellReward == FireSpark);
        }
        finally
        {
            PatternsDescription.PreparePatterns(null);
        }
        Assert.Contains(PatternsDescription.m_Match3Patterns, static pattern => pattern.m_SuperSellReward == FireRing);
    }
}
