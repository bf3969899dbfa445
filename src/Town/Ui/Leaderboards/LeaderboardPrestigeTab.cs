using Quarrowfall.Town.Land.Prestige;

namespace Quarrowfall.Town.Ui.Leaderboards;

/// <summary>The towns with the most prestige, each among those of its league.</summary>
public sealed class LeaderboardPrestigeTab : LeaderboardTab
{
    /// <summary>How far the board goes on below the player's own town.</summary>
    private const int PlacesBelow = 2;

    /// <summary>Real seconds: the board is seen from its top before it moves to the player's town.</summary>
    private const float ScrollDelay = 0.3f;
    public const float ScrollTime = 1;

    [Setting] private SceneObject m_Category = null!;

    /// <summary>There are others to compare the player's own town with.</summary>
    public bool HasTowns => ScrollContent!.Node.Children.Count(static row => row.Object.Get<LeaderboardRow>() != null) > 1;

    /// <summary>Brings the finest towns into view.</summary>
    public void ScrollToTop() => ScrollTo(0);

    /// <summary>Whoever turns the page may leave before the board has moved to his town.</summary>
    protected override void OnDisabled()
    {
        Tween.Stop(this);
        base.OnDisabled();
    }

    protected override async Task<IReadOnlyList<LeaderboardItem>> Ask() =>
        [.. (await Services.Server.GetPrestigeboard()).OrderByDescending(static town => town.Category).ThenBy(static town => town.Rank)];

    protected override void Fill(IReadOnlyList<LeaderboardItem> board)
    {
        PrestigeRanksConfig ranks = PrestigeRanksConfig.Instance;
        LeaderboardItem? own = null;
        (int Category, int Rank) last = (-1, 0);
        foreach (LeaderboardItem town in board)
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
                    string.Format(Localization.Translate("leaderboards_category"), town.Category, CountText.Grouped(ranks.GetGain(town.StartInterval)));
            else if (rank > last.Rank + 1)
                m_Splitter.Clone(ScrollContent!.Node);
            LeaderboardRow row = AddRow(town, rank, ranks.GetGain(town.Prestige));
            if (town.GameId == State.Player.GameId)
                Tween.Delay(ScrollDelay, () => ScrollContentToPosition(row)).RealTime().Target(this).Start();
            last = (town.Category, rank);
        }
    }

    /// <summary>Brings a town to the middle of the board, as far as the board reaches, unless the player is just moving it himself.</summary>
    private void ScrollContentToPosition(LeaderboardRow row)
    {
        float view = ScrollContent!.Node.Parent!.Rect!.Height, hidden = Math.Max(ScrollContent.Node.Rect!.Height - view, 0);
        if (!m_scroll.IsInHand)
            ScrollTo(Math.Clamp(-row.Node.LocalPosition.Y - view / 2, 0, hidden));
    }

    /// <param name="above">How much of the board is hidden above its view.</param>
    private void ScrollTo(float above) => m_scroll.GlideTo(m_scroll.Destination with { Y = above }, ScrollTime);
}
