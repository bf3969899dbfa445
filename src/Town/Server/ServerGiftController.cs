using Quarrowfall.Player.Store;

namespace Quarrowfall.Town.Server;

/// <summary>Redeems codes that the game's operator hands out.</summary>
public sealed class ServerGiftController(ServerConnection server, ServerConfig config)
{
    /// <summary>Null for a code that the server doesn't take, or not again.</summary>
    public async Task<Coins.Item.Reward?> Redeem(string code)
    {
        string form = $"key={ServerUtils.EscapeURL(config.AccessKey)}&code={Uri.EscapeDataString(code)}&game_state_id={ServerUtils.EscapeURL(State.Player.GameId)}";
        Table answer = await server.Post("get_gift_info", new() { ["id"] = State.Player.GameId }, form, ("id", State.Player.GameId));
        if (answer.Int("errcode", -1) != 0)
            return null;
        Coins.Item.Reward reward = ConfigReader.Read<Coins.Item.Reward>(answer.Inner("res") ?? []);
        return reward.All.Count > 0 ? reward : throw new ServerErrorException("the code brings nothing");
    }
}
