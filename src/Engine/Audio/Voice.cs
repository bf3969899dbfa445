namespace Quarrowfall.Engine.Audio;

/// <summary>
/// One sound while it plays. A sound that couldn't start is a voice that has already ended. Its time passes with the frames,
/// so it ends the same way whether anybody hears it or not.
/// </summary>
public sealed class Voice
{
    private readonly SoundEntry entry;
    private readonly Recording? recording;
    private readonly bool loops;
    private Playback? playback;
    private float played, level = 1, levelSpeed;
    private Action? faded;

    /// <summary>A sound that isn't played.</summary>
    internal Voice(string name)
    {
        Name = name;
        entry = new();
    }

    internal Voice(SoundEntry entry, Recording recording, bool loop, SceneObject? on)
    {
        this.entry = entry;
        Name = entry.Name;
        Length = recording.Length;
        loops = loop;
        On = on;
        IsPlaying = true;
        this.recording = recording;
    }

    public string Name { get; }
    public bool IsPlaying { get; private set; }

    /// <summary>Seconds of the whole sound.</summary>
    public float Length { get; }

    public float Volume { get; set; } = 1;
    public float Pitch { get; set; } = 1;

    /// <summary>The object that it belongs to.</summary>
    internal SceneObject? On { get; }

    internal bool IsFadingOut => levelSpeed < 0;

    public void Stop()
    {
        IsPlaying = false;
        playback?.Close();
        Action? done = faded;
        faded = null;
        done?.Invoke();
    }

    /// <summary>Becomes silent over the given time, then stops and calls back.</summary>
    /// <param name="seconds">The usual time is just long enough for an end without a click.</param>
    public void FadeOut(float seconds = 0.15f, Action? done = null)
    {
        faded += done;
        levelSpeed = -1 / Math.Max(seconds, 0.001f);
        if (!IsPlaying)
            Stop();
    }

    /// <summary>Comes up from silence, or from where its fading out had led.</summary>
    internal void FadeIn(float seconds)
    {
        if (!IsFadingOut)
            level = 0;
        levelSpeed = 1 / Math.Max(seconds, 0.001f);
    }

    /// <param name="seconds">Real time.</param>
    /// <param name="volume">That of all sounds of its kind.</param>
    internal void Step(float seconds, float volume)
    {
        played += seconds * Pitch;
        level = Math.Clamp(level + levelSpeed * seconds, 0, 1);
        // On a quarter of a wave two crossing sounds stay as loud as one.
        float loudness = MathF.Sin(level * MathF.PI / 2);

        float heard = Math.Clamp(entry.Volume * Volume * volume * loudness, 0, 1);

        // What begins before there is a loudspeaker is heard as soon as there is one, or another one.
        if (playback is not { IsClosed: false })
            playback = SoundDevice.Current?.Play(recording!, loops, heard, Pitch);
        playback?.Adjust(heard, Pitch);
        if (level == 0 && IsFadingOut || On is { IsGone: true })
        {
            Stop();
        }
        else if (!loops && played >= Length)
        {
            // After a long frame the loudspeaker is behind.
            playback?.PlayOut();
            playback = null;
            Stop();
        }
    }
}
