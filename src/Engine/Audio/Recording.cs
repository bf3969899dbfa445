using System.Runtime.InteropServices;
using NVorbis;
using Quarrowfall.Engine.Logging;
using SDL;
using static SDL.SDL3;

namespace Quarrowfall.Engine.Audio;

/// <summary>A sound file: WAV for what must start at once, Ogg Vorbis for music and all that lasts.</summary>
public sealed class Recording : ISharedAsset
{
    private readonly byte[] data;
    private readonly SDL_AudioSpec format;
    private readonly bool isCompressed;

    private Recording(byte[] data, SDL_AudioSpec format, float length, bool isCompressed)
    {
        Length = length;
        this.data = data;
        this.format = format;
        this.isCompressed = isCompressed;
    }

    /// <summary>Seconds.</summary>
    public float Length { get; }

    internal static Recording Load(byte[] file)
    {
        if (file.AsSpan().StartsWith("RIFF"u8))
            return LoadWave(file);
        using VorbisReader reader = new(new MemoryStream(file));
        SDL_AudioSpec format = new() { format = SDL_AUDIO_F32, channels = reader.Channels, freq = reader.SampleRate };
        return new(file, format, (float)reader.TotalTime.TotalSeconds, isCompressed: true);
    }

    /// <summary>A new reading from the beginning; a looped one never ends.</summary>
    internal Reading Read(bool loop) => isCompressed ? new VorbisReading(data, format, loop) : new WaveReading(data, format, loop);

    private static unsafe Recording LoadWave(byte[] file)
    {
        SDL_AudioSpec format;
        byte* samples;
        uint size;
        fixed (byte* start = file)
            if (!SDL_LoadWAV_IO(SDL_IOFromConstMem((nint)start, (nuint)file.Length), true, &format, &samples, &size))
                throw new InvalidDataException(SDL_GetError());
        byte[] data = new Span<byte>(samples, (int)size).ToArray();
        SDL_free(samples);
        int frame = ((int)format.format & (int)SDL_AUDIO_MASK_BITSIZE) / 8 * format.channels;
        return new(data, format, (float)data.Length / frame / format.freq, isCompressed: false);
    }

    /// <summary>Gives out a recording's samples bit by bit, in its own format.</summary>
    internal abstract class Reading(SDL_AudioSpec format) : IDisposable
    {
        public SDL_AudioSpec Format { get; } = format;

        /// <summary>The next samples, as many as suit it; none at the end.</summary>
        public abstract ReadOnlySpan<byte> Next();

        public virtual void Dispose()
        {
        }
    }

    private sealed class WaveReading(byte[] data, SDL_AudioSpec format, bool loop) : Reading(format)
    {
        private bool isRead;

        public override ReadOnlySpan<byte> Next()
        {
            if (isRead && !loop)
                return default;
            isRead = true;
            return data;
        }
    }

    private sealed class VorbisReading(byte[] data, SDL_AudioSpec format, bool loop) : Reading(format)
    {
        private readonly VorbisReader reader = new(new MemoryStream(data));
        private readonly float[] samples = new float[8192];

        public override ReadOnlySpan<byte> Next()
        {
            try
            {
                int count = reader.ReadSamples(samples, 0, samples.Length);
                if (count == 0 && loop)
                {
                    reader.SeekTo(0);
                    count = reader.ReadSamples(samples, 0, samples.Length);
                }
                return MemoryMarshal.AsBytes(samples.AsSpan(0, count));
            }
            catch (Exception error)
            {
                // Whatever a damaged file does to its decoder, only this sound ends: the thread that reads it serves all others.
                // Those who listen to the log belong to another thread, so it goes to the file alone.
                LogFile.Add($"A damaged sound breaks off: {error.Message}", error.StackTrace ?? "", LogKind.Warning);
                return default;
            }
        }

        public override void Dispose() => reader.Dispose();
    }
}
