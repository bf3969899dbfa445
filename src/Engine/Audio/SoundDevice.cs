using SDL;
using static SDL.SDL3;

namespace Quarrowfall.Engine.Audio;

/// <summary>
/// The loudspeaker. Each sound has a stream of its own, which the system mixes with the others; a thread keeps the streams filled,
/// so that music goes on through a frame of several seconds.
/// </summary>
internal sealed unsafe class SoundDevice
{
    private const int MillisecondsBetweenFillings = 100;

    private readonly SDL_AudioDeviceID id;
    private readonly List<Playback> playing = [];

    private SoundDevice(SDL_AudioDeviceID id) => this.id = id;

    /// <summary>Null where nothing is to be heard: in tests, and on a machine without sound.</summary>
    public static SoundDevice? Current { get; private set; }

    /// <summary>Lets the player hear what plays; without this call everything plays in silence.</summary>
    /// <param name="added">One that was just plugged in: where there was none before, the system may not have made it the usual one yet.</param>
    public static void Open(SDL_AudioDeviceID added = default)
    {
        if (Current != null)
            return;
        SDL_AudioDeviceID id = SDL_InitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO) ? SDL_OpenAudioDevice(SDL_AUDIO_DEVICE_DEFAULT_PLAYBACK, null) : default;
        if (id == default && added != default)
            id = SDL_OpenAudioDevice(added, null);
        if (id == default)
        {
            Log.Info($"There is no sound: {SDL_GetError()}");
            return;
        }
        Current = new(id);
        new Thread(Current.KeepFilled) { IsBackground = true, Name = "Sound" }.Start();
    }

    /// <summary>Without this one the next that is plugged in will do. Where the system has a usual one, it has taken its place already, and nobody hears of it.</summary>
    public static void Lose(SDL_AudioDeviceID removed)
    {
        if (Current?.id == removed)
            Close();
    }

    public static void Close()
    {
        if (Current is not { } device)
            return;
        Current = null;
        lock (device.playing)
        {
            foreach (Playback playback in device.playing)
                playback.Close();
            device.playing.Clear();
        }
        SDL_CloseAudioDevice(device.id);
    }

    public void Pause(bool pause)
    {
        if (pause)
            SDL_PauseAudioDevice(id);
        else
            SDL_ResumeAudioDevice(id);
    }

    public Playback Play(Recording recording, bool loop, float volume, float pitch)
    {
        Playback playback = new(id, recording.Read(loop), volume, pitch);
        lock (playing)
            playing.Add(playback);
        return playback;
    }

    private void KeepFilled()
    {
        while (Current == this)
        {
            lock (playing)
            {
                foreach (Playback playback in playing)
                    playback.Fill();
                playing.RemoveAll(static playback => playback.IsClosed);
            }
            Thread.Sleep(MillisecondsBetweenFillings);
        }
    }
}
