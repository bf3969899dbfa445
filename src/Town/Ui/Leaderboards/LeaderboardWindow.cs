namespace Quarrowfall.Town.Ui.Leaderboards;

/// <summary>Other towns: the finest ones, those whose people win most levels, and the friends'. Without a server there are only friends.</summary>
public sealed class LeaderboardWindow : Component
{
    public const string WindowName = nameof(LeaderboardWindow);

    /// <summary>Each has its page at the same place in the other list; the last ones are the friends'.</summary>
    [Setting] private Toggle[] tabs = [];
    [Setting] private SceneObject[] pages = [];

    [Setting] private Node box = null!;
    [Setting] private SceneObject strip = null!;

    private Toggle First => Services.Server.IsThere ? tabs[0] : tabs[^1];

    protected override void OnCreated()
    {
        foreach ((Toggle tab, SceneObject page) in tabs.Zip(pages))
            tab.Changed.Add(page.SetActive);
    }

    protected override void OnEnabled()
    {
        if (!Services.Server.IsThere)
            LeaveOnlyFriends();
        foreach ((Toggle tab, SceneObject page) in tabs.Zip(pages))
            page.SetActive(tab == First);
    }

    /// <summary>It begins with the first tab each time. When it opens, the tabs aren't a group yet, and the last one would stay lit.</summary>
    protected override void OnDisabled() => First.IsOn = true;

    /// <summary>They need less room.</summary>
    private void LeaveOnlyFriends()
    {
        const int windowHeight = 300, pageHeight = 206;
        strip.SetActive(false);
        box.Rect!.Size = box.Rect.Size with { Y = windowHeight };
        pages[^1].Node.Rect!.Size = pages[^1].Node.Rect!.Size with { Y = pageHeight };
    }
}
