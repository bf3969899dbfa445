namespace Quarrowfall.Kit.Storage;

/// <summary>
/// The members of this value stand in the configuration among those of the object that has it: under the given names in their order,
/// or else under their own.
/// </summary>
[AttributeUsage(AttributeTargets.Property)]
public sealed class SpreadAttribute(params string[] names) : Attribute
{
    public IReadOnlyList<string> Names => names;
}
