namespace Quests;

/// <summary>What is said, and who comes and goes before and after.</summary>
public sealed record DialogDescription([property: JsonPropertyName("dialog")] IReadOnlyList<DialogMessage> Dialog)
{
    public static readonly DialogDescription Empty = new([]);

    [JsonPropertyName("startMeeting")] public CitizensMeetingDescription? StartMeeting { get; init; }
    [JsonPropertyName("finalMeeting")] public CitizensMeetingDescription? FinishMeeting { get; init; }
}
