using Quarrowfall.Engine.Text.Drawing;
using Quarrowfall.Engine.Text.Lines;
using Quarrowfall.Engine.Ui;

namespace Quarrowfall.Engine.Text;

/// <summary>
/// A text, in a window or in the town. It keeps inside its rectangle: it wraps and then shrinks until it fits.
/// On a node without a rectangle, or one without width, it stands on one line, as long as it is.
/// Tags in it change its look, see <see cref="RichText"/>.
/// </summary>
public sealed class Label : Graphic
{
    /// <summary>A node outside the interface is measured in world units, and a unit of the interface is a hundredth of one.</summary>
    private const float WorldUnit = 0.01f;

    private static TextLayout? measuring;

    private readonly TextLayout layout = new();
    private readonly TextMesh mesh = new();
    private readonly TextResolution resolution = new();
    private readonly List<TextCharacter> characters = [];

    // Templates and clones set the fields: a label may hold a text and a term, while code that sets one drops the other.
    [Setting] private string text = "";
    [Setting] private string term = "";

    private string style = "";
    private TextStyle named = TextStyles.Find("");
    private Own<float> size, outline;
    private Own<int> weight;
    private Own<Color> color, outlineColor;

    private readonly TextStyle look = new();
    private bool isTextNew = true, isLookNew = true, isPlaceNew = true, areCharactersNew = true;
    private int translation = -1;
    private Rect area;

    /// <summary>May change a translation while it is being applied, as to put a number into it.</summary>
    public Func<string, string>? OnTranslating { get; set; }

    /// <summary>What the label shows, with its tags. Setting it drops the term.</summary>
    public string Text
    {
        get
        {
            Translate();
            return text;
        }
        set
        {
            term = "";
            Show(value);
        }
    }

    /// <summary>The term whose translation the label shows, also after the language changes. One without a translation is shown itself.</summary>
    public string Term
    {
        get => term;
        set
        {
            term = value;
            translation = -1;
        }
    }

    /// <summary>The named look. What is set beside it differs from it and stays so when the style changes.</summary>
    [Setting]
    public string Style
    {
        get => style;
        set
        {
            if (style == value)
                return;
            TextStyle? old = style == "" ? null : named;
            style = value;
            named = TextStyles.Find(value);
            size.Follow(old?.Size, named.Size);
            weight.Follow(old?.Weight, named.Weight);
            color.Follow(old?.Color, named.Color);
            outline.Follow(old?.Outline, named.Outline);
            outlineColor.Follow(old?.OutlineColor, named.OutlineColor);
            isTextNew = true;
        }
    }

    /// <summary>Whose colours and outline the control that the label belongs to shows in place of its own; the letters keep their size.</summary>
    internal TextStyle? StateStyle { get; set => isLookNew |= Change(ref field, value); }

    /// <summary>The letters' size in units of the interface.</summary>
    [Setting]
    public float Size { get => size.Or(named.Size); set => isTextNew |= size.Set(value); }

    /// <summary>How heavy the letters are: 400 regular, 500 medium, 600 semi-bold, 700 bold.</summary>
    [Setting]
    public int Weight { get => weight.Or(named.Weight); set => isTextNew |= weight.Set(value); }

    [Setting]
    public override Color Color
    {
        get => color.Or(named.Color);
        set
        {
            // Opacity is worked in when the text is drawn, so that a fade costs nothing.
            bool isTintNew = Color.WithAlpha(1) != value.WithAlpha(1);
            isLookNew |= color.Set(value) && isTintNew;
        }
    }

    /// <summary>How far the outline stands out around the letters; 0 for none.</summary>
    [Setting]
    public float Outline { get => outline.Or(named.Outline); set => isLookNew |= outline.Set(value); }

    [Setting]
    public Color OutlineColor { get => outlineColor.Or(named.OutlineColor); set => isLookNew |= outlineColor.Set(value); }

    [Setting] public TextAlign Align { get; set => isPlaceNew |= Change(ref field, value); }

    /// <summary>Whether a line that is too long goes on below.</summary>
    [Setting] public bool Wrap { get; set => isPlaceNew |= Change(ref field, value); } = true;

    /// <summary>Whether a text that is too large for its rectangle is made smaller, down to half its size.</summary>
    [Setting] public bool Fit { get; set => isPlaceNew |= Change(ref field, value); } = true;

    /// <summary>The distance between lines, as a part of the usual one.</summary>
    [Setting] public float LineSpacing { get; set => isPlaceNew |= Change(ref field, value); } = 1;

    /// <summary>Further lines are left out, and "…" ends the last one; 0 for no limit.</summary>
    [Setting] public int MaxLines { get; set => isPlaceNew |= Change(ref field, value); }

    /// <summary>Shows the text letter for letter, without looking for tags: for all that players type.</summary>
    [Setting] public bool Plain { get; set => isTextNew |= Change(ref field, value); }

    /// <summary>The pictures that &lt;sprite=0&gt; and so on show; without any, the ones of the text styles.</summary>
    [Setting] public List<Sprite> Pictures { get; set => isTextNew |= Change(ref field, value); } = [];

    /// <summary>The characters of the text without its tags, and their places as of now.</summary>
    public IReadOnlyList<TextCharacter> Characters
    {
        get
        {
            Arrange();
            if (areCharactersNew)
                TextCharacters.List(layout, Node.Rect is null ? WorldUnit : 1, characters);
            areCharactersNew = false;
            return characters;
        }
    }

    public int LineCount
    {
        get
        {
            Arrange();
            return layout.LineCount;
        }
    }

    /// <summary>What the lines take, in the node's own plane.</summary>
    public Rect TextBounds
    {
        get
        {
            Arrange();
            float unit = Node.Rect is null ? WorldUnit : 1;
            return new(layout.Bounds.X * unit, layout.Bounds.Y * unit, layout.Bounds.Width * unit, layout.Bounds.Height * unit);
        }
    }

    public override Rect LocalBounds => Node.Rect is { Local: { Width: > 0 } own } ? own.Union(TextBounds) : TextBounds;

    /// <summary>The space that the text takes at its full size, on lines of at most the given width; 0 for no limit.</summary>
    public Vector2 Measure(float width = 0)
    {
        Translate();
        measuring ??= new();
        Shape(measuring);
        return measuring.Measure(Wrap ? width : 0, LineSpacing);
    }

    protected override void Paint(DrawList list, in Matrix3x2 place, float opacity)
    {
        opacity *= Color.A;
        if (opacity <= 0)
            return;
        Arrange();
        Matrix3x2 toWorld = Node.Rect is null ? Matrix3x2.CreateScale(WorldUnit) * place : place;
        if (resolution.Update(list, toWorld, GlyphAtlas.Version) || isLookNew)
            Build();
        mesh.Draw(list, resolution.Snap(list, toWorld), opacity);
    }

    private void Build()
    {
        TextStyle shown = StateStyle ?? named;
        look.Color = color.Or(shown.Color, named.Color).WithAlpha(1);
        (look.Outline, look.OutlineColor) = (outline.Or(shown.Outline, named.Outline), outlineColor.Or(shown.OutlineColor, named.OutlineColor));
        (look.Depth, look.FootTint) = (shown.Depth, shown.FootTint);
        mesh.Build(layout, look, resolution.PixelsAUnit);
        isLookNew = false;
    }

    /// <summary>Brings the lines up to date with the text, the look and the rectangle.</summary>
    private void Arrange()
    {
        Translate();
        Rect now = Node.Rect?.Local ?? default;
        if (!isTextNew && !isPlaceNew && now == area)
            return;
        area = now;
        Shape(layout);
        layout.Place(new(area, Align, Wrap, Fit, LineSpacing, MaxLines), Size);
        isTextNew = isPlaceNew = false;
        isLookNew = areCharactersNew = true;
    }

    private void Shape(TextLayout into)
    {
        if (Plain)
            into.Text.Read(text);
        else
            RichText.Parse(text, into.Text);
        into.Shape(Size, Weight, Pictures.Count > 0 ? Pictures : TextStyles.AllPictures);
    }

    private void Translate()
    {
        if (term == "" || translation == Localization.Version)
            return;
        translation = Localization.Version;
        string translated = Localization.TranslateOrShow(term);
        Show(OnTranslating?.Invoke(translated) ?? translated);
    }

    private void Show(string value)
    {
        value ??= "";
        isTextNew |= text != value;
        text = value;
    }

    private static bool Change<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value))
            return false;
        field = value;
        return true;
    }
}
