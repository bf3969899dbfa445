namespace Quarrowfall.Check;

internal interface IRule
{
    /// <summary>What breaks the rule, as "file(line): mistake".</summary>
    IEnumerable<string> Check();
}
