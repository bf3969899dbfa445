namespace Quarrowfall.Play;

/// <summary>Where a game plays that nobody goes on with.</summary>
internal static class TemporaryFolder
{
    /// <summary>A question to the server that broke off with the game may just write its warning there.</summary>
    public static void Remove(string folder)
    {
        const int attempts = 20, pause = 100;
        for (int attempt = 1; ; attempt++)
            try
            {
                Directory.Delete(folder, recursive: true);
                return;
            }
            catch (IOException) when (attempt < attempts)
            {
                Thread.Sleep(pause);
            }
    }
}
