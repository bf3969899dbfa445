using SDL;
using static SDL.SDL3;

namespace Quarrowfall.Engine.Hosting;

/// <summary>The system's own message box, for what must be said even when the game can't draw.</summary>
public static unsafe class SystemMessage
{
    /// <summary>The game's window. It stands still while a box waits, so a click on it must not bring it before the box.</summary>
    internal static SDL_Window* Owner { get; set; }

    /// <summary>
    /// Waits until the player has closed it. Where no box can be shown it goes to the console, also when the log is switched off:
    /// it isn't meant for developers.
    /// </summary>
    public static void Show(string title, string text)
    {
        // The box that serves on a bare X11 has no letter for it.
        text = text.Replace('’', '\'');

        // It doesn't break lines either.
        if (OperatingSystem.IsLinux())
            text = text.Replace(". ", ".\n");

        // With a window that can't be seen the box would be out of sight, too.
        bool isSeen = Owner != null && (SDL_GetWindowFlags(Owner) & GameHost.Unseen) == 0;
        if (!GameHost.HasWindow || !SDL_ShowSimpleMessageBox(SDL_MessageBoxFlags.SDL_MESSAGEBOX_WARNING, title, text, isSeen ? Owner : null))
            Console.Error.WriteLine($"{title}: {text}");
    }
}
