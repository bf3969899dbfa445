using SDL;

namespace Quarrowfall.Engine.Hosting;

/// <summary>Notices when nobody plays, so that the machine may rest. Times are milliseconds.</summary>
internal sealed class Attention
{
    private const ulong Patience = 10_000, PatienceWithOthers = 1_000;

    private ulong lastSign;

    /// <summary>Only there does a pinch do anything. Tests can say what they like.</summary>
    public bool IsMac { get; init; } = OperatingSystem.IsMacOS();

    public void Notice(SDL_EventType happened, ulong now)
    {
        if (happened is >= SDL_EventType.SDL_EVENT_KEY_DOWN and <= SDL_EventType.SDL_EVENT_FINGER_CANCELED or SDL_EventType.SDL_EVENT_WINDOW_FOCUS_GAINED
            || IsMac && happened == SDL_EventType.SDL_EVENT_PINCH_UPDATE)
            lastSign = now;
    }

    /// <summary>Whoever has turned to another window is waited for less long.</summary>
    public bool IsAway(ulong now, SDL_WindowFlags window)
    {
        bool isInFront = (window & (SDL_WindowFlags.SDL_WINDOW_INPUT_FOCUS | SDL_WindowFlags.SDL_WINDOW_OCCLUDED)) == SDL_WindowFlags.SDL_WINDOW_INPUT_FOCUS;
        return now - lastSign > (isInFront ? Patience : PatienceWithOthers);
    }
}
