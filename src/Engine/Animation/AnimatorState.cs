namespace Quarrowfall.Engine.Animation;

/// <summary>What an animator does until a transition leads it elsewhere: it plays a clip, once or for ever.</summary>
public sealed class AnimatorState
{
    public string Name { get; set; } = "";

    /// <summary>A file of its own, or written inside the state; a state without a clip moves nothing.</summary>
    public Clip? Clip { get; set; }

    public float Speed { get; set; } = 1;
}
