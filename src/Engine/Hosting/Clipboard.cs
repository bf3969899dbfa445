using static SDL.SDL3;

namespace Quarrowfall.Engine.Hosting;

public static class Clipboard
{
    /// <summary>The text that the player has copied; without a window the game's own.</summary>
    public static string Text
    {
        get => GameHost.HasWindow ? SDL_GetClipboardText() ?? "" : field;
        set
        {
            field = value;
            if (GameHost.HasWindow)
                SDL_SetClipboardText(value);
        }
    } = "";
}
