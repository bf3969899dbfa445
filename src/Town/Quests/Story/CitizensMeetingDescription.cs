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
        new ActionDescription((CitizenName)action.Int("character"), (ActionType)action.Int("action"), action.Text("building"),
            (MapObjectMeetingNavigationGrid.MeetingNavCellType)action.Int("path"),
            (MinionDirection)action.Int("startDirection"), (MinionDirection)action.Int("finalDirection")))]);
}
