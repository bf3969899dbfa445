/*
 * Checks the rules by which sounds are chosen, started, faded and silenced, without listening to
 * any output. The world's steps are the clock for gaps, fades and ends, Sound.Played lists the
 * recordings that were really started, and a Voice tells whether it still plays. The sound files
 * come from the built-in folder, which each test adds as a source and removes again.
 */
using Quarrowfall.Engine.Assets;
using Quarrowfall.Engine.Audio;
using Quarrowfall.Engine.Logging;
using Quarrowfall.Engine.Scenes;

namespace Quarrowfall.Engine.Tests.Audio;

public sealed class SoundTests : IDisposable
{
    private readonly World world = new();
    private readonly FolderSource resources = new(FolderSource.FindBuiltIn());

    public SoundTests() => Resources.AddSource(resources);

    public void Dispose() => Resources.RemoveSource(resources);

    [Fact]
    public void TheTableAndTheFilesBelongTogether()
    {
        SoundTable table = Resources.Load<SoundTable>("sounds/sounds")!;
        List<string> named = [.. table.Music.Select(entry => $"sounds/music/{entry.Name}")];
        foreach (SoundEntry entry in table.Effects)
            named.AddRange(Enumerable.Range(0, entry.Files).Select(index => $"sounds/effects/{entry.File(index)}"));

        // Equal in both directions: a file missing for an entry fails as much as a file without
        // one.
        Assert.Equal(named.Order(StringComparer.Ordinal), Resources.List<Recording>("sounds/"));
        Assert.All(named, path => Assert.InRange(Resources.Load<Recording>(path)!.Length, 0.1f, 150));
    }

    [Fact]
    public void MusicCrossesOverInTheTimeSetBeforeIt()
    {
        Sound.PlayMusic("Map");
        world.Step(2);
        Sound.CrossFade = 4;
        Sound.PlayMusic("Puzzle");
        // Asking for the music that already plays changes nothing, so Puzzle is listed once.
        Sound.PlayMusic("Puzzle");
        // Three of the four seconds of the crossing, so Map is still faintly there when it is
        // called back.
        world.Step(3);
        Sound.PlayMusic("Map");
        world.Step(5);
        Assert.Equal("Map", Sound.Music);
        // It had not yet faded away when it was called back, so it went on instead of starting anew.
        Assert.Equal(["Map", "Puzzle"], Sound.Played);
        // The five seconds since Map came back were longer than the crossing, so Puzzle is gone
        // and has to start anew.
        Sound.PlayMusic("Puzzle");
        Assert.Equal(["Map", "Puzzle", "Puzzle"], Sound.Played);
    }

    [Fact]
    public void EffectsKeepTheirGapTheirOrderAndTheirEnd()
    {
        Voice first = Sound.Play("CellFall");
        Assert.True(first.IsPlaying);
        // No time has passed since the first one, so this falls into the effect's gap and gives a
        // voice that doesn't play. After 0.1 s the next is allowed and takes the second file.
        Assert.False(Sound.Play("CellFall").IsPlaying);
        world.Step(0.1);
        Sound.Play("CellFall");
        // The step picks the file: 0 the first, 1 the second, and 20, beyond the last, stays at
        // the eighth.
        foreach (int step in new[] { 0, 1, 20 })
        {
            world.Step(0.1);
            Sound.SetStep("DestroyMatchOrOneElement", step);
            Sound.Play("DestroyMatchOrOneElement");
        }
        Assert.Equal(["CellFall", "CellFall_2", "DestroyMatchOrOneElement", "DestroyMatchOrOneElement_2", "DestroyMatchOrOneElement_8"], Sound.Played);
        Assert.False(first.IsPlaying);
    }

    [Fact]
    public void ALoopLivesAsLongAsItsObjectAndFadesWithIt()
    {
        SceneObject house = new("house"), mill = new("mill");
        Voice inHouse = Sound.Play("laboratory_building_tesla", loop: true, on: house);
        Voice inMill = Sound.Play("laboratory_building_tesla", loop: true, on: mill);
        int faded = 0;
        Sound.FadeOut(house, 0.5f, () => faded++);
        // Half of the fade: the voice still plays. The next 0.25 s end it and call back once,
        // while the same sound on the other object goes on.
        world.Step(0.25);
        Assert.True(inHouse.IsPlaying);
        world.Step(0.25);
        Assert.Equal((false, true, 1), (inHouse.IsPlaying, inMill.IsPlaying, faded));

        // A loop has no end of its own, so only the loss of its object can silence it.
        mill.Destroy();
        world.Step(10);
        world.Step(0);
        Assert.False(inMill.IsPlaying);
    }

    [Fact]
    public void MutedAndUnknownSoundsAreSilence()
    {
        List<string> told = [];
        Action<string, string, LogKind> note = (message, _, _) => told.Add(message);
        Log.Written += note;
        try
        {
            Assert.False(Sound.Play("no such sound").IsPlaying);
            Assert.False(Sound.Play("no such sound").IsPlaying);
            Assert.False(Sound.Play("").IsPlaying);
            Sound.PlayMusic("no such music");
        }
        finally
        {
            Log.Written -= note;
        }
        // An unknown name is told once however often it is asked for, and an empty one is silence
        // without a line.
        Assert.Equal(["There is no sound \"no such sound\".", "There is no sound \"no such music\"."], told);

        Sound.AreEffectsMuted = true;
        Assert.False(Sound.Play("click").IsPlaying);
        Assert.Empty(Sound.Played);
    }

    [Fact]
    public void ADamagedFileIsRefusedAtOnce()
    {
        byte[] wave = resources.Read("sounds/effects/click.wav"), vorbis = resources.Read("sounds/effects/antagonist.ogg");
        Assert.ThrowsAny<Exception>(() => Recording.Load(wave[..20]));
        Assert.ThrowsAny<Exception>(() => Recording.Load(vorbis[..40]));
        Assert.ThrowsAny<Exception>(() => Recording.Load([]));

        // One that is damaged behind its beginning, or breaks off, plays as far as it goes.
        byte[] spoilt = [.. vorbis];
        // The fixed seed spoils the third quarter with the same bytes in every run.
        new Random(1).NextBytes(spoilt.AsSpan(vorbis.Length / 2, vorbis.Length / 4));
        foreach (byte[] file in new[] { vorbis[..(vorbis.Length / 2)], spoilt })
        {
            using Recording.Reading reading = Recording.Load(file).Read(loop: false);
            int parts = 0;
            // An empty part marks the end. At least one part must come before it, as the beginning
            // of both files is whole.
            while (!reading.Next().IsEmpty)
                parts++;
            Assert.InRange(parts, 1, 50);
        }
    }
}
