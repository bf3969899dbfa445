using SDL;

namespace Quarrowfall.Engine.Hosting;

/// <summary>Notices when nobody plays, so that the machine may rest. Times are milliseconds.</summary>
internal sealed class Attention
{
    private const ulong Patience = 10_000, PatienceWithOthers = 1_000;

    private ulong lastSign;

    public void Notice(SDL_EventType happened, ulong now)
    {
        if (happened is >= SDL_EventType.SDL_EVENT_KEY_DOWN and <= SDL_EventType.SDL_EVENT_PINCH_END or SDL_EventType.SDL_EVENT_WINDOW_FOCUS_GAINED)
            lastSign = now;
    }

    /// <summary>Whoever has turned to another window is waited for less long.</summary>
    public bool IsAway(ulong now, SDL_WindowFlags window)
    {
        bool isInFront = (window & (SDL_WindowFlags.SDL_WINDOW_INPUT_FOCUS | SDL_WindowFlags.SDL_WINDOW_OCCLUDED)) == SDL_WindowFlags.SDL_WINDOW_INPUT_FOCUS;
        return now - lastSign > (isInFront ? Patience : PatienceWithOthers);
    }
}
