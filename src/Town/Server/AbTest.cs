namespace Quarrowfall.Town.Server;

/// <summary>Ends the test of other levels or configurations in which the player takes part.</summary>
public static class AbTest
{
    /// <summary>The version of the game at the last start.</summary>
    private const string VersionKey = "ABTestVersionApp";

    /// <summary>A test belongs to one version of the game; its files would win over all that a later one brings. At every start, with or without a server.</summary>
    public static void EndIfOutdated()
    {
        ABTestingData.FinishNewFiles();
        if (Preferences.GetText(VersionKey) != Device.GameVersion)
            End();
        Preferences.Set(VersionKey, Device.GameVersion);
    }

    public static void End()
    {
        ABTestingData.ClearABTestFiles();
        ABTestingData.ClearAbTestData();
        GameQuestsConfig.ForceClearQuestCache();
    }
}
