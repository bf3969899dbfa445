namespace Quarrowfall.Engine.Logging;

/// <summary>What may stand in no log, since players send theirs to others: the name of their home folder, keys of servers.</summary>
public static class PrivateWords
{
    private static readonly List<(string Word, string Instead)> Known = [];

    static PrivateWords()
    {
        char separator = Path.DirectorySeparatorChar;
        string home = Environment.GetFolderPath(Environment.SpecialFolder.UserProfile).TrimEnd(separator);
        if (home != "")
            Known.Add((home + separator, $"~{separator}"));
    }

    /// <summary>From now on nobody reads this word in the log, nor as a part of an address.</summary>
    public static void Add(string secret)
    {
        if (string.IsNullOrWhiteSpace(secret))
            return;
        lock (Known)
            foreach (string form in new[] { secret, Uri.EscapeDataString(secret) }.Distinct())
                if (!Known.Contains((form, "***")))
                    Known.Add((form, "***"));
    }

    internal static string Hide(string text)
    {
        lock (Known)
            foreach ((string word, string instead) in Known)
                text = text.Replace(word, instead, StringComparison.Ordinal);
        return text;
    }
}
