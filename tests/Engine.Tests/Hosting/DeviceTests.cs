/*
 * Checks how preferences, the device's id and the folder lock behave when files are damaged,
 * locked, read-only or on a full disk. Each test has its own temporary folder, which the
 * constructor makes the data folder and Dispose deletes. Restart makes the static Preferences read
 * from the disk again, and AsAReader runs a step as a user who can't write in the folder. Both are
 * needed in order: a test first writes as itself, then takes rights away, then looks at what is
 * left.
 */
using System.Diagnostics;
using System.Runtime.InteropServices;
using System.Runtime.Versioning;
using Quarrowfall.Engine.Hosting;

namespace Quarrowfall.Engine.Tests.Hosting;

public sealed class DeviceTests : IDisposable
{
    /// <summary>
    /// Together 0555 in octal: everybody may list and enter the folder, nobody may change it.
    /// </summary>
    private const UnixFileMode EverybodyReads = UnixFileMode.UserRead | UnixFileMode.GroupRead | UnixFileMode.OtherRead,
        EverybodyEnters = UnixFileMode.UserExecute | UnixFileMode.GroupExecute | UnixFileMode.OtherExecute;

    /// <summary>Names the place of temporary files.</summary>
    private const string TemporaryFolder = "TMPDIR";

    private readonly string folder = Directory.CreateTempSubdirectory("quarrowfall-test-").FullName;

    public DeviceTests() => Device.UseDataFolder(folder);

    public void Dispose() => Directory.Delete(folder, recursive: true);

    /// <summary>Another start of the program, as far as the data are concerned.</summary>
    private void Restart()
    {
        Device.UseDataFolder(Path.Combine(folder, "other"));
        // Asked only for its effect: the lookup happens while the other folder is set, so
        // Preferences turns to that one and must read this folder's file again afterwards.
        _ = Preferences.Has("");
        Device.UseDataFolder(folder);
    }

    [Fact]
    public void PreferencesAndTheDevicesIdOutliveTheProgram()
    {
        string id = Device.Id;
        Preferences.Set("count", 7);
        Preferences.Set("name", "Зоя \"☀\"");
        Preferences.Set("gone", 1);
        Preferences.Delete("gone");
        Restart();
        // A deleted entry gives the default that is passed in, here 5.
        Assert.Equal((id, 7, "Зоя \"☀\"", 5), (Device.Id, Preferences.GetInt("count"), Preferences.GetText("name"), Preferences.GetInt("gone", 5)));
        // A text asked for as a number gives 0 and no exception.
        Assert.Equal(0, Preferences.GetInt("name"));
    }

    /// <summary>Each bit of the file, one after the other.</summary>
    [Fact]
    public void OneWrongBitInThePreferencesChangesNothing()
    {
        (string id, string secret) = (Device.Id, Device.Secret);
        Preferences.Set("count", 7);
        // A second write, so that the older file beside the new one already holds the count. Only
        // what both files hold can be expected back below.
        Preferences.Set("later", 1);
        string file = Path.Combine(folder, "preferences.json");
        byte[] whole = File.ReadAllBytes(file), before = File.ReadAllBytes(file + ".old");
        for (int bit = 0; bit < whole.Length * 8; bit++)
        {
            byte[] damaged = [.. whole];
            damaged[bit / 8] ^= (byte)(1 << bit % 8);
            File.WriteAllBytes(file, damaged);
            // The older file is put back too, since reading a damaged one may change it; every
            // round has to start from the same pair.
            File.WriteAllBytes(file + ".old", before);
            Restart();
            Assert.Equal((id, secret, 7), (Device.Id, Device.Secret, Preferences.GetInt("count")));
        }
    }

    [Fact]
    public void PreferencesWithoutAnyWholeFileBeginAnewAndTakeTheIdAndTheSecretBack()
    {
        (string id, string secret) = (Device.Id, Device.Secret);
        // JSON that breaks off in the middle, and no older file to fall back on.
        File.WriteAllText(Path.Combine(folder, "preferences.json"), "{\"count");
        File.Delete(Path.Combine(folder, "preferences.json.old"));
        Restart();
        Device.RestoreId(id);
        Preferences.Set("count", 8);
        Restart();
        // An id that is already there stays, so this call must change nothing.
        Device.RestoreId("another");
        Assert.Equal((id, secret, 8), (Device.Id, Device.Secret, Preferences.GetInt("count")));
    }

    [Fact]
    public void OneGameAtATimeHasTheFolder()
    {
        // The second lock is tried while the first is held. Both are released at the end of this
        // block, so the next one is free to take the folder.
        using (FolderLock first = new(folder), second = new(folder))
            Assert.Equal((false, true), (first.IsTaken, second.IsTaken));
        using FolderLock next = new(folder);
        Assert.False(next.IsTaken);
    }

    [Fact]
    public void AVirusScannerThatReadsTheLockIsNoOtherGame()
    {
        // Leaves the file of the lock behind for the scanner to open.
        new FolderLock(folder).Dispose();
        FileStream scanner = new(Path.Combine(folder, "running"), FileMode.Open, FileAccess.Read, FileShare.None);
        // Releases the file from another thread while the constructor below is still waiting with
        // its patience.
        Task.Delay(200).ContinueWith(_ => scanner.Dispose(), TaskScheduler.Default);
        using FolderLock game = new(folder, patience: 60);
        Assert.False(game.IsTaken);
    }

    [Fact]
    public void AnotherUserOfTheMachineCantPlayInTheSameFolderAtOnce()
    {
        if (!OperatingSystem.IsLinux())
            return;
        FolderLock first = new(folder);
        // With the file itself read-only, the other user has to notice and hold the lock without
        // opening it for writing.
        File.SetUnixFileMode(Path.Combine(folder, "running"), EverybodyReads);
        AsAReader(() =>
        {
            using (FolderLock second = new(folder))
                Assert.True(second.IsTaken);
            // Once the first is gone, a reader gets the lock, and that lock too keeps out the next
            // one.
            first.Dispose();
            using FolderLock next = new(folder), afterIt = new(folder);
            Assert.Equal((false, true), (next.IsTaken, afterIt.IsTaken));
        });
    }

    [Fact]
    public void ADiskThatTakesNothingIsNoOtherGame()
    {
        if (!OperatingSystem.IsLinux())
            return;

        // As on such a disk, nobody may write to the file of a program that runs, and everybody may read it.
        string running = Path.Combine(folder, "running");
        // Linux refuses to open the file of a running program for writing. The shell waits for
        // input that is never sent, so it still runs while the locks are tried.
        File.Copy("/bin/sh", running);
        using Process program = Process.Start(new ProcessStartInfo(running) { RedirectStandardInput = true })!;
        using FolderLock first = new(folder), second = new(folder);
        Assert.Equal((false, true), (first.IsTaken, second.IsTaken));
    }

    /// <summary>The game was once started as another user, or the folder lies on a stick that takes nothing.</summary>
    [Fact]
    public void WhoeverMayNotWriteGoesOnWithACopyOfWhatHeHas()
    {
        if (!OperatingSystem.IsLinux())
            return;
        Preferences.Set("count", 7);
        string unreadable = Path.Combine(folder, "other.txt");
        File.WriteAllText(unreadable, "");
        // Nobody may read this file, so copying the folder has to get past it.
        File.SetUnixFileMode(unreadable, UnixFileMode.None);
        AsAReader(() =>
        {
            Device.UseDataFolder(folder);
            Assert.Equal(7, Preferences.GetInt("count"));
            Preferences.Set("count", 8);
            // The older file shows that the write went to the copy, beside the preferences already
            // there.
            Assert.True(File.Exists(Path.Combine(Device.DataFolder, "preferences.json.old")));
        });
        // The data folder is still the copy here, so it has to go before Restart sets the other
        // one; the 7 that follows shows that the original was left as it was.
        Directory.Delete(Device.DataFolder, recursive: true);
        Restart();
        Assert.Equal(7, Preferences.GetInt("count"));
    }

    [Fact]
    public void WithoutRoomForACopyHisOwnFolderServesAndTakesProgressAsSoonAsItCan()
    {
        if (!OperatingSystem.IsLinux())
            return;
        Preferences.Set("count", 7);
        Restart();
        string? temporary = Environment.GetEnvironmentVariable(TemporaryFolder);
        TextWriter console = Console.Error;
        using StringWriter told = new();
        Console.SetError(told);
        // Temporary files would now go into the very folder that can't be written, so no copy can
        // be made.
        Environment.SetEnvironmentVariable(TemporaryFolder, folder);
        try
        {
            AsAReader(() =>
            {
                Device.UseDataFolder(folder);
                Assert.Equal((folder, true, 7), (Device.DataFolder, SafeFile.ReadAhead(folder), Preferences.GetInt("count")));
                Assert.DoesNotContain("\n\n", told.ToString());
                Preferences.Set("count", 8);
                SafeFile.Delete(Path.Combine(folder, "preferences.json"));
                Assert.Contains("denied.\n\n", told.ToString());
            });
        }
        finally
        {
            // The variable and the error stream belong to the whole process and would reach other
            // tests.
            Environment.SetEnvironmentVariable(TemporaryFolder, temporary);
            Console.SetError(console);
        }
        // The reader's 8 never reached the disk. A Set that passed over a value already in memory
        // would leave the 7 there.
        Preferences.Set("count", 8);
        Restart();
        Assert.Equal(8, Preferences.GetInt("count"));
    }

    [Fact]
    public void AFolderThatCantBeWrittenIsReplacedForThisTime()
    {
        // A file stands where a folder is needed, so creating the folder fails for every user,
        // also for the superuser.
        string blocked = Path.Combine(folder, "file");
        File.WriteAllText(blocked, "");
        Device.UseDataFolder(Path.Combine(blocked, "data"));
        Preferences.Set("count", 1);
        Assert.True(File.Exists(Path.Combine(Device.DataFolder, "preferences.json")));
        Assert.False(SafeFile.Write(Path.Combine(blocked, "save"), [1]));
        // The replacement lies outside the test's folder, so Dispose wouldn't delete it.
        Directory.Delete(Device.DataFolder, recursive: true);
    }

    [Fact]
    public void AFullDiskKeepsTheOldFileAndNothingOfTheNewOne()
    {
        string file = Path.Combine(folder, "save");
        Assert.True(SafeFile.Write(file, [1]));
        SafeFile.Changed += Refuse;
        Assert.False(SafeFile.Write(file, [2]));
        SafeFile.Changed -= Refuse;
        // The old byte is still there, and a single match for the pattern shows that no
        // half-written file was left beside it.
        Assert.Equal((1, 1), (File.ReadAllBytes(file)[0], Directory.GetFiles(folder, "save*").Length));

        static void Refuse(string path) => throw new IOException("No space left on device");
    }

    [Theory]
    [InlineData("https://example.org/page?a=b", true)]
    [InlineData("mailto:help@example.org?subject=Town", true)]
    [InlineData("file:///etc/passwd", false)]
    [InlineData("javascript:alert(1)", false)]
    [InlineData("/usr/bin/true", false)]
    [InlineData("calc.exe", false)]
    public void OnlyPagesAndMailsAreOpened(string address, bool opens) => Assert.Equal(opens, Browser.Open(address));

    /// <summary>The superuser may write everywhere, so he becomes somebody else for as long as it takes. Whoever isn't may not write in his own folder meanwhile.</summary>
    [UnsupportedOSPlatform("windows")]
    private void AsAReader(Action act)
    {
        const uint nobody = 65534;
        File.SetUnixFileMode(folder, EverybodyReads | EverybodyEnters);
        // The identity belongs to the thread, so the action has to do its file work on this one.
        // Without the superuser's rights the call changes nothing and reports no error; the mode
        // set above then does the work alone.
        uint self = ActAs(nobody);
        try
        {
            act();
        }
        finally
        {
            // The identity comes back before the mode, because only the owner or the superuser may
            // change it. Dispose needs the write permission to empty the folder.
            ActAs(self);
            File.SetUnixFileMode(folder, EverybodyReads | EverybodyEnters | UnixFileMode.UserWrite);
        }
    }

    /// <summary>Changes who this thread is for the file system, and answers who it was.</summary>
    [DllImport("libc", EntryPoint = "setfsuid")]
    private static extern uint ActAs(uint user);
}
