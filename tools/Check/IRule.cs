namespace Quarrowfall.Check;

/// <summary>
/// Ends at a configuration that can't be read; the other rules go on. So one that would look into two of them is better two.
/// </summary>
internal interface IRule
{
    /// <summary>What breaks the rule, as "file(line): mistake".</summary>
    IEnumerable<string> Check();
}
