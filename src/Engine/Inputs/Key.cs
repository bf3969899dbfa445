namespace Quarrowfall.Engine.Inputs;

/// <summary>Keys and mouse buttons. The left button also makes touch 0.</summary>
public enum Key
{
    None,
    MouseLeft, MouseRight, MouseMiddle,

    // From here to BackQuote the keys write something.
    A, B, C, D, E, F, G, H, I, J, K, L, M, N, O, P, Q, R, S, T, U, V, W, X, Y, Z,
    Digit0, Digit1, Digit2, Digit3, Digit4, Digit5, Digit6, Digit7, Digit8, Digit9,
    Plus, Minus, KeypadPlus, KeypadMinus, BackQuote,
    Up, Down, Left, Right, Home, End, PageUp, PageDown,
    Backspace, Delete, Enter, Tab, Space,

    /// <summary>Also the back button of a phone.</summary>
    Escape,

    Shift, Alt,

    /// <summary>The key of shortcuts: Command on a Mac.</summary>
    Control,
    F1, F2, F3, F4, F5, F6, F7, F8, F9, F10, F11, F12,
}
