namespace Quarrowfall.Engine.Inputs;

/// <summary>
/// What the devices report between two frames, in order. The window fills it; tests and the play tool do the same,
/// so that a simulated finger goes the way of a real one. Positions are in pixels from the lower left corner.
/// </summary>
public sealed class InputQueue
{
    internal enum Kind
    {
        TouchDown, TouchMove, TouchUp, TouchLost, Wheel, KeyDown, KeyRepeat, KeyUp, Text, Composition,
    }

    internal readonly record struct Entry(Kind Kind, int Touch = 0, Vector2 Position = default, Vector2 Notches = default, Key Key = Key.None, string Text = "");

    internal List<Entry> Entries { get; } = [];

    /// <summary>A finger goes down, or the left mouse button as touch 0.</summary>
    public void TouchDown(int touch, Vector2 position) => Entries.Add(new(Kind.TouchDown, touch, position));

    /// <summary>A finger moves, or the mouse with or without a button.</summary>
    public void TouchMove(int touch, Vector2 position)
    {
        Entry entry = new(Kind.TouchMove, touch, position);
        if (Entries.Count > 0 && Entries[^1] is { Kind: Kind.TouchMove } last && last.Touch == touch)
            Entries[^1] = entry;
        else
            Entries.Add(entry);
    }

    public void TouchUp(int touch, Vector2 position) => Entries.Add(new(Kind.TouchUp, touch, position));

    /// <summary>The system took the finger away, or the mouse left the window: no click comes of it.</summary>
    public void TouchLost(int touch) => Entries.Add(new(Kind.TouchLost, touch));

    /// <summary>
    /// The wheel turned by so many notches; positive numbers want to see what is further up, and further to the right. Nobody swipes quite straight
    /// over a touchpad, so only the longer way counts.
    /// </summary>
    public void Wheel(float notches, float sideways = 0) =>
        Entries.Add(new(Kind.Wheel, Notches: MathF.Abs(sideways) > MathF.Abs(notches) ? new(sideways, 0) : new(0, notches)));

    public void KeyDown(Key key, bool isRepeated = false) => Entries.Add(new(isRepeated ? Kind.KeyRepeat : Kind.KeyDown, Key: key));

    public void KeyUp(Key key) => Entries.Add(new(Kind.KeyUp, Key: key));

    /// <summary>Text is entered, by keys or an input method.</summary>
    public void Text(string text) => Entries.Add(new(Kind.Text, Text: text));

    /// <summary>Text that an input method still works on; empty when it has finished or given up.</summary>
    public void Composition(string text) => Entries.Add(new(Kind.Composition, Text: text));
}
