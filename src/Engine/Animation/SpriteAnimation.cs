using Quarrowfall.Engine.Graphics;
using Quarrowfall.Engine.Scenes;

namespace Quarrowfall.Engine.Animation;

/// <summary>Shows pictures one after the other on the object's image or sprite.</summary>
public sealed class SpriteAnimation : Component
{
    [Setting] public Sprite[] Frames { get; set; } = [];

    /// <summary>Pictures a second.</summary>
    [Setting] public float Rate { get; set; } = 12;

    [Setting] public bool Loop { get; set; } = true;
    [Setting] public bool PlaysAtOnce { get; set; } = true;

    public bool IsPlaying => false;

    /// <summary>Begins at the first picture.</summary>
    public void Play()
    {
    }

    /// <summary>Stays at the picture that shows.</summary>
    public void Stop()
    {
    }
}
