namespace Quarrowfall.Town.Ui.Leaderboards;

/// <summary>Who has won most levels: today, this week, and so on; of all players, or only of the friends.</summary>
public sealed class LeaderboardFriendsTab : LeaderboardTab
{
    /// <summary>In the order of <see cref="TimeInterval"/>.</summary>
    [Setting] private Toggle[] timeInterval = [];
    [Setting] private Toggle friendsOnly = null!;

    protected override void OnCreated()
    {
        foreach (Toggle interval in timeInterval)
            interval.Changed.Add(isOn =>
            {
                if (isOn)
                    Load();
            });
        friendsOnly.Changed.Add(_ => Load());
    }

    protected override Task<IReadOnlyList<LeaderboardItem>> Ask() =>
        Services.Server.GetLeaderboard((TimeInterval)Math.Max(Array.FindIndex(timeInterval, static interval => interval.IsOn), 0), friendsOnly.IsOn);

    protected override void Fill(IReadOnlyList<LeaderboardItem> board)
    {
        int last = 0;
        foreach (LeaderboardItem player in board)
        {
            if (player.Rank > last + 1)
                m_Splitter.Clone(ScrollContent!.Node);
            AddRow(player, player.Rank, player.Score);
            last = player.Rank;
        }
    }
}
