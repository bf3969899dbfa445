namespace Citizens;

/// <summary>Everybody of the story who is in the town now, each at most once.</summary>
public sealed class CitizensSpawner(Map map, ScenarioCitizen template)
{
    private const string ScientistHouse = "b_scientistHouse";

    private readonly Dictionary<CitizenName, ScenarioCitizen> citizens = [];

    public event Action<ScenarioCitizen>? OnCitizenCreated;

    public MapMinionNavigation Ground { get; } = new(map);

    public IReadOnlyCollection<ScenarioCitizen> Citizens => citizens.Values;

    public ScenarioCitizen? GetCitizen(CitizenName name) => citizens.GetValueOrDefault(CitizenLooks.PersonWith(name));

    /// <summary>Null for somebody without pictures.</summary>
    public ScenarioCitizen? GetOrCreateCitizenByName(CitizenName name)
    {
        name = CitizenLooks.PersonWith(name);
        if (citizens.TryGetValue(name, out ScenarioCitizen? known))
            return known;
        CitizenName looks = CitizenLooks.Of(name);
        if (!MinionDirectionLogic.HasPictures(looks.ToString()))
            return null;
        ScenarioCitizen made = template.Object.Clone(map.ObjectsRoot).Get<ScenarioCitizen>()!;
        made.Object.Name = name.ToString();
        made.Init(name, looks, map, Ground);
        citizens.Add(name, made);
        OnCitizenCreated?.Invoke(made);
        return made;
    }

    /// <summary>Brings somebody to his house, unless he is in the town already.</summary>
    /// <param name="entrance">The way by which newcomers walk into the town; null for people who have lived here before.</param>
    public void PutCharacter(CitizenName name, MapObjectNavigationGrid home, (NavCell From, NavCell To)? entrance)
    {
        if (citizens.ContainsKey(name))
            return;
        ScenarioCitizen? made = GetOrCreateCitizenByName(name);
        if (made == null)
            return;
        if (entrance is { } way && !made.MoveModel.SpawnFromHisHouse)
            made.MoveLogic.EntryToCity(way.From, way.To);
        else
            made.MoveLogic.Spawn(home);
    }

    /// <summary>Turns the scientist into a creature, or back. He comes out of his house in the new form; the save remembers it.</summary>
    public void SwitchCreature(bool isCreature)
    {
        if (State.Player.IsScientistCreature == isCreature)
            return;
        State.Player.IsScientistCreature = isCreature;
        if (GetCitizen(CitizenName.Scientist) == null)
            return;
        RemoveCitizen(CitizenName.Scientist);
        MapObject? house = map.MapObjectsController.FindExistingObject(ScientistHouse);
        if (house != null)
            PutCharacter(CitizenName.Scientist, house.Object.Get<MapObjectNavigationGrid>()!, null);
    }

    public void RemoveCitizen(CitizenName name)
    {
        if (!citizens.Remove(name, out ScenarioCitizen? citizen))
            return;
        citizen.MoveLogic.Leave();
        citizen.Object.Destroy();
    }

    public void ClearCitizens()
    {
        foreach (CitizenName name in citizens.Keys.ToArray())
            RemoveCitizen(name);
    }
}
