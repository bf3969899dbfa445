/*
 * Plays a sign-in without any outside service: Connect stores the configured user in the
 * preferences, Disconnect deletes it, and the friends come from the same settings table.
 */
using Quarrowfall.Player.Friends;

namespace Quarrowfall.Town.Server.Social;

/// <summary>For developers and tests: signs in as whoever the settings name, with the friends that stand there.</summary>
public sealed class LocalSocialService(Table account) : SocialServiceBase
{
    private const string Key = "local_social";

    /// <summary>
    /// Naming another user in the settings ends the earlier sign-in, since the stored one no longer
    /// matches.
    /// </summary>
    public override bool IsLoggedIn => Preferences.GetText(Key) == UserId;
    public override string UserId => account.Text("user");
    public override string UserName => UserId;
    public override string SocialType => Key;

    public override Task Connect()
    {
        Preferences.Set(Key, UserId);
        return Task.CompletedTask;
    }

    public override Task Disconnect()
    {
        Preferences.Delete(Key);
        return Task.CompletedTask;
    }

    public override Task<bool> CheckLogout() => Task.FromResult(true);

    /// <summary>
    /// Entries that aren't texts are skipped; ServerFriendsController.Find later adds game id and
    /// level.
    /// </summary>
    public override Task<IReadOnlyList<Friend>> GetFriends() =>
        Task.FromResult<IReadOnlyList<Friend>>([.. account.List("friends").OfType<string>().Select(static friend => new Friend(Key, friend, "", friend, 0))]);
}
