using System.Globalization;

namespace Quarrowfall.Kit.Texts;

/// <summary>Amounts as players read them.</summary>
public static class CountText
{
    private static readonly (int Value, string Text)[] RomanSigns = [(50, "L"), (40, "XL"), (10, "X"), (9, "IX"), (5, "V"), (4, "IV"), (1, "I")];

    /// <summary>"12,345", as the player's language writes it.</summary>
    public static string Grouped(int count) => count.ToString("#,0", new NumberFormatInfo { NumberGroupSeparator = ThousandsSign });

    /// <summary>"x3", for so many of one thing.</summary>
    public static string Times(int count) => $"x{count}";

    /// <summary>What a translator has put between the digits of a thousand. No line breaks at a space there.</summary>
    private static string ThousandsSign => Localization.Translate("one_thousand").Trim('0', '1').Replace(' ', '\u00a0');

    /// <summary>For places where long ones don't fit: "9999", then "10.00k", "1.00m" and "1.00B", or "10,00k" as the language has it.</summary>
    public static string CountToString(int count) => count switch
    {
        < 10_000 => count.ToString(CultureInfo.InvariantCulture),
        < 1_000_000 => Short(count / 1e3f, "k"),
        < 1_000_000_000 => Short(count / 1e6f, "m"),
        _ => Short(count / 1e9f, "B"),
    };

    /// <summary>"XIV", for the ranks that a player can reach.</summary>
    public static string Roman(int number)
    {
        if (number <= 0)
            return "";
        (int value, string text) = RomanSigns.First(sign => sign.Value <= number);
        return text + Roman(number - value);
    }

    /// <summary>Only languages that part thousands with a comma have a point before fractions.</summary>
    private static string Short(float count, string unit) => count.ToString("0.00", new NumberFormatInfo { NumberDecimalSeparator = ThousandsSign == "," ? "." : "," }) + unit;
}
