using Citizens;
using Quarrowfall.Engine.Assets;
using Quarrowfall.Engine.Scenes;
using Quarrowfall.Engine.Text;
using Quarrowfall.Town.Land.Objects;
using Quarrowfall.Town.Land.Prices;
using Quests;

namespace Quarrowfall.Check.Rules;

/// <summary>Every house and decoration has a name, a description and a price of each level, and can only become what fits into its place. Whoever lives there can be seen, and has something to say.</summary>
internal sealed class TownObjectsRule : IRule
{
    public IEnumerable<string> Check()
    {
        foreach (string path in Resources.List<SceneObject>("town/objects/"))
        {
            string id = path[(path.LastIndexOf('/') + 1)..];
            if (!id.StartsWith("b_", StringComparison.Ordinal) && !id.StartsWith("d_", StringComparison.Ordinal))
                continue;
            MapObject thing = MapObjectsController.FindObject(id)!;
            MapObjectLevel[] levels = [.. thing.Object.GetAllInChildren<MapObjectLevel>(includeInactive: true)];
            foreach (string term in (string[])[$"obj_{id}_name", $"obj_{id}_description", .. levels.Where(static level => level.level > 1).Select(level => $"obj_{id}_description_level{level.level}")])
                if (!Localization.Has(term))
                    yield return $"resources/{path}.xml(1): there is no text for \"{term}\"";
            int[] built = [.. levels.Select(static level => level.level).Where(static level => level > 0)];
            foreach (int level in built)
                if (GameMapObjectsConfig.Instance.GetCost(id, level, CostType.Build) is null)
                    yield return $"resources/{path}.xml(1): level {level} of \"{id}\" has no price in configs/default-mapobjects.json";
            if (thing.storable && built.Length > 1)
                yield return $"resources/{path}.xml(1): \"{id}\" can't be storable: it would come back from the stock at its first level";
            foreach (CitizenName name in levels.SelectMany(static level => level.citizens))
            {
                if (!MinionDirectionLogic.HasPictures(name.ToString()))
                    yield return $"resources/{path}.xml(1): {name} lives here, but nobody sees him: there are no pictures of him in resources/people";
                if (CharacterPhrasesConfig.Instance.GetRandomStory(null, name, told: []) is null)
                    yield return $"resources/{path}.xml(1): {name} lives here, but has nothing to say when the story doesn't give him words (\"fin00q00\" in configs/default-characters_phrases.json)";
            }
            foreach (string form in thing.possibleUpgrades.Concat(thing.possibleSkins))
                if (WhyNot(thing, form) is { } reason)
                    yield return $"resources/{path}.xml(1): \"{id}\" can't become \"{form}\": {reason}";
        }
    }

    private static string? WhyNot(MapObject thing, string form)
    {
        MapObject? other = MapObjectsController.FindObject(form);
        return other == null ? "there is no such thing"
            : other.columns != thing.columns || other.rows != thing.rows ? "it takes other cells"
            : thing.possibleSkins.Contains(form) && other.FirstLevel.Prestige != thing.FirstLevel.Prestige ? "another look has to be worth the same"
            : null;
    }
}
