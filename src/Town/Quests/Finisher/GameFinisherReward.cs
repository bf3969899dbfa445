namespace Quests;

/// <summary>What a round brings: a chest, and something for the town.</summary>
public sealed record GameFinisherReward
{
    /// <summary>The square before the town hall.</summary>
    internal static readonly CameraDescription UsualCamera = new(49, 47, 3, 2);

    [JsonPropertyName("_hummerCount")] public int HummerCount { get; init; }
    [JsonPropertyName("_coinsCount")] public int CoinsCount { get; init; }
    [JsonPropertyName("_startBonusCount")] public int StartBonusCount { get; init; }

    /// <summary>Appears in the town; empty for none.</summary>
    [JsonIgnore] public string DecorationId { get; init; } = "";

    /// <summary>Come in its place, in turns, when that is a house and has risen as high as it can.</summary>
    [JsonIgnore] public IReadOnlyList<string> LaterDecorationIds { get; init; } = [];

    /// <summary>Where it appears.</summary>
    [JsonIgnore] public CameraDescription Camera { get; init; } = UsualCamera;

    // As the configuration has them.
    internal sealed record Thing([property: JsonPropertyName("_id")] string Id);
    internal sealed record View([property: Spread("_positionX", "_positionY", "_zoom", "_pinch")] CameraDescription Camera);

    [JsonInclude, JsonPropertyName("_decoration")] internal Thing Decoration { init => DecorationId = value.Id; }
    [JsonInclude, JsonPropertyName("_laterDecorations")] internal IReadOnlyList<Thing> LaterDecorations { init => LaterDecorationIds = [.. value.Select(static thing => thing.Id)]; }
    [JsonInclude, JsonPropertyName("_camera")] internal View Place { init => Camera = value.Camera; }
}
