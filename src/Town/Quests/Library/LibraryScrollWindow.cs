namespace Quests;

/// <summary>A story to read: what is told, and what is said on either side.</summary>
public sealed class LibraryScrollWindow : Component
{
    private const string WindowName = "LibraryScrollWindow";

    [Setting] private Label m_Title = null!;
    [Setting] private Node m_Content = null!;
    [Setting] private ScrollView m_Scroll = null!;
    [Setting] private LibraryScrollItem m_NoCharacterItemPrefab = null!;
    [Setting] private LibraryScrollItem m_LeftCharacterItemPrefab = null!;
    [Setting] private LibraryScrollItem m_RightCharacterItemPrefab = null!;

    public static void Show(LibraryManager.LibraryStory story)
    {
        DialogsManager.GetWindowReference<LibraryScrollWindow>(WindowName)!.Tell(story);
        DialogsManager.GetWindowFSMLumoUI(WindowName).Show();
    }

    private void Tell(LibraryManager.LibraryStory story)
    {
        m_Title.Term = story.Title;
        m_Content.DestroyChildren();
        foreach (LibraryManager.LibraryStoryLine line in story.Lines)
            (line.Side switch
            {
                LibraryManager.LibraryStoryCharacterSide.Left => m_LeftCharacterItemPrefab,
                LibraryManager.LibraryStoryCharacterSide.Right => m_RightCharacterItemPrefab,
                _ => m_NoCharacterItemPrefab,
            }).Object.Clone(m_Content).Get<LibraryScrollItem>()!.Init(line);
        m_Scroll.Position = Vector2.UnitY;
    }
}
