using Quarrowfall.Engine.Logging;

namespace Quarrowfall.Engine.Hosting;

/// <summary>Writes files that must survive: whatever happens meanwhile, afterwards there is either the old content or the new.</summary>
public static class SafeFile
{
    private static bool hasTold;

    /// <summary>False when the disk is full or the folder can't be written; the player hears of it once, and the game goes on.</summary>
    public static bool Write(string path, ReadOnlySpan<byte> content)
    {
        string unfinished = path + ".new";
        try
        {
            Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(path))!);
            using (FileStream file = new(unfinished, FileMode.Create, FileAccess.Write))
            {
                file.Write(content);
                file.Flush(flushToDisk: true);
            }
            File.Move(unfinished, path, overwrite: true);
            return true;
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"{path} can't be written: {error.Message}");
            if (!hasTold)
                MessageBox.Show("Your progress can't be saved", $"{error.Message}\n\nYou can play on, but what you reach now may be lost.");
            hasTold = true;
            return false;
        }
    }
}
