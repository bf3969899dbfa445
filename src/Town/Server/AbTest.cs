namespace Quarrowfall.Town.Server;

/// <summary>Ends the test of other levels or configurations in which the player takes part.</summary>
public static class AbTest
{
    /// <summary>The version of the game at the last start.</summary>
    private const string VersionKey = "ABTestVersionApp";

    /// <summary>A test belongs to one version of the game; its files would win over all that a later one brings. At every start, with or without a server.</summary>
    public static void EndIfOutdated()
    {
        try
        {
            ABTestingData.FinishNewFiles();
            if (Preferences.GetText(VersionKey) != Device.GameVersion)
                End();
            Preferences.Set(VersionKey, Device.GameVersion);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            NoteHeldFiles(error);
        }
    }

    /// <summary>A virus scanner looks into them, or a backup has brought them back read-only. That keeps nobody from playing, and the next start tries again.</summary>
    internal static void NoteHeldFiles(Exception error) => Log.Warning($"The files of a test stay as they are: {error.Message}");

    public static void End()
    {
        ABTestingData.ClearABTestFiles();
        ABTestingData.ClearAbTestData();
        GameQuestsConfig.ForceClearQuestCache();
    }
}
