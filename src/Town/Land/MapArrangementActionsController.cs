using Citizens;
using Quarrowfall.Town.Land.Ambience;
using Quarrowfall.Town.Land.Locations;
using Quarrowfall.Town.Land.Prices;
using Quarrowfall.Town.LiveOps.Events;

namespace Quarrowfall.Town.Land;

/// <summary>Changes much of the town at once: shows it as it was before the story, breaks it, and brings its dark districts in line with a newer plan.</summary>
public sealed class MapArrangementActionsController(Map map)
{
    private const byte LastLocation = 100;

    /// <summary>The player sees the town of the old days.</summary>
    public bool IsFlashback => map.Object.IsActiveInScene && !map.Loaded;

    /// <summary>
    /// What still lies in the dark follows the plan whenever that has another version; what is open is the player's. It changes the saved town,
    /// before that is built. Of what lies on the edge only that comes for which the player has left room.
    /// </summary>
    public void TryToUpdateByNewDefaultState()
    {
        GameState player = State.Player;
        TownPlan plan = TownPlan.First;
        if (player.MapVersion == plan.Version)
            return;
        ILookup<bool, object?> town = player.Map.List(SavedThing.Key).ToLookup(IsInTheDark);
        HashSet<Cell> taken = [.. town[false].SelectMany(GroundOf)];
        List<object?> planned = [.. plan.ToTable().List(SavedThing.Key).Where(record => IsInTheDark(record) && !GroundOf(record).Any(taken.Contains))];

        // Nobody loses fame, and with it his rank, by what he has never seen.
        player.BonusPrestige += Math.Max(PrestigeOf(town[true]) - PrestigeOf(planned), 0);
        player.Map = new(player.Map) { [SavedThing.Key] = (List<object?>)[.. town[false], .. planned] };
        player.MapVersion = plan.Version;
    }

    private static int PrestigeOf(IEnumerable<object?> records) => records.Select(SavedThing.From).OfType<SavedThing>()
        .Sum(static thing => GameMapObjectsConfig.Instance.GetCost(thing.Identifier, thing.Level, CostType.Build)?.Prestige ?? 0);

    /// <summary>Something that this version doesn't know stays.</summary>
    private bool IsInTheDark(object? record) =>
        GroundOf(record).Any(cell => map.MapCellsController.GetCell(cell) is { } known && known.LocationId > map.LocationsManager.CurrentLocationId);

    private static IEnumerable<Cell> GroundOf(object? record) =>
        SavedThing.From(record) is { } thing && MapObjectsController.FindObject(thing.Identifier) is var template && template != null ? template.CellsAt(thing.Cell) : [];

    /// <summary>Puts the town into its festive dress as long as a feast of the New Year is on.</summary>
    public void TryToLoadEventEnvironment(IEnumerable<GameEventModel> activeEvents)
    {
        TownEnvironment environment = map.Get<TownEnvironment>()!;
        if (activeEvents.FirstOrDefault(static active => active.Type == GameEventType.HappyNewYear) is { } feast)
        {
            environment.StartSnow();
            environment.ShowChristmasEnvironment(feast);
        }
        else
        {
            environment.StopSnow();
            environment.HideChristmasEnvironment();
        }
    }

    /// <summary>Every ruin is a house again, its people live there, and nothing lies in the dark.</summary>
    public void LoadTownFlashback()
    {
        Arrange([.. SavedThing.AllOf(map.NewTown()).Select(static thing => Mended(thing).ToTable())]);
        map.LocationsManager.ShowOpenUpTo(LastLocation);

        // In those days nobody here knew him.
        map.Get<SpecialCitizensController>()!.Citizens.RemoveCitizen(CitizenName.Warlock);
    }

    /// <summary>As it was before it broke.</summary>
    private static SavedThing Mended(SavedThing thing)
    {
        MapObject? template = MapObjectsController.FindObject(thing.Identifier);
        return thing with { Identifier = template != null && template.broken ? template.possibleUpgrades[0] : thing.Identifier, Level = Math.Max(thing.Level, 1) };
    }

    /// <summary>The town that the player will rebuild. The darkness comes with <see cref="CloseLocation"/>.</summary>
    public void LoadTownDestruction()
    {
        Arrange(null);
        map.LocationsManager.ShowOpenUpTo(LastLocation);
    }

    /// <summary>The town that the player will rebuild, with its darkness.</summary>
    public void ShowPlayersTown()
    {
        Arrange(null);
        map.LocationsManager.UpdateDarkness();
    }

    /// <summary>Lets the darkness take one more district; false when it has all that it gets.</summary>
    public bool CloseLocation(int count)
    {
        int open = LastLocation - count * GameLocationsManager.LocationStep;
        if (open < map.LocationsManager.CurrentLocationId)
            return false;
        map.LocationsManager.ShowOpenUpTo((byte)open);
        return true;
    }

    private void Arrange(List<object?>? things)
    {
        map.Show(things);

        // Everybody starts anew from the houses that stand now.
        SpecialCitizensController people = map.Get<SpecialCitizensController>()!;
        people.Enabled = false;
        people.Enabled = true;
    }
}
