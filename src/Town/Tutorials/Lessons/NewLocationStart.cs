namespace Tutorials;

/// <summary>Two people look around in the district that has just been put in order, and then the town is the player's again.</summary>
public sealed class NewLocationStart : Base
{
    private const float Closeness = 3, FlightTime = 1;

    protected override IEnumerator<Wait> Run() => Perform(_ => LookAround());

    private IEnumerator<Wait> LookAround()
    {
        Cell middle = map.LocationsManager.GetCameraPoint(map.LocationsManager.CurrentLocationId);
        MapObject? ruins = map.MapObjectsController.FindExistingObject(ToDoList.Ruins);
        yield return Wait.For(Say(
            new(CitizenName.GirlAssistant, "Quests/loc01q00line01") { Zoom = new(middle.X, middle.Y, Closeness, FlightTime) },
            new(CitizenName.Councillor, "Quests/loc01q00line02") { HidePreviousMessages = true },
            new(CitizenName.GirlAssistant, "Quests/loc01q00line03") { HidePreviousMessages = true },
            new(CitizenName.Councillor, "Quests/loc01q00line04") { HidePreviousMessages = true, Zoom = ruins == null ? null : new(ruins.Cell.X, ruins.Cell.Y, Closeness, FlightTime) }));
    }
}
