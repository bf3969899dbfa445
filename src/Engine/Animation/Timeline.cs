using Quarrowfall.Engine.Scenes;

namespace Quarrowfall.Engine.Animation;

/// <summary>Plays several clips, each from its own moment on.</summary>
public sealed class Timeline : Component
{
    [Setting] public bool PlaysAtOnce { get; set; }
    [Setting] public bool Loop { get; set; }

    public bool IsPlaying => false;
    public float Length => 0;

    public void Play()
    {
    }

    /// <summary>Stops where it is.</summary>
    public void Stop()
    {
    }
}
