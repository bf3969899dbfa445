using System.Runtime.InteropServices;
using Quarrowfall.Engine.Assets;
using Quarrowfall.Engine.Audio;
using Quarrowfall.Engine.Scenes;
using static SDL.SDL3;

namespace Quarrowfall.Engine.Tests.Audio;

/// <summary>What really comes out of the loudspeaker: here it is a file.</summary>
public sealed class LoudspeakerTests : IDisposable
{
    private const int SamplesASecond = 44100, Channels = 2;

    private readonly string heard = Path.GetTempFileName();
    private readonly World world = new();
    private readonly FolderSource resources = new(FolderSource.FindBuiltIn());

    public LoudspeakerTests()
    {
        Resources.AddSource(resources);
        SDL_SetHint(SDL_HINT_AUDIO_DRIVER, "disk");
        SDL_SetHint(SDL_HINT_AUDIO_DISK_OUTPUT_FILE, heard);
        SoundDevice.Open();
    }

    public void Dispose()
    {
        SoundDevice.Close();
        SDL_QuitSubSystem(SDL.SDL_InitFlags.SDL_INIT_AUDIO);
        SDL_ResetHint(SDL_HINT_AUDIO_DRIVER);
        Resources.RemoveSource(resources);
        File.Delete(heard);
    }

    [Fact]
    public void ASoundIsHeardToItsEndThoughAFrameTakesLongerThanIt()
    {
        Voice voice = Sound.Play("window_open");
        world.Step(2);
        Assert.False(voice.IsPlaying);

        // Silence is written, too, as fast as a loudspeaker plays.
        long enough = new FileInfo(heard).Length + BytesOf(voice.Length + 0.3f);
        Assert.True(SpinWait.SpinUntil(() => new FileInfo(heard).Length > enough, TimeSpan.FromSeconds(30)));
        SoundDevice.Close();

        ReadOnlySpan<short> samples = MemoryMarshal.Cast<byte, short>(File.ReadAllBytes(heard));
        int first = samples.IndexOfAnyExcept((short)0), last = samples.LastIndexOfAnyExcept((short)0);
        Assert.InRange((last - first) * sizeof(short), BytesOf(voice.Length - 0.05f), BytesOf(voice.Length + 0.05f));
    }

    [Fact]
    public void MusicGoesOnWithTheNextLoudspeaker()
    {
        Sound.PlayMusic("Map");
        world.Step(2);
        SoundDevice.Close();
        world.Step(0.1);
        SoundDevice.Open();
        world.Step(0.1);
        Assert.True(SpinWait.SpinUntil(() => new FileInfo(heard).Length > BytesOf(0.5f), TimeSpan.FromSeconds(30)));
        SoundDevice.Close();
        Assert.True(File.ReadAllBytes(heard).AsSpan().ContainsAnyExcept((byte)0));
    }

    private static int BytesOf(float seconds) => (int)(seconds * SamplesASecond) * Channels * sizeof(short);
}
