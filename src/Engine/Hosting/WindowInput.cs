using System.Runtime.InteropServices;
using Quarrowfall.Engine.Inputs;
using SDL;

namespace Quarrowfall.Engine.Hosting;

/// <summary>Turns the window's events into the game's input.</summary>
internal sealed class WindowInput(InputQueue queue)
{
    /// <summary>The system's numbers of the fingers that are down; a finger's place here, counted from 1, is its touch.</summary>
    private readonly List<SDL_FingerID> fingers = [];

    /// <summary>Pixels for each of the units in which the window reports the mouse.</summary>
    public float Density { get; set; } = 1;

    /// <summary>Whether wheel, touchpad and pinch count as on Macs. Tests can say what they like.</summary>
    public bool IsMac { get; init; } = OperatingSystem.IsMacOS();

    public unsafe void Take(in SDL_Event happened)
    {
        switch (happened.Type)
        {
            case SDL_EventType.SDL_EVENT_MOUSE_MOTION:
                queue.TouchMove(0, FromMouse(happened.motion.x, happened.motion.y));
                break;
            case SDL_EventType.SDL_EVENT_MOUSE_BUTTON_DOWN or SDL_EventType.SDL_EVENT_MOUSE_BUTTON_UP:
                TakeButton(happened.button);
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_MOUSE_LEAVE or SDL_EventType.SDL_EVENT_WINDOW_FOCUS_LOST:
                // While it is held it usually stays the window's, wherever it goes. Else it is let go without a word, as when another program has come to the front.
                // Held keys are reported as released then.
                queue.TouchLost(0);
                break;
            case SDL_EventType.SDL_EVENT_MOUSE_WHEEL:
                // Whoever has turned the direction round in his system's settings, as most touchpads have it, wants that here, too.
                Vector2 scrolled = new(happened.wheel.x, happened.wheel.y), notches = IsMac ? MacNotches.OfScroll(scrolled) : scrolled;
                queue.Wheel(notches.Y, notches.X);
                break;
            case SDL_EventType.SDL_EVENT_PINCH_UPDATE when IsMac:
                // Elsewhere the scale counts from the gesture's beginning, and the town would zoom on and on.
                queue.Wheel(MacNotches.OfPinch(happened.pinch.scale));
                break;
            case SDL_EventType.SDL_EVENT_FINGER_DOWN:
                queue.TouchDown(FingerDown(happened.tfinger.fingerID), FromFinger(happened.tfinger));
                break;
            case SDL_EventType.SDL_EVENT_FINGER_MOTION:
                queue.TouchMove(fingers.IndexOf(happened.tfinger.fingerID) + 1, FromFinger(happened.tfinger));
                break;
            case SDL_EventType.SDL_EVENT_FINGER_UP:
                queue.TouchUp(FingerUp(happened.tfinger.fingerID), FromFinger(happened.tfinger));
                break;
            case SDL_EventType.SDL_EVENT_FINGER_CANCELED:
                queue.TouchLost(FingerUp(happened.tfinger.fingerID));
                break;
            case SDL_EventType.SDL_EVENT_KEY_DOWN when WindowKeys.Find(happened.key.key) is var pressed and not Key.None:
                queue.KeyDown(pressed, happened.key.repeat);
                break;
            case SDL_EventType.SDL_EVENT_KEY_UP when WindowKeys.Find(happened.key.key) is var released and not Key.None:
                queue.KeyUp(released);
                break;
            case SDL_EventType.SDL_EVENT_TEXT_INPUT:
                queue.Text(Marshal.PtrToStringUTF8((nint)happened.text.text) ?? "");
                break;
            case SDL_EventType.SDL_EVENT_TEXT_EDITING:
                queue.Composition(Marshal.PtrToStringUTF8((nint)happened.edit.text) ?? "");
                break;
        }
    }

    private void TakeButton(in SDL_MouseButtonEvent button)
    {
        Key key = button.Button switch
        {
            SDLButton.SDL_BUTTON_LEFT => Key.MouseLeft,
            SDLButton.SDL_BUTTON_RIGHT => Key.MouseRight,
            SDLButton.SDL_BUTTON_MIDDLE => Key.MouseMiddle,
            _ => Key.None,
        };

        // Macs also report presses beside the window, as on its title bar. One that began in it may end anywhere.
        if (key == Key.None || button.down && button.windowID == default)
            return;
        Vector2 at = FromMouse(button.x, button.y);
        if (button.down)
        {
            queue.KeyDown(key);
            if (key == Key.MouseLeft)
                queue.TouchDown(0, at);
        }
        else
        {
            queue.KeyUp(key);
            if (key == Key.MouseLeft)
                queue.TouchUp(0, at);
        }
    }

    private int FingerDown(SDL_FingerID finger)
    {
        int free = fingers.IndexOf(default);
        if (free < 0)
        {
            fingers.Add(finger);
            return fingers.Count;
        }
        fingers[free] = finger;
        return free + 1;
    }

    private int FingerUp(SDL_FingerID finger)
    {
        int place = fingers.IndexOf(finger);
        if (place >= 0)
            fingers[place] = default;
        return place + 1;
    }

    private Vector2 FromMouse(float x, float y) => new(x * Density, Screen.Height - y * Density);

    private static Vector2 FromFinger(in SDL_TouchFingerEvent finger) => new(finger.x * Screen.Width, (1 - finger.y) * Screen.Height);
}
