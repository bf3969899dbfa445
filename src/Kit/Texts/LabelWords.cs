namespace Quarrowfall.Kit.Texts;

/// <summary>Where words stand in a label, so that something can be put behind them. Characters are counted without the text's tags.</summary>
public static class LabelWords
{
    /// <summary>The middle of the character's left edge, in the label's plane; zero for one that isn't seen.</summary>
    public static Vector2 GetLetterPosition(this Label label, int index) =>
        label.Characters[index] is { IsVisible: true } character ? character.Left : Vector2.Zero;

    /// <summary>The width from the first to the last of some characters.</summary>
    public static float GetWordSize(this Label label, int first, int last) =>
        Vector2.Distance(label.Characters[first].Left, label.Characters[last].Right);
}
