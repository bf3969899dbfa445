using System.Text.RegularExpressions;

namespace Quarrowfall.Town.Ui.Names;

/// <summary>What a town may be called: one word in one script, neither too short nor too long nor rude.</summary>
public static partial class TownName
{
    public const int MaxLength = 12;

    private const int MinLetters = 4, MinCharacters = 2, MaxCharacters = 6;

    private static string[]? sensitiveWords;

    /// <param name="Number">What the alert speaks of: the letters that a name has at least, or at most.</param>
    public readonly record struct Verdict(bool IsAccepted, string AlertTerm, int Number)
    {
        public bool IsTooShort => !IsAccepted && Number > 0;
    }

    /// <summary>What is left of a text when everything that can't be in a name is taken out.</summary>
    public static string Clean(string text)
    {
        string name = Unwanted().Replace(text, "");
        int most = IsChinese(name) ? MaxCharacters : MaxLength;
        return name.Length > most ? name[..most] : name;
    }

    public static Verdict Check(string name)
    {
        sensitiveWords ??= (Resources.Load<string>("configs/SensitiveWord") ?? "").Split('、', StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries);
        if (Array.Exists(sensitiveWords, word => name.Contains(word, StringComparison.OrdinalIgnoreCase)))
            return new(false, "alert_sensitive_word", 0);
        bool isChinese = IsChinese(name);
        if (name != "" && !isChinese && !Latin().IsMatch(name) && !Cyrillic().IsMatch(name))
            return new(false, "name_one_script", 0);
        (int least, int most) = isChinese ? (MinCharacters, MaxCharacters) : (MinLetters, MaxLength);
        return name.Length < least ? new(false, "enter_name_alert", least)
            : new(true, name.Length == most ? "enter_name_max_length_name_alert" : "", most);
    }

    private static bool IsChinese(string name) => Chinese().IsMatch(name);

    [GeneratedRegex(@"[^\p{L}]")]
    private static partial Regex Unwanted();

    [GeneratedRegex(@"^\p{IsCJKUnifiedIdeographs}+$")]
    private static partial Regex Chinese();

    [GeneratedRegex("^[A-Za-zÀ-ɏḀ-ỿ]+$")]
    private static partial Regex Latin();

    [GeneratedRegex(@"^\p{IsCyrillic}+$")]
    private static partial Regex Cyrillic();
}
