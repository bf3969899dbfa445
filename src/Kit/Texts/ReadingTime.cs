namespace Quarrowfall.Kit.Texts;

/// <summary>For words that go by themselves.</summary>
public static class ReadingTime
{
    /// <summary>Until somebody looks there, and for each letter. A Chinese character says as much as three letters.</summary>
    private const float Notice = 1, Letter = 0.055f, Character = 0.16f;

    private const char FirstCharacter = '\u2e80';

    /// <summary>Seconds in which everybody has read a text.</summary>
    public static float Of(string text) => Notice + text.Sum(static letter => letter < FirstCharacter ? Letter : Character);
}
