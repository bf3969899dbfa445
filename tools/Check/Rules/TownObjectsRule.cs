using Quarrowfall.Engine.Assets;
using Quarrowfall.Engine.Scenes;
using Quarrowfall.Engine.Text;
using Quarrowfall.Town.Land.Objects;

namespace Quarrowfall.Check.Rules;

/// <summary>Every house and decoration has a name, a description and a price.</summary>
internal sealed class TownObjectsRule(ResourceFiles files) : IRule
{
    public IEnumerable<string> Check()
    {
        string prices = System.IO.File.ReadAllText(Path.Combine(files.Folder, "configs/default-mapobjects.json"));
        foreach (string path in Resources.List<SceneObject>("town/objects/"))
        {
            string id = path[(path.LastIndexOf('/') + 1)..];
            if (!id.StartsWith("b_", StringComparison.Ordinal) && !id.StartsWith("d_", StringComparison.Ordinal))
                continue;
            foreach (string term in (string[])[$"obj_{id}_name", $"obj_{id}_description"])
                if (!Localization.Has(term))
                    yield return $"resources/{path}.xml(1): there is no text for \"{term}\"";
            if (!prices.Contains($"\"{id}\""))
                yield return $"resources/{path}.xml(1): \"{id}\" has no price in configs/default-mapobjects.json";
        }
    }
}
