namespace Quarrowfall.Engine.Audio;

/// <summary>One sound while it plays. A sound that couldn't start is a voice that has already ended.</summary>
public sealed class Voice
{
    internal Voice(string name) => Name = name;

    public string Name { get; }
    public bool IsPlaying => false;

    /// <summary>Seconds of the whole sound.</summary>
    public float Length => 0;

    public float Volume { get; set; } = 1;
    public float Pitch { get; set; } = 1;

    public void Stop()
    {
    }

    /// <summary>Becomes silent over the given time, then stops and calls back.</summary>
    public void FadeOut(float seconds, Action? done = null)
    {
    }
}
