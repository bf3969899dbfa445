namespace Quarrowfall.Town.Server.Social;

/// <summary>The game as it is usually played: nobody ever signs in anywhere.</summary>
public sealed class NoneSocialService : SocialServiceBase
{
    public override bool IsLoggedIn => false;
    public override string UserId => "";
    public override string UserName => "";
    public override string SocialType => "none_social";
}
