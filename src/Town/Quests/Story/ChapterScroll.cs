namespace Quests;

/// <summary>The scroll that a chapter leaves: its picture, and the terms of its name and text.</summary>
public sealed record ChapterScroll(
    [property: JsonPropertyName("scrollPictureId")] string PictureID,
    [property: JsonPropertyName("scroll")] string Name,
    [property: JsonPropertyName("scrollDescr")] string Description);
