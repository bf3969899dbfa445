using Quarrowfall.Player.Store;

namespace Quarrowfall.Town.Server;

/// <summary>All that the game has to do with its server.</summary>
public sealed class ServerIO(ServerConnection server) : IGameServer
{
    private readonly ServerGameStateController states = new(server);
    private readonly ServerAbTestingController tests = new(server);
    private readonly ServerBonusResourcesController bonuses = new(server);
    private readonly ServerGiftController gifts = new(server);
    private readonly ServerPrestigeController prestiges = new(server);
    private readonly ServerGameConfigController configs = new(server);

    /// <summary>The last question of the start-up had no answer: then the next one isn't asked, and the player waits only once.</summary>
    private bool isSilent;

    private Task? handingOut;

    public ServerConfig Config { get; } = server.Config;
    public ServerLoadLevelController ServerLoadLevelController { get; } = new(server);
    public PingServer PingServer { get; } = new(server);
    public ServerFriendsController Friends { get; } = new(server);
    public ServerSocialController Social { get; } = new(server);
    public ServerActivityController Activities { get; } = new(server);

    /// <summary>Null in a game that has no server.</summary>
    public static ServerIO? Current => Services.Server as ServerIO;

    /// <summary>Takes the server that the player's settings name; without one, or with one that isn't safe, the game stays on the device.</summary>
    public static void Connect(string? address, string? accessKey)
    {
        if (string.IsNullOrWhiteSpace(address))
            return;
        PrivateWords.Add(accessKey ?? "");
        try
        {
            Services.Server = new ServerIO(new(new(address, accessKey ?? "")));
        }
        catch (ArgumentException error)
        {
            Log.Error($"The game runs without its server: {error.Message}");
        }
    }

    public string Address => Config.Server;

    public bool IsThere => true;

    public async Task UpdateGameState() => isSilent = !await states.UpdateGameState();

    public Task<IReadOnlyList<SarvikGameEventConfig>> GetActivities() => Activities.GetActivities();

    public Task<ServerGameState> GetGameState(string gameId) => states.GetGameState(gameId);

    public void SaveGameState(Table values) => states.SaveGameState(values);

    public Task CheckUserIsTester()
    {
        (bool wasSilent, isSilent) = (isSilent, false);
        return wasSilent ? Task.CompletedTask : tests.CheckUserIsTester();
    }

    /// <summary>One after the other: what is on its way would come twice.</summary>
    public Task CheckAddBonusResources() => handingOut is { IsCompleted: false } ? handingOut : handingOut = HandOut();

    /// <summary>What comes before it is settled which game goes on would be lost with the other one.</summary>
    private async Task HandOut()
    {
        if (!await states.Copy.MayBeReplaced())
            return;
        await gifts.RedeemOpen();
        await bonuses.CheckAddBonusResources();
    }

    /// <inheritdoc cref="ServerGiftController.Redeem(string)"/>
    public async Task<Coins.Item.Reward?> Redeem(string code) =>
        await states.Copy.MayBeReplaced() ? await gifts.Redeem(code) : throw new ServerErrorException("it isn't settled yet which game gets the gift");

    /// <summary>A game that has only begun anew doesn't take the better town's place on the boards either.</summary>
    public async void PublishPrestige(int prestige)
    {
        if (await states.Copy.MayBeReplaced())
            prestiges.PublishPrestige(prestige);
    }

    public Task<IReadOnlyList<LeaderboardItem>> GetPrestigeboard() => prestiges.GetPrestigeboard();

    public Task<IReadOnlyList<LeaderboardItem>> GetLeaderboard(TimeInterval interval, bool friendsOnly) => prestiges.GetLeaderboard(interval, friendsOnly);

    public Task LoadGameConfigs() => configs.LoadGameConfigs();

    public string GetConfig(string name) => configs.GetConfig(name);

    public void StopPing() => PingServer.StopPing();
}
