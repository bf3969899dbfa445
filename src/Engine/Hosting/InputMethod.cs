using Quarrowfall.Engine.Inputs;
using Quarrowfall.Engine.Ui;
using SDL;
using static SDL.SDL3;

namespace Quarrowfall.Engine.Hosting;

/// <summary>The system's help with typing. It is on only while someone takes text: otherwise it would swallow keys.</summary>
internal sealed unsafe class InputMethod(SDL_Window* window)
{
    private bool isOn;

    public void Follow()
    {
        // The letters to choose from stand beside the field, which may still be on its way.
        if (Focus.WantsText)
            ShowPlace(OnScreen.PlaceOf(Focus.Current!.Node));
        if (isOn == Focus.WantsText)
            return;
        isOn = !isOn;
        if (isOn)
            SDL_StartTextInput(window);
        else
            SDL_StopTextInput(window);
    }

    /// <summary>The system counts in the window's own units, and from its top.</summary>
    private void ShowPlace(Rect field)
    {
        float density = SDL_GetWindowPixelDensity(window);
        SDL_Rect area = new()
        {
            x = (int)(field.X / density),
            y = (int)((Screen.Height - field.Top) / density),
            w = (int)(field.Width / density),
            h = (int)(field.Height / density),
        };
        SDL_SetTextInputArea(window, &area, 0);
    }
}
