namespace Quests;

/// <summary>One line of a dialogue.</summary>
public sealed record DialogMessage(CitizenName Character, string Message)
{
    public enum MessageEmotion
    {
        Narrative,
        Exclamation,
        Question,
        SwearWords,
    }

    public MessageEmotion Emotion { get; init; }

    /// <summary>The lines before this one leave the screen first.</summary>
    public bool HidePreviousMessages { get; init; }

    /// <summary>Where the camera goes for this line.</summary>
    public CameraDescription? Zoom { get; init; }

    /// <summary>The message is to be translated; otherwise it is shown as it stands.</summary>
    public bool IsTerm { get; init; } = true;

    /// <summary>Who moves while the line is told.</summary>
    public CitizensMeetingDescription? Meeting { get; init; }

    internal static DialogMessage From(Table json) => new(json.Choice<CitizenName>("char"), json.Text("message"))
    {
        Emotion = json.Choice<MessageEmotion>("emotion"),
        HidePreviousMessages = json.Bool("hideprev"),
        Zoom = json.Inner("camera") is { } camera ? CameraDescription.From(camera) : null,
        Meeting = CitizensMeetingDescription.From(json.Inner("meeting")),
    };
}
