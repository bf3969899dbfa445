namespace Quarrowfall.Player.Friends;

/// <summary>Somebody whose town the player can visit at any time.</summary>
/// <param name="ServiceId">The service that both are signed in to.</param>
/// <param name="Id">His name there.</param>
/// <param name="GameId">His town on the game's server; empty until that has told it.</param>
public sealed record Friend(string ServiceId, string Id, string GameId, string Name, int Level)
{
    /// <summary>In place of a service: the game itself answers for this friend.</summary>
    private const string Bot = "bot";

    private const string BotGameId = "6325587836665856";
    private const int BotLevel = 50;

    /// <summary>The friend that everybody has.</summary>
    public static Friend First => new(Bot, "0", BotGameId, Localization.Translate("bot_name"), BotLevel);

    /// <summary>The address of his picture; empty for none.</summary>
    public string ImageUrl { get; init; } = "";

    public bool IsBot => ServiceId == Bot;

    /// <summary>What stands for him until his own picture is there.</summary>
    public string Picture => IsBot ? "Characters/Gardener" : "Characters/DanyTheHelper";

    public Table ToHashtable() => new()
    {
        ["serviceid"] = ServiceId, ["id"] = Id, ["gameid"] = GameId, ["name"] = Name, ["imageurl"] = ImageUrl, ["level"] = Level,
    };

    public static Friend FromHashtable(Table table) => table.Text("serviceid") == Bot ? First
        : new(table.Text("serviceid"), table.Text("id"), table.Text("gameid"), table.Text("name"), table.Int("level")) { ImageUrl = table.Text("imageurl") };
}
