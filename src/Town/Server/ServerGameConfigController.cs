using System.Text;

namespace Quarrowfall.Town.Server;

/// <summary>Configurations that the operator keeps on the server. They count instead of the game's own, if the settings say so.</summary>
public sealed class ServerGameConfigController(ServerConnection server)
{
    private static readonly string[] loadConfigs =
    [
        "default-puzzle_gameachivment", "default-characters_desires", "default-mapobjects", "default-coinssettings", "default_quests",
        "default-gamecurrency", "default-collections", "default-characters_phrases", "default_events",
    ];

    /// <summary>The server knows the events by another name than the game.</summary>
    private const string Events = "ultimate_events", ServerEvents = "default_events";

    private readonly Dictionary<string, string> loaded = [];

    /// <summary>Empty for one that the game has to take from its own files.</summary>
    public string GetConfig(string name) => loaded.GetValueOrDefault(name == Events ? ServerEvents : name, "");

    /// <summary>What can't be had is taken from the game's own files.</summary>
    public Task LoadGameConfigs() => ServiceConfig.Current.UsesServerConfigs ? Task.WhenAll(loadConfigs.Select(LoadGameConfig)) : Task.CompletedTask;

    private async Task LoadGameConfig(string name)
    {
        try
        {
            byte[] answer = await server.Load("loadConfig", new() { ["name"] = name });

            // A packed text begins with its length, which is never so great.
            if (answer is [(byte)'{', _, _, >= (byte)' ', ..])
                throw new InvalidDataException(Encoding.UTF8.GetString(answer));
            loaded[name] = CompressData.UnZip(answer);
        }
        catch (Exception error) when (error is ServerException or InvalidDataException)
        {
            Log.Warning($"The server has no {name}: {error.Message}");
        }
    }
}
