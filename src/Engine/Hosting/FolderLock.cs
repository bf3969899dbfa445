namespace Quarrowfall.Engine.Hosting;

/// <summary>
/// Keeps a data folder for one running game: two would overwrite each other's saves. However the game ends, the system lets go of it.
/// </summary>
public sealed class FolderLock : IDisposable
{
    private readonly FileStream? file;

    public FolderLock(string folder)
    {
        string path = Path.Combine(folder, "running");
        try
        {
            file = Open(path);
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
