using System.Runtime.InteropServices;
using Quarrowfall.Engine.Assets;
using Quarrowfall.Engine.Audio;
using Quarrowfall.Engine.Scenes;
using SDL;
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
        SDL_SetHintWithPriority(SDL_HINT_AUDIO_DRIVER, "disk", SDL_HintPriority.SDL_HINT_OVERRIDE);
        SDL_SetHintWithPriority(SDL_HINT_AUDIO_DISK_OUTPUT_FILE, heard, SDL_HintPriority.SDL_HINT_OVERRIDE);
        SoundDevice.Open();
    }

    public void Dispose()
    {
        SoundDevice.Close();
        SDL_QuitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO);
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

        Listen(voice.Length + 0.3f);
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
        Listen(0.5f);
        SoundDevice.Close();
        Assert.True(File.ReadAllBytes(heard).AsSpan().ContainsAnyExcept((byte)0));
    }

    /// <summary>Music and what goes on in the town are heard until they are switched off, or the game is minimised.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void WhatPlaysInALoopCanBeSilenced(bool byMinimising)
    {
        Sound.PlayMusic("Map");
        Sound.Play("laboratory_building_tesla", loop: true);
        world.Step(2);
        Listen(0.2f);
        if (byMinimising)
        {
            world.Pause(true);
        }
        else
        {
            Sound.IsMusicMuted = Sound.AreEffectsMuted = true;
            world.Step(0.1);
        }

        // What was played before may still be on its way to the file.
        int silent = Listen(0.1f);
        Listen(0.2f);
        SoundDevice.Close();
        ReadOnlySpan<byte> samples = File.ReadAllBytes(heard);
        Assert.Equal((true, false), (samples[..silent].ContainsAnyExcept((byte)0), samples[silent..].ContainsAnyExcept((byte)0)));
    }

    /// <summary>Waits until so much more has been written. Silence is written, too, as fast as a loudspeaker plays.</summary>
    /// <returns>How many bytes that are in all.</returns>
    private int Listen(float seconds)
    {
        int enough = (int)new FileInfo(heard).Length + BytesOf(seconds);
        Assert.True(SpinWait.SpinUntil(() => new FileInfo(heard).Length > enough, TimeSpan.FromSeconds(30)));
        return enough;
    }

    private static int BytesOf(float seconds) => (int)(seconds * SamplesASecond) * Channels * sizeof(short);
}
