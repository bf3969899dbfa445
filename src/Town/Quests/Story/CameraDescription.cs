namespace Quests;

/// <summary>A place of the town's camera: a cell of the map, how much is seen, and the seconds of the flight there.</summary>
public sealed record CameraDescription(
    [property: JsonPropertyName("posx")] int X,
    [property: JsonPropertyName("posy")] int Y,
    [property: JsonPropertyName("zoom")] float Zoom,
    [property: JsonPropertyName("duration")] float Duration);
