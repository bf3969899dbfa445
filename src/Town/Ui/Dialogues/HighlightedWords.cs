namespace Quarrowfall.Town.Ui.Dialogues;

/// <summary>Words of a message that stand on a plate of their own: "[&lt;sprite=0&gt; 3 stars]".</summary>
public static class HighlightedWords
{
    private const string Picture = "<sprite=0>", Opening = "<color=white><material=number><b>", Closing = "</color></material></b>";

    /// <summary>Puts the plate behind the bracketed words, if there are any with a picture in them. Only the first such pair gets one.</summary>
    public static void Show(Label label, Image plate)
    {
        string text = label.Text;
        int from = text.IndexOf('['), to = text.IndexOf(']', Math.Max(from, 0));
        bool isHighlighted = from >= 0 && to > from && text.AsSpan(from, to - from).Contains(Picture, StringComparison.Ordinal);
        plate.Object.SetActive(isHighlighted);
        if (!isHighlighted)
            return;

        label.Text = text[..from] + Opening + text[(from + 1)..to] + Closing + text[(to + 1)..];

        // The picture counts as one character.
        int last = to - 1 - Picture.Length;
        Vector2 start = label.GetLetterPosition(from);
        UiRect rect = plate.Node.Rect!;
        rect.Width = label.GetWordSize(from, last);
        plate.Node.LocalPosition = new(start + new Vector2(rect.Width / 2, 0), 0);
    }
}
