namespace Quarrowfall.Kit.Storage;

/// <summary>Copies of a store that testers keep under names of their own, to come back to a state of the game.</summary>
public static class Snapshots
{
    private const string Extension = ".txt";

    private static string Folder => Path.Combine(Device.DataFolder, "SaveConsoleLevels");

    public static IReadOnlyList<string> Names => Directory.Exists(Folder)
        ? [.. Directory.GetFiles(Folder, "*" + Extension).Select(file => Path.GetFileNameWithoutExtension(file)).Order(StringComparer.Ordinal)]
        : [];

    /// <summary>False when the disk doesn't take it.</summary>
    public static bool Save(string name, Table values) => SafeFile.Write(PathOf(name), BinMsg.Encode(values));

    /// <summary>Makes a snapshot the store's file; false when there is none, or a damaged one. The store has to be loaded anew.</summary>
    public static bool Restore(string name, string storeId)
    {
        if (SafeFile.Read(PathOf(name), message => BinMsg.Decode(message) as Table, out _) is not { } values)
            return false;
        Prefs.Save(storeId, values);
        return true;
    }

    public static void Delete(string name) => SafeFile.Delete(PathOf(name));

    private static string PathOf(string name) => Path.Combine(Folder, PlainName.Check(name) + Extension);
}
