namespace Quarrowfall.Town.LiveOps.Events;

/// <summary>What an event's window says: terms, or texts as they stand.</summary>
public sealed record EventTexts(
    [property: JsonPropertyName("_titleText")] string Title,
    [property: JsonPropertyName("_headlineText")] string Headline,
    [property: JsonPropertyName("_descriptionText")] string Description);
