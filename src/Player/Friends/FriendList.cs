namespace Quarrowfall.Player.Friends;

/// <summary>The player's friends, as far as this device knows them. The first is one that everybody has.</summary>
public static class FriendList
{
    private const string Key = "friends", TimeKey = "friends-time", OwnerKey = "friends-gameid";

    public static IReadOnlyList<Friend> Get() =>
        [Friend.First, .. (Prefs.Defaults.Get<List<object?>>(Key, null) ?? []).OfType<Table>().Select(Friend.FromHashtable).Where(static friend => !friend.IsBot)];

    public static void SaveCache(IEnumerable<Friend> friends)
    {
        Prefs.Defaults.Set(Key, friends.Select(static friend => (object?)friend.ToHashtable()).ToList());
        Prefs.Defaults.Set(TimeKey, State.Player.RealTime);
        Prefs.Defaults.Set(OwnerKey, State.Player.GameId);
        Prefs.Defaults.Save();
    }

    /// <summary>The player isn't signed in to a service any more.</summary>
    public static void RemoveServiceFriends(string serviceId) => SaveCache(Get().Where(friend => friend.ServiceId != serviceId));

    /// <summary>Another player's progress has come to this device.</summary>
    public static void ClearCache() => SaveCache([]);
}
