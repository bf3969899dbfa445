using Quarrowfall.Engine.Assets;
using Quarrowfall.Engine.Hosting;

namespace Quarrowfall.Engine.Text;

/// <summary>The game's texts in the player's language, from the tables in resources/texts.</summary>
public static class Localization
{
    private const string Fallback = "en";

    private static readonly HashSet<string> Missed = [];
    private static TextTable? table, own;
    private static string? language;

    /// <summary>The language has changed and all labels show it already.</summary>
    public static event Action? LanguageChanged;

    /// <summary>A term without a text was asked for, for the checks that may not miss any.</summary>
    public static event Action<string>? Missing;

    /// <summary>Grows when texts change; labels look at it whenever they are read or drawn.</summary>
    internal static int Version { get; private set; }

    /// <summary>
    /// The languages that players are offered, "en" first: those with a text for every term, now or in the game as it came. What a download has
    /// forgotten to translate is read in English; it takes the language from nobody.
    /// </summary>
    public static IReadOnlyList<string> Languages => [.. Table.Languages.Where(static language => Table.Complete.Contains(language) || Own.Complete.Contains(language))];

    /// <summary>The languages that players aren't offered yet, each with the terms that it lacks.</summary>
    public static IEnumerable<(string Language, string[] Terms)> Unfinished => Table.Languages.Except(Languages).Select(static language => (language, Table.MissingIn(language).ToArray()));

    /// <summary>
    /// The code of the language that is shown: "en", "ru-RU" or "zh-CN". An unknown one falls back to one of the same family, then to English.
    /// The system's language serves until the game knows what the player has chosen.
    /// </summary>
    public static string Language
    {
        get => language ??= NearestOffered(Device.Language);
        set
        {
            string chosen = Choose(value);
            if (chosen == Language)
                return;
            language = chosen;
            Version++;
            LanguageChanged?.Invoke();
        }
    }

    /// <summary>Looked for again as long as there is none: texts may be asked for before the game's resources are there.</summary>
    private static TextTable Table => table is { Languages.Count: > 0 } ? table : table = Load(Resources.Load<string>);

    /// <summary>The texts that came with the game.</summary>
    private static TextTable Own => own is { Languages.Count: > 0 } ? own : own = Load(Resources.LoadBuiltIn<string>);

    /// <summary>Whether a text is the term's in any language: it may have been kept since the player spoke another one.</summary>
    public static bool IsTextOf(string term, string text) => Table.Languages.Any(language => Table.Find(language, term) == text);

    /// <summary>Whether the shown language has a text for the term.</summary>
    public static bool Has(string term) => Table.Find(Language, term) != null;

    /// <summary>Whether any language has a text for the term.</summary>
    public static bool IsKnown(string term) => Table.Languages.Any(language => Table.Find(language, term) != null);

    /// <summary>What a language is called by those who speak it.</summary>
    public static string NameOf(string language) => Table.Find(language, "language_name") ?? language;

    /// <summary>The offered language that suits a machine which speaks the given one.</summary>
    public static string NearestOffered(string code) => Choose(code) is var chosen && Languages.Contains(chosen) ? chosen : Fallback;

    /// <summary>
    /// The term's text in the shown language, or else in English, or else as it came with the game; empty for one that is unknown there too. The log tells once what is missing.
    /// </summary>
    public static string Translate(string term)
    {
        if (Table.Find(Language, term) is { } text)
            return text;
        if (!string.IsNullOrEmpty(term) && Missed.Add($"{Language} {term}"))
        {
            Log.Warning($"There is no text for \"{term}\" in {Language}.");
            Missing?.Invoke(term);
        }

        // A download that is older than the game lacks its newest terms.
        return Table.Find(Fallback, term) ?? Own.Find(Language, term) ?? Own.Find(Fallback, term) ?? "";
    }

    /// <summary>For what may be a finished text in place of a term: "12:30" or "5 left" are shown as they are and missed by nobody.</summary>
    public static string TranslateOrShow(string? term)
    {
        if (string.IsNullOrEmpty(term))
            return "";
        return IsFinished(term) && !Has(term) && Table.Find(Fallback, term) is null ? term : Translate(term) is { Length: > 0 } text ? text : term;
    }

    /// <summary>Whether it is a text itself, and no term.</summary>
    internal static bool IsFinished(string text) => !char.IsLetter(text[0]) || text.Contains(' ');

    /// <summary>Reads the tables now, so that the first text needn't wait for them. Another thread may do it.</summary>
    public static void Prepare() => _ = Languages;

    /// <summary>Reads the tables anew, as after a bundle with texts was added.</summary>
    public static void Reload()
    {
        table = null;
        Missed.Clear();
        language = language is null ? null : Choose(language);
        Version++;
    }

    private static TextTable Load(Func<string, string?> read)
    {
        TextTable made = new();
        foreach (string path in Resources.List<string>("texts/"))
            if (read(path) is { } content)
                made.Read(path, content);
        return made;
    }

    private static string Choose(string code) =>
        Table.Languages.Find(known => known.Equals(code, StringComparison.OrdinalIgnoreCase))
        ?? Table.Languages.Find(known => code.Length >= 2 && known.StartsWith(code[..2], StringComparison.OrdinalIgnoreCase))
        ?? Fallback;
}
