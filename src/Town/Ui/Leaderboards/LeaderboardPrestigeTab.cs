using Quarrowfall.Player.Reports;

namespace Quarrowfall.Town.Ui.Leaderboards;

/// <summary>The towns with the most prestige, each among those of its league. A tap on one leads there.</summary>
public sealed class LeaderboardPrestigeTab : WindowLumoUI
{
    public const string WindowName = "LeaderboardWindow";

    /// <summary>How far the board goes on below the player's own town.</summary>
    private const int PlacesBelow = 2;

    /// <summary>Real seconds: the board is seen from its top before it moves to the player's town.</summary>
    private const float ScrollDelay = 0.3f, ScrollTime = 1;

    /// <summary>Where the board jumps from one place to a far one.</summary>
    [Setting] private SceneObject m_Splitter = null!;
    [Setting] private SceneObject m_Category = null!;

    [Setting] private ScrollView m_scroll = null!;

    /// <summary>Says why there is no board.</summary>
    [Setting] private Label m_message = null!;

    /// <summary>An answer counts only for the showing in which it was asked for.</summary>
    private int showing;

    protected override async void OnEnabled()
    {
        int asked = ++showing;
        ShowMessage("leaderboards_loading");
        string? problem = null;
        IReadOnlyList<LeaderboardItem> towns = [];
        try
        {
            towns = await Services.Server.GetPrestigeboard();
        }
        catch (ServerException error)
        {
            Log.Warning($"There is no board: {error.Message}");
            problem = "error_no_internet";
        }
        if (!Exists(this) || !IsActive || asked != showing)
            return;
        ShowMessage(problem);
        Fill(towns);
    }

    protected override void OnDisabled()
    {
        while (ScrollContent!.Node.ChildCount > 0)
            ScrollContent.Node.Child(0).Object.Destroy();
    }

    private void ShowMessage(string? term)
    {
        m_message.Object.SetActive(term != null);
        m_message.Term = term ?? "";
    }

    private void Fill(IReadOnlyList<LeaderboardItem> towns)
    {
        m_scroll.Position = Vector2.One;
        LeaderboardItem? own = null;
        (int Category, int Rank) last = (-1, 0);
        foreach (LeaderboardItem town in towns.OrderByDescending(static town => town.Category).ThenBy(static town => town.Rank))
        {
            if (town.GameId == State.Player.GameId)
                own = town;

            // Ranks may be counted anew in each league, so the lower ones would begin with another first place.
            if (own is not null && (town.Category != own.Category || town.Rank > own.Rank + PlacesBelow))
                continue;

            // The best of a league is its first, whatever the server has counted.
            bool isFirst = town.Category != last.Category;
            int rank = isFirst ? 1 : town.Rank;
            if (isFirst)
                m_Category.Clone(ScrollContent!.Node).GetInChildren<Label>()!.Text =
                    string.Format(Localization.Translate("leaderboards_category"), town.Category, CountText.Grouped(town.StartInterval));
            else if (rank > last.Rank + 1)
                m_Splitter.Clone(ScrollContent!.Node);
            LeaderboardRow row = CreateItem().Get<LeaderboardRow>()!;
            row.Show(town, rank, () => Visit(town.GameId));
            if (town.GameId == State.Player.GameId)
                Tween.Delay(ScrollDelay, () => ScrollContentToPosition(row)).RealTime().Target(row).Start();
            last = (town.Category, rank);
        }
    }

    /// <summary>Brings a town to the middle of the board, as far as the board reaches.</summary>
    private void ScrollContentToPosition(LeaderboardRow row)
    {
        float view = ScrollContent!.Node.Parent!.Rect!.Height, hidden = ScrollContent.Node.Rect!.Height - view;
        if (hidden <= 0)
            return;
        float above = Math.Clamp((-row.Node.LocalPosition.Y - view / 2) / hidden, 0, 1);
        Tween.Number(() => m_scroll.Position.Y, height => m_scroll.Position = new(0, height), ScrollTime).To(1 - above)
            .Ease(Easing.EaseInOutSine).RealTime().Target(row).Start();
    }

    private static void Visit(string gameId)
    {
        DialogsManager.GetWindowFSMLumoUI(WindowName).Hide();
        CityReports.Window("Leaderboard", gameId == State.Player.GameId ? "home" : "travel");
        if (gameId == State.Current.GameId)
            return;
        Synchronizer synchronizer = Main.Instance.synchronizer;
        synchronizer.ShowSync(() =>
        {
            State.Visit(new(gameId, isFriend: false));
            synchronizer.Synchronize();
        });
    }
}
