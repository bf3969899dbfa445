using SDL;
using static SDL.SDL3;

namespace Quarrowfall.Engine.Audio;

/// <summary>One sound on its way to the loudspeaker.</summary>
internal sealed unsafe class Playback
{
    /// <summary>How much is prepared ahead: music outlasts any pause of the thread that fills it.</summary>
    private const float SecondsAhead = 0.5f;

    private readonly Recording.Reading reading;
    private readonly int bytesAhead;
    private SDL_AudioStream* stream;
    private bool isRead, closesItself;

    /// <summary>Volume and pitch are set before the device asks for the first sample.</summary>
    public Playback(SDL_AudioDeviceID device, Recording.Reading reading, float volume, float pitch)
    {
        this.reading = reading;
        SDL_AudioSpec format = reading.Format;
        int bytesASample = ((int)format.format & (int)SDL_AUDIO_MASK_BITSIZE) / 8;
        bytesAhead = (int)(SecondsAhead * format.freq) * format.channels * bytesASample;
        stream = SDL_CreateAudioStream(&format, null);
        Adjust(volume, pitch);
        SDL_BindAudioStream(device, stream);
        Fill();
    }

    public bool IsClosed => stream == null;

    public void Adjust(float volume, float pitch)
    {
        if (IsClosed)
            return;
        SDL_SetAudioStreamGain(stream, volume);
        SDL_SetAudioStreamFrequencyRatio(stream, Math.Clamp(pitch, 0.01f, 100));
    }

    public void Fill()
    {
        lock (reading)
        {
            while (!IsClosed && !isRead && SDL_GetAudioStreamQueued(stream) < bytesAhead)
            {
                ReadOnlySpan<byte> samples = reading.Next();
                isRead = samples.IsEmpty;
                if (isRead)
                    SDL_FlushAudioStream(stream);
                fixed (byte* start = samples)
                    isRead |= !SDL_PutAudioStreamData(stream, (nint)start, samples.Length);
            }
            if (closesItself && !IsClosed && isRead && SDL_GetAudioStreamAvailable(stream) == 0)
                Close();
        }
    }

    /// <summary>Nobody needs it any more, but it is heard to its end.</summary>
    public void PlayOut() => closesItself = true;

    public void Close()
    {
        lock (reading)
        {
            if (IsClosed)
                return;
            SDL_DestroyAudioStream(stream);
            stream = null;
            reading.Dispose();
        }
    }
}
