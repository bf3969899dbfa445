/*
 * Checks when a player counts as away, from the last event noticed, the time since then and the
 * state of the window.
 */
using Quarrowfall.Engine.Hosting;
using SDL;

namespace Quarrowfall.Engine.Tests.Hosting;

public class AttentionTests
{
    private const SDL_WindowFlags InFront = SDL_WindowFlags.SDL_WINDOW_INPUT_FOCUS, Covered = InFront | SDL_WindowFlags.SDL_WINDOW_OCCLUDED;

    /// <summary>
    /// The same 5,000 that are fine in front are too long when the window is covered or lacks the
    /// focus. The exposed window is no act of a person, so he is away even 500 later.
    /// </summary>
    [Theory]
    [InlineData(SDL_EventType.SDL_EVENT_MOUSE_MOTION, 5_000, InFront, false)]
    [InlineData(SDL_EventType.SDL_EVENT_FINGER_DOWN, 20_000, InFront, true)]
    [InlineData(SDL_EventType.SDL_EVENT_PINCH_UPDATE, 5_000, InFront, false)]
    [InlineData(SDL_EventType.SDL_EVENT_KEY_DOWN, 5_000, Covered, true)]
    [InlineData(SDL_EventType.SDL_EVENT_MOUSE_WHEEL, 5_000, default(SDL_WindowFlags), true)]
    [InlineData(SDL_EventType.SDL_EVENT_MOUSE_WHEEL, 500, default(SDL_WindowFlags), false)]
    [InlineData(SDL_EventType.SDL_EVENT_WINDOW_EXPOSED, 500, InFront, true)]
    public void OnlyWhoDoesSomethingPlays(SDL_EventType happened, ulong later, SDL_WindowFlags window, bool isAway)
    {
        const ulong start = 60_000;
        Attention attention = new();
        attention.Notice(happened, start);
        Assert.Equal(isAway, attention.IsAway(start + later, window));
    }
}
