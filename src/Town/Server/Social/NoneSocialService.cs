using Quarrowfall.Player.Friends;

namespace Quarrowfall.Town.Server.Social;

/// <summary>The game as it is usually played: nobody ever signs in anywhere.</summary>
public sealed class NoneSocialService : SocialServiceBase
{
    public override bool IsLoggedIn => false;
    public override string UserId => "";
    public override string UserName => "";
    public override string SocialType => "none_social";

    public override Task Connect() => Task.CompletedTask;

    public override Task Disconnect() => Task.CompletedTask;

    public override Task<bool> CheckLogout() => Task.FromResult(false);

    public override Task<IReadOnlyList<Friend>> GetFriends() => Task.FromResult<IReadOnlyList<Friend>>([]);
}
