using System.Globalization;

namespace Quarrowfall.Game.Foundation.Texts;

/// <summary>Amounts that may be too long for their place.</summary>
public static class CountText
{
    /// <summary>"9999", then "10.00k", "1.00m" and "1.00B".</summary>
    public static string CountToString(int count) => count switch
    {
        < 10_000 => count.ToString(CultureInfo.InvariantCulture),
        < 1_000_000 => Short(count / 1e3f, "k"),
        < 1_000_000_000 => Short(count / 1e6f, "m"),
        _ => Short(count / 1e9f, "B"),
    };

    private static string Short(float count, string unit) => count.ToString("0.00", CultureInfo.InvariantCulture) + unit;
}
