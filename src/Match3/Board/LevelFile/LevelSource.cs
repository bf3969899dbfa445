namespace MatchGame;

/// <summary>A place from which a level's text can be read.</summary>
public sealed record LevelSource(string Path, Func<string> Read)
{
    private const string BuiltInFolder = "SarvikMatch3Levels/";

    /// <summary>Where recorded levels name the file that they were played from.</summary>
    private const string LastSavedLevel = "last_saved_level";

    /// <summary>Whether a player can get the level from anywhere, without reading it.</summary>
    public static bool Exists(string name) => Resources.Has<string>(BuiltInFolder + name) || TestOf(name) is not null;

    /// <summary>All places that have the level, the most wanted first.</summary>
    public static IEnumerable<LevelSource> Find(string name) =>
        string.IsNullOrEmpty(name) ? FindUnnamed() : IsPlainName(name) ? FindNamed(name) : FindPath(name);

    /// <summary>The first place that has a sound level of that name, and the level.</summary>
    /// <param name="complain">Is told what is wrong with the others.</param>
    public static (LevelSource Source, GameFieldDescription Level)? FindPlayable(string name, Action<string> complain)
    {
        foreach (LevelSource source in Find(name))
            try
            {
                GameFieldDescription level = LevelReader.Read(source.Read());
                if (level.m_levelSettings?.m_targets is not null)
                    return (source, level);
                complain($"The level {source.Path} can't be played: it has no targets");
            }
            catch (Exception error) when (error is BadLevelException or IOException or InvalidDataException or UnauthorizedAccessException)
            {
                complain($"The level {source.Path} can't be played: {error.Message}");
            }
        complain($"can't find level with name '{name}'");
        return null;
    }

    /// <summary>A level without a name is this file from now on.</summary>
    public static void Remember(string file) => Preferences.Set(LastSavedLevel, System.IO.Path.GetFullPath(file));

    /// <summary>A test on players comes first, then a downloaded level, then the one that the game came with.</summary>
    private static IEnumerable<LevelSource> FindNamed(string name)
    {
        if (TestOf(name) is { } test)
            yield return OfFile(test);
        foreach (string text in Resources.LoadVersions<string>(BuiltInFolder + name))
            yield return new(BuiltInFolder + name, () => text);
    }

    private static string? TestOf(string name) => ABTestingData.PathOfFile("LEVEL", $"{name}.json") is { } test && File.Exists(test) ? test : null;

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
