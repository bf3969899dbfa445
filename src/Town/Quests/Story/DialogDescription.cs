namespace Quests;

/// <summary>What is said, and who comes and goes before and after.</summary>
public sealed record DialogDescription(IReadOnlyList<DialogMessage> Dialog)
{
    public static readonly DialogDescription Empty = new([]);

    public CitizensMeetingDescription? StartMeeting { get; init; }
    public CitizensMeetingDescription? FinishMeeting { get; init; }

    internal static DialogDescription From(Table? json) => json is null ? Empty : new([.. json.List("dialog").Select(line => DialogMessage.From((Table)line!))])
    {
        StartMeeting = CitizensMeetingDescription.From(json.Inner("startMeeting")),
        FinishMeeting = CitizensMeetingDescription.From(json.Inner("finalMeeting")),
    };

    /// <summary>Reads the lines of rounds and events.</summary>
    internal static DialogDescription FromLines(List<object?> lines) => new([.. lines.Cast<Table>().Select(static line =>
        new DialogMessage(line.Choice<CitizenName>("_character"), line.Text("_localizationDialogId")) { HidePreviousMessages = line.Bool("_hidePreviousMessages") })]);
}
