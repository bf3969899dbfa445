using Quarrowfall.Engine.Hosting;
using Quarrowfall.Engine.Inputs;
using Quarrowfall.Engine.Text;

namespace Quarrowfall.Engine.Ui;

/// <summary>
/// A line that the player types. What an input method still composes is shown but isn't part of the text,
/// so code that checks or changes the text on every frame doesn't disturb it.
/// </summary>
public sealed class InputField : Control, IPointerClick, ITextTarget
{
    private string composition = "";
    private int caret;
    private Caret? mark;

    [Setting] private string text = "";

    /// <summary>Runs whenever the text has changed, by the player or by code.</summary>
    [Setting] public Signal<string> Changed { get; set; } = new();

    /// <summary>The player has pressed Enter. Who only leaves the field may have changed his mind.</summary>
    [Setting] public Signal<string> Submitted { get; set; } = new();

    /// <summary>Shows the text.</summary>
    [Setting] public Label? Label { get; set; }

    /// <summary>Shown while there is no text; usually a label as large as the other.</summary>
    [Setting] public SceneObject? Placeholder { get; set; }

    /// <summary>The longest text that can be typed; 0 for no limit.</summary>
    [Setting] public int CharacterLimit { get; set; }

    private int Limit => CharacterLimit > 0 ? CharacterLimit : int.MaxValue;

    public string Text
    {
        get => text;
        set
        {
            value = Shorten(value.ReplaceLineEndings(" "), Limit);
            if (text == value)
                return;

            // Whoever takes out what doesn't belong into the text leaves the caret before the same letters.
            string behind = text[caret..];
            caret = value.EndsWith(behind, StringComparison.Ordinal) ? value.Length - behind.Length : Math.Min(caret, value.Length);
            text = value;
            ShowText();
            Changed.Invoke(text);
        }
    }

    /// <summary>Takes the keys, as after a click of the player.</summary>
    public void Press()
    {
        if (IsActive && Interactable)
            Focus.Current = this;
    }

    void IPointerClick.OnPointerClick(Touch touch)
    {
        Press();
        if (Label == null || composition != "")
            return;
        // The caret goes to the gap between two letters that is nearest to the finger.
        float at = touch.PointIn(Label.Node).X;
        IReadOnlyList<TextCharacter> characters = Label.Characters;
        caret = 0;
        while (caret < Math.Min(characters.Count, text.Length) && (characters[caret].BottomLeft.X + characters[caret].TopRight.X) / 2 < at)
            caret++;
        ShowText();
    }

    void ITextTarget.OnText(string typed)
    {
        composition = "";
        Insert(typed);
    }

    void ITextTarget.OnComposition(string composed)
    {
        composition = composed;
        ShowText();
    }

    void ITextTarget.OnKey(Key key)
    {
        if (composition != "")
            return;
        switch (key)
        {
            case Key.Backspace when caret > 0:
                Remove(Step(-1), caret);
                break;
            case Key.Delete when caret < text.Length:
                Remove(caret, Step(1));
                break;
            case Key.Left:
                MoveCaret(Step(-1));
                break;
            case Key.Right:
                MoveCaret(Step(1));
                break;
            case Key.Home:
                MoveCaret(0);
                break;
            case Key.End:
                MoveCaret(text.Length);
                break;
            case Key.V when Input.IsDown(Key.Control):
                Insert(Clipboard.Text);
                break;
            case Key.Enter:
                Submitted.Invoke(text);
                break;
        }
    }

    protected internal override void OnCreated()
    {
        base.OnCreated();
        if (Label != null)
            Label.Plain = true;
    }

    protected internal override void OnEnabled()
    {
        base.OnEnabled();
        ShowText();
    }

    protected internal override void OnDisabled()
    {
        composition = "";
        base.OnDisabled();
    }

    protected override void OnFocusChanged(bool hasFocus)
    {
        if (hasFocus)
            caret = text.Length;
        else
            composition = "";
        ShowText();
    }

    private void Insert(string typed)
    {
        if (!Interactable)
            return;
        typed = string.Concat(typed.Where(static letter => !char.IsControl(letter)));
        typed = Shorten(typed, Math.Max(Limit - text.Length, 0));
        int at = caret;
        caret += typed.Length;
        Change(text.Insert(at, typed));
    }

    private void Remove(int from, int to)
    {
        if (!Interactable)
            return;
        caret = from;
        Change(text.Remove(from, to - from));
    }

    /// <summary>Takes over what the player did; the caret already stands where it belongs in the new text.</summary>
    private void Change(string to)
    {
        if (to == text)
            return;
        text = to;
        ShowText();
        Changed.Invoke(text);
    }

    private void MoveCaret(int to)
    {
        caret = to;
        ShowText();
    }

    /// <summary>The next place of the caret to one side; letters outside the basic plane take two characters.</summary>
    private int Step(int way)
    {
        int to = Math.Clamp(caret + way, 0, text.Length);
        return to > 0 && to < text.Length && char.IsLowSurrogate(text[to]) ? to + way : to;
    }

    /// <summary>Cuts a text without splitting a letter that takes two characters.</summary>
    private static string Shorten(string text, int length) =>
        text.Length <= length ? text : text[..(length > 0 && char.IsHighSurrogate(text[length - 1]) ? length - 1 : length)];

    private void ShowText()
    {
        bool isEmpty = text == "" && composition == "";
        if (Placeholder != null)
            Placeholder.SetActive(isEmpty);
        if (Label == null)
            return;
        Label.Text = composition == "" ? text : text.Insert(caret, composition);
        if (HasFocus && mark == null)
            mark = new SceneObject("caret", Label.Node).Add<Caret>();
        if (mark == null)
            return;

        // In an empty field the caret stands before the placeholder, not in the middle of it.
        Label? hint = isEmpty && Placeholder != null ? Placeholder.Get<Label>() : null;
        mark.Show(!HasFocus ? null : hint != null ? hint : Label, caret + composition.Length);
    }
}
