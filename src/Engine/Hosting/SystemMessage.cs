using SDL;
using static SDL.SDL3;

namespace Quarrowfall.Engine.Hosting;

/// <summary>The system's own message box, for what must be said even when the game can't draw.</summary>
public static class SystemMessage
{
    /// <summary>
    /// Waits until the player has closed it. Where no box can be shown it goes to the console, also when the log is switched off:
    /// it isn't meant for developers.
    /// </summary>
    public static unsafe void Show(string title, string text)
    {
        // The box that serves on a bare X11 has no letter for it.
        text = text.Replace('’', '\'');

        // It doesn't break lines either.
        if (OperatingSystem.IsLinux())
            text = text.Replace(". ", ".\n");
        if (!GameHost.HasWindow || !SDL_ShowSimpleMessageBox(SDL_MessageBoxFlags.SDL_MESSAGEBOX_WARNING, title, text, null))
            Console.Error.WriteLine($"{title}: {text}");
    }
}
