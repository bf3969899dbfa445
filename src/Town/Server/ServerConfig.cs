namespace Quarrowfall.Town.Server;

/// <summary>Where the game's server is, and the key that opens it. The key goes only where nobody can read it on the way.</summary>
public sealed class ServerConfig
{
    /// <summary>Under this name the server counts the versions of the game that it wants at least.</summary>
    public const string Store = "google";

    public ServerConfig(string server, string accessKey = "")
    {
        if (!Http.IsSafe(server))
            throw new ArgumentException($"\"{server}\" is no https address; plain http is for servers on this machine.");
        Server = server.EndsWith('/') ? server : server + "/";
        AccessKey = accessKey;
    }

    /// <summary>The address that the name of a method is joined to.</summary>
    public string Server { get; }

    public string AccessKey { get; }

    /// <summary>Seconds that the game waits for an answer.</summary>
    public float TimeWait { get; init; } = 5;

    /// <summary>What is compared with the version that the server wants.</summary>
    public static int Version { get; } = System.Version.Parse(Device.GameVersion).Major;
}
