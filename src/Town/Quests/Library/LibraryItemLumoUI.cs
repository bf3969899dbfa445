namespace Quests;

/// <summary>An entry of the library, with the button that opens it.</summary>
public sealed class LibraryItemLumoUI : Component
{
    private const string ReadTerm = "read_button_library_window", WatchTerm = "watch_button_library_window";

    [Setting] private Label m_title = null!;
    [Setting] private Label m_description = null!;
    [Setting] private Image m_icon = null!;
    [Setting] private LumoUISimpleButton m_button = null!;
    [Setting] private Label m_Localize = null!;

    public void Init(LibraryManager.LibraryItem item)
    {
        m_title.Term = item.Title;
        m_description.Term = item.Description;
        m_icon.Sprite = Resources.Load<Sprite>(item.Icon switch
        {
            LibraryManager.LibraryItemIcons.Character => $"Characters/{item.Citizen}",
            LibraryManager.LibraryItemIcons.Comics => $"comics/{item.ComicsId}_1",
            LibraryManager.LibraryItemIcons.Scroll => "ui/icon_scroll",
            _ => "ui/icon_book",
        });
        m_Localize.Term = item.Type == LibraryManager.LibraryItemTypes.Comics ? WatchTerm : ReadTerm;
        Action? open = item.Type == LibraryManager.LibraryItemTypes.Comics
            ? GameQuestsSingleton.Instance.QuestsManager.Config.GetPuzzleById(item.ComicsId) is { } chapter ? () => ComicsWindowLGUI.Show(chapter) : null
            : LibraryManager.Instance.GetStory(item.StoryId) is { } story ? () => LibraryScrollWindow.Show(story) : null;
        m_button.Object.SetActive(open is not null);
        m_button.NotFsmAction = open;
        if (open is null)
            Log.Warning($"The library's entry {item.Title} leads nowhere.");
    }
}
