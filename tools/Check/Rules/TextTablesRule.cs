using System.Text;

namespace Quarrowfall.Check.Rules;

/// <summary>The tables of texts are written in UTF-8: players see a question mark for every letter that isn't.</summary>
internal sealed class TextTablesRule(ResourceFiles files) : IRule
{
    private const char Unreadable = '\uFFFD';

    public IEnumerable<string> Check() =>
        from table in files.Find("texts/*.csv")
        let line = Array.FindIndex(Encoding.UTF8.GetString(File.ReadAllBytes(Path.Combine(files.Folder, table))).Split('\n'), static line => line.Contains(Unreadable))
        where line >= 0
        select $"resources/{table}({line + 1}): this isn't written in UTF-8";
}
