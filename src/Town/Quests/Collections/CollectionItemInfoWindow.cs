namespace Quests;

/// <summary>What is told about something that was found.</summary>
public sealed class CollectionItemInfoWindow : Component
{
    public const string WindowName = "CollectionItemInfoWindow";

    [Setting] private Image m_Icon = null!;
    [Setting] private Label m_Title = null!;
    [Setting] private Label m_Description = null!;

    public static void Show(CollectionItemDescription item)
    {
        WindowAnimationController window = DialogsManager.GetWindowFSMLumoUI(WindowName);
        window.Show();
        CollectionItemInfoWindow info = window.Object.GetInChildren<CollectionItemInfoWindow>()!;
        info.m_Icon.Sprite = item.Picture;
        info.m_Title.Term = item.NameTerm;
        info.m_Description.Term = item.DescId;
    }
}
