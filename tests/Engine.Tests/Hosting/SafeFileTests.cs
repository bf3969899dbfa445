using System.Diagnostics;
using Quarrowfall.Engine.Hosting;

namespace Quarrowfall.Engine.Tests.Hosting;

/// <summary>What lasts on disks that are full, held by others, or gone.</summary>
public sealed class SafeFileTests : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("quarrowfall-test-").FullName;
    private readonly TextWriter console = Console.Error;
    private readonly StringWriter told = new();

    /// <summary>Whether the disk refuses what is written at the moment.</summary>
    private Func<bool> isRefused = static () => false;

    public SafeFileTests()
    {
        Device.UseDataFolder(folder);
        Console.SetError(told);
        SafeFile.Changed += Refuse;
    }

    private string Save => Path.Combine(folder, "prefs-gamestate.txt");

    /// <summary>Only the player's message has an empty line, the log has none.</summary>
    private int TimesTold => told.ToString().Split("No space left on device\n\n").Length - 1;

    public void Dispose()
    {
        SafeFile.Changed -= Refuse;
        Console.SetError(console);
        Directory.Delete(folder, recursive: true);
    }

    private void Refuse(string path)
    {
        if (isRefused())
            throw new IOException("No space left on device");
    }

    private static int? Read(string path) => SafeFile.Read(path, static content => content, out _)?[0];

    /// <summary>Also where a sudden end has left only the older copy.</summary>
    [Theory]
    [InlineData("")]
    [InlineData(".old")]
    public void AFolderThatGoesAwayAfterTheStartTakesNoProgressAlong(string ending)
    {
        SafeFile.Write(Save, [1]);
        File.Move(Save, Save + ending);
        Assert.True(SafeFile.ReadAhead(folder));
        Directory.Delete(folder, recursive: true);
        Assert.Equal((true, 1), (SafeFile.Exists(Save), Read(Save)));

        // An empty one has come in its place.
        Directory.CreateDirectory(folder);
        Assert.Equal(1, Read(Save));

        SafeFile.Write(Save, [2]);
        Assert.Equal(2, Read(Save));
        SafeFile.Delete(Save);
        Assert.Equal((false, null), (SafeFile.Exists(Save), Read(Save)));
    }

    /// <summary>Whoever plays from a stick may keep films on it, too large to be read or open in another program.</summary>
    [Fact]
    public void WhatOthersKeepInTheFolderDoesntHoldTheGameUp()
    {
        using FileStream film = new(Path.Combine(folder, "film.mkv"), FileMode.Create, FileAccess.ReadWrite, FileShare.None);
        Assert.True(SafeFile.ReadAhead(folder));
    }

    [Fact]
    public void PicturesThatCanBePaintedAnewMakeRoomForProgress()
    {
        string picture = Path.Combine(Device.CacheFolder, "pictures", "picture");
        Directory.CreateDirectory(Path.GetDirectoryName(picture)!);
        File.WriteAllBytes(picture, [1]);
        isRefused = () => File.Exists(picture);
        Assert.Equal((true, 1, 0), (SafeFile.Write(Save, [1]), Read(Save), TimesTold));
    }

    /// <summary>Only Windows refuses to move a file that somebody has open.</summary>
    [Fact]
    public void AVirusScannerMayLookIntoEachNewFile()
    {
        SafeFile.Write(Save, [1]);
        SafeFile.Changed += LookInto;
        bool isWritten = SafeFile.Write(Save, [2]);
        SafeFile.Changed -= LookInto;
        Assert.Equal((true, 2, 1), (isWritten, Read(Save), Read(Save + ".old")));

        static void LookInto(string path)
        {
            if (!File.Exists(path + ".new"))
                return;
            FileStream scanner = new(path + ".new", FileMode.Open, FileAccess.Read, FileShare.ReadWrite);
            Task.Delay(200).ContinueWith(_ => scanner.Dispose(), TaskScheduler.Default);
        }
    }

    [Fact]
    public void ThePlayerHearsOfEachTimeThatHisProgressCantBeSaved()
    {
        // Another test may have told him of a full disk already. What was saved since then is news again.
        SafeFile.Write(Save, [0]);

        // A virus scanner is soon done.
        Stopwatch watch = Stopwatch.StartNew();
        isRefused = () => watch.ElapsedMilliseconds < 400;
        Assert.Equal((true, 0), (SafeFile.Write(Save, [1]), TimesTold));

        foreach (int times in (ReadOnlySpan<int>)[1, 2])
        {
            isRefused = static () => true;
            Assert.Equal((false, times), (SafeFile.Write(Save, [2]), TimesTold));

            // He isn't told again of what he knows, and the game doesn't stand still for it either.
            int tries = 0;
            isRefused = () => ++tries > 0;
            Assert.Equal((false, times, 1), (SafeFile.Write(Save, [2]), TimesTold, tries));

            isRefused = static () => false;
            Assert.True(SafeFile.Write(Save, [3]));
        }
    }
}
