using Game;
using Quarrowfall.Town.Land.Objects;

namespace Quarrowfall.Check.Rules;

/// <summary>A key in a configuration that no code ever writes down is misspelt. Names of objects, levels and the like may stand as keys too.</summary>
internal sealed class ConfigurationKeysRule(SourceNames code, ResourceFiles files) : IRule
{
    public IEnumerable<string> Check()
    {
        HashSet<string> known = [.. code.All().Select(static name => name.Text)];
        return from entry in files.Entries
               where !known.Contains(entry.Key) && !int.TryParse(entry.Key, out _) && !MapObjectsController.Exists(IconConfig.ThingOf(entry.Key) ?? entry.Key)
               from name in entry
               select $"{name.Place}: nothing reads the key \"{entry.Key}\"";
    }
}
