using Quarrowfall.Engine.Hosting;
using Quarrowfall.Engine.Logging;

namespace Quarrowfall.Engine.Tests.Hosting;

public sealed class LogFileTests : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("quarrowfall-test-").FullName;

    public LogFileTests()
    {
        // What was said before there was any folder is written into the first one's file; the next begins with nothing.
        Device.UseDataFolder(folder);
        Device.UseDataFolder(folder);
    }

    public void Dispose()
    {
        Log.IsOn = true;
        Directory.Delete(folder, recursive: true);
    }

    private List<string> Read(string name = "debug_log.errFile")
    {
        using BinaryReader file = new(File.OpenRead(Path.Combine(folder, name)));
        List<string> entries = [];
        while (file.BaseStream.Position < file.BaseStream.Length)
            entries.Add(file.ReadString());
        Assert.Contains($", {Device.Model}, ", entries[0]);
        return entries[1..];
    }

    [Fact]
    public void WarningsAndErrorsAreKeptWhateverIsShown()
    {
        Log.IsOn = false;
        Log.Info("all is well");
        Log.Warning("Нет облака");
        Log.Exception(new InvalidOperationException("no house", new FileNotFoundException("no wood")), "Town/House");
        List<string> entries = Read();
        Assert.Equal(2, entries.Count);
        Assert.Contains(", Warning:\nНет облака\nTrace:\n====", entries[0]);
        Assert.Contains(", Exception:\nTown/House: InvalidOperationException: no house\n", entries[1]);
        Assert.Contains("no wood", entries[1]);
    }

    /// <summary>Whoever closes the terminal from which he has started the game closes the game, too, and that may have something to say while it saves.</summary>
    [Fact]
    public void NothingBreaksWhenTheTerminalHasGone()
    {
        TextWriter terminal = Console.Error;
        Console.SetError(new ClosedTerminal());
        try
        {
            Log.Warning("no server");
        }
        finally
        {
            Console.SetError(terminal);
        }
        Assert.Contains("no server", Assert.Single(Read()));
    }

    [Fact]
    public void TheRunsBeforeStayBesideAndTheOldestGo()
    {
        for (int run = 1; run <= 6; run++)
        {
            Device.UseDataFolder(folder);
            Log.Warning($"run {run}");
            Log.Warning("again");
        }
        Assert.Equal(4, Directory.GetFiles(folder, "*.errFile").Length);
        Assert.Contains("run 6", Read()[0]);
        Assert.Contains("run 5", Read("debug_log.1.errFile")[0]);
        Assert.Contains("run 3", Read("debug_log.3.errFile")[0]);
    }

    /// <summary>A folder of the file's name stands for a full disk: nothing can be written, but other files can be moved.</summary>
    [Fact]
    public void WhatCantBeWrittenPushesNoEarlierRunOut()
    {
        string earlier = Path.Combine(folder, "debug_log.1.errFile");
        Directory.CreateDirectory(LogFile.Path);
        File.WriteAllText(earlier, "the run before");
        for (int i = 0; i < 5; i++)
            Log.Warning("the disk is full");
        Assert.Equal("the run before", File.ReadAllText(earlier));
    }

    [Fact]
    public void AnErrorInEveryFrameDoesntFillTheDisk()
    {
        string trace = new('x', 100_000);
        for (int frame = 0; frame < 30; frame++)
            Log.Warning(trace);
        Assert.InRange(new FileInfo(LogFile.Path).Length, 1_000_000, 1_200_000);
    }

    [Fact]
    public void KeysAndTheHomeFolderStandInNoLog()
    {
        string home = Environment.GetFolderPath(Environment.SpecialFolder.UserProfile);
        PrivateWords.Add("se/cret+1");
        Log.Warning($"{Path.Combine(home, "saves", "a.bin")} wasn't sent to https://town.example/save?key={Uri.EscapeDataString("se/cret+1")} with se/cret+1");
        string entry = Assert.Single(Read());
        Assert.Contains(Path.Combine("~", "saves", "a.bin") + " wasn't sent to https://town.example/save?key=*** with ***", entry);
    }

    private sealed class ClosedTerminal : StringWriter
    {
        public override void WriteLine(string? value) => throw new IOException("Input/output error");
    }
}
