using System.Globalization;
using Quarrowfall.Player.Friends;
using Quarrowfall.Town.Land.Prestige;

namespace Quarrowfall.Town.Server;

/// <summary>Tells the server how much prestige the town has, for the boards on which players compare theirs.</summary>
public sealed class ServerPrestigeController(ServerConnection server)
{
    /// <summary>Seconds between two of them, in which the server puts its boards in order.</summary>
    private const float Pause = 3;

    /// <summary>The ranks by their prestige: the server compares towns of the same rank.</summary>
    private static string Categories => JsonHelper.Write(PrestigeRanksConfig.Instance.Ranks.Select(static rank => rank.PrestigeAmount.Val));

    private readonly Queue<int> queuePublishing = [];
    private Routine? publishing;

    /// <summary>One after the other, in their order.</summary>
    public void PublishPrestige(int prestige)
    {
        if (!State.Player.Synchronized || State.Player.Name == "" || State.IsBot)
            return;
        queuePublishing.Enqueue(prestige);
        if (publishing is not { IsRunning: true })
            publishing = State.Instance.Run(PublishQueue());
    }

    private IEnumerator<Wait> PublishQueue()
    {
        while (queuePublishing.TryDequeue(out int next))
        {
            Task sending = Publish(next);
            yield return Wait.Until(() => sending.IsCompleted);
            yield return Wait.Seconds(Pause);
        }
    }

    /// <summary>Who has won most levels in a time, in the server's order.</summary>
    public async Task<IReadOnlyList<LeaderboardItem>> GetLeaderboard(TimeInterval interval, bool friendsOnly)
    {
        Table parameters = new()
        {
            ["gameid"] = State.Player.GameId,
            ["leaderboard"] = "puzzle",
            ["timeinterval"] = interval.ToString().ToLowerInvariant(),
            ["categories"] = Categories,
            ["friendsonly"] = friendsOnly ? "yes" : "",
        };
        string friends = string.Join(',', FriendList.Get().Select(static friend => friend.GameId));
        Table answer = await server.Post("leaderboards", parameters, friendsOnly ? $"friends={ServerUtils.EscapeURL(friends)}" : "empty=true");
        if (answer["scores"] is not List<object?> players)
            throw new ServerErrorException("the board is missing");
        return WithFriends([.. players.OfType<Table>()
            .Select(static player => new LeaderboardItem(player.Text("gameid"), player.Text("name"), 0, player.Int("rank"), 0, 0) { Level = player.Int("level"), Score = player.Int("score") })
            .Where(static player => player is { GameId: not "", Name: not "" })]);
    }

    /// <summary>Friends are called as the player knows them; and what the board tells of them is news for his list.</summary>
    private static IReadOnlyList<LeaderboardItem> WithFriends(LeaderboardItem[] board)
    {
        IReadOnlyList<Friend> friends = FriendList.Get();
        Dictionary<string, LeaderboardItem> rows = board.DistinctBy(static row => row.GameId).ToDictionary(static row => row.GameId);
        Friend[] current = [.. friends.Select(friend => rows.TryGetValue(friend.GameId, out LeaderboardItem? row) ? friend with { Level = row.Level } : friend)];
        if (!current.SequenceEqual(friends))
            FriendList.SaveCache(current);
        return [.. board.Select(row => friends.FirstOrDefault(friend => friend.GameId == row.GameId) is { } friend ? row with { Name = friend.Name } : row)];
    }

    /// <summary>In the server's order; a town without a name or an owner is left out.</summary>
    public async Task<IReadOnlyList<LeaderboardItem>> GetPrestigeboard()
    {
        Table answer = await server.Get("prestigeboards", new() { ["gameid"] = State.Player.GameId, ["categories"] = Categories });
        if (answer["prestige"] is not List<object?> towns)
            throw new ServerErrorException("the board is missing");
        return WithFriends([.. towns.OfType<Table>()
            .Select(static town => new LeaderboardItem(town.Text("gameid"), town.Text("name"), town.Int("category"), town.Int("rank"), town.Int("prestige"), town.Int("startInterval")) { Level = town.Int("level") })
            .Where(static town => town is { GameId: not "", Name: not "" })]);
    }

    private async Task Publish(int prestige)
    {
        Table parameters = new()
        {
            ["gameid"] = State.Player.GameId,
            ["name"] = State.Player.Name,
            ["prestige"] = prestige.ToString(CultureInfo.InvariantCulture),
            ["level"] = State.Player.Level.ToString(CultureInfo.InvariantCulture),
            ["categories"] = Categories,
        };
        try
        {
            await server.Send("prestige", parameters, "data=true");
        }
        catch (ServerException error)
        {
            Log.Warning($"The server doesn't know the town's prestige: {error.Message}");
        }
    }
}
