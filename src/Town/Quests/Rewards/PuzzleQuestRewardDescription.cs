namespace Quests;

/// <summary>What a quest gives when it is won.</summary>
public sealed record PuzzleQuestRewardDescription([property: Spread] BuildingDescription BuildingInfo)
{
    public static readonly PuzzleQuestRewardDescription Empty = new(new BuildingDescription(""));

    public enum RewardType
    {
        Building = 0,

        /// <summary>Scrolls from which the player builds decorations.</summary>
        Decoration = 1,
        Collection = 2,

        /// <summary>A part of the town comes out of the darkness.</summary>
        Location = 3,
        Custom = 4,
    }

    [JsonPropertyName("type")] public RewardType Type { get; init; }
    [Spread("zoomX", "zoomY")] public Vector2 ZoomPosition { get; init; }
    [JsonPropertyName("pinch")] public float PinchZoom { get; init; } = 1;

    /// <summary>Seconds for a look at it before anything else happens.</summary>
    [JsonPropertyName("lookTime")] public float LookTime { get; init; } = 3.2f;

    /// <summary>Where the camera goes meanwhile, if there is more to see.</summary>
    [JsonPropertyName("camera")] public CameraDescription? Camera { get; init; }
    [Spread] public TerritoryDescription Territory { get; init; } = TerritoryDescription.None;
    [JsonPropertyName("collection")] public string CollectionItemId { get; init; } = "";

    /// <summary>The location's number; -1 for none.</summary>
    [JsonPropertyName("location")] public int Location { get; init; } = -1;

    public bool IsEmpty => BuildingInfo.Id == "" && CollectionItemId == "" && Location <= 0 && !(Territory.IsCleaned && Territory.Cells.Count > 0);

    public override string ToString() => $"{BuildingInfo.Id} lvl: {BuildingInfo.Level}, collection: {CollectionItemId}, location: {Location}";
}
