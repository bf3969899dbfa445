using Quarrowfall.Town.Land;
using Quarrowfall.Town.Land.Grid;
using Quarrowfall.Town.Land.Objects;
using Quests;

namespace Citizens;

/// <summary>Stands on the town's root and fills the town with its people. Which of them are there follows from what stands in the town.</summary>
public sealed class SpecialCitizensController : Component
{
    /// <summary>Seconds for which people look at something wonderful.</summary>
    private const float LookTime = 3;

    [Setting] private Map map = null!;
    [Setting] private ScenarioCitizen template = null!;

    /// <summary>The cells between which newcomers walk into the town.</summary>
    [Setting] private Vector2 entryFrom;
    [Setting] private Vector2 entryTo;

    private CharacterPhrasesManager phrases = null!;

    public CitizensSpawner Citizens { get; private set; } = null!;

    protected override void OnCreated()
    {
        phrases = new(GameQuestsSingleton.Instance.QuestsManager);
        Citizens = new(map, template);
        Citizens.OnCitizenCreated += phrases.OnCitizenCreated;
        map.ObjectBuilt += mapObject => PutPeopleOf(mapObject, isNew: true);
        map.Colours.Spreading += LookAt;
        map.ObjectTapped += _ => MuteTalkingCitizen();
    }

    /// <summary>The player looks at something else.</summary>
    public void MuteTalkingCitizen() => phrases.MutePhrases();

    /// <summary>Whoever walks about stops and looks at the colour that comes back.</summary>
    private void LookAt(Vector2 place)
    {
        foreach (ScenarioCitizen citizen in Citizens.Citizens)
            citizen.MoveLogic.LookAt(place, LookTime);
    }

    /// <summary>The map stands before this on the same object, so its houses are there.</summary>
    protected override void OnEnabled()
    {
        foreach (MapObject mapObject in map.MapObjectsController.Objects.ToArray())
            PutPeopleOf(mapObject, isNew: false);
    }

    protected override void OnDisabled() => Citizens.ClearCitizens();

    private void PutPeopleOf(MapObject mapObject, bool isNew)
    {
        if (!map.MapCellsController.IsOpen(mapObject.Cell) || mapObject.Object.Get<MapObjectNavigationGrid>() is not { } home)
            return;
        (NavCell, NavCell)? entrance = isNew ? (NavCell.Of(new((int)entryFrom.X, (int)entryFrom.Y)), NavCell.Of(new((int)entryTo.X, (int)entryTo.Y))) : null;
        foreach (MapObjectLevel level in mapObject.Levels)
            if (level.level <= mapObject.CurrentLevel.level)
                foreach (CitizenName name in level.citizens)
                    Citizens.PutCharacter(name, home, entrance);
    }
}
