namespace Quests;

/// <summary>A level of a round or an event as their configurations hold it.</summary>
/// <param name="LutBox">The box that it brings; empty for none.</param>
internal sealed record ChainLevel([property: JsonPropertyName("_levelName")] string Name, [property: JsonPropertyName("_levelRewardLutBox")] string LutBox);
