using MatchGame;
using Quarrowfall.Engine.Assets;
using Quarrowfall.Engine.Graphics;
using Quarrowfall.Engine.Text;
using Quarrowfall.Town.Land.Objects;

namespace Quarrowfall.Check.Rules;

/// <summary>What a configuration names is there: a row for each kind of thing says under which keys the names stand.</summary>
internal sealed class ConfigurationNamesRule(ResourceFiles files) : NamesRule
{
    private static readonly (string What, Func<string, bool> IsThere, string[] Keys)[] Kinds =
    [
        ("thing of the town", MapObjectsController.Exists, ["buildingId", "buildingID", "decorid", "mapObject", "_decorationId"]),
        ("level", LevelSource.Exists, ["_levelName"]),
        ("text for", Localization.Has, ["localization"]),
        ("text for", static text => Localization.IsFinished(text) || Localization.Has(text), ["titleId", "infoId", "taskLocalization", "_titleText", "_headlineText", "_descriptionText"]),
        ("picture", Resources.Has<Sprite>, ["iconId"]),
    ];

    public override IEnumerable<string> Check() =>
        from kind in Kinds
        from key in kind.Keys
        from mistake in Missing(files.Entries[key].Where(static name => name.Text != ""), kind.IsThere, kind.What)
        select mistake;
}
