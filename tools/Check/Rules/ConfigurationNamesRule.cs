using MatchGame;
using Quarrowfall.Engine.Assets;
using Quarrowfall.Engine.Graphics;
using Quarrowfall.Engine.Scenes;
using Quarrowfall.Engine.Text;
using Quarrowfall.Town.Land.Objects;

namespace Quarrowfall.Check.Rules;

/// <summary>What a configuration names is there: a row for each kind of thing says under which keys the names stand. And no two things share a name.</summary>
internal sealed class ConfigurationNamesRule(ResourceFiles files) : NamesRule
{
    private static readonly (string What, Func<string, bool> IsThere, string[] Keys)[] Kinds =
    [
        ("thing of the town", MapObjectsController.Exists, ["buildingId", "buildingID", "decorid", "mapObject", "_decorationId", "decoration", "building"]),
        ("level", LevelSource.Exists, ["_levelName"]),
        ("text for", Localization.Has,
            ["localization", "_localizationDialogId", "_titleLocalizationId", "phraseId", "generalPhrase", "phrase", "ChestTitle", "descid", "scroll", "scrollDescr", "goal"]),
        ("text for", static text => Localization.IsFinished(text) || Localization.Has(text), ["titleId", "infoId", "taskLocalization", "_titleText", "_headlineText", "_descriptionText"]),
        ("picture", Resources.Has<Sprite>, ["iconId", "path"]),
        ("picture ui/icon_event_… for", static name => Resources.Has<Sprite>($"ui/icon_event_{name}"), ["_resourceId"]),
        ("picture ui/… for", static name => Resources.Has<Sprite>($"ui/{name}"), ["spriteName"]),
        ("text or picture store/… for", static name => Localization.Has(name) || Resources.Has<Sprite>($"store/{name}"), ["name"]),
        ("comic", static name => Resources.Has<SceneObject>($"Windows/LUI/comics/{name}"), ["cutscene"]),
    ];

    /// <summary>The same for things that stand in a configuration themselves, under keys of their own. What only a wish after the story brings may name that instead of a quest.</summary>
    private static readonly (string What, string[] Own, string[] Keys)[] Configured =
    [
        ("quest or chapter", ["id", "_finisherId"], ["rqi", "questid", "questId", "_startQuestId"]),
        ("find", ["id"], ["collection"]),
        ("event", ["_eventId"], ["_dependencyEvent"]),
        ("box", ["LutBoxName"], ["_levelRewardLutBox"]),
    ];

    /// <summary>The keys of names by which the game finds one thing, always the first.</summary>
    private static readonly string[] Ids = ["_eventId", "_finisherId", "LutBoxName"];

    public override IEnumerable<string> Check() =>
        Kinds.SelectMany(kind => Missing(NamesUnder(kind.Keys), kind.IsThere, kind.What))
            .Concat(Configured.SelectMany(kind => Missing(NamesUnder(kind.Keys), NamesUnder(kind.Own).Select(static own => own.Text).ToHashSet().Contains, kind.What)))
            .Concat(Ids.SelectMany(Twins));

    private IEnumerable<SourceNames.Name> NamesUnder(params string[] keys) => keys.SelectMany(key => files.Entries[key]).Where(static name => name.Text != "");

    private IEnumerable<string> Twins(string key) =>
        from same in NamesUnder(key).GroupBy(static name => name.Text)
        from other in same.Skip(1)
        select $"{other.Place}: nobody comes to this \"{same.Key}\", because there is another one at {same.First().Place}";
}
