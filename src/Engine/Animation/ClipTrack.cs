namespace Quarrowfall.Engine.Animation;

/// <summary>Moves one member while its clip plays.</summary>
public sealed class ClipTrack
{
    internal bool IsReported;

    /// <summary>
    /// What is moved: "label.alpha" of the animated object itself, or with a path "panel/title: label.alpha".
    /// Every number, vector, colour, flag, name and picture of a component will do, and one part of it, "image.color.a".
    /// The object's place has the names it has in templates: "panel: at", "turn", "scale", "size", "active", and parts of them, "at.y".
    /// </summary>
    public string Of { get; set; } = "";

    /// <summary>Points in time with their values, as in a <see cref="Curve"/>: "0 0 -40, 0.3 0 0 easeOutBack". Flags and pictures change at their moment.</summary>
    public string Keys { get; set; } = "";

    /// <summary>The object may lack what is moved.</summary>
    public bool Optional { get; set; }
}
