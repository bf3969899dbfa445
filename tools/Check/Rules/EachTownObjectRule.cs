using Quarrowfall.Engine.Assets;
using Quarrowfall.Engine.Scenes;
using Quarrowfall.Town.Land.Objects;

namespace Quarrowfall.Check.Rules;

/// <summary>A rule for every house and decoration.</summary>
internal abstract class EachTownObjectRule : IRule
{
    public IEnumerable<string> Check()
    {
        foreach (string path in Resources.List<SceneObject>("town/objects/"))
        {
            string id = path[(path.LastIndexOf('/') + 1)..];
            if (!id.StartsWith("b_", StringComparison.Ordinal) && !id.StartsWith("d_", StringComparison.Ordinal))
                continue;

            // What is wrong with one that can't be read is for the rule about templates.
            MapObject? thing = MapObjectsController.FindObject(id);
            if (thing != null)
                foreach (string mistake in Check(thing))
                    yield return $"resources/{path}.xml(1): {mistake}";
        }
    }

    protected abstract IEnumerable<string> Check(MapObject thing);

    protected static IEnumerable<MapObjectLevel> LevelsOf(MapObject thing) => thing.Object.GetAllInChildren<MapObjectLevel>(includeInactive: true);
}
