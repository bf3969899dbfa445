/*
 * Turns names into voices and keeps these going. Effects and music are looked up in the table,
 * their recordings loaded, and a voice for each kept in the list of its kind. A first step of zero
 * seconds starts a voice at once; after that the world's animation advances both lists and drops
 * what has ended. An effect that doesn't start still gives back a voice, one that has already
 * ended, so callers get no null.
 */
using Quarrowfall.Engine.Assets;

namespace Quarrowfall.Engine.Audio;

/// <summary>All that sounds in one world, and the choice of what does.</summary>
internal sealed class SoundStage
{
    private const int LongestMemory = 100;

    /// <summary>Leaves room for many effects at once.</summary>
    private const float EffectsHeadroom = 0.8f;

    private readonly World world = World.Current;
    /// <summary>
    /// While pieces cross, music holds the new one and those still fading out.
    /// </summary>
    private readonly List<Voice> effects = [], music = [];
    /// <summary>
    /// Kept by the effect's name, not its file's, so all files of one effect share its gap.
    /// </summary>
    private readonly Dictionary<string, double> lastPlays = [];
    private readonly Dictionary<string, int> steps = [];
    private readonly HashSet<string> unknown = [];
    private SoundTable? table;

    public SoundStage()
    {
        world.Animating += Step;
        world.Paused += static paused => SoundDevice.Current?.Pause(paused);
        world.Quitting += StopAll;
    }

    public float CrossFade { get; set; } = 1;
    public float EffectsVolume { get; set; } = 1;
    public bool IsMusicMuted { get; set; }
    public bool AreEffectsMuted { get; set; }
    public string Music { get; private set; } = "";
    public List<string> Played { get; } = [];

    private SoundTable Table => table ??= Resources.Load<SoundTable>("sounds/sounds") ?? new();

    public SoundEntry? Find(string name) => Table.Effects.Find(entry => entry.Name == name);

    public void PlayMusic(string name)
    {
        if (name == Music)
            return;
        Music = name;
        foreach (Voice other in music)
            if (other.Name != name)
                other.FadeOut(CrossFade);
        if (name == "")
            return;

        // A piece that is still fading out is taken up again where it is and rises from its
        // present level, instead of starting a second time.
        Voice? voice = music.Find(known => known.Name == name);
        if (voice == null)
        {
            if (Table.Music.Find(entry => entry.Name == name) is not { } entry || Load($"sounds/music/{name}") is not { } recording)
            {
                TellUnknown(name);
                return;
            }
            music.Add(voice = new(entry, recording, loop: true, on: null));
            Remember(name);
        }
        voice.FadeIn(CrossFade);
        voice.Step(0, IsMusicMuted ? 0 : 1);
    }

    public Voice Play(string name, float volume, bool loop, SceneObject? on)
    {
        if (name == "")
            return new(name);
        if (Find(name) is not { } entry)
        {
            TellUnknown(name);
            return new(name);
        }
        double now = world.Clock.RealSeconds;
        // With a gap of 0.03, a play at 10.00 s refuses one at 10.02 but not one at 10.04, because
        // a refused play leaves the remembered time alone.
        if (!loop && (AreEffectsMuted || lastPlays.TryGetValue(name, out double last) && now - last < entry.Gap))
            return new(name);
        string file = entry.File(Choose(entry));
        if (Load($"sounds/effects/{file}") is not { } recording)
            return new(name);

        lastPlays[name] = now;
        Remember(file);
        Voice voice = new(entry, recording, loop, on) { Volume = volume, Pitch = 1 + entry.Variation * Chance.Range(-1f, 1f) };
        voice.Step(0, EffectsLevel);
        effects.Add(voice);
        return voice;
    }

    public void SetStep(string name, int step) => steps[name] = step;

    public void FadeOut(SceneObject on, float seconds, Action? done)
    {
        Voice? last = null;
        // Only the last match carries the callback, so it runs once, when that voice ends.
        foreach (Voice voice in effects)
            if (voice.IsPlaying && ReferenceEquals(voice.On, on))
                (last = voice).FadeOut(seconds);
        if (last != null)
            last.FadeOut(seconds, done);
        else
            done?.Invoke();
    }

    /// <summary>
    /// At full effects volume this is 0.8, so an entry's volume of 1.25 reaches the limit of 1 in
    /// the voice.
    /// </summary>
    private float EffectsLevel => AreEffectsMuted ? 0 : EffectsVolume * EffectsHeadroom;

    private int Choose(SoundEntry entry)
    {
        int step = steps.GetValueOrDefault(entry.Name);
        switch (entry.Order)
        {
            case SoundOrder.Random:
                return entry.Files > 1 ? Chance.Range(0, entry.Files) : 0;
            case SoundOrder.Turns:
                // Three files give 0, 1, 2, then 0 again; the turn is used up even if the file
                // then fails to load.
                steps[entry.Name] = (step + 1) % entry.Files;
                return step;
            default:
                return Math.Clamp(step, 0, entry.Files - 1);
        }
    }

    private static Recording? Load(string path) => Resources.Load<Recording>(path);

    private void TellUnknown(string name)
    {
        if (unknown.Add(name))
            Log.Warning($"There is no sound \"{name}\".");
    }

    private void Remember(string name)
    {
        if (Played.Count == LongestMemory)
            Played.RemoveAt(0);
        Played.Add(name);
    }

    private void Step()
    {
        Step(music, IsMusicMuted ? 0 : 1);
        Step(effects, EffectsLevel);
    }

    private void Step(List<Voice> voices, float volume)
    {
        // A callback at a sound's end may play the next one.
        for (int i = 0, count = voices.Count; i < count; i++)
            if (voices[i].IsPlaying)
                voices[i].Step(world.Clock.RealDelta, volume);
        voices.RemoveAll(static voice => !voice.IsPlaying);
    }

    private void StopAll()
    {
        // Goes through a copy, since a stopped voice's callback may add to the lists.
        foreach (Voice voice in (Voice[])[.. music, .. effects])
            voice.Stop();
    }
}
