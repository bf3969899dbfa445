namespace Quarrowfall.Kit.Messages;

/// <summary>What the message box tells the player, and what he can answer.</summary>
public sealed record Message(string TitleTerm, string TextTerm)
{
    /// <param name="Action">Runs when the box has gone.</param>
    public sealed record Answer(string Term, Action? Action = null);

    /// <summary>The texts are finished, and no terms.</summary>
    public bool IsTranslated { get; init; }

    /// <summary>Stand in the text where it says {0}, {1} and so on.</summary>
    public IReadOnlyList<object> Values { get; init; } = [];

    /// <summary>At most two buttons, from the left.</summary>
    public IReadOnlyList<Answer> Answers { get; init; } = [];

    /// <summary>The player may close the box without an answer.</summary>
    public bool HasCross { get; init; }
    public Action? OnCross { get; init; }

    /// <summary>The box darkens what lies behind it.</summary>
    public bool IsShaded { get; init; } = true;

    /// <summary>A citizen stands beside the text.</summary>
    public bool HasCitizen { get; init; } = true;

    public MessageBox.WindowSize Size { get; init; } = MessageBox.WindowSize.defaultSize;

    internal string FullTitle => IsTranslated ? TitleTerm : Localization.Translate(TitleTerm);

    internal string FullText
    {
        get
        {
            string text = IsTranslated ? TextTerm : Localization.Translate(TextTerm);
            return Values.Count == 0 ? text : string.Format(text, [.. Values]);
        }
    }
}
