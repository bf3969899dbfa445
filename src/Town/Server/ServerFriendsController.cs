using Quarrowfall.Player.Friends;

namespace Quarrowfall.Town.Server;

/// <summary>Asks the server where the towns of friends are whom a social service has named.</summary>
public sealed class ServerFriendsController(ServerConnection server)
{
    /// <summary>Whom the server doesn't know yet has no town to visit, and is left out.</summary>
    /// <param name="known">The friends as their service names them.</param>
    public async Task<IReadOnlyList<Friend>> Find(IReadOnlyList<Friend> known)
    {
        Table asked = new(known.GroupBy(static friend => friend.ServiceId)
            .Select(static service => KeyValuePair.Create<object, object?>(service.Key, service.Select(static friend => (object?)friend.Id).ToList())));
        Table answer = known.Count == 0 ? [] : await server.Post("get_friends", [], $"data={ServerUtils.EscapeURL(JsonHelper.Write(asked))}");
        return [.. known.Select(friend => Complete(friend, answer.Inner(friend.ServiceId)?.Inner(friend.Id))).OfType<Friend>()];
    }

    private static Friend? Complete(Friend friend, Table? answer) => answer?.Text("id") is not { Length: > 0 } gameId ? null
        : friend with { GameId = gameId, Level = answer.Int("level"), Name = friend.Name == "" ? answer.Text("name") : friend.Name };
}
