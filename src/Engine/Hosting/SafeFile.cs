using Quarrowfall.Engine.Logging;
using Quarrowfall.Engine.Text;

namespace Quarrowfall.Engine.Hosting;

/// <summary>
/// Files that must survive: whatever happens while one is written, afterwards there is either the old content or the new.
/// The content before it stays beside it, as "name.old".
/// </summary>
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
            if (File.Exists(path))
                File.Replace(unfinished, path, Old(path));
            else
                File.Move(unfinished, path);
            return true;
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"{path} can't be written: {error.Message}");
            if (!hasTold)
                SystemMessage.Show(Localization.Translate("save_failed"), $"{error.Message}\n\n{Localization.Translate("save_failed_text")}");
            hasTold = true;
            return false;
        }
    }

    public static bool Exists(string path) => File.Exists(path) || File.Exists(Old(path));

    public static void Delete(string path)
    {
        // The older one first: it must not take the place of the newer one if the program ends in between.
        File.Delete(Old(path));
        File.Delete(path);
    }

    /// <summary>Reads the newest content that is whole. A damaged file is kept as "name.damaged" for whoever can repair it.</summary>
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

    /// <summary>A file that another program holds, or that this user may not read, counts as damaged: the game must start all the same.</summary>
    private static T? TryRead<T>(string path, Func<byte[], T?> decode) where T : class
    {
        try
        {
            return File.Exists(path) ? decode(File.ReadAllBytes(path)) : null;
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"{path} can't be read: {error.Message}");
            return null;
        }
    }

    private static void KeepDamaged(string path)
    {
        try
        {
            if (File.Exists(path))
                File.Move(path, path + ".damaged", overwrite: true);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"{path} can't be kept aside: {error.Message}");
        }
    }

    private static string Old(string path) => path + ".old";
}
