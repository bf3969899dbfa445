using Quarrowfall.Town.LiveOps.Mails;

namespace Quarrowfall.Town.Server;

/// <summary>Fetches what the server gives to the player, and hands it out as mails.</summary>
public sealed class ServerBonusResourcesController(ServerConnection server)
{
    /// <summary>By the times at which the server made them: what each one brings.</summary>
    private readonly OpenGifts open = new("open_presents");

    /// <summary>What can't be fetched now stays on the server until the next start.</summary>
    public Task CheckAddBonusResources() => AddBonusResources().OrNote("The server's presents don't come");

    private async Task AddBonusResources()
    {
        foreach ((string created, Table about) in open.All.Select(static entry => ((string)entry.Key, (Table)entry.Value!)).ToArray())
            await Take(created, (MailType)about.Int("type"), about.Int("count"));
        Table answer = await server.Get("get_bonus_resource", new() { ["game_state_id"] = State.Player.GameId }, isWaitedFor: false);
        if (!answer.ContainsKey("complete"))
            throw new ServerErrorException("the list isn't complete");
        foreach (Table bonus in answer.List("resources").OfType<Table>())
            await AddBonusResource(bonus);
    }

    private async Task AddBonusResource(Table bonus)
    {
        const int taken = 1;
        if (Math.Round(bonus.Double("is_active", taken)) >= taken)
            return;

        // Looked at before the server counts it as taken: what this version can't give may wait for a newer one.
        string name = bonus.Text("bonus_type"), created = bonus.Text("create_bonus_at");
        int kind = Array.IndexOf(Mail.Kinds, name), count = bonus.Int("bonus_count");
        if (kind < 0 || count is <= 0 or > Amount.MostInAGift)
        {
            Log.Warning($"The server gives {count} of \"{name}\", which can't be.");
            return;
        }
        open.Open(created, new Table { ["type"] = kind, ["count"] = count });
        await Take(created, (MailType)kind, count);
    }

    private async Task Take(string created, MailType type, int count)
    {
        try
        {
            await OffBonusOnServer(created);
            open.Close(created, () => new GameMails(State.Player).Add([new Mail(type, count).Present()]));
        }
        catch (ServerErrorException error)
        {
            // The others don't wait for it. The next start asks again.
            Log.Warning($"The present of {created} doesn't come: {error.Message}");
        }
    }

    /// <summary>Throws unless the server has said that the present is the player's: nobody knows otherwise whether it counts it as taken.</summary>
    private async Task OffBonusOnServer(string created)
    {
        if (!(await server.Get("activate_bonus_resource", new() { ["game_state_id"] = State.Player.GameId, ["create_at_bonus"] = created }, isWaitedFor: false)).ContainsKey("complete"))
            throw new ServerErrorException("the server doesn't say whether it is the player's now");
    }
}
