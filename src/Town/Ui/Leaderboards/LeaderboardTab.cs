using Quarrowfall.Player.Friends;
using Quarrowfall.Player.Reports;

namespace Quarrowfall.Town.Ui.Leaderboards;

/// <summary>A board that comes from the server: says that it is on its way, or that it can't be had. A tap on a row leads to its town.</summary>
public abstract class LeaderboardTab : WindowLumoUI
{
    /// <summary>A server may send everybody who plays. More rows would hold the game up, and nobody reads them.</summary>
    private const int MostRows = 100;

    /// <summary>Where the board jumps from one place to a far one.</summary>
    [Setting] protected SceneObject m_Splitter = null!;

    [Setting] protected ScrollView m_scroll = null!;

    /// <summary>Says why there is no board.</summary>
    [Setting] private Label m_message = null!;

    /// <summary>Moves while the server is asked.</summary>
    [Setting] private SceneObject m_LoadingProgress = null!;

    /// <summary>An answer counts only for the question that was asked last.</summary>
    private int asked;

    /// <summary>The best first.</summary>
    protected abstract Task<IReadOnlyList<LeaderboardItem>> Ask();

    protected abstract void Fill(IReadOnlyList<LeaderboardItem> board);

    protected override void OnEnabled() => Load();

    protected override void OnDisabled() => ScrollContent!.Node.DestroyChildren();

    protected async void Load()
    {
        int own = ++asked;
        OnDisabled();
        ShowMessage("leaderboards_loading");
        m_LoadingProgress.SetActive(true);
        string? problem = null;
        IReadOnlyList<LeaderboardItem> board = [];
        try
        {
            board = await Ask();
        }
        catch (ServerException error)
        {
            Log.Warning($"There is no board: {error.Message}");
            problem = "error_no_internet";
        }
        if (!Exists(this) || !IsActive || own != asked)
            return;
        m_LoadingProgress.SetActive(false);
        ShowMessage(problem ?? (board.Count == 0 ? "leaderboards_empty" : null));
        m_scroll.Position = Vector2.One;
        Fill([.. board.Where((item, place) => place < MostRows || item.GameId == State.Player.GameId)]);
    }

    protected LeaderboardRow AddRow(LeaderboardItem item, int rank, int amount)
    {
        LeaderboardRow row = CreateItem().Get<LeaderboardRow>()!;
        row.Show(item, rank, amount, () => Visit(item.GameId));
        return row;
    }

    internal static void Visit(string gameId)
    {
        DialogsManager.GetWindowFSMLumoUI(LeaderboardWindow.WindowName).Hide();
        CityReports.Window("Leaderboard", gameId == State.Player.GameId ? "home" : "travel");
        if (FriendList.Get().FirstOrDefault(friend => friend.GameId == gameId) is { } friend)
            Visits.SwitchToFriend(friend);
        else
            Visits.SwitchToAlien(gameId);
    }

    private void ShowMessage(string? term)
    {
        m_message.Object.SetActive(term != null);
        m_message.Term = term ?? "";
    }
}
