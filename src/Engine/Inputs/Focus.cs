namespace Quarrowfall.Engine.Inputs;

/// <summary>Can be the element that keys go to.</summary>
public interface IFocusable
{
    void OnFocusChanged(bool hasFocus);
}

/// <summary>The one element of the interface that is selected and gets what is typed.</summary>
public static class Focus
{
    private static InputState State => World.Current.Part<InputState>();

    /// <summary>A component that is <see cref="IFocusable"/>; none when nothing is selected. A press elsewhere clears it.</summary>
    public static Component? Current
    {
        get => State.Focused != null && State.Focused.IsActive ? State.Focused : null;
        set => State.MoveFocus(value);
    }

    /// <summary>Typed text has a taker, so the window should offer the input method and a screen keyboard.</summary>
    public static bool WantsText => Current is ITextTarget;
}
