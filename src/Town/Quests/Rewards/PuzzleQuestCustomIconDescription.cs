namespace Quests;

/// <summary>A picture that stands for a quest's reward in place of the reward's own.</summary>
public sealed record PuzzleQuestCustomIconDescription(PuzzleQuestCustomIconDescription.IconType Type, string Path)
{
    public static readonly PuzzleQuestCustomIconDescription None = new(IconType.None, "");

    public enum IconType
    {
        None,

        /// <summary>A sprite by its path.</summary>
        NonAtlas,
        SprxAtlas,
    }

    public Vector2 ShiftPosition { get; init; }
    public float Scale { get; init; } = 1;

    internal static PuzzleQuestCustomIconDescription From(Table? json) => json is null ? None : new(json.Choice<IconType>("type"), json.Text("path"))
    {
        ShiftPosition = new(json.Int("shiftX"), json.Int("shiftY")),
        Scale = json.Float("scale", 1),
    };
}
