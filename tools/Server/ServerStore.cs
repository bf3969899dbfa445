using System.Text;
using System.Text.Json;
using Quarrowfall.Engine.Hosting;
using Quarrowfall.Kit.Storage;

namespace Quarrowfall.Server;

/// <summary>All that the server knows, as tables in one file.</summary>
public sealed class ServerStore
{
    private readonly string file;
    private Table all;

    public ServerStore(string folder)
    {
        Directory.CreateDirectory(folder);
        file = Path.Combine(folder, "server.json");
        all = Load();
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

    /// <summary>What can't be written is forgotten: nobody is told that it was kept, and it mustn't keep what comes after it from being written.</summary>
    public void Save()
    {
        bool isWritten = false;
        try
        {
            isWritten = SafeFile.Write(file, Encoding.UTF8.GetBytes(JsonHelper.Write(all)));
        }
        finally
        {
            if (!isWritten)
                all = Load();
        }
        if (!isWritten)
            throw new IOException($"{file} can't be written.");
    }

    private Table Load() => SafeFile.Read(file, Decode, out _) ?? new()
    {
        ["codes"] = new Table { ["WELCOME"] = new Table { ["coin_icon"] = 50, ["dust_icon"] = 1000, ["Bonus_sladge"] = 2 } },
    };

    /// <summary>Null for a damaged file.</summary>
    private static Table? Decode(byte[] content)
    {
        try
        {
            return JsonHelper.Parse(Encoding.UTF8.GetString(content)) as Table;
        }
        catch (JsonException)
        {
            return null;
        }
    }

    private Table In(string name)
    {
        if (all.Inner(name) is not { } inner)
            all[name] = inner = [];
        return inner;
    }
}
