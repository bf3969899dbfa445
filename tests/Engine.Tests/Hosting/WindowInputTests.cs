using System.Numerics;
using Quarrowfall.Engine.Graphics;
using Quarrowfall.Engine.Hosting;
using Quarrowfall.Engine.Inputs;
using Quarrowfall.Engine.Scenes;
using SDL;

namespace Quarrowfall.Engine.Tests.Hosting;

/// <summary>What the system reports of mouse, fingers and keys arrives in the game's own terms.</summary>
public sealed class WindowInputTests
{
    private readonly World world = new();
    private readonly WindowInput window = new(Input.Queue) { Density = 2 };

    private static SDL_Event Finger(SDL_EventType type, ulong id, float x, float y) =>
        new() { tfinger = new() { type = type, fingerID = (SDL_FingerID)id, x = x, y = y } };

    private static SDL_Event LeftButton(SDL_EventType type, float x = 0, float y = 0, bool isInWindow = true) =>
        new() { button = new() { type = type, button = 1, down = type == SDL_EventType.SDL_EVENT_MOUSE_BUTTON_DOWN, x = x, y = y, windowID = (SDL_WindowID)(isInWindow ? 1 : 0) } };

    private void Take(params SDL_Event[] events)
    {
        foreach (SDL_Event happened in events)
            window.Take(happened);
        world.Step(0);
    }

    [Fact]
    public void TheMouseIsTouchZeroInPixelsFromTheLowerLeft()
    {
        Take(LeftButton(SDL_EventType.SDL_EVENT_MOUSE_BUTTON_DOWN, 100, 50));
        Assert.Equal((0, new Vector2(200, Screen.Height - 100)), (Input.Touches.Single().Id, Input.Touches.Single().Position));
        Assert.True(Input.WasPressed(Key.MouseLeft));

        Take(LeftButton(SDL_EventType.SDL_EVENT_MOUSE_BUTTON_UP, 100, 50));
        Assert.Empty(Input.Touches);
    }

    /// <summary>Macs report both also from beside the window.</summary>
    [Fact]
    public void APressBeginsInTheWindowAndEndsAnywhere()
    {
        Take(LeftButton(SDL_EventType.SDL_EVENT_MOUSE_BUTTON_DOWN, isInWindow: false));
        Assert.False(Input.WasPressed(Key.MouseLeft));
        Assert.Empty(Input.Touches);

        Take(LeftButton(SDL_EventType.SDL_EVENT_MOUSE_BUTTON_DOWN));
        Assert.Single(Input.Touches);
        Take(LeftButton(SDL_EventType.SDL_EVENT_MOUSE_BUTTON_UP, isInWindow: false));
        Assert.Empty(Input.Touches);
    }

    /// <summary>The number has the direction that the player has set for all programs; that a touchpad turns it round is only said beside it.</summary>
    [Theory]
    [InlineData(SDL_MouseWheelDirection.SDL_MOUSEWHEEL_NORMAL)]
    [InlineData(SDL_MouseWheelDirection.SDL_MOUSEWHEEL_FLIPPED)]
    public void TheWheelTurnsAsInOtherPrograms(SDL_MouseWheelDirection direction)
    {
        window.Take(new SDL_Event { wheel = new() { type = SDL_EventType.SDL_EVENT_MOUSE_WHEEL, y = 1, direction = direction } });
        Assert.Equal(1, Assert.Single(Input.Queue.Entries).Notches.Y);
    }

    /// <summary>
    /// A Mac's wheel reports a tenth or less for a slow notch, and its touchpad 1 for ten pixels. At 150.3 the touchpad's number is a whole part
    /// of 1/65536, too, as there are none between in single precision. Where one direction leaves it open, the other tells.
    /// </summary>
    [Theory]
    [InlineData(true, SDL_EventType.SDL_EVENT_MOUSE_WHEEL, 6554 / 65536f, 1)]
    [InlineData(true, SDL_EventType.SDL_EVENT_MOUSE_WHEEL, -150733 / 65536f, -3)]
    [InlineData(true, SDL_EventType.SDL_EVENT_MOUSE_WHEEL, -2, -2)]
    [InlineData(true, SDL_EventType.SDL_EVENT_MOUSE_WHEEL, 0, 0)]
    [InlineData(true, SDL_EventType.SDL_EVENT_MOUSE_WHEEL, 0.3f, 0.1f)]
    [InlineData(true, SDL_EventType.SDL_EVENT_MOUSE_WHEEL, -1.5f, -0.5f)]
    [InlineData(true, SDL_EventType.SDL_EVENT_MOUSE_WHEEL, 150.3f, 50.1f)]
    [InlineData(true, SDL_EventType.SDL_EVENT_MOUSE_WHEEL, -2.7f, -0.9f, 1)]
    [InlineData(true, SDL_EventType.SDL_EVENT_PINCH_UPDATE, 1.02f, 0.18f)]
    [InlineData(true, SDL_EventType.SDL_EVENT_PINCH_UPDATE, 0.98f, -0.18f)]
    [InlineData(false, SDL_EventType.SDL_EVENT_MOUSE_WHEEL, 6554 / 65536f, 6554 / 65536f)]
    [InlineData(false, SDL_EventType.SDL_EVENT_PINCH_UPDATE, 1.02f, 0)]
    public void OnMacsWheelTouchpadAndPinchCountInNotches(bool isMac, SDL_EventType type, float reported, float notches, float sideways = 0)
    {
        SDL_Event happened = type == SDL_EventType.SDL_EVENT_PINCH_UPDATE
            ? new() { pinch = new() { type = type, scale = reported } }
            : new() { wheel = new() { type = type, x = sideways, y = reported } };
        new WindowInput(Input.Queue) { IsMac = isMac }.Take(happened);
        Assert.Equal(notches, Input.Queue.Entries.Sum(static entry => entry.Notches.Y), 1e-5f);
    }

    /// <summary>A press that brings the window back to the front may go out of it and end there, and one that another program interrupts may end in that one. Nobody reports either.</summary>
    [Theory]
    [InlineData(SDL_EventType.SDL_EVENT_WINDOW_MOUSE_LEAVE)]
    [InlineData(SDL_EventType.SDL_EVENT_WINDOW_FOCUS_LOST)]
    public void AHeldMouseThatTheWindowLosesHoldsNothingMore(SDL_EventType lost)
    {
        Take(LeftButton(SDL_EventType.SDL_EVENT_MOUSE_BUTTON_DOWN));
        Take(new SDL_Event { window = new() { type = lost } });
        Assert.Empty(Input.Touches);
    }

    [Fact]
    public void FingersKeepTheirNumbersWhateverTheSystemCallsThem()
    {
        Take(Finger(SDL_EventType.SDL_EVENT_FINGER_DOWN, 7001, 0.5f, 0.25f), Finger(SDL_EventType.SDL_EVENT_FINGER_DOWN, 52, 0, 1));
        Assert.Equal([1, 2], Input.Touches.Select(touch => touch.Id));
        Assert.Equal(new Vector2(0.5f, 0.75f) * Screen.Size, Input.Touches[0].Position);

        Take(Finger(SDL_EventType.SDL_EVENT_FINGER_UP, 7001, 0.5f, 0.25f));
        Take(Finger(SDL_EventType.SDL_EVENT_FINGER_DOWN, 9, 0, 0));
        Assert.Equal([2, 1], Input.Touches.Select(touch => touch.Id));
    }

    [Theory]
    [InlineData(SDL_Keycode.SDLK_Z, Key.Z)]
    [InlineData(SDL_Keycode.SDLK_7, Key.Digit7)]
    [InlineData(SDL_Keycode.SDLK_F12, Key.F12)]
    [InlineData(SDL_Keycode.SDLK_EQUALS, Key.Plus)]
    [InlineData(SDL_Keycode.SDLK_ESCAPE, Key.Escape)]
    public void KeysHaveTheirOwnNames(SDL_Keycode pressed, Key key)
    {
        Take(new SDL_Event { key = new() { type = SDL_EventType.SDL_EVENT_KEY_DOWN, key = pressed, down = true } });
        Assert.True(Input.WasPressed(key));
    }
}
