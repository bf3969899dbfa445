using Quarrowfall.Kit.Storage;

namespace Quarrowfall.Server;

/// <summary>All that the server knows, as tables in one file.</summary>
public sealed class ServerStore
{
    private readonly string file;
    private readonly Table all;

    public ServerStore(string folder)
    {
        Directory.CreateDirectory(folder);
        file = Path.Combine(folder, "server.json");
        all = File.Exists(file) && JsonHelper.Parse(File.ReadAllText(file)) is Table known ? known : new()
        {
            ["codes"] = new Table { ["WELCOME"] = new Table { ["coin_icon"] = 50, ["dust_icon"] = 1000, ["Bonus_sladge"] = 2 } },
        };
    }

    /// <summary>The players by their game ids: name, level, state and so on.</summary>
    public Table Players => In("players");

    /// <summary>Whose state belongs to an account: service and account with a slash between, and the game id.</summary>
    public Table Accounts => In("accounts");

    /// <summary>Gift codes and what they bring, and who has had it.</summary>
    public Table Codes => In("codes");
    public Table Redeemed => In("redeemed");

    /// <summary>Presents that wait for a player, by his game id.</summary>
    public Table Presents => In("presents");

    public Table Levels => In("levels");
    public Table Configs => In("configs");
    public Table Activities => In("activities");

    public void Save()
    {
        string next = file + ".new";
        File.WriteAllText(next, JsonHelper.Write(all));
        File.Move(next, file, overwrite: true);
    }

    private Table In(string name)
    {
        if (all.Inner(name) is not { } inner)
            all[name] = inner = [];
        return inner;
    }
}
