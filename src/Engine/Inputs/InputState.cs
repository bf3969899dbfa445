namespace Quarrowfall.Engine.Inputs;

/// <summary>Works off a world's input queue at the beginning of each frame and remembers what is down.</summary>
internal sealed class InputState
{
    private readonly PointerDispatcher dispatcher = new();

    /// <summary>The last touch of each finger. The mouse comes first.</summary>
    private readonly List<Touch> known = [new(0)];

    /// <summary>While it is down no other does anything.</summary>
    private Touch? only;

    /// <summary>The mouse points at something. It doesn't before it first moves, outside the window, and while the player uses his fingers.</summary>
    private bool isMouseHere;

    /// <summary>In a window of another size all places are others, and a finger at rest would have moved.</summary>
    private Vector2 screen = Screen.Size;

    public InputState()
    {
        World.Current.ReadingInput += Step;
        World.Current.Paused += _ => ReleaseTouches();
    }

    public InputQueue Queue { get; } = new();
    public Touch Mouse => known[0];
    public List<Touch> Touches { get; } = [];
    public Vector2 LastClick { get; private set; }
    public HashSet<Key> Down { get; } = [];
    public HashSet<Key> Pressed { get; } = [];
    public Component? Focused { get; private set; }

    public void MoveFocus(Component? to)
    {
        if (to == Focused)
            return;
        Component? before = Focused;
        Focused = to;
        if (before != null)
            (before as IFocusable)?.OnFocusChanged(false);
        if (to != null && Focused == to)
            (to as IFocusable)?.OnFocusChanged(true);
    }

    /// <summary>Takes the focus from someone who is leaving, without a word to anyone.</summary>
    public void ForgetFocus(Component component)
    {
        if (ReferenceEquals(Focused, component))
            Focused = null;
    }

    public void ReleaseTouches()
    {
        while (Touches.Count > 0)
            Lose(Touches[^1]);
    }

    public void LeaveOnly(Touch touch)
    {
        only = touch;
        foreach (Touch other in Touches.ToArray())
            if (other != touch)
                Lose(other);
    }

    private void Step()
    {
        Pressed.Clear();
        foreach (Touch touch in known)
            touch.Delta = default;
        if (screen != Screen.Size)
            ReleaseTouches();
        screen = Screen.Size;

        // Handlers may report new events themselves; those wait for the next frame.
        List<InputQueue.Entry> entries = Queue.Entries;
        int count = entries.Count;
        for (int i = 0; i < count; i++)
        {
            try
            {
                Take(entries[i]);
            }
            catch (Exception error)
            {
                Log.Exception(error, "input");
            }
        }
        entries.RemoveRange(0, count);
        dispatcher.Hover(Mouse, isMouseHere, isFree: Touches.Count == 0);
    }

    private void Take(in InputQueue.Entry entry)
    {
        if (entry.Kind is InputQueue.Kind.TouchDown or InputQueue.Kind.TouchMove or InputQueue.Kind.TouchLost)
            isMouseHere = entry.Touch == 0 && entry.Kind != InputQueue.Kind.TouchLost;
        switch (entry.Kind)
        {
            case InputQueue.Kind.TouchDown:
                Press(Find(entry.Touch), entry);
                break;
            case InputQueue.Kind.TouchMove:
                Touch moved = Find(entry.Touch);
                moved.Delta += entry.Position - moved.Position;
                moved.Position = entry.Position;
                dispatcher.Move(moved);
                break;
            case InputQueue.Kind.TouchUp:
                Touch lifted = Find(entry.Touch);
                if (lifted.IsDown)
                {
                    lifted.Position = entry.Position;
                    Lift(lifted);
                    dispatcher.Release(lifted);
                }
                LastClick = entry.Position;
                break;
            case InputQueue.Kind.TouchLost:
                Lose(Find(entry.Touch));
                break;
            case InputQueue.Kind.Wheel:
                dispatcher.Scroll(Mouse, entry.Notches);
                break;
            case InputQueue.Kind.KeyDown:
                if (!Focus.WantsText || !Types(entry.Key))
                {
                    Down.Add(entry.Key);
                    Pressed.Add(entry.Key);
                }
                (Focus.Current as ITextTarget)?.OnKey(entry.Key);
                break;
            case InputQueue.Kind.KeyRepeat:
                (Focus.Current as ITextTarget)?.OnKey(entry.Key);
                break;
            case InputQueue.Kind.KeyUp:
                Down.Remove(entry.Key);
                break;
            case InputQueue.Kind.Text:
                (Focus.Current as ITextTarget)?.OnText(entry.Text);
                break;
            case InputQueue.Kind.Composition:
                (Focus.Current as ITextTarget)?.OnComposition(entry.Text);
                break;
        }
    }

    /// <summary>Such keys belong to the field that is typed into; a minus in a name must not zoom the town.</summary>
    private static bool Types(Key key) => key is >= Key.A and <= Key.BackQuote or Key.Space;

    private Touch Find(int id)
    {
        foreach (Touch touch in known)
            if (touch.Id == id)
                return touch;
        Touch made = new(id);
        known.Add(made);
        return made;
    }

    private void Press(Touch before, in InputQueue.Entry entry)
    {
        Lose(before);
        if (only is { IsDown: true })
            return;
        Touch touch = new(before.Id) { IsDown = true, Position = entry.Position, PressPosition = entry.Position, Hovered = before.Hovered };
        known[known.IndexOf(before)] = touch;
        Touches.Add(touch);
        dispatcher.Press(touch, isFirst: Touches.Count == 1);
    }

    private void Lose(Touch touch)
    {
        if (!touch.IsDown)
            return;
        Lift(touch);
        dispatcher.Lose(touch);
    }

    private void Lift(Touch touch)
    {
        touch.IsDown = false;
        Touches.Remove(touch);
    }
}
