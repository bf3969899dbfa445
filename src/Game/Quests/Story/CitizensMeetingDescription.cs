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

    /// <param name="PathType">Which of the building's paths; its number as the building's template counts them.</param>
    /// <param name="StartDirection">Compass points by number, from the north with the clock.</param>
    public sealed record ActionDescription(CitizenName Character, ActionType Action, string BuildingId, int PathType, int StartDirection, int FinalDirection);

    internal static CitizensMeetingDescription? From(Table? json) => json is null ? null : new([.. json.List("actions").Cast<Table>().Select(static action =>
        new ActionDescription((CitizenName)action.Int("character"), (ActionType)action.Int("action"), action.Text("building"),
            action.Int("path"), action.Int("startDirection"), action.Int("finalDirection")))]);
}
