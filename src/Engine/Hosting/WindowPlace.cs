using System.Globalization;
using Quarrowfall.Engine.Graphics.Rendering;
using SDL;
using static SDL.SDL3;

namespace Quarrowfall.Engine.Hosting;

/// <summary>Where the window stands and how large it is, from one start of the game to the next.</summary>
internal sealed unsafe class WindowPlace(SDL_Window* window)
{
    private const string AreaKey = "window", StateKey = "window_state";
    private const string Maximised = "maximised", FullScreen = "full screen";

    /// <summary>The interface has no room on anything narrower.</summary>
    private const float NarrowestShape = 4f / 3;

    /// <summary>How much of the display's height the window takes the first time.</summary>
    private const float FirstHeight = 0.85f;

    private const SDL_WindowFlags Enlarged = SDL_WindowFlags.SDL_WINDOW_FULLSCREEN | SDL_WindowFlags.SDL_WINDOW_MAXIMIZED | SDL_WindowFlags.SDL_WINDOW_MINIMIZED;

    /// <summary>The place that the window has, or goes back to, when it is neither full screen nor maximised.</summary>
    private SDL_Rect area;

    /// <summary>SDL forgets it while the window is minimised.</summary>
    public bool WasMaximised { private get; set; }

    /// <summary>Shows the window as it was closed; the first time in the middle, and always as large as fits on the display.</summary>
    public void Restore()
    {
        SDL_SetWindowMinimumSize(window, 400, 225);
        SDL_SetWindowAspectRatio(window, NarrowestShape, 0);

        bool isKnown = TryRead(Preferences.GetText(AreaKey), out area);
        SDL_Rect wanted = area, room;
        SDL_DisplayID display = isKnown ? SDL_GetDisplayForRect(&wanted) : SDL_GetPrimaryDisplay();
        bool isLimited = SDL_GetDisplayUsableBounds(display, &room);

        // Where the processor draws, a large window would be a slow one.
        if (!isKnown)
            area = FirstSize(isLimited && Renderer.Current is not SurfaceRenderer ? room.h : 0);
        if (isLimited)
            area = Fit(area, room, isKnown);
        Place();

        string state = Preferences.GetText(StateKey);
        if (state == Maximised)
            SDL_MaximizeWindow(window);
        else if (state == FullScreen)
            SDL_SetWindowFullscreen(window, true);
        SDL_ShowWindow(window);
        if (!isLimited || state != "")
            return;

        // The system puts a frame around it only now, and without its title bar the window could neither be moved nor closed.
        int top, left, bottom, right;
        SDL_SyncWindow(window);
        if (!SDL_GetWindowBordersSize(window, &top, &left, &bottom, &right))
            return;
        area = Fit(area, new() { x = room.x + left, y = room.y + top, w = room.w - left - right, h = room.h - top - bottom }, isKnown);
        Place();
    }

    /// <summary>Never smaller than the interface is laid out for; <see cref="Fit"/> takes what a small display has no room for.</summary>
    internal static SDL_Rect FirstSize(float displayHeight)
    {
        Vector2 size = Screen.ReferenceSize * MathF.Max(1, displayHeight * FirstHeight / Screen.ReferenceSize.Y);
        return new() { w = (int)size.X, h = (int)size.Y };
    }

    private void Place()
    {
        SDL_SetWindowSize(window, area.w, area.h);
        SDL_SetWindowPosition(window, area.x, area.y);
    }

    /// <summary>The window was moved or resized.</summary>
    public void Follow()
    {
        if ((SDL_GetWindowFlags(window) & Enlarged) != 0)
            return;
        int x, y, width, height;
        SDL_GetWindowPosition(window, &x, &y);
        SDL_GetWindowSize(window, &width, &height);
        area = new() { x = x, y = y, w = width, h = height };
    }

    public void SwitchFullScreen() => SDL_SetWindowFullscreen(window, (SDL_GetWindowFlags(window) & SDL_WindowFlags.SDL_WINDOW_FULLSCREEN) == 0);

    public void Keep()
    {
        SDL_WindowFlags flags = SDL_GetWindowFlags(window);
        Preferences.Set(AreaKey, string.Create(CultureInfo.InvariantCulture, $"{area.x} {area.y} {area.w} {area.h}"));
        bool isMaximised = (flags & SDL_WindowFlags.SDL_WINDOW_MINIMIZED) != 0 ? WasMaximised : (flags & SDL_WindowFlags.SDL_WINDOW_MAXIMIZED) != 0;
        Preferences.Set(StateKey, (flags & SDL_WindowFlags.SDL_WINDOW_FULLSCREEN) != 0 ? FullScreen : isMaximised ? Maximised : "");
    }

    /// <summary>Brings an area wholly into the room of a display, which may have become smaller or another one since.</summary>
    internal static SDL_Rect Fit(SDL_Rect area, SDL_Rect room, bool keepsPlace)
    {
        float scale = Math.Min(1, Math.Min((float)room.w / area.w, (float)room.h / area.h));
        int width = (int)(area.w * scale), height = (int)(area.h * scale);
        return new()
        {
            x = keepsPlace ? Math.Clamp(area.x, room.x, room.x + room.w - width) : room.x + (room.w - width) / 2,
            y = keepsPlace ? Math.Clamp(area.y, room.y, room.y + room.h - height) : room.y + (room.h - height) / 2,
            w = width,
            h = height,
        };
    }

    private static bool TryRead(string text, out SDL_Rect area)
    {
        int[] numbers = [.. text.Split(' ').Select(part => int.TryParse(part, CultureInfo.InvariantCulture, out int number) ? number : 0)];
        area = numbers is [int x, int y, > 0 and int width, > 0 and int height] ? new() { x = x, y = y, w = width, h = height } : default;
        return area.w > 0;
    }
}
