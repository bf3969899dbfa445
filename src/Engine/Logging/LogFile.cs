using System.Text;
using Quarrowfall.Engine.Hosting;

namespace Quarrowfall.Engine.Logging;

/// <summary>
/// The warnings and errors of this run, for whoever repairs the game: one text with its length before it for each, in the data folder.
/// The first one says which game it was, and on what. The runs before it stay beside it, the last one as "debug_log.1.errFile".
/// </summary>
public static class LogFile
{
    private const string Name = "debug_log", Extension = ".errFile";
    private const int EarlierRuns = 3;

    /// <summary>An error that comes back in every frame must not fill the player's disk.</summary>
    private const int LargestSize = 1 << 20;

    private static readonly string End = $"\n{new string('=', 82)}\n\n\n";
    private static readonly Lock Gate = new();

    /// <summary>What was said before there was a folder.</summary>
    private static readonly List<string> Early = [];

    private static long size;

    /// <summary>The logs of earlier runs have moved on for this one's, whether it can be written or not.</summary>
    private static bool hasMadeRoom;

    /// <summary>Where the file lies, or will lie after the first warning; empty until the data folder is known.</summary>
    public static string Path { get; private set; } = "";

    /// <summary>Begins a run's file in a folder. An earlier one stays as it is until there is something to write.</summary>
    internal static void Open(string folder)
    {
        lock (Gate)
        {
            Path = System.IO.Path.Combine(folder, Name + Extension);
            size = 0;
            hasMadeRoom = false;
            foreach (string entry in Early)
                Write(entry);
            Early.Clear();
        }
    }

    /// <summary>What this run has written so far.</summary>
    public static IReadOnlyList<string> Entries()
    {
        List<string> entries = [];
        lock (Gate)
        {
            if (size == 0 || !File.Exists(Path))
                return entries;
            using BinaryReader reader = new(File.OpenRead(Path), Encoding.UTF8);
            while (reader.BaseStream.Position < reader.BaseStream.Length)
                entries.Add(reader.ReadString()[..^End.Length]);
        }
        return entries;
    }

    internal static void Add(string message, string trace, LogKind kind)
    {
        string entry = EntryOf(message, trace, kind);
        lock (Gate)
            if (Path != "")
                Write(entry);
            else if (Early.Count < 100)
                Early.Add(entry);
    }

    private static string EntryOf(string message, string trace, LogKind kind) => $"{DateTime.Now}, {kind}:\n{message}\nTrace:{trace}{End}";

    private static void Write(string entry)
    {
        if (size >= LargestSize)
            return;
        try
        {
            if (!hasMadeRoom)
            {
                hasMadeRoom = true;
                KeepEarlierRuns();
            }
            using FileStream file = new(Path, size == 0 ? FileMode.Create : FileMode.Append);
            using BinaryWriter writer = new(file, Encoding.UTF8);
            if (size == 0)
                writer.Write(EntryOf(Device.Description, "", LogKind.Log));
            writer.Write(entry);
            writer.Flush();
            size = file.Length;
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            // Nobody is left to tell: the disk is full, or the folder has gone.
        }
    }

    private static void KeepEarlierRuns()
    {
        // A run on a full disk may have left nothing but the file's name.
        if (!File.Exists(Path) || new FileInfo(Path).Length == 0)
            return;
        for (int run = EarlierRuns; run > 0; run--)
        {
            string from = run == 1 ? Path : Earlier(run - 1);
            if (File.Exists(from))
                File.Move(from, Earlier(run), overwrite: true);
        }
    }

    private static string Earlier(int run) => System.IO.Path.Combine(System.IO.Path.GetDirectoryName(Path)!, $"{Name}.{run}{Extension}");
}
