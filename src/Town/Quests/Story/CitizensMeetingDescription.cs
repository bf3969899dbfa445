using Citizens;

namespace Quests;

/// <summary>A small scene that story citizens play in the town while others speak.</summary>
public sealed record CitizensMeetingDescription([property: JsonPropertyName("actions")] IReadOnlyList<CitizensMeetingDescription.ActionDescription> Actions)
{
    public enum ActionType
    {
        /// <summary>The citizen appears at the start of a building's path and walks along it.</summary>
        TeleportOnPrefab = 0,

        /// <summary>The citizen, waiting at such a path's end, walks away.</summary>
        RemoveFromPrefab = 1,
        Rotate = 2,
    }

    public sealed record ActionDescription(
        [property: JsonPropertyName("character")] CitizenName Character,
        [property: JsonPropertyName("action")] ActionType Action,
        [property: JsonPropertyName("building")] string BuildingId,
        [property: JsonPropertyName("path")] MapObjectMeetingNavigationGrid.MeetingNavCellType PathType,
        [property: JsonPropertyName("startDirection")] MinionDirection StartDirection,
        [property: JsonPropertyName("finalDirection")] MinionDirection FinalDirection)
    {
        /// <summary>Where the citizen stands instead, whatever is there.</summary>
        [Spread("x", "y")] public Cell Cell { get; init; }
    }
}
