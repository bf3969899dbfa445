namespace Quests;

/// <summary>A picture that stands for a quest's reward in place of the reward's own.</summary>
public sealed record PuzzleQuestCustomIconDescription([property: JsonPropertyName("type")] PuzzleQuestCustomIconDescription.IconType Type, [property: JsonPropertyName("path")] string Path)
{
    public static readonly PuzzleQuestCustomIconDescription None = new(IconType.None, "");

    public enum IconType
    {
        None = 0,

        /// <summary>A sprite by its path.</summary>
        NonAtlas = 1,
        SprxAtlas = 2,
    }

    [Spread("shiftX", "shiftY")] public Vector2 ShiftPosition { get; init; }
    [JsonPropertyName("scale")] public float Scale { get; init; } = 1;
}
