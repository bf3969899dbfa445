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
        DialogsManager.GetWindowFSMLumoUI(WindowName).Show();
        CollectionItemInfoWindow info = DialogsManager.GetWindowReference<CollectionItemInfoWindow>(WindowName)!;
        info.m_Icon.Sprite = item.Picture;
        info.m_Title.Term = item.NameTerm;
        info.m_Description.Term = item.DescId;
    }
}
