namespace Quarrowfall.Town.Ui.Leaderboards;

/// <summary>One town of the board.</summary>
public sealed class LeaderboardRow : Component
{
    private const int LastMedal = 3;

    /// <summary>Of names that are as long as this only the first word is shown.</summary>
    private const int LongName = 16;

    private static readonly Color OwnColor = Color.FromBytes(176, 235, 109);

    [Setting] private Label m_RankText = null!;
    [Setting] private Label m_Username = null!;
    [Setting] private Label m_ScoreText = null!;
    [Setting] private Image m_Background = null!;
    [Setting] private Image m_BadgeIcon = null!;

    /// <summary>For the first three places, from the first on.</summary>
    [Setting] private Sprite[] m_AvailableSpritesForBadge = [];

    /// <param name="amount">What the board counts.</param>
    public void Show(LeaderboardItem town, int rank, int amount, Action visit)
    {
        bool isOwn = town.GameId == State.Player.GameId;
        m_RankText.Text = CountText.Grouped(rank);
        m_Username.Text = RichText.Escape(ClampNameBySpace(isOwn ? State.Player.NameToday : town.Name));
        m_ScoreText.Text = CountText.Grouped(amount);
        m_BadgeIcon.Object.SetActive(rank <= LastMedal);
        if (rank is >= 1 and <= LastMedal)
            m_BadgeIcon.Sprite = m_AvailableSpritesForBadge[rank - 1];
        if (isOwn)
            m_Background.Color = OwnColor;
        Object.Get<Button>()!.Click.Add(visit);
    }

    private static string ClampNameBySpace(string name) => name.Length >= LongName && name.IndexOf(' ') is > 0 and int end ? name[..end] : name;
}
