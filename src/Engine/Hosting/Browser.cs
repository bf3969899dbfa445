using static SDL.SDL3;

namespace Quarrowfall.Engine.Hosting;

/// <summary>Hands addresses to the system's own programs.</summary>
public static class Browser
{
    /// <summary>
    /// Opens a page or starts a mail. False for any other kind of address: those could start programs.
    /// Without a window the address only goes to the log.
    /// </summary>
    public static bool Open(string address)
    {
        if (!Uri.TryCreate(address, UriKind.Absolute, out Uri? uri) || uri.Scheme is not ("http" or "https" or "mailto"))
        {
            Log.Warning($"\"{address}\" isn't an address that the game may open.");
            return false;
        }
        Log.Info($"Open {uri.AbsoluteUri}");
        return !GameHost.HasWindow || SDL_OpenURL(uri.AbsoluteUri);
    }

    /// <summary>Shows a picture that the game has made, in the system's own program for that.</summary>
    public static void ShowPicture(string file)
    {
        Log.Info($"Show {file}");

        // In an address Windows misreads letters that aren't English, as in the user's name.
        if (GameHost.HasWindow)
            SDL_OpenURL(OperatingSystem.IsWindows() ? file : new Uri(file).AbsoluteUri);
    }
}
