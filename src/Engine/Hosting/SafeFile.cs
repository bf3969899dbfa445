using System.Diagnostics;
using System.Runtime.InteropServices;
using Quarrowfall.Engine.Graphics.Pictures;
using Quarrowfall.Engine.Text;

namespace Quarrowfall.Engine.Hosting;

/// <summary>
/// Files that must survive: whatever happens while one is written, afterwards there is either the old content or the new.
/// The content before it stays beside it, as "name.old".
/// </summary>
public static partial class SafeFile
{
    /// <summary>The number of an error on Windows: another program has the file open.</summary>
    private const int SharingViolation = unchecked((int)0x80070020);

    /// <summary>How long a write is tried anew before the player hears of it. The game stands still meanwhile.</summary>
    private static readonly TimeSpan Moment = TimeSpan.FromSeconds(1);

    /// <summary>What the files held when the game started, until they are written or removed.</summary>
    private static readonly Dictionary<string, byte[]> Beginnings = [];

    /// <summary>What was written since the player last heard that something can't be; null as long as he has heard of nothing.</summary>
    private static HashSet<string>? writtenSince;

    /// <summary>How long a file is tried that another program holds: backups and virus scanners need some seconds.</summary>
    internal static TimeSpan Patience { get; set; } = TimeSpan.FromSeconds(8);

    /// <summary>A file was begun, filled, put in its place or removed. A test ends the program at each of these moments.</summary>
    internal static event Action<string>? Changed;

    /// <summary>
    /// False when the disk is full or the folder can't be written; the player hears of it, and the game goes on. Pictures that were only kept
    /// for a faster start make room first.
    /// </summary>
    public static bool Write(string path, ReadOnlySpan<byte> content)
    {
        Stopwatch tried = Stopwatch.StartNew();
        Exception? error = TryWrite(path, content);
        bool isNews = error is not null && IsNews(path);
        for (; error is not null && isNews && tried.Elapsed < Moment; error = TryWrite(path, content))
            Thread.Sleep(50);
        if (error is IOException { HResult: not SharingViolation } && PictureCache.MakeRoom())
            error = TryWrite(path, content);
        if (error is null)
        {
            writtenSince?.Add(path);
            return true;
        }
        Log.Warning($"{path} can't be written: {error.Message}");
        if (isNews)
        {
            writtenSince = [];
            SystemMessage.Show(Localization.Translate("save_failed"), $"{error.Message}\n\n{Localization.Translate("save_failed_text")}");
        }
        return false;
    }

    /// <summary>On a full disk one file after the other fails. Whoever has heard of the first isn't told of the others, nor made to wait for them.</summary>
    private static bool IsNews(string path) => !CanBeMadeAnew(path) && (writtenSince is null || writtenSince.Contains(path));

    /// <summary>What has kept it from being written, or null.</summary>
    private static Exception? TryWrite(string path, ReadOnlySpan<byte> content)
    {
        string unfinished = path + ".new";
        try
        {
            Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(path))!);
            using (FileStream file = new(unfinished, FileMode.Create, FileAccess.Write))
            {
                Changed?.Invoke(path);
                file.Write(content);
                file.Flush(flushToDisk: true);
            }
            Changed?.Invoke(path);
            if (OperatingSystem.IsWindows())
                MoveOnWindows(unfinished, path);
            else if (File.Exists(path))
                File.Replace(unfinished, path, Old(path));
            else
                File.Move(unfinished, path);
            FlushFolderOf(path);
            Forget(path);
            Changed?.Invoke(path);
            return null;
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            // On a full disk it would take the room that others need.
            TryDelete(unfinished);
            return error;
        }
    }

    /// <summary>
    /// Replacing takes Windows two steps, and an end between them would leave only the older content: so it is copied, and the new file moved over it.
    /// That can't be done while a virus scanner looks into the new file, and one written anew would be looked into again.
    /// </summary>
    private static void MoveOnWindows(string unfinished, string path)
    {
        try
        {
            // A backup may have brought them back read-only.
            foreach (FileInfo file in (ReadOnlySpan<FileInfo>)[new(path), new(Old(path))])
                if (file is { Exists: true, IsReadOnly: true })
                    file.IsReadOnly = false;
            if (File.Exists(path))
                File.Copy(path, Old(path), overwrite: true);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            // What was there before must not keep the new content from the disk.
            Log.Warning($"{Old(path)} can't be written: {error.Message}");
        }
        for (Stopwatch tried = Stopwatch.StartNew(); ; Thread.Sleep(20))
            try
            {
                File.Move(unfinished, path, overwrite: true);
                return;
            }
            catch (Exception error) when (error is IOException or UnauthorizedAccessException && tried.Elapsed < Moment)
            {
            }
    }

    /// <summary>Whether the file is gone now.</summary>
    private static bool TryDelete(string file)
    {
        try
        {
            // The whole folder may have gone.
            if (File.Exists(file))
                File.Delete(file);
            return true;
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"{file} stays: {error.Message}");
            return false;
        }
    }

    public static bool Exists(string path) => File.Exists(path) || File.Exists(Old(path)) || Beginnings.ContainsKey(path) || Beginnings.ContainsKey(Old(path));

    /// <summary>Where nothing can be written the file stays.</summary>
    public static void Delete(string path)
    {
        Forget(path);

        // The older one first: it must not take the place of the newer one if the program ends in between.
        foreach (string file in (ReadOnlySpan<string>)[Old(path), path])
        {
            if (!TryDelete(file))
                return;
            Changed?.Invoke(path);
        }
    }

    /// <summary>
    /// Reads the newest content that is whole. A damaged file is kept as "name.damaged" for whoever can repair it.
    /// Throws a <see cref="FileHeldException"/> for one that can't be opened: it may be whole, so nothing may take its place. Only what can be
    /// made anew then counts as damaged.
    /// </summary>
    public static T? Read<T>(string path, Func<byte[], T?> decode, out FileDamage damage) where T : class
    {
        damage = FileDamage.None;
        T? content = TryRead(path, decode);
        if (content is not null || !Exists(path))
            return content;

        KeepDamaged(path);
        content = TryRead(Old(path), decode);
        damage = content is null ? FileDamage.Lost : FileDamage.Restored;
        Log.Warning($"{path} is damaged; {(content is null ? "nothing older is there" : "the one before it is used")}.");
        return content;
    }

    /// <summary>The name, or the first one with a number that isn't taken: what was kept before stays.</summary>
    public static string FreeName(string name, Func<string, bool> isTaken)
    {
        string free = name;
        for (int number = 2; isTaken(free); number++)
            free = $"{name}_{number}";
        return free;
    }

    /// <summary>
    /// Reads what the game keeps in a folder when it starts, and waits for whoever holds it; false when it stays so. The folder may lie on a stick
    /// that is pulled out before a file is needed: <see cref="Read"/> then goes on with this, and doesn't take its owner for a new player.
    /// </summary>
    public static bool ReadAhead(string folder)
    {
        try
        {
            return Directory.EnumerateFiles(folder).Where(IsOurs).All(TryReadAhead);
        }
        catch (DirectoryNotFoundException)
        {
            // Nobody has played here, and nothing can be written yet.
            return true;
        }
        catch (UnauthorizedAccessException error)
        {
            Log.Warning(error.Message);
            return false;
        }
    }

    /// <summary>Copies what the game keeps in a folder, as far as it can be read. False when there is no room for it.</summary>
    internal static bool TryCopyAll(string folder, string into)
    {
        if (!Directory.Exists(folder))
            return true;
        EnumerationOptions withSubfolders = new() { RecurseSubdirectories = true, MaxRecursionDepth = 1, IgnoreInaccessible = true };
        foreach (string file in Directory.EnumerateFiles(folder, "*", withSubfolders).Where(IsOurs))
            try
            {
                if (TryWrite(Path.Combine(into, Path.GetRelativePath(folder, file)), File.ReadAllBytes(file)) is not null)
                    return false;
            }
            catch (Exception error) when (error is IOException or UnauthorizedAccessException)
            {
                Log.Warning($"{file} stays behind: {error.Message}");
            }
        return true;
    }

    /// <summary>Beside the game's files there may be films on the stick, too large for the memory or open in another program.</summary>
    private static bool IsOurs(string path) => Path.GetExtension(path) is ".txt" or ".json" or ".old";

    private static bool TryReadAhead(string path)
    {
        try
        {
            Beginnings[path] = ReadWhenFree(path);
            return true;
        }
        catch (FileHeldException error)
        {
            Log.Warning(error.Message);
            return false;
        }
    }

    private static T? TryRead<T>(string path, Func<byte[], T?> decode) where T : class
    {
        if (!File.Exists(path))
            return Beginnings.TryGetValue(path, out byte[]? content) ? decode(content) : null;
        try
        {
            return decode(ReadWhenFree(path));
        }
        catch (FileHeldException error) when (CanBeMadeAnew(path))
        {
            Log.Warning(error.Message);
            return null;
        }
    }

    private static byte[] ReadWhenFree(string path)
    {
        for (Stopwatch waited = Stopwatch.StartNew(); ; Thread.Sleep(50))
            try
            {
                return File.ReadAllBytes(path);
            }
            catch (Exception error) when (error is IOException or UnauthorizedAccessException)
            {
                if (waited.Elapsed > (CanBeMadeAnew(path) ? Moment : Patience))
                    throw new FileHeldException(path, error);
            }
    }

    private static void KeepDamaged(string path)
    {
        try
        {
            if (File.Exists(path))
                File.Move(path, FreeName(path + ".damaged", File.Exists));
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"{path} can't be kept aside: {error.Message}");
        }
    }

    /// <summary>On Linux and macOS a new name is safe from a power cut only when its folder is on the disk too.</summary>
    private static void FlushFolderOf(string path)
    {
        if (OperatingSystem.IsWindows())
            return;
        const int forReading = 0;
        int folder = Open(Path.GetDirectoryName(Path.GetFullPath(path))!, forReading);
        if (folder < 0)
            return;
        Flush(folder);
        Close(folder);
    }

    [LibraryImport("libc", EntryPoint = "open", StringMarshalling = StringMarshalling.Utf8)]
    private static partial int Open(string path, int flags);

    [LibraryImport("libc", EntryPoint = "fsync")]
    private static partial int Flush(int file);

    [LibraryImport("libc", EntryPoint = "close")]
    private static partial int Close(int file);

    private static void Forget(string path)
    {
        Beginnings.Remove(path);
        Beginnings.Remove(Old(path));
    }

    /// <summary>It is neither worth a long wait nor a word to the player.</summary>
    private static bool CanBeMadeAnew(string path) => Device.CacheFolder != "" && path.StartsWith(Device.CacheFolder, StringComparison.Ordinal);

    private static string Old(string path) => path + ".old";
}
