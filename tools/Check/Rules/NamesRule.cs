namespace Quarrowfall.Check.Rules;

/// <summary>A rule by which names have to lead somewhere.</summary>
internal abstract class NamesRule : IRule
{
    public abstract IEnumerable<string> Check();

    protected static IEnumerable<string> Missing(IEnumerable<SourceNames.Name> names, Func<string, bool> isThere, string what) =>
        names.Where(name => !isThere(name.Text)).Select(name => $"{name.Place}: there is no {what} \"{name.Text}\"");
}
