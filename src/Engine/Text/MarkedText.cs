using System.Runtime.InteropServices;

namespace Quarrowfall.Engine.Text;

internal enum TagKind
{
    None,
    Color,
    Size,
    Bold,
    Material,
    Picture,
}

/// <summary>A stretch of a text in one look. What isn't set comes from the label.</summary>
internal record struct TextMark(int Start, Color? Color = null, float? Size = null, bool IsBold = false, TextStyle? Material = null, int Picture = -1);

/// <summary>
/// A text without its tags, and the marks that they left. Each kind of tag has a stack of its own, so that they may be closed in any order.
/// It is filled anew for each text and then allocates nothing.
/// </summary>
internal sealed class MarkedText
{
    private readonly List<char> characters = [];
    private readonly List<TextMark> marks = [];
    private readonly List<Color> colors = [];
    private readonly List<float> sizes = [];
    private readonly List<TextStyle> materials = [];
    private int boldCount;

    public ReadOnlySpan<char> Characters => CollectionsMarshal.AsSpan(characters);

    /// <summary>In order; the first one starts at 0, and each holds until the next.</summary>
    public ReadOnlySpan<TextMark> Marks => CollectionsMarshal.AsSpan(marks);

    public void Clear()
    {
        characters.Clear();
        marks.Clear();
        colors.Clear();
        sizes.Clear();
        materials.Clear();
        boldCount = 0;
        marks.Add(default(TextMark) with { Picture = -1 });
    }

    /// <summary>Control characters other than the end of a line have no picture and count as blanks.</summary>
    public void Add(char character) => characters.Add(character != '\n' && char.IsControl(character) ? ' ' : character);

    /// <summary>Takes a text letter for letter.</summary>
    public void Read(ReadOnlySpan<char> text)
    {
        Clear();
        foreach (char character in text)
            Add(character);
    }

    public void AddPicture(int picture)
    {
        Mark(picture);
        characters.Add(RichText.PictureMark);
        Mark();
    }

    public void Open(Color color) => Open(colors, color);
    public void Open(float size) => Open(sizes, size);
    public void Open(TextStyle material) => Open(materials, material);

    public void OpenBold()
    {
        boldCount++;
        Mark();
    }

    /// <summary>Ends the last tag of a kind; false when none is open.</summary>
    public bool Close(TagKind kind)
    {
        bool wasOpen = kind switch
        {
            TagKind.Color => Pop(colors),
            TagKind.Size => Pop(sizes),
            TagKind.Material => Pop(materials),
            TagKind.Bold => boldCount > 0 && boldCount-- > 0,
            _ => false,
        };
        if (wasOpen)
            Mark();
        return wasOpen;
    }

    private void Open<T>(List<T> open, T look)
    {
        open.Add(look);
        Mark();
    }

    private static bool Pop<T>(List<T> open)
    {
        if (open.Count == 0)
            return false;
        open.RemoveAt(open.Count - 1);
        return true;
    }

    private void Mark(int picture = -1)
    {
        if (marks[^1].Start == characters.Count)
            marks.RemoveAt(marks.Count - 1);
        marks.Add(new(characters.Count, Last(colors), Last(sizes), boldCount > 0, materials.Count > 0 ? materials[^1] : null, picture));
    }

    private static T? Last<T>(List<T> open) where T : struct => open.Count > 0 ? open[^1] : null;
}
