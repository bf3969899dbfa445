namespace Quests;

/// <summary>What a quest gives when it is won.</summary>
public sealed record PuzzleQuestRewardDescription(BuildingDescription BuildingInfo)
{
    public static readonly PuzzleQuestRewardDescription Empty = new(new BuildingDescription(""));

    public enum RewardType
    {
        Building,

        /// <summary>Scrolls from which the player builds decorations.</summary>
        Decoration,
        Collection,

        /// <summary>A part of the town comes out of the darkness.</summary>
        Location,
        Custom,
    }

    public RewardType Type { get; init; }
    public Vector2 ZoomPosition { get; init; }
    public float PinchZoom { get; init; } = 1;

    /// <summary>Seconds for a look at it before anything else happens.</summary>
    public float LookTime { get; init; } = 3.2f;
    public TerritoryDescription Territory { get; init; } = TerritoryDescription.None;
    public string CollectionItemId { get; init; } = "";

    /// <summary>The location's number; -1 for none.</summary>
    public int Location { get; init; } = -1;

    public bool IsEmpty => BuildingInfo.Id == "" && CollectionItemId == "" && Location <= 0 && !(Territory.IsCleaned && Territory.Cells.Count > 0);

    internal static PuzzleQuestRewardDescription From(Table? json) => json is null ? Empty : new(BuildingDescription.From(json))
    {
        Type = json.Choice<RewardType>("type"),
        ZoomPosition = new(json.Int("zoomX"), json.Int("zoomY")),
        PinchZoom = json.Float("pinch", 1),
        LookTime = json.Float("lookTime", Empty.LookTime),
        Territory = TerritoryDescription.From(json),
        CollectionItemId = json.Text("collection"),
        Location = json.Int("location", -1),
    };

    public override string ToString() => $"{BuildingInfo.Id} lvl: {BuildingInfo.Level}, collection: {CollectionItemId}, location: {Location}";
}
