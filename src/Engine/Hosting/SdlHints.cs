using static SDL.SDL3;

namespace Quarrowfall.Engine.Hosting;

/// <summary>How SDL shall behave on the player's desktop. It has to know before it begins.</summary>
internal static class SdlHints
{
    public static void Set()
    {
        // Fingers come as fingers; as a mouse besides they would count twice.
        SDL_SetHint(SDL_HINT_TOUCH_MOUSE_EVENTS, "0");

        // A pen comes as a mouse; as a finger besides it would count twice, too.
        SDL_SetHint(SDL_HINT_PEN_TOUCH_EVENTS, "0");

        // Whoever comes back from another window with a click means it.
        SDL_SetHint(SDL_HINT_MOUSE_FOCUS_CLICKTHROUGH, "1");

        // Started by `dotnet run`, the window would open behind a Mac's Terminal.
        if (!Device.IsInMacBundle)
            SDL_SetHint(SDL_HINT_MAC_BACKGROUND_APP, "0");

        // The screen goes dark and locks itself as it does without the game.
        SDL_SetHint(SDL_HINT_VIDEO_ALLOW_SCREENSAVER, "1");

        // The desktop keeps its effects.
        SDL_SetHint(SDL_HINT_VIDEO_X11_NET_WM_BYPASS_COMPOSITOR, "0");

        // Fields show themselves what an input method composes, but not the letters to choose from.
        SDL_SetHint(SDL_HINT_IME_IMPLEMENTED_UI, "composition");

        // A key is what it writes, also the minus that French keyboards have among the digits. Only letters that aren't Latin go by their places.
        SDL_SetHint(SDL_HINT_KEYCODE_OPTIONS, "latin_letters");
    }
}
