using Quarrowfall.Town.Server.Social;

namespace Quarrowfall.Town.Server;

/// <summary>The state that belongs to an account of a social service.</summary>
public sealed record GameStateSocial(string StateId, string DeviceId, string Name, int Level, Table GameState);

/// <summary>Ties the player's progress to his account, so that it follows him to another device. Nobody has to wait for it.</summary>
public sealed class ServerSocialController(ServerConnection server)
{
    /// <summary>Null when the account has no state yet.</summary>
    public async Task<GameStateSocial?> TryGetGameState(SocialServiceBase service)
    {
        if ((await Ask("loadgamestatesbytype", Describe(service))).Inner("state_by_social_id") is not { } bound)
            return null;
        Table state = StateText.Read(bound["state"]) ?? throw new ServerErrorException("the account's state can't be read");
        return new(bound.Text("game_state_id"), bound.Text("device_id"), bound.Text("name"), bound.Int("level"), state);
    }

    /// <summary>From now on the account has this player's state in place of the one before.</summary>
    public Task ReplaceSocialState(SocialServiceBase service) => Ask("replacesocialid", WithState(service));

    /// <summary>Gives the player's state to an account that has none. False when the server says no.</summary>
    public async Task<bool> TryConnectToSocial(SocialServiceBase service) => (await Ask("social_connect", WithState(service))).Bool("successful");

    public async Task<bool> TryDisconnectFromSocial(SocialServiceBase service) => (await Ask("social_disconnect", WithState(service))).Bool("successful");

    private Task<Table> Ask(string method, Table parameters) => server.Get(method, parameters, isWaitedFor: false);

    private static Table Describe(SocialServiceBase service) => new() { ["social_type"] = service.SocialType, ["social_id"] = service.UserId };

    private static Table WithState(SocialServiceBase service) => new(Describe(service)) { ["game_state_id"] = State.Player.GameId };
}
