/*
 * Yields a message for each missing text, for a storable thing with several levels and for each
 * form that can't replace it; WhyNot answers null for a form that fits.
 */
using Quarrowfall.Engine.Text;
using Quarrowfall.Town.Land.Objects;

namespace Quarrowfall.Check.Rules;

/// <summary>Every house and decoration has a name and a description of each level, and can only become what fits into its place.</summary>
internal sealed class TownObjectsRule : EachTownObjectRule
{
    protected override IEnumerable<string> Check(MapObject thing)
    {
        string id = thing.identifier;
        int[] levels = [.. LevelsOf(thing).Select(static level => level.level)];
        // Levels 1, 2 and 3 ask for the name, the plain description and those of level2 and
        // level3.
        foreach (string term in (string[])[$"obj_{id}_name", $"obj_{id}_description", .. levels.Where(static level => level > 1).Select(level => $"obj_{id}_description_level{level}")])
            if (!Localization.Has(term))
                yield return $"there is no text for \"{term}\"";
        // Level 0 doesn't count: levels 0 and 1 may be storable, 1 and 2 not.
        if (thing.storable && levels.Count(static level => level > 0) > 1)
            yield return $"\"{id}\" can't be storable: it would come back from the stock at its first level";
        foreach (string form in thing.possibleUpgrades.Concat(thing.possibleSkins))
            if (WhyNot(thing, form) is { } reason)
                yield return $"\"{id}\" can't become \"{form}\": {reason}";
    }

    private static string? WhyNot(MapObject thing, string form)
    {
        if (!MapObjectsController.Exists(form))
            return "there is no such thing";
        MapObject? other = MapObjectsController.FindObject(form);
        // A form that exists but has no object to compare passes; 2 by 3 can't become 3 by 2.
        return other != null && (other.columns != thing.columns || other.rows != thing.rows) ? "it takes other cells" : null;
    }
}
