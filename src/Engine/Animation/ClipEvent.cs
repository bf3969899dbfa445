namespace Quarrowfall.Engine.Animation;

/// <summary>Calls a method at a moment of a clip.</summary>
public sealed class ClipEvent
{
    /// <summary>Seconds after the clip's beginning; an <see cref="End"/> event without it stands at the clip's end.</summary>
    public float At { get; set; }

    /// <summary>The method's name, on a component of the animated object; it may have a constant argument, "Open(3)".</summary>
    public string Call { get; set; } = "";

    /// <summary>Others wait for this event: it also comes when another state cuts the clip short.</summary>
    public bool End { get; set; }

    internal float TimeIn(Clip clip) => End && At == 0 ? clip.Length : Math.Min(At, clip.Length);
}
