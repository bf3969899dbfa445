namespace Game;

/// <summary>What decides about the tests that a player takes part in, and the files that come with them.</summary>
public static class ABTestingData
{
    private const string ConfigsFolder = "ab_testing_CONFIGs", LevelsFolder = "ab_testing_LEVELs";

    /// <summary>Files of a test come together here first: half a test must never count.</summary>
    private const string NewFolder = "ab_testing_new";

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
    public static string? PathOfFile(string? type, string? name, bool isNew = false) => type is "CONFIG" or "LEVEL" && name is not null && PlainName.Is(name)
        ? Path.Combine(Device.DataFolder, isNew ? NewFolder : "", type == "CONFIG" ? ConfigsFolder : LevelsFolder, name) : null;

    /// <summary>All files have come: from now on they count, and none of an earlier test.</summary>
    public static void UseNewFiles()
    {
        ClearABTestFiles();
        foreach (string folder in (string[])[ConfigsFolder, LevelsFolder])
            if (Directory.Exists(Path.Combine(Device.DataFolder, NewFolder, folder)))
                Directory.Move(Path.Combine(Device.DataFolder, NewFolder, folder), Path.Combine(Device.DataFolder, folder));
        ClearNewFiles();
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
            data.Set(nameof(FilterType.DateStartGame), (int)(World.Current.Clock.UtcNow - DateTime.UnixEpoch).TotalSeconds);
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
        Clear(ConfigsFolder);
        Clear(LevelsFolder);
    }

    private static void Clear(string folder)
    {
        string path = Path.Combine(Device.DataFolder, folder);
        if (Directory.Exists(path))
            Directory.Delete(path, recursive: true);
    }

    private static Prefs.Data Load() => Prefs.Load("ABTestingData");
}
