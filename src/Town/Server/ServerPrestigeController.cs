using System.Globalization;
using Quarrowfall.Town.Land.Prestige;

namespace Quarrowfall.Town.Server;

/// <summary>Tells the server how much prestige the town has, for the boards on which players compare theirs.</summary>
public sealed class ServerPrestigeController(ServerConnection server)
{
    /// <summary>Between two of them the server has time to put its boards in order.</summary>
    private static readonly TimeSpan Pause = TimeSpan.FromSeconds(3);

    /// <summary>The ranks by their prestige: the server compares towns of the same rank.</summary>
    private static string Categories => JsonHelper.Write(PrestigeRanksConfig.Instance.Ranks.Select(static rank => rank.PrestigeAmount.Val));

    private readonly Queue<int> queuePublishing = [];
    private bool isStartPublishing;

    /// <summary>One after the other, in their order.</summary>
    public async void PublishPrestige(int prestige)
    {
        if (!State.Player.Synchronized || State.Player.Name == "")
            return;
        queuePublishing.Enqueue(prestige);
        if (isStartPublishing)
            return;
        isStartPublishing = true;
        while (queuePublishing.TryDequeue(out int next))
        {
            await Publish(next);
            await Task.Delay(Pause);
        }
        isStartPublishing = false;
    }

    /// <summary>In the server's order; a town without a name or an owner is left out.</summary>
    public async Task<IReadOnlyList<LeaderboardItem>> GetPrestigeboard()
    {
        Table answer = await server.Get("prestigeboards", new() { ["gameid"] = State.Player.GameId, ["categories"] = Categories });
        if (answer["prestige"] is not List<object?> towns)
            throw new ServerErrorException("the board is missing");
        return [.. towns.OfType<Table>()
            .Select(static town => new LeaderboardItem(town.Text("gameid"), town.Text("name"), town.Int("category"), town.Int("rank"), town.Int("prestige"), town.Int("startInterval")))
            .Where(static town => town is { GameId: not "", Name: not "" })];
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
