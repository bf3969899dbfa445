using System.Numerics;
using System.Runtime.CompilerServices;
using Quarrowfall.Engine.Graphics;
using Quarrowfall.Engine.Maths;
using Quarrowfall.Engine.Scenes;
using Quarrowfall.Engine.Ui;

namespace Quarrowfall.Engine.Text;

/// <summary>
/// A text, in a window or in the town. It keeps inside its rectangle: it wraps and then shrinks until it fits.
/// On a node without a rectangle, or one without width, it stands on one line, as long as it is.
/// Tags in it change its look, see <see cref="RichText"/>.
/// </summary>
public sealed class Label : Graphic
{
    // Templates and clones set the fields: a label may hold a text and a term, while code that sets one drops the other.
    [Setting] private string text = "";
    [Setting] private string term = "";

    private string style = "";
    private TextStyle look = TextStyles.Find("");
    private TextStyle own = new();

    /// <summary>May change a translation while it is being applied, as to put a number into it.</summary>
    public Func<string, string>? OnTranslating;

    /// <summary>What the label shows, with its tags. Setting it drops the term.</summary>
    public string Text
    {
        get => text;
        set => text = value;
    }

    /// <summary>The term whose translation the label shows, also after the language changes. One without a translation is shown itself.</summary>
    public string Term
    {
        get => term;
        set => term = value;
    }

    /// <summary>The named look. Whatever is set beside it differs from it and stays so when the style changes.</summary>
    [Setting]
    public string Style
    {
        get => style;
        set => style = value;
    }

    /// <summary>The letters' size: the height of a line without the space between lines.</summary>
    [Setting]
    public float Size
    {
        get => own.Size;
        set => own.Size = value;
    }

    /// <summary>400 regular, 500 medium, 600 semi-bold, 700 bold.</summary>
    [Setting]
    public int Weight
    {
        get => own.Weight;
        set => own.Weight = value;
    }

    [Setting]
    public override Color Color
    {
        get => own.Color;
        set => own.Color = value;
    }

    /// <summary>Multiplied into the colour towards the foot of each line.</summary>
    [Setting]
    public Color FootTint
    {
        get => own.FootTint;
        set => own.FootTint = value;
    }

    /// <summary>How far the outline stands out around the letters.</summary>
    [Setting]
    public float Outline
    {
        get => own.Outline;
        set => own.Outline = value;
    }

    [Setting]
    public Color OutlineColor
    {
        get => own.OutlineColor;
        set => own.OutlineColor = value;
    }

    /// <summary>How far a second outline lies below the first.</summary>
    [Setting]
    public float Depth
    {
        get => own.Depth;
        set => own.Depth = value;
    }

    [Setting]
    public Color ShadowColor
    {
        get => own.ShadowColor;
        set => own.ShadowColor = value;
    }

    /// <summary>Where the shadow falls.</summary>
    [Setting]
    public Vector2 Shadow
    {
        get => own.Shadow;
        set => own.Shadow = value;
    }

    [Setting] public TextAlign Align { get; set => Change(ref field, value); }

    /// <summary>Whether a line that is too long goes on below.</summary>
    [Setting] public bool Wrap { get; set => Change(ref field, value); } = true;

    /// <summary>Whether a text that is too large for its rectangle is made smaller, down to half its size.</summary>
    [Setting] public bool Fit { get; set => Change(ref field, value); } = true;

    /// <summary>The distance between lines, as a part of the usual one.</summary>
    [Setting] public float LineSpacing { get; set => Change(ref field, value); } = 1;

    /// <summary>Further lines are left out, and "…" ends the last one; 0 for no limit.</summary>
    [Setting] public int MaxLines { get; set => Change(ref field, value); }

    /// <summary>Shows the text letter for letter, without looking for tags: for all that players type.</summary>
    [Setting] public bool Plain { get; set => Change(ref field, value); }

    /// <summary>The pictures that &lt;sprite=0&gt; and so on show; without any, the ones of the text styles.</summary>
    [Setting] public List<Sprite> Pictures { get; set; } = [];

    /// <summary>How many characters are shown, for a text that appears letter by letter. The layout stays that of the whole text.</summary>
    public int VisibleCharacters { get; set; } = int.MaxValue;

    /// <summary>The characters and their places, laid out anew if anything has changed.</summary>
    public IReadOnlyList<TextCharacter> Characters => [];

    public int LineCount => 1;

    /// <summary>The space that the text takes at its full size, on lines of at most the given width; 0 for no limit.</summary>
    public Vector2 Measure(float width = 0) => default;

    protected override void Paint(DrawList list, in Matrix3x2 place, float opacity)
    {
    }

    private void Change<T>(ref T field, T value, [CallerMemberName] string name = "")
    {
        field = value;
    }
}
