namespace Quarrowfall.Town.Ui.Leaderboards;

/// <summary>Other towns: the finest ones, those whose people win most levels, and the friends'. Without a server there are only friends.</summary>
public sealed class LeaderboardWindow : Component
{
    public const string WindowName = nameof(LeaderboardWindow);

    /// <summary>Each has its page at the same place in the other list; the last ones are the friends'.</summary>
    [Setting] private Toggle[] tabs = [];
    [Setting] private SceneObject[] pages = [];

    protected override void OnCreated()
    {
        for (int i = 0; i < tabs.Length; i++)
        {
            SceneObject page = pages[i];
            tabs[i].Changed.Add(page.SetActive);
        }
    }

    protected override void OnEnabled()
    {
        foreach (Toggle tab in tabs)
            tab.Object.SetActive(Services.Server.IsThere || tab == tabs[^1]);
        Toggle first = Services.Server.IsThere ? tabs[0] : tabs[^1];
        first.IsOn = true;
        for (int i = 0; i < tabs.Length; i++)
            pages[i].SetActive(tabs[i] == first);
    }
}
