using System.Diagnostics;

namespace Quarrowfall.Engine.Hosting;

/// <summary>
/// Keeps a data folder for one running game: two would overwrite each other's saves. However the game ends, the system lets go of it.
/// </summary>
public sealed class FolderLock : IDisposable
{
    private readonly FileStream? file;

    /// <param name="patience">So many seconds a taken folder is tried anew: a virus scanner or a backup may only be reading the file.</param>
    public FolderLock(string folder, double patience = 1)
    {
        string path = Path.Combine(folder, "running");
        try
        {
            file = OpenWhenFree(path, patience);
        }
        catch (IOException) when (File.Exists(path))
        {
            IsTaken = true;
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Logging.Log.Warning($"{folder} can't be locked: {error.Message}");
        }
    }

    /// <summary>Another game has the folder.</summary>
    public bool IsTaken { get; }

    public void Dispose() => file?.Dispose();

    private static FileStream OpenWhenFree(string path, double patience)
    {
        for (Stopwatch tried = Stopwatch.StartNew(); ; Thread.Sleep(20))
            try
            {
                return Open(path);
            }
            catch (IOException) when (File.Exists(path) && tried.Elapsed.TotalSeconds < patience)
            {
            }
    }

    private static FileStream Open(string path)
    {
        try
        {
            return new(path, FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.None);
        }
        catch (Exception error) when ((error is IOException or UnauthorizedAccessException) && File.Exists(path))
        {
            // It belongs to another user of this machine, who has played here or does so now; or the disk takes nothing.
            return new(path, FileMode.Open, FileAccess.Read, FileShare.None);
        }
    }
}
