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

    public abstract Task Connect();

    public abstract Task Disconnect();

    /// <summary>After a start: whether the account may have got another state meanwhile, so that the player has to choose.</summary>
    public abstract Task<bool> CheckLogout();

    /// <summary>Without the places of their towns; those are known to the game's server.</summary>
    public abstract Task<IReadOnlyList<Friend>> GetFriends();
}
