namespace Quarrowfall.Engine.Text;

/// <summary>
/// The game's texts as a translator keeps them: comma-separated files with one line a term and one column a language.
/// The first line names the columns: "term", then the languages' codes. Other columns are notes.
/// </summary>
internal sealed class TextTable
{
    private readonly Dictionary<string, Dictionary<string, string>> byLanguage = [];
    private IReadOnlyList<string>? complete;

    /// <summary>The languages' codes, in the order of their columns.</summary>
    public List<string> Languages { get; } = [];

    /// <summary>The languages that lack nothing of what the first one has.</summary>
    public IReadOnlyList<string> Complete => complete ??= [.. Languages.Where(language => !MissingIn(language).Any())];

    /// <summary>The terms that only the first language has.</summary>
    public IEnumerable<string> MissingIn(string language) => byLanguage[Languages[0]].Keys.Where(term => !byLanguage[language].ContainsKey(term));

    public IEnumerable<string> Terms => byLanguage.Values.SelectMany(texts => texts.Keys).Distinct();

    public string? Find(string language, string term) => byLanguage.GetValueOrDefault(language)?.GetValueOrDefault(term);

    /// <summary>Adds a file's texts. A term that stands twice keeps its first text and is told in the log.</summary>
    public void Read(string file, string content)
    {
        CsvLines lines = new(content);
        List<string>? columns = null;
        complete = null;
        while (true)
        {
            try
            {
                if (lines.Read() is not { } fields)
                    return;
                if (columns is null)
                    AddLanguages(columns = fields);
                else
                    Add(file, columns, fields);
            }
            catch (FormatException error)
            {
                Log.Error($"{file}({lines.Number}): {error.Message}");
            }
        }
    }

    private void AddLanguages(List<string> columns)
    {
        foreach (string column in columns.Skip(1))
            if (IsLanguage(column) && byLanguage.TryAdd(column, []))
                Languages.Add(column);
    }

    /// <summary>"en" or "zh-CN", but not "note".</summary>
    private static bool IsLanguage(string column) => column.Length is 2 || column.Length > 3 && column[2] == '-';

    private void Add(string file, List<string> columns, List<string> fields)
    {
        string term = fields[0].Trim();
        if (term == "")
            return;
        for (int i = 1; i < Math.Min(fields.Count, columns.Count); i++)
            if (fields[i] != "" && byLanguage.TryGetValue(columns[i], out Dictionary<string, string>? texts) && !texts.TryAdd(term, fields[i].Replace("\\n", "\n")))
                Log.Error($"{file}: the term \"{term}\" stands in the texts twice");
    }
}
