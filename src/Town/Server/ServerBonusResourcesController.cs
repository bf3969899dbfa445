using Quarrowfall.Town.LiveOps.Mails;
using Quarrowfall.Town.Ui.Hud;

namespace Quarrowfall.Town.Server;

/// <summary>Fetches what the server gives to the player, and hands it out as mails.</summary>
public sealed class ServerBonusResourcesController(ServerConnection server)
{
    /// <summary>The server's names for what a mail can bring, in the order of <see cref="MailType"/>; the mails' messages are named after them.</summary>
    private static readonly string[] Kinds =
        ["game currency", "premium currency", "endless lives", "first start bonus", "second start bonus", "third start bonus", "hammer", "life"];

    /// <summary>What can't be fetched now stays on the server until the next start.</summary>
    public async Task CheckAddBonusResources()
    {
        try
        {
            Table answer = await server.Get("get_bonus_resource", new() { ["game_state_id"] = State.Player.GameId });
            if (!answer.ContainsKey("complete"))
                throw new ServerErrorException("the list isn't complete");
            foreach (Table bonus in answer.List("resources").OfType<Table>())
                await AddBonusResource(bonus);
        }
        catch (ServerException error)
        {
            Log.Warning($"The server's presents don't come: {error.Message}");
        }
    }

    private async Task AddBonusResource(Table bonus)
    {
        const int taken = 1;
        if (Math.Round(bonus.Double("is_active", taken)) >= taken)
            return;

        // Looked at before the server counts it as taken: what this version can't give may wait for a newer one.
        string name = bonus.Text("bonus_type");
        int kind = Array.IndexOf(Kinds, name), count = bonus.Int("bonus_count");
        if (kind < 0 || count <= 0)
            Log.Warning($"The server gives {count} of \"{name}\", which doesn't exist.");
        else if (await OffBonusOnServer(bonus.Text("create_bonus_at")))
            new GameMails(State.Player).AddMail((MailType)kind, $"message_added_{name.Replace(' ', '_')}", count);
    }

    private async Task<bool> OffBonusOnServer(string created) =>
        (await server.Get("activate_bonus_resource", new() { ["game_state_id"] = State.Player.GameId, ["create_at_bonus"] = created })).ContainsKey("complete");
}
