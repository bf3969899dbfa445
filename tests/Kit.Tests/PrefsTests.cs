/*
 * Checks the key-value store Prefs against real files in a data folder that each test gets for
 * itself. Most tests save through one Prefs.Data and load a second one, so that they see what
 * reached the disk and not what is in memory. Others damage, lock or replace the store's file
 * directly and look at the value and the FileDamage that Load then reports. The last one starts
 * this test assembly as a second program, which saves without pause until it is killed.
 */
using System.Diagnostics;
using Quarrowfall.Engine.Hosting;
using Quarrowfall.Kit.Storage;

namespace Quarrowfall.Kit.Tests;

public sealed class PrefsTests : IDisposable
{
    private readonly DataFolder folder = new();

    /// <summary>
    /// The main file of the store "gamestate". The name has to match the one Prefs forms, since
    /// tests write broken bytes straight into it.
    /// </summary>
    private string StoreFile => Path.Combine(folder.Path, "prefs-gamestate.txt");

    public void Dispose() => folder.Dispose();

    /// <summary>
    /// Loads anew each time, so every call that changes the number makes one write and pushes the
    /// previous state into the fallback.
    /// </summary>
    private static void Save(int coins)
    {
        Prefs.Data store = Prefs.Load("gamestate");
        store.Set("coins", coins);
        store.Save();
    }

    /// <summary>
    /// Reads from disk at each use; null means that no saved state holds the key.
    /// </summary>
    private static int? Coins => Prefs.Load("gamestate").Get<int?>("coins", null);

    [Fact]
    public void OnlyChangesAreWritten()
    {
        Prefs.Data store = Prefs.Load("gamestate");
        store.Save();
        // Saving an untouched store creates no file.
        Assert.False(Prefs.Exists("gamestate"));

        store.Set("coins", 5);
        store.Set("lives", 3);
        store.Save();
        // Deleting a key doesn't count as a change worth writing: the next Save leaves 5 on disk.
        // The deletion goes along with the next write, which the new number of lives brings about.
        store.DeleteKey("coins");
        store.Save();
        Assert.Equal(5, Coins);
        store.Set("lives", 4);
        store.Save();
        Assert.Null(Coins);

        Prefs.Remove("gamestate");
        // Nothing may come back from an earlier saved state either.
        Assert.Empty(Prefs.Load("gamestate"));
    }

    [Fact]
    public void KindsAreExact()
    {
        Table table = new() { ["byte"] = (byte)3, ["double"] = 3.0, ["none"] = null };
        // With a default given, a value of another type yields the default: a byte 3 isn't read as
        // an int. Without one the same mismatch throws, while a missing key gives default(T).
        Assert.Equal(5, table.Get("byte", 5));
        Assert.Equal(3.0, table.Get("double", 7.0));
        Assert.Equal("", table.Get("none", ""));
        Assert.Equal(0, table.Get<int>("missing"));
        Assert.Throws<InvalidCastException>(() => table.Get<int>("byte"));
    }

    [Fact]
    public void ADamagedFileFallsBackAndIsKeptAside()
    {
        Save(1);
        Save(2);
        // Dropping the last byte is enough to make the file count as damaged. Load then falls back
        // to the state before the last write, which is 1.
        byte[] damaged = File.ReadAllBytes(StoreFile)[..^1];
        File.WriteAllBytes(StoreFile, damaged);

        Prefs.Data store = Prefs.Load("gamestate");
        Assert.Equal((1, FileDamage.Restored), (store.Get<int>("coins"), store.Damage));
        Assert.Equal(damaged, File.ReadAllBytes(StoreFile + ".damaged"));

        Save(3);
        Assert.Equal(3, Coins);

        // It may be the last that is left of a long game, and the next one that of a short one.
        File.WriteAllBytes(StoreFile, [1]);
        // Still 1: the damaged file has not taken the place of the good fallback when 3 was saved.
        // The copy set aside is the first damaged one too, and the single byte doesn't overwrite
        // it.
        Assert.Equal(1, Coins);
        Assert.Equal(damaged, File.ReadAllBytes(StoreFile + ".damaged"));
    }

    [Fact]
    public void AFileThatAnotherProgramHoldsIsWaitedForAndNeverCountsAsDamaged()
    {
        Save(1);
        Save(2);
        // FileShare.None keeps other openings out until the timer lets go after half a second, so
        // Load has to keep trying for at least that long. Giving up early would restore the older
        // 1.
        FileStream held = new(StoreFile, FileMode.Open, FileAccess.Read, FileShare.None);
        using Timer backupIsDone = new(_ => held.Dispose(), null, 500, Timeout.Infinite);
        Prefs.Data store = Prefs.Load("gamestate");
        Assert.Equal((2, FileDamage.None), (store.Get<int>("coins"), store.Damage));
        Assert.False(File.Exists(StoreFile + ".damaged"));
    }

    /// <summary>The town would else stand still for it, in each frame anew.</summary>
    [Fact]
    public void AStoreInTheCacheThatCantBeOpenedBeginsEmpty()
    {
        Prefs.Save("notifications", new() { ["pending"] = 1 }, temporary: true);
        using (new FileStream(Path.Combine(Device.CacheFolder, "prefs-notifications.txt"), FileMode.Open, FileAccess.Read, FileShare.None))
            Assert.Empty(Prefs.Load("notifications", temporary: true));
        // Once the file is free again, the store can be saved as usual.
        Assert.True(Prefs.Save("notifications", new() { ["pending"] = 2 }, temporary: true));
        Assert.Equal(2, Prefs.Load("notifications", temporary: true).Get<int>("pending"));
    }

    [Fact]
    public void WhatIsSetTogetherIsWrittenOnceAtTheEnd()
    {
        Prefs.Data store = Prefs.Load("gamestate");
        int writes = 0;
        // Saving fires before the data is written, so what a handler sets there still gets into
        // the same file. At that moment writes is 0, hence "save 1".
        store.Saving += () => store.Set("town", $"as it is at save {writes + 1}");
        store.Saved += () => writes++;
        void Set(int value)
        {
            store.Set("coins", value);
            store.Save();
        }
        store.SaveTogether(() =>
        {
            Set(1);
            // An inner group doesn't write at its own end; only the outermost one does, and with
            // the last value, 3.
            store.SaveTogether(() => Set(2));
            Set(3);
            // Three values have been set and saved by now, yet nothing is on disk.
            Assert.Equal((0, null), (writes, Coins));
        });
        Assert.Equal((1, 3, "as it is at save 1"), (writes, Coins, Prefs.Load("gamestate").Get("town", "")));

        // A change that fails in the middle leaves the store ready for the next one.
        Assert.Throws<InvalidOperationException>(() => store.SaveTogether(static () => throw new InvalidOperationException()));
        // Had the failed group stayed open, this save would be held back and writes would remain
        // 1.
        Set(4);
        Assert.Equal((2, 4), (writes, Coins));
    }

    [Fact]
    public void AStoreWithoutAnyWholeFileStartsEmptyAndSaysSo()
    {
        // The bytes decode without error, but to a list where a table is needed. With no earlier
        // state to fall back on, that counts as Lost.
        File.WriteAllBytes(StoreFile, BinMsg.Encode(new List<object?> { "no table" }));
        Assert.Equal(FileDamage.Lost, Prefs.Load("gamestate").Damage);
        Assert.Empty(Prefs.Load("gamestate"));
    }

    /// <summary>
    /// Separators and dots could lead out of the snapshot folder, and an empty name names no file.
    /// The backslash is refused on every system, also where it is an ordinary character in file
    /// names.
    /// </summary>
    [Theory]
    [InlineData("../gamestate")]
    [InlineData("a/b")]
    [InlineData("a\\b")]
    [InlineData("..")]
    [InlineData("")]
    public void NamesStayInTheirFolder(string name) => Assert.Throws<ArgumentException>(() => Snapshots.Save(name, []));

    [Fact]
    public void ASnapshotBringsAStateBack()
    {
        Save(1);
        Snapshots.Save("rich", Prefs.Load("gamestate").Values);
        Save(2);
        // The store is at 2 when the snapshot puts it back to 1. Restoring an unknown name returns
        // false.
        Assert.Equal(["rich"], Snapshots.Names);
        Assert.True(Snapshots.Restore("rich", "gamestate"));
        Assert.Equal(1, Coins);
        Assert.False(Snapshots.Restore("poor", "gamestate"));
    }

    [Fact]
    public void KillingTheGameWhileItSavesLosesNothing()
    {
        // The seed fixes how many saves are awaited and the pauses; where exactly the kill lands
        // still depends on the machine.
        Random random = new(3);
        int told = 0;
        for (int round = 0; round < 12; round++)
        {
            using Process saving = Process.Start(new ProcessStartInfo("dotnet", [typeof(SavingProcess).Assembly.Location, SavingProcess.Word, folder.Path])
            {
                RedirectStandardOutput = true,

                // Who is killed would leave his pipes for debuggers among the temporary files.
                Environment = { ["DOTNET_EnableDiagnostics"] = "0" },
            })!;
            // Waits for 20 to 39 reported saves, so that the kill comes in the midst of steady
            // writing.
            for (int saves = 20 + random.Next(20); saves > 0; saves--)
                told = int.Parse(saving.StandardOutput.ReadLine()!);
            Thread.Sleep(random.Next(3));
            saving.Kill();
            // Reads what was still in the pipe when the process died; otherwise told would lag
            // behind the saves already reported.
            while (saving.StandardOutput.ReadLine() is { Length: > 0 } line && int.TryParse(line, out int number))
                told = number;
            saving.WaitForExit();

            Prefs.Data store = Prefs.Load("gamestate");
            // The process reports a number after saving it. Killed between the two, it leaves a
            // state one ahead of the last report; anything lower would be a lost save.
            Assert.InRange(store.Get<int>("number"), told, told + 1);
            // All 20,000 copies must agree with the number, which shows that the file holds one
            // state and not a mixture of two.
            Assert.All(store.Get<List<object?>>("copies")!, copy => Assert.Equal(store["number"], copy));
            Assert.Equal(FileDamage.None, store.Damage);
        }
    }
}
