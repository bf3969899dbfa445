namespace Quarrowfall.Kit.Storage;

/// <summary>The stores in which the game keeps named values: each is one <see cref="BinMsg"/> file, "prefs-gamestate.txt".</summary>
public static partial class Prefs
{
    /// <summary>Settings of this device that don't belong to a player's progress.</summary>
    public static Data Defaults => Remembered<Data>.Value ??= Load("defaults");

    /// <summary>Reads a store, empty when there is none. Two objects for one store don't know of each other; the one saved last wins.</summary>
    public static Data Load(string id, bool temporary = false) => new(id, temporary);

    /// <summary>Writes a whole store at once, past any object of it. False when the disk doesn't take it.</summary>
    public static bool Save(string id, Table values, bool temporary = false) => SafeFile.Write(PathOf(id, temporary), BinMsg.Encode(values));

    public static void Remove(string id, bool temporary = false) => SafeFile.Delete(PathOf(id, temporary));

    public static bool Exists(string id, bool temporary = false) => SafeFile.Exists(PathOf(id, temporary));

    internal static string PathOf(string id, bool temporary) =>
        Path.Combine(temporary ? Device.CacheFolder : Device.DataFolder, $"prefs-{PlainName.Check(id)}.txt");
}
