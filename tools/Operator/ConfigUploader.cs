using Quarrowfall.Kit.Storage;

namespace Quarrowfall.Operator;

/// <summary>Sends the game's configurations to its server, from which running games fetch them.</summary>
public static class ConfigUploader
{
    public static readonly string[] LoadConfigs =
        ["default-puzzle_gameachivment", "default-characters_desires", "default-mapobjects", "default-coinssettings", "default_quests", "default-gamecurrency"];

    /// <summary>False when the server has not taken one of them.</summary>
    /// <param name="secret">Only operators know it: who has it can change every player's game.</param>
    public static async Task<bool> Upload(Uri server, string key, string secret, string folder, Action<string> tell)
    {
        if (server.Scheme != Uri.UriSchemeHttps && !server.IsLoopback)
            throw new ArgumentException("Secrets are sent only by https, or to this machine.", nameof(server));
        using HttpClient client = new();
        bool isDone = true;
        foreach (string name in LoadConfigs)
        {
            string address = $"{server.ToString().TrimEnd('/')}/saveConfig?name={name}&secretkey={Uri.EscapeDataString(secret)}&key={Uri.EscapeDataString(key)}";
            using ByteArrayContent packed = new(CompressData.Zip(await File.ReadAllTextAsync(Path.Combine(folder, $"{name}.json"))));
            using HttpResponseMessage answer = await client.PutAsync(address, packed);
            string said = await answer.Content.ReadAsStringAsync();
            bool isTaken = answer.IsSuccessStatusCode && !said.Contains("\"error\"", StringComparison.Ordinal);
            tell($"{name}: {(isTaken ? "sent" : $"refused, {(int)answer.StatusCode} {said}")}");
            isDone &= isTaken;
        }
        return isDone;
    }
}
