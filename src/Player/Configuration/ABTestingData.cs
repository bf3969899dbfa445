namespace Game;

/// <summary>What decides about the tests that a player takes part in, and the files that come with them.</summary>
public static class ABTestingData
{
    private const string ConfigsFolder = "ab_testing_CONFIGs", LevelsFolder = "ab_testing_LEVELs";

    /// <summary>Files of a test come together in the first folder. With its new name all of them count, even if the game ends before they are in their places.</summary>
    private const string NewFolder = "ab_testing_new", WholeFolder = "ab_testing_whole";

    /// <summary>Servers name the configurations of this edition with a folder, which the game doesn't have.</summary>
    private const string EditionFolder = "SarvikCfg/";

    private static readonly string[] Folders = [ConfigsFolder, LevelsFolder];

    /// <summary>The names under which the values are kept and sent.</summary>
    public enum FilterType
    {
        LastDateEntryGame,
        ApplicationVersion,
        DateStartGame,
        IsNewUser,
        LastCompleteQuest,
        BuyPremiumCoinCount,
        AbTestId,
        AbTestName,
        TypeOperatingSystem,
    }

    public static bool IsAbTester => Load().HasKey(nameof(FilterType.AbTestId));
    public static string AbTestId => Load().Get(nameof(FilterType.AbTestId), "");
    public static string AbTestName => Load().Get(nameof(FilterType.AbTestName), "");

    public static string PathOfConfig(string name) => Path.Combine(Device.DataFolder, ConfigsFolder, $"{PlainName.Check(name)}.json");

    /// <summary>Where a test's file belongs; null for what is neither a configuration nor a level, and for names that lead elsewhere.</summary>
    /// <param name="isNew">Until all files of the test have come.</param>
    public static string? PathOfFile(string? type, string? name, bool isNew = false)
    {
        if (type == "CONFIG" && name?.StartsWith(EditionFolder, StringComparison.Ordinal) == true)
            name = name[EditionFolder.Length..];
        return type is "CONFIG" or "LEVEL" && name is not null && PlainName.Is(name)
            ? Path.Combine(Device.DataFolder, isNew ? NewFolder : "", type == "CONFIG" ? ConfigsFolder : LevelsFolder, name) : null;
    }

    /// <summary>All files have come: from now on they count, and none of an earlier test.</summary>
    public static void UseNewFiles()
    {
        foreach (string folder in Folders)
            Directory.CreateDirectory(PathOf(NewFolder, folder));
        Clear(WholeFolder);
        Directory.Move(PathOf(NewFolder), PathOf(WholeFolder));
        FinishNewFiles();
    }

    /// <summary>Puts the files of a test that has come into their places, also at the next start if the game has ended in between.</summary>
    public static void FinishNewFiles()
    {
        // What was moved already isn't touched again.
        foreach (string folder in Folders.Where(static folder => Directory.Exists(PathOf(WholeFolder, folder))))
        {
            Clear(folder);
            Directory.Move(PathOf(WholeFolder, folder), PathOf(folder));
        }
        Clear(WholeFolder);
    }

    public static void ClearNewFiles() => Clear(NewFolder);

    public static void AddUserData(FilterType key, object value)
    {
        Prefs.Data data = Load();
        data.Set(key.ToString(), value);
        data.Save();
    }

    /// <summary>Counts a purchase of coins.</summary>
    public static void AddBuyPremiumCoin() =>
        AddUserData(FilterType.BuyPremiumCoinCount, Load().Get(nameof(FilterType.BuyPremiumCoinCount), 0) + 1);

    /// <summary>All values, with those that the game itself knows brought up to date.</summary>
    public static Table GetTestingData()
    {
        Prefs.Data data = Load();
        data.Set(nameof(FilterType.ApplicationVersion), Device.GameVersion);
        data.Set(nameof(FilterType.IsNewUser), data.HasKey(nameof(FilterType.IsNewUser)) ? 0 : 1);
        data.Set(nameof(FilterType.TypeOperatingSystem), Device.Platform);
        if (!data.HasKey(nameof(FilterType.DateStartGame)))
            data.Set(nameof(FilterType.DateStartGame), (int)GameClock.Current.RealTime);
        if (!data.HasKey(nameof(FilterType.BuyPremiumCoinCount)))
            data.Set(nameof(FilterType.BuyPremiumCoinCount), 0);
        data.Save();
        return data.Values;
    }

    public static void ClearUserData() => Prefs.Remove("ABTestingData");

    /// <summary>The player takes part in no test any more.</summary>
    public static void ClearAbTestData()
    {
        Prefs.Data data = Load();
        data.DeleteKey(nameof(FilterType.AbTestId));
        data.DeleteKey(nameof(FilterType.AbTestName));
        data.Save(force: true);
    }

    public static void ClearABTestFiles()
    {
        Clear(WholeFolder);
        Array.ForEach(Folders, Clear);
    }

    private static string PathOf(params string[] names) => Path.Combine([Device.DataFolder, .. names]);

    private static void Clear(string folder)
    {
        DirectoryInfo found = new(PathOf(folder));
        if (!found.Exists)
            return;

        // A backup may have brought them back read-only: Windows would never remove them, and an old test would go on for good.
        foreach (FileInfo file in found.EnumerateFiles("*", SearchOption.AllDirectories).Where(static file => file.IsReadOnly))
            file.IsReadOnly = false;
        found.Delete(recursive: true);
    }

    private static Prefs.Data Load() => Prefs.Load("ABTestingData");
}
