using Quarrowfall.Player.Friends;

namespace Quarrowfall.Town.Server.Social;

/// <summary>A service in which the player has an account and friends. What it can't do it answers with nothing; no call throws.</summary>
public abstract class SocialServiceBase
{
    public abstract bool IsLoggedIn { get; }

    /// <summary>The account's name for the server, and the one that people read.</summary>
    public abstract string UserId { get; }
    public abstract string UserName { get; }

    /// <summary>Tells the services apart on the server.</summary>
    public abstract string SocialType { get; }

    public virtual Task Connect() => Task.CompletedTask;

    public virtual Task Disconnect() => Task.CompletedTask;

    /// <summary>After a start: whether the account may have got another state meanwhile, so that the player has to choose.</summary>
    public virtual Task<bool> CheckLogout() => Task.FromResult(false);

    /// <summary>Without the places of their towns; those are known to the game's server.</summary>
    public virtual Task<IReadOnlyList<Friend>> GetFriends() => Task.FromResult<IReadOnlyList<Friend>>([]);
}
