namespace Citizens;

/// <summary>Stands on the town's root and fills the town with its people. Which of them are there follows from what stands in the town.</summary>
public sealed class SpecialCitizensController : Component
{
    /// <summary>Seconds for which people look at something wonderful.</summary>
    private const float LookTime = 3;

    [Setting] private Map map = null!;
    [Setting] private ScenarioCitizen template = null!;

    /// <summary>The cells between which newcomers walk into the town.</summary>
    [Setting] private Cell entryFrom;
    [Setting] private Cell entryTo;

    private CharacterPhrasesManager phrases = null!;

    public CitizensSpawner Citizens { get; private set; } = null!;

    /// <summary>Makes the shadows dance; null while the town has none.</summary>
    public MagicMoon? Moon { get; internal set; }

    private static GameQuestsManager Story => GameQuestsSingleton.Instance.QuestsManager;

    protected override void OnCreated()
    {
        phrases = new(map, Story);
        Citizens = new(map, template);
        Citizens.OnCitizenCreated += phrases.OnSpeakerCreated;
        map.ObjectBuilt.Add(mapObject => PutPeopleOf(mapObject, isNew: true));
        map.DeedDone += (deed, thing) =>
        {
            if (deed == TownDeed.Upgraded)
                PutPeopleOf(thing, isNew: true);
        };
        map.Colours.Spreading += LookAt;
        map.LocationsManager.Opened += PutPeopleOfHouses;
        map.ObjectTapped += OnObjectTapped;
    }

    /// <summary>The player looks at something else.</summary>
    public void MuteTalkingCitizen() => phrases.MutePhrases();

    /// <summary>Has somebody say a finished text by himself, before the player's eyes. Whoever isn't in the town says nothing.</summary>
    public void ShowConditionPhrase(CitizenName name, string text)
    {
        ITalkingObject? speaker = name == CitizenName.Goddess ? Goddess : Citizens.GetCitizen(name);
        if (Entity.Exists(speaker))
            phrases.ShowConditionPhrase(speaker, text);
    }

    /// <summary>Lets somebody greet a player who was away for so many days, or tell him what can be built.</summary>
    public void Greet(int daysOutside) => new CharacterPhrasesOnConditionManager(HasWish).TryToShowConditionalPhrase(Story.CurrentPuzzle, Story.CurrentQuest, daysOutside, ShowConditionPhrase);

    private bool HasWish(CitizenName name)
    {
        ScenarioCitizen? citizen = Citizens.GetCitizen(name);
        return citizen == null || citizen.HasWish;
    }

    private GoddessTalk? Goddess => map.MapObjectsController.Objects.Select(static mapObject => mapObject.Object.Get<GoddessTalk>()).FirstOrDefault(static goddess => goddess != null);

    /// <summary>A tap on the statue is one on the goddess; any other thing makes everybody fall silent.</summary>
    private void OnObjectTapped(MapObject mapObject)
    {
        GoddessTalk? goddess = mapObject.Object.Get<GoddessTalk>();
        if (goddess == null)
            MuteTalkingCitizen();
        else
            goddess.Talk.OnClick();
    }

    /// <summary>Whoever walks about stops and looks at something wonderful, as at the colour that comes back.</summary>
    public void LookAt(Vector2 place)
    {
        foreach (ScenarioCitizen citizen in Citizens.Citizens)
            citizen.MoveLogic.LookAt(place, LookTime);
    }

    /// <summary>The map stands before this on the same object, so its houses are there.</summary>
    protected override void OnEnabled()
    {
        PutPeopleOfHouses();
        GoddessTalk? goddess = Goddess;
        if (goddess != null)
            phrases.OnSpeakerCreated(goddess);
    }

    protected override void OnDisabled() => Citizens.ClearCitizens();

    /// <summary>Whoever lives in the light, and isn't there yet. Who has a house by now lives there, and no longer where he was found.</summary>
    private void PutPeopleOfHouses()
    {
        foreach (MapObject mapObject in map.MapObjectsController.Objects.OrderByDescending(static thing => thing.Object.Get<MapObjectNavigationGrid>() is { HasDoor: true }).ToArray())
            PutPeopleOf(mapObject, isNew: false);
    }

    private void PutPeopleOf(MapObject mapObject, bool isNew)
    {
        if (!map.MapCellsController.IsOpen(mapObject.Cell) || mapObject.Object.Get<MapObjectNavigationGrid>() is not { } home)
            return;
        (NavCell, NavCell)? entrance = isNew ? (NavCell.Of(entryFrom), NavCell.Of(entryTo)) : null;
        foreach (MapObjectLevel level in mapObject.Levels)
            if (level.level <= mapObject.CurrentLevel.level)
                foreach (CitizenName name in level.citizens)
                    Citizens.PutCharacter(name, home, entrance);
    }
}
