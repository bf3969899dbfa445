namespace Quarrowfall.Town.LiveOps.Events;

/// <summary>What an event has every second time instead of its own levels and words.</summary>
internal sealed record SecondProgramme(
    [property: JsonPropertyName("_eventLevels")] IReadOnlyList<ChainLevel> Levels,
    [property: JsonPropertyName("_eventDialog")] IReadOnlyList<ChainLine> StartLines,
    [property: JsonPropertyName("_finishDialog")] IReadOnlyList<ChainLine> FinishLines);
