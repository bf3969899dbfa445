using System.Security.Cryptography;
using System.Text;
using System.Text.Json;
using Quarrowfall.Player.Store;
using Quarrowfall.Town.LiveOps.Mails;

namespace Quarrowfall.Town.Server;

/// <summary>Redeems codes that the game's operator hands out.</summary>
public sealed class ServerGiftController(ServerConnection server)
{
    /// <summary>
    /// The town notes itself what it has had: the server knows only ids, and a town can get another one. Visitors load all of its values,
    /// so that the codes themselves don't stand here.
    /// </summary>
    private const string RedeemedKey = "redeemed_codes";

    /// <summary>By the codes: the number under which the server knows the attempt again.</summary>
    private readonly OpenGifts open = new("open_codes");

    private static List<object?> Redeemed => State.Player.Get<List<object?>>(RedeemedKey, []);

    /// <summary>The player has at once what the code brings, and has it once if he couldn't wait and asks again. Null for one that the server doesn't take, or not again.</summary>
    public async Task<Coins.Item.Reward?> Redeem(string code)
    {
        if (Redeemed.Contains(Seal(code)))
            return null;
        if (!open.All.ContainsKey(code))
            open.Open(code, Guid.NewGuid().ToString("n"));
        return await Redeem(code, static reward => reward?.Give());
    }

    /// <summary>Asks for all codes again that had no answer. What they bring comes as mails.</summary>
    public async Task RedeemOpen()
    {
        foreach (string code in open.All.Keys.Cast<string>().ToArray())
            await Redeem(code, static reward => new GameMails(State.Player).Add(reward?.All ?? [])).OrNote("The gift of a code still doesn't come");
    }

    private async Task<Coins.Item.Reward?> Redeem(string code, Action<Coins.Item.Reward?> give)
    {
        Coins.Item.Reward? reward = await Ask(code);
        open.Close(code, () =>
        {
            if (reward != null)
                State.Player.Set(RedeemedKey, (List<object?>)[.. Redeemed, Seal(code)]);
            give(reward);
        });
        return reward;
    }

    private static string Seal(string code) => Convert.ToHexStringLower(SHA256.HashData(Encoding.UTF8.GetBytes(code)));

    private async Task<Coins.Item.Reward?> Ask(string code)
    {
        string form = $"key={ServerUtils.EscapeURL(server.Config.AccessKey)}&code={Uri.EscapeDataString(code)}&game_state_id={ServerUtils.EscapeURL(State.Player.GameId)}&attempt={open.All.Text(code)}";
        Table answer = await server.Post("get_gift_info", new() { ["id"] = State.Player.GameId }, form, ("id", State.Player.GameId));
        if (!answer.ContainsKey("errcode"))
            throw new ServerErrorException("the server doesn't say whether it takes the code");
        if (answer.Int("errcode", -1) != 0)
            return null;
        Coins.Item.Reward reward = Read(answer.Inner("res") ?? []);
        return reward.All.Count > 0 && reward.All.All(static part => part.Quantity <= Amount.MostInAGift) ? reward : throw new ServerErrorException("the code brings nothing, or more than can be");
    }

    private static Coins.Item.Reward Read(Table reward)
    {
        try
        {
            return ConfigReader.Read<Coins.Item.Reward>(reward);
        }
        catch (JsonException error)
        {
            throw new ServerErrorException("the gift can't be read", error);
        }
    }
}
