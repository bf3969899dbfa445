namespace Quarrowfall.Town.Server;

/// <summary>What the operator has going on: events for a time, and ways in which players pay.</summary>
public sealed class ServerActivityController(ServerConnection server)
{
    public async Task<IReadOnlyList<SarvikGameEventConfig>> GetActivities() =>
        [.. (await server.Get("get_activity_list", new() { ["id"] = State.Player.GameId })).List("act_list").OfType<Table>()
            .Select(static activity => new SarvikGameEventConfig(activity.Text("code"), activity.Text("name"), activity.Text("start_time"), activity.Text("end_time")))];

    /// <summary>For developers: winning levels pays something, from yesterday on for a month. The next start of the game knows it.</summary>
    public Task AddEventConfig()
    {
        DateTime yesterday = World.Current.Clock.UtcNow.Date.AddDays(-1);
        string form = $"start_time={ServerUtils.EscapeURL(RegionalTime.Write(yesterday))}&end_time={ServerUtils.EscapeURL(RegionalTime.Write(yesterday.AddMonths(1)))}&name=WinCounter&created_at=&id=1";
        return server.Post("add_activity", new() { ["id"] = State.Player.GameId }, form);
    }

    /// <summary>The way in which players of a sales channel pay; the channel itself where the server knows no other.</summary>
    public async Task<string> GetPayChannel(string channel)
    {
        Table answer = await server.Get("get_channel", new() { ["channel"] = channel });
        return answer.Int("errcode", -1) == 0 && answer.Inner("channel")?.Text(channel) is { Length: > 0 } payChannel ? payChannel : channel;
    }
}
