using Citizens;
using Quarrowfall.Town.Land.Locations;
using Quests;

namespace Quarrowfall.Town.Land;

/// <summary>Shows the town as it was before the story, and breaks it.</summary>
public sealed class MapArrangementActionsController(Map map)
{
    private const byte LastLocation = 100;

    /// <summary>The player sees the town of the old days.</summary>
    public bool IsFlashback { get; private set; }

    /// <summary>Every ruin is a house again, its people live there, and nothing lies in the dark.</summary>
    public void LoadTownFlashback()
    {
        List<object?> things = map.NewTown().List("objects");
        foreach (Table thing in things.OfType<Table>())
            thing["level"] = Math.Max(thing.Int("level", 1), 1);
        Arrange(things);
        map.LocationsManager.ShowOpenUpTo(LastLocation);

        // In those days nobody here knew him.
        map.Get<SpecialCitizensController>()!.Citizens.RemoveCitizen(CitizenName.Warlock);
    }

    /// <summary>The town that the player will rebuild. The darkness comes with <see cref="CloseLocation"/>.</summary>
    public void LoadTownDestruction()
    {
        Arrange(null);
        map.LocationsManager.ShowOpenUpTo(LastLocation);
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
        IsFlashback = things is not null;
        map.Show(things);

        // Everybody starts anew from the houses that stand now.
        SpecialCitizensController people = map.Get<SpecialCitizensController>()!;
        people.Enabled = false;
        people.Enabled = true;
    }
}
