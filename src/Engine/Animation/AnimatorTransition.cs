namespace Quarrowfall.Engine.Animation;

/// <summary>A way from one state to another.</summary>
public sealed class AnimatorTransition
{
    /// <summary>The state that it leaves; none means any.</summary>
    public string From { get; set; } = "";

    public string To { get; set; } = "";

    /// <summary>What opens the way; none means the end of the clip.</summary>
    public string Trigger { get; set; } = "";

    /// <summary>Seconds in which the new state takes over from how things stand.</summary>
    public float Cross { get; set; }

    /// <summary>The trigger begins its state anew where that state already runs, instead of being used up.</summary>
    public bool Again { get; set; }
}
