namespace Quarrowfall.Engine.Inputs;

/// <summary>Fingers, mouse and keys as they are in this frame.</summary>
public static class Input
{
    private static InputState State => World.Current.Part<InputState>();

    /// <summary>Where the window and simulated devices put their events.</summary>
    public static InputQueue Queue => State.Queue;

    /// <summary>The fingers that are down, in the order in which they came; the mouse while its left button is held.</summary>
    public static IReadOnlyList<Touch> Touches => State.Touches;

    /// <summary>Where a finger or the mouse's left button was lifted before, in pixels. It may have clicked nothing, or have been taken away.</summary>
    public static Vector2 LastClick => State.LastClick;

    public static bool IsDown(Key key) => State.Down.Contains(key);

    /// <summary>Went down in this frame.</summary>
    public static bool WasPressed(Key key) => State.Pressed.Contains(key);

    /// <summary>Takes away all touches that are down. Nobody counts them as lifted.</summary>
    public static void ReleaseTouches() => State.ReleaseTouches();

    /// <summary>Until this touch ends no other does anything: those that are down are taken away, and new ones reach nobody.</summary>
    public static void LeaveOnly(Touch touch) => State.LeaveOnly(touch);
}
