using System.ComponentModel;
using System.Diagnostics;
using SDL;
using static SDL.SDL3;

namespace Quarrowfall.Engine.Hosting;

/// <summary>
/// Tells the player something while the game is minimised: the taskbar and the window's title show it, and besides the system's own
/// notifications, where a small program of the system does that.
/// </summary>
public static unsafe class DesktopNotice
{
    private static SDL_Window* window;
    private static string windowTitle = "";

    /// <summary>What the player can read now in place of the window's usual title; empty when there is nothing new.</summary>
    public static string Shown { get; private set; } = "";

    internal static void Use(SDL_Window* shown, string title)
    {
        window = shown;
        windowTitle = title;
    }

    /// <param name="isSilent">Doesn't ask for attention, as at night.</param>
    public static void Show(string title, string text, bool isSilent)
    {
        Shown = text;
        if (window == null)
            return;
        SDL_SetWindowTitle(window, $"{text} – {windowTitle}");

        // On Wayland a window asks for attention by asking to be opened, and some desktops do so.
        if (!isSilent && SDL_GetCurrentVideoDriver() != "wayland")
            SDL_FlashWindow(window, SDL_FlashOperation.SDL_FLASH_UNTIL_FOCUSED);
        if (OperatingSystem.IsLinux())
            Run("notify-send", $"--app-name={windowTitle}", $"--urgency={(isSilent ? "low" : "normal")}", "--", title, text);
        else if (OperatingSystem.IsMacOS())
            Run("osascript", "-e", "on run argv", "-e", "display notification (item 2 of argv) with title (item 1 of argv)", "-e", "end run", title, text);
    }

    /// <summary>The player is back.</summary>
    public static void Clear()
    {
        if (Shown == "")
            return;
        Shown = "";
        if (window == null)
            return;
        SDL_SetWindowTitle(window, windowTitle);
        SDL_FlashWindow(window, SDL_FlashOperation.SDL_FLASH_CANCEL);
    }

    /// <summary>Many systems don't have the program. Then title and taskbar have to do.</summary>
    private static void Run(string program, params ReadOnlySpan<string> words)
    {
        ProcessStartInfo start = new(program) { UseShellExecute = false, RedirectStandardError = true };
        foreach (string word in words)
            start.ArgumentList.Add(word);
        try
        {
            using Process? started = Process.Start(start);
        }
        catch (Win32Exception error)
        {
            Log.Info($"The system shows no notification: {error.Message}");
        }
    }
}
