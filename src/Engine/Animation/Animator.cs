using Quarrowfall.Engine.Scenes;

namespace Quarrowfall.Engine.Animation;

/// <summary>
/// Moves its object and what is below it as a controller's states say. Triggers lead from one state to another; one set while
/// the animator is off waits until it runs. A state that has reached its end writes nothing more, so code may move the same things.
/// </summary>
public sealed class Animator : Component
{
    /// <summary>The file of states, "animations/window"; without one every call is harmless.</summary>
    [Setting] public AnimatorController? Use { get; set; }

    /// <summary>Goes on in its state when its object is switched on again, instead of beginning anew in the first one.</summary>
    [Setting] public bool Keep { get; set; }

    [Setting] public float Speed { get; set; } = 1;

    public bool HasController => Use != null;

    /// <summary>The state that runs; empty before the first one has begun.</summary>
    public string State => "";

    /// <summary>The state's clip has come to its end.</summary>
    public bool IsAtEnd => true;

    public void SetTrigger(string name)
    {
    }

    public void ResetTrigger(string name)
    {
    }

    /// <summary>Goes to a state at its beginning; without a name to the first one.</summary>
    public void Play(string? state = null)
    {
    }

    /// <summary>Moves the animation on inside this call; by 0 seconds it takes up waiting triggers at once.</summary>
    public void Advance(float seconds)
    {
    }

    /// <summary>Seconds that a state's clip takes; 0 for an unknown state.</summary>
    public float LengthOf(string state) => 0;
}
