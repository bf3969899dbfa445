using Citizens;

namespace Quests;

/// <summary>A small scene that story citizens play in the town while others speak.</summary>
public sealed record CitizensMeetingDescription(IReadOnlyList<CitizensMeetingDescription.ActionDescription> Actions)
{
    public enum ActionType
    {
        /// <summary>The citizen appears at the start of a building's path and walks along it.</summary>
        TeleportOnPrefab,

        /// <summary>The citizen, waiting at such a path's end, walks away.</summary>
        RemoveFromPrefab,
        Rotate,
    }

    public sealed record ActionDescription(
        CitizenName Character, ActionType Action, string BuildingId, MapObjectMeetingNavigationGrid.MeetingNavCellType PathType,
        MinionDirection StartDirection, MinionDirection FinalDirection);

    internal static CitizensMeetingDescription? From(Table? json) => json is null ? null : new([.. json.List("actions").Cast<Table>().Select(static action =>
        new ActionDescription(action.Choice<CitizenName>("character"), action.Choice<ActionType>("action"), action.Text("building"),
            action.Choice<MapObjectMeetingNavigationGrid.MeetingNavCellType>("path"),
            action.Choice<MinionDirection>("startDirection"), action.Choice<MinionDirection>("finalDirection")))]);
}
