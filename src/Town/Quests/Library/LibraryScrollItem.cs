namespace Quests;

/// <summary>A line of a story.</summary>
public sealed class LibraryScrollItem : Component
{
    /// <summary>Not where nobody speaks.</summary>
    [Setting] private Image? m_CharacterIcon;
    [Setting] private Label m_StoryText = null!;

    internal void Init(LibraryManager.LibraryStoryLine line)
    {
        m_StoryText.Term = line.Text;
        if (m_CharacterIcon != null)
            m_CharacterIcon.Sprite = Resources.Load<Sprite>($"Characters/{line.Character}");
    }
}
