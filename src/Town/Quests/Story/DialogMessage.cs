namespace Quests;

/// <summary>One line of a dialogue.</summary>
public sealed record DialogMessage([property: JsonPropertyName("char")] CitizenName Character, [property: JsonPropertyName("message")] string Message)
{
    public enum MessageEmotion
    {
        Narrative = 0,
        Exclamation = 1,
        Question = 2,
        SwearWords = 3,
    }

    [JsonPropertyName("emotion")] public MessageEmotion Emotion { get; init; }

    /// <summary>The lines before this one leave the screen first.</summary>
    [JsonPropertyName("hideprev")] public bool HidePreviousMessages { get; init; }

    /// <summary>Where the camera goes for this line.</summary>
    [JsonPropertyName("camera")] public CameraDescription? Zoom { get; init; }

    /// <summary>It rains in the town while the line is told.</summary>
    [JsonPropertyName("rain")] public bool IsInRain { get; init; }

    /// <summary>The message is to be translated; otherwise it is shown as it stands.</summary>
    public bool IsTerm { get; init; } = true;

    /// <summary>The cell around which everybody begins to dance with this line.</summary>
    [Spread("danceX", "danceY")] public Cell Dance { get; init; }

    /// <summary>Who moves while the line is told.</summary>
    [JsonPropertyName("meeting")] public CitizensMeetingDescription? Meeting { get; init; }
}
