namespace Quests;

/// <summary>The library: its entries on three tabs. The comics of a chapter comes when the chapter is over.</summary>
public sealed class LibraryWindow : WindowLumoUI
{
    public const string WindowName = "LibraryWindow";

    /// <summary>In the order of <see cref="LibraryTabs"/>.</summary>
    [Setting] private Toggle[] m_tabs = [];
    [Setting] private ScrollView m_scroll = null!;

    protected override void OnCreated()
    {
        foreach (Toggle tab in m_tabs)
            tab.Changed.Add(isOn =>
            {
                if (isOn)
                    ShowTab();
            });
    }

    protected override void OnEnabled() => ShowTab();

    private void ShowTab()
    {
        LibraryTabs tab = (LibraryTabs)(Math.Max(Array.FindIndex(m_tabs, static toggle => toggle.IsOn), 0) + 1);
        ScrollContent!.Node.DestroyChildren();
        foreach (LibraryManager.LibraryItem item in LibraryManager.Instance.Items.Where(item => item.Tab == tab && IsKnown(item)))
            CreateItem().Get<LibraryItemLumoUI>()!.Init(item);
        m_scroll.Position = Vector2.UnitY;
    }

    private static bool IsKnown(LibraryManager.LibraryItem item) =>
        item.Type != LibraryManager.LibraryItemTypes.Comics || GameQuestsSingleton.Instance.QuestsManager.IsPuzzleComplete(item.ComicsId);
}
