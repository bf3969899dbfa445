namespace Quarrowfall.Engine.Audio;

/// <summary>
/// All that is heard: one piece of music at a time, and effects by their names in "sounds/sounds.xml".
/// An unknown name is silence and one line in the log; without a sound device everything works in silence.
/// </summary>
public static class Sound
{
    private static SoundStage Stage => World.Current.Part<SoundStage>();

    /// <summary>The music that plays or fades in; empty for none.</summary>
    public static string Music => Stage.Music;

    /// <summary>Seconds in which one piece of music gives way to the next, from the next change on.</summary>
    public static float CrossFade { get => Stage.CrossFade; set => Stage.CrossFade = value; }

    /// <summary>The music goes on unheard.</summary>
    public static bool IsMusicMuted { get => Stage.IsMusicMuted; set => Stage.IsMusicMuted = value; }

    /// <summary>With a loud effect's own volume the product counts, up to full volume.</summary>
    public static float EffectsVolume { get => Stage.EffectsVolume; set => Stage.EffectsVolume = value; }

    /// <summary>Silences what plays and keeps new effects from starting; only loops begin unheard.</summary>
    public static bool AreEffectsMuted { get => Stage.AreEffectsMuted; set => Stage.AreEffectsMuted = value; }

    /// <summary>The files that were started last, the newest at the end, for tests that can't hear them.</summary>
    public static IReadOnlyList<string> Played => Stage.Played;

    /// <summary>Changes to another piece of music; the one that plays goes on untouched. An empty name fades to silence.</summary>
    public static void PlayMusic(string name) => Stage.PlayMusic(name);

    /// <summary>Plays an effect; one of its files, if it has several.</summary>
    /// <param name="on">The sound ends with this object and can be found by it.</param>
    public static Voice Play(string name, float volume = 1, bool loop = false, SceneObject? on = null) =>
        Stage.Play(name, volume, loop, on);

    /// <summary>Whether there is an effect of that name.</summary>
    public static bool Has(string name) => Stage.Find(name) != null;

    /// <summary>Chooses which file an effect in steps plays from now on: 0 is the first, and beyond the last it stays on that.</summary>
    public static void SetStep(string name, int step) => Stage.SetStep(name, step);

    /// <summary>Fades out all effects that were played on an object.</summary>
    public static void FadeOut(SceneObject on, float seconds, Action? done = null) => Stage.FadeOut(on, seconds, done);
}
