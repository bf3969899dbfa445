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
        return Read(answer["scores"], static player =>
            new(player.Text("gameid"), player.Text("name"), 0, player.Int("rank"), 0, 0) { Level = player.Int("level"), Score = player.Int("score") });
    }

    /// <summary>A town without a name or an owner is left out. Friends are called as the player knows them; and what the board tells of them is news for his list.</summary>
    private static IReadOnlyList<LeaderboardItem> Read(object? answer, Func<Table, LeaderboardItem> readRow)
    {
        if (answer is not List<object?> listed)
            throw new ServerErrorException("the board is missing");
        LeaderboardItem[] board = [.. listed.OfType<Table>().Select(readRow).Where(static row => row is { GameId: not "", Name: not "" })];
        IReadOnlyList<Friend> friends = FriendList.Get();
        Dictionary<string, LeaderboardItem> rows = board.DistinctBy(static row => row.GameId).ToDictionary(static row => row.GameId);
        Friend[] current = [.. friends.Select(friend => rows.TryGetValue(friend.GameId, out LeaderboardItem? row) ? friend with { Level = row.Level } : friend)];
        if (!current.SequenceEqual(friends))
            FriendList.SaveCache(current);
        return [.. board.Select(row => friends.FirstOrDefault(friend => friend.GameId == row.GameId) is { } friend ? row with { Name = friend.Name } : row)];
    }

    /// <summary>In the server's order.</summary>
    public async Task<IReadOnlyList<LeaderboardItem>> GetPrestigeboard()
    {
        Table answer = await server.Get("prestigeboards", new() { ["gameid"] = State.Player.GameId, ["categories"] = Categories });
        return Read(answer["prestige"], static town =>
            new(town.Text("gameid"), town.Text("name"), town.Int("category"), town.Int("rank"), town.Int("prestige"), town.Int("startInterval")) { Level = town.Int("level") });
    }

    private Task Publish(int prestige)
    {
        Table parameters = new()
        {
            ["gameid"] = State.Player.GameId,
            ["name"] = State.Player.Name,
            ["prestige"] = prestige.ToString(CultureInfo.InvariantCulture),
            ["level"] = State.Player.Level.ToString(CultureInfo.InvariantCulture),
            ["categories"] = Categories,
        };
        return server.Send("prestige", parameters, "data=true").OrNote("The server doesn't know the town's prestige");
    }
}
