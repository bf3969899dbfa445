namespace MatchGame;

/// <summary>A place from which a level's text can be read.</summary>
public sealed record LevelSource(string Path, Func<string> Read)
{
    private const string BuiltInFolder = "SarvikMatch3Levels/";

    /// <summary>Where recorded levels name the file that they were played from.</summary>
    private const string LastSavedLevel = "last_saved_level";

    /// <summary>All places that have the level, the most wanted first.</summary>
    public static IEnumerable<LevelSource> Find(string name) =>
        string.IsNullOrEmpty(name) ? FindUnnamed() : IsPlainName(name) ? FindNamed(name) : FindPath(name);

    /// <summary>A level without a name is this file from now on.</summary>
    public static void Remember(string file) => Preferences.Set(LastSavedLevel, System.IO.Path.GetFullPath(file));

    /// <summary>A test on players comes first, then a downloaded level, then the one that the game came with.</summary>
    private static IEnumerable<LevelSource> FindNamed(string name)
    {
        if (ABTestingData.PathOfFile("LEVEL", $"{name}.json") is { } test && File.Exists(test))
            yield return OfFile(test);
        foreach (string text in Resources.LoadVersions<string>(BuiltInFolder + name))
            yield return new(BuiltInFolder + name, () => text);
    }

    /// <summary>Names come from configurations that can be downloaded, so only a developer may name any file.</summary>
    private static IEnumerable<LevelSource> FindPath(string path)
    {
        if (RunMode.IsDeveloper && File.Exists(path))
            yield return OfFile(path);
    }

    private static IEnumerable<LevelSource> FindUnnamed()
    {
        string[] files = [Preferences.GetText(LastSavedLevel), System.IO.Path.Combine(Device.DataFolder, "temporaryJson.json")];
        return files.Where(File.Exists).Select(OfFile);
    }

    private static bool IsPlainName(string name) => name == System.IO.Path.GetFileName(name) && !name.Contains("..") && !name.Contains('\\');

    private static LevelSource OfFile(string file) => 
        new(file, () => SealedText.Read(file) ?? throw new InvalidDataException($"{file} is damaged."));
}
