namespace Quests;

/// <summary>A place of the town's camera: a cell of the map, how much is seen, and the seconds of the flight there.</summary>
public sealed record CameraDescription(int X, int Y, float Zoom, float Duration)
{
    internal static CameraDescription From(Table json) => new(json.Int("posx"), json.Int("posy"), json.Float("zoom"), json.Float("duration"));
}
