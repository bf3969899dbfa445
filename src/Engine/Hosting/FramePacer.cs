using Quarrowfall.Engine.Graphics.Rendering;
using SDL;
using static SDL.SDL3;

namespace Quarrowfall.Engine.Hosting;

/// <summary>Keeps the same number of frames a second on every display.</summary>
internal sealed unsafe class FramePacer(Renderer renderer, SDL_Window* window)
{
    private const double Second = 1e9, Millisecond = 1e6;

    private bool followsDisplay;
    private int rate;
    private ulong last = SDL_GetTicksNS();

    /// <summary>Waits until the next frame is due and answers how long the last one took.</summary>
    /// <param name="isResting">Every second frame does, until something happens.</param>
    public double NextFrame(bool isResting)
    {
        if (rate != Screen.FrameRate)
            Adjust();

        // A display that keeps the time itself is smoother than any clock; the clock then only holds back a window whose display doesn't wait.
        ulong pause = (ulong)(Second / rate * (followsDisplay ? 0.9 : 1)), rested = last + 2 * pause, now = SDL_GetTicksNS();
        if (isResting && now < rested)
        {
            SDL_WaitEventTimeout(null, (int)((rested - now) / Millisecond));
            now = SDL_GetTicksNS();
        }

        // Only now: there may have been frames while it rested, for a player who moved the window.
        ulong due = last + pause;
        if (now < due)
        {
            SDL_DelayPrecise(due - now);
            now = SDL_GetTicksNS();
        }
        double seconds = (now - last) / Second;
        last = now;
        return seconds;
    }

    /// <summary>The time since the last frame doesn't count: the game stood still.</summary>
    public void Skip() => last = SDL_GetTicksNS();

    /// <summary>The window may have moved to another display, or its own may have another rate.</summary>
    public void Adjust()
    {
        rate = Math.Max(1, Screen.FrameRate);
        float display = DisplayRate();
        int interval = (int)MathF.Round(display / rate);
        followsDisplay = interval >= 1 && MathF.Abs(display / interval - rate) < rate * 0.02f && renderer.TrySetVSync(interval);
        if (!followsDisplay)
            renderer.TrySetVSync(0);
    }

    private float DisplayRate()
    {
        SDL_DisplayMode* mode = SDL_GetCurrentDisplayMode(SDL_GetDisplayForWindow(window));
        return mode == null ? 0 : mode->refresh_rate;
    }
}
