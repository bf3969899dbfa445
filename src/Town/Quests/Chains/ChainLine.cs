namespace Quests;

/// <summary>A line of a dialogue as the configurations of rounds and events hold it.</summary>
internal sealed record ChainLine(
    [property: JsonPropertyName("_character")] CitizenName Character,
    [property: JsonPropertyName("_localizationDialogId")] string Message,
    [property: JsonPropertyName("_hidePreviousMessages")] bool HidePreviousMessages)
{
    public static DialogDescription ToDialog(IEnumerable<ChainLine> lines) =>
        new([.. lines.Select(static line => new DialogMessage(line.Character, line.Message) { HidePreviousMessages = line.HidePreviousMessages })]);
}
