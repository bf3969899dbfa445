/*
 * Checks how durations, countdowns, counts and rounded prices turn into text or numbers.
 * Localization is shared by the whole process, so each test loads a small table of its own terms
 * first, and Dispose puts the state back for whoever comes next.
 */
using Quarrowfall.Engine.Text;
using Quarrowfall.Kit.Numbers;
using Quarrowfall.Kit.Texts;

namespace Quarrowfall.Kit.Tests;

public sealed class TextsTests : IDisposable
{
    private readonly MemoryAssets assets = new(new() { ["texts/test.csv"] = "term,en,ru-RU\nterm_S,s,с\nterm_M,m,м\nterm_H,h,ч\nterm_D,d,д\none_thousand,\"1,000\",1 000\n" });

    /// <summary>
    /// Field initializers run before this body, so the reload already finds the test's table.
    /// </summary>
    public TextsTests() => Localization.Reload();

    public void Dispose()
    {
        // The language goes back first, then the assets go, and only then does the reload drop the
        // test's terms; reloading earlier would read them again.
        Localization.Language = "en";
        assets.Dispose();
        Localization.Reload();
    }

    /// <summary>
    /// Seconds are rounded up, 59.2 to a full minute, and a second part of zero is left out. 3661 s
    /// loses its last second, as only two parts are shown. The list form pads seconds but not
    /// minutes or hours.
    /// </summary>
    [Theory]
    [InlineData(59.2f, "1m", "1 m")]
    [InlineData(61, "1m 01s", "1 m 01 s")]
    [InlineData(3600, "1h", "1 h")]
    [InlineData(3661, "1h 01m", "1 h 1 m")]
    [InlineData(90000, "1d 01h", "1 d 1 h")]
    public void TimesShowTheirTwoLargestParts(float seconds, string text, string parts)
    {
        Assert.Equal(text, TimeText.GetTime(seconds));
        Assert.Equal(parts.Split(' '), TimeText.LeftTimeToStringList(seconds));
    }

    /// <summary>
    /// Here fractions are cut, so 59.9 stays at 59. Hours run on past a day: 90061 s is 25 h, 1 min
    /// and 1 s.
    /// </summary>
    [Theory]
    [InlineData(59.9f, "00:59")]
    [InlineData(3599, "59:59")]
    [InlineData(3600, "01:00:00")]
    [InlineData(90061, "25:01:01")]
    public void CountdownsShowEverySecond(float seconds, string text) => Assert.Equal(text, TimeText.LeftTimeWithHourToString(seconds));

    /// <summary>
    /// 3900 s is 1 h 5 min, of which just the 05:00 is shown.
    /// </summary>
    [Theory]
    [InlineData(299, "04:59")]
    [InlineData(3900, "05:00")]
    public void ShortClocksLeaveTheHoursOut(float seconds, string text) => Assert.Equal(text, TimeText.LeftTimeToString(seconds));

    /// <summary>
    /// The unit is chosen before rounding: 999,999,999 is still below a billion and so becomes
    /// 1000.00m.
    /// </summary>
    [Theory]
    [InlineData(9999, "9999")]
    [InlineData(12346, "12.35k")]
    [InlineData(999_999_999, "1000.00m")]
    [InlineData(1_000_000_000, "1.00B")]
    public void LongCountsAreShortened(int count, string text) => Assert.Equal(text, CountText.CountToString(count));

    [Fact]
    public void RanksHaveRomanNumbers() => Assert.Equal("I II III IV V VI VII VIII IX X XIV XXXIX XLIX".Split(' '), new[] { 1, 2, 3, 4, 5, 6, 7, 8, 9, 10, 14, 39, 49 }.Select(CountText.Roman));

    /// <summary>
    /// Russian groups digits with a no-break space and has a decimal comma, while the suffix stays
    /// the same.
    /// </summary>
    [Theory]
    [InlineData("en", "1,234,567", "1.23m")]
    [InlineData("ru-RU", "1\u00a0234\u00a0567", "1,23m")]
    public void CountsAreWrittenAsTheLanguageDoes(string language, string grouped, string shortened)
    {
        Localization.Language = language;
        Assert.Equal((grouped, shortened), (CountText.Grouped(1_234_567), CountText.CountToString(1_234_567)));
    }

    /// <summary>
    /// Halves go to the even multiple: 90 s is 1.5 minutes and becomes 2, and 150 s is 2.5 and
    /// becomes 2 as well. Without days, 100,000 s is 27.8 hours, rounded to 28.
    /// </summary>
    [Theory]
    [InlineData(59, true, 59)]
    [InlineData(90, true, 120)]
    [InlineData(150, true, 120)]
    [InlineData(301, true, 300)]
    [InlineData(5400, true, 7200)]
    [InlineData(100_000, true, 86400)]
    [InlineData(100_000, false, 100_800)]
    public void BuildTimesAreRoundedToTheirUnit(int seconds, bool byDays, int rounded) => Assert.Equal(rounded, Rounding.RoundTime(seconds, byDays));

    /// <summary>
    /// Positive prices go to the nearest multiple of five. Negative ones move towards zero here: -3
    /// becomes 0 and -7 becomes -5.
    /// </summary>
    [Theory]
    [InlineData(12, 10)]
    [InlineData(13, 15)]
    [InlineData(-3, 0)]
    [InlineData(-7, -5)]
    public void PricesEndWith5Or0(int price, int rounded) => Assert.Equal(rounded, Rounding.RoundTo5Or0(price));
}
