namespace Quarrowfall.Check.Rules;

/// <summary>Windows and Macs take files for one whose names differ only in case, and keep only the last.</summary>
internal sealed class FileNamesRule(IEnumerable<string> files) : IRule
{
    public IEnumerable<string> Check() =>
        from same in files.GroupBy(static file => file, StringComparer.OrdinalIgnoreCase)
        from other in same.Skip(1)
        select $"resources/{other}(1): on Windows and Macs this is the same file as {same.Key}";
}
