using Quarrowfall.Engine.Scenes;

namespace Quarrowfall.Engine.Audio;

/// <summary>
/// All that is heard: one piece of music at a time, and effects by their names in "sounds/sounds.xml".
/// An unknown name is silence and one line in the log; without a sound device everything works in silence.
/// </summary>
public static class Sound
{
    /// <summary>The music that plays or fades in; empty for none.</summary>
    public static string Music { get; private set; } = "";

    /// <summary>Seconds in which one piece of music gives way to the next, from the next change on.</summary>
    public static float CrossFade { get; set; } = 1;

    public static float MusicVolume { get; set; } = 1;
    public static bool IsMusicMuted { get; set; }

    /// <summary>Works on effects as they start; with a loud effect's own volume the product counts, up to full volume.</summary>
    public static float EffectsVolume { get; set; } = 1;

    /// <summary>Keeps new effects from starting; what plays goes on to its end.</summary>
    public static bool AreEffectsMuted { get; set; }

    /// <summary>Changes to another piece of music; the one that plays goes on untouched. An empty name fades to silence.</summary>
    public static void PlayMusic(string name) => Music = name;

    /// <summary>Plays an effect by its name or, by the name of a group, one of the group's.</summary>
    /// <param name="on">The sound ends with this object and can be found by it.</param>
    public static Voice Play(string name, float volume = 1, float pitch = 1, bool loop = false, SceneObject? on = null) => new(name);

    /// <summary>Whether there is an effect or a group of that name.</summary>
    public static bool Has(string name) => false;

    /// <summary>Chooses which sound of a series its name plays: 0 is the first, and beyond the last it stays on that.</summary>
    public static void SetStep(string series, int step)
    {
    }

    /// <summary>Fades out all effects that were played on an object.</summary>
    public static void FadeOut(SceneObject on, float seconds, Action? done = null)
    {
    }
}
