namespace Quarrowfall.Check.Rules;

/// <summary>Every file holds something.</summary>
internal sealed class EmptyFilesRule(ResourceFiles files) : IRule
{
    public IEnumerable<string> Check() =>
        from file in files.Names
        where new FileInfo(Path.Combine(files.Folder, file)).Length == 0
        select $"resources/{file}(1): this file is empty";
}
