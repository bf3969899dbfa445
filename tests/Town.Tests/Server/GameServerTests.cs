using System.Text;
using Quarrowfall.Kit.Storage;
using Quarrowfall.Server;

namespace Quarrowfall.Town.Tests.Server;

/// <summary>The server that developers start for several installations.</summary>
public sealed class GameServerTests : IDisposable
{
    private readonly DataFolder folder = new();

    public void Dispose() => folder.Dispose();

    private Table Ask(string method, string query, string form = "") =>
        (Table)JsonHelper.Parse(Encoding.UTF8.GetString(new ServerMethods(new(folder.Path)).Answer(new(method, ServerRequest.Read(query), Encoding.ASCII.GetBytes(form)))))!;

    /// <summary>Each question goes to a server that has just been started, so all this is kept.</summary>
    [Fact]
    public void OnlyItsOwnerChangesWhatBelongsToAPlayer()
    {
        Ask("save", "id=a&secret=1&name=Hill&level=4", "state=x");
        foreach ((string method, string query) in new[] { ("save", "id=a"), ("prestige", "gameid=a"), ("social_connect", "game_state_id=a&social_id=anna"), ("get_gift_info", "id=a") })
            Assert.Throws<RefusedException>(() => Ask(method, $"{query}&secret=2", "code=WELCOME"));
        Assert.Equal(("x", "Hill"), (Ask("load", "id=a")["state"], Ask("load", "id=a")["name"]));
    }

    [Fact]
    public void ACodeWorksOnceForEachPlayer()
    {
        string[] players = ["a", "a", "b"];
        Assert.Equal([0, 1, 0], players.Select(id => Ask("get_gift_info", $"id={id}&secret=1", "code=WELCOME").Int("errcode")));
        Assert.Equal(1, Ask("get_gift_info", "id=a&secret=1", "code=OTHER").Int("errcode"));

        // Whoever hasn't heard the answer asks with the same number.
        string[] attempts = ["1", "1", "2"];
        Assert.Equal([50, 50, 0], attempts.Select(attempt => Ask("get_gift_info", "id=c&secret=1", $"code=WELCOME&attempt={attempt}").Inner("res")?.Int("coin_icon") ?? 0));
    }

    [Fact]
    public void VisitorsDontLearnTheCodesThatAPlayerIsAboutToRedeem()
    {
        string state = StateText.Write(new() { ["level"] = 4, ["open_codes"] = new Table { ["WELCOME"] = "1" } });
        Ask("save", "id=a&secret=1", $"state={state}");
        string[] askers = ["1", "2"];
        Assert.Equal([(4, true), (4, false)], askers.Select(secret => StateText.Read(Ask("load", $"id=a&secret={secret}")["state"])!)
            .Select(static values => (values.Int("level"), values.ContainsKey("open_codes"))));
    }

    /// <summary>Games know a present only by the moment at which it was made.</summary>
    [Fact]
    public void EachOfTwoPresentsOfOneMomentCanBeTaken()
    {
        ServerStore store = new(folder.Path);
        store.Presents["a"] = new List<object?>(Enumerable.Range(0, 3).Select(static _ => new Table { ["create_bonus_at"] = "noon", ["is_active"] = 0 }));
        store.Save();
        Table[] List() => [.. Ask("get_bonus_resource", "game_state_id=a&secret=1").List("resources").Cast<Table>()];
        string[] names = [.. List().Select(static present => present.Text("create_bonus_at"))];
        Assert.Equal(3, names.Distinct().Count());
        for (int time = 0; time < 2; time++)
            Assert.True(Ask("activate_bonus_resource", $"game_state_id=a&secret=1&create_at_bonus={Uri.EscapeDataString(names[1])}").ContainsKey("complete"));
        Assert.Equal(names.Zip([0, 1, 0]), List().Select(static present => (present.Text("create_bonus_at"), present.Int("is_active"))));
        Assert.Throws<RefusedException>(() => Ask("activate_bonus_resource", "game_state_id=a&secret=1&create_at_bonus=never"));
    }

    [Fact]
    public void AnAccountLosesItsTownOnlyWhenThePlayerHasChosenAnother()
    {
        foreach (string id in (string[])["a", "b"])
            Ask("save", $"id={id}&secret=1", "state=x");
        string TownAfter(string method, string id, bool isDone)
        {
            Assert.Equal(isDone, Ask(method, $"game_state_id={id}&secret=1&social_id=anna").Bool("successful"));
            return Ask("loadgamestatesbytype", "social_id=anna").Inner("state_by_social_id")!.Text("game_state_id");
        }
        Assert.Equal("a", TownAfter("social_connect", "a", isDone: true));
        Assert.Equal("a", TownAfter("social_connect", "b", isDone: false));
        Assert.Equal("b", TownAfter("replacesocialid", "b", isDone: true));
    }

    /// <summary>What couldn't be written isn't there, and what comes after it is.</summary>
    [Fact]
    public void ASaveThatFailsHarmsNobody()
    {
        ServerMethods server = new(new(folder.Path));
        void Save(string player, string state) => server.Answer(new("save", new() { ["id"] = player, ["secret"] = "1" }, Encoding.ASCII.GetBytes($"state={state}")));
        Save("a", "old");
        string unfinished = Path.Combine(folder.Path, "server.json.new");
        Directory.CreateDirectory(unfinished);
        Assert.Throws<IOException>(() => Save("a", "new"));
        Directory.Delete(unfinished);
        Save("b", "other");
        Assert.Equal(("old", "other"), (Ask("load", "id=a")["state"], Ask("load", "id=b")["state"]));
    }

    [Fact]
    public void ACutFileGivesWayToTheOneBefore()
    {
        Ask("save", "id=a&secret=1", "state=x");
        Ask("save", "id=b&secret=1", "state=y");
        string file = Path.Combine(folder.Path, "server.json");
        File.WriteAllText(file, File.ReadAllText(file)[..20]);
        Assert.Equal("x", Ask("load", "id=a")["state"]);
    }

    [Fact]
    public async Task OneServerAtATimeHasTheFolderAndRefusesEndlessQuestions()
    {
        using GameServer server = new(folder.Path, "", 42700);
        Assert.Throws<IOException>(() => new GameServer(folder.Path, "", 42700));
        using HttpClient game = new() { BaseAddress = new(server.Address) };
        string endless = await (await game.PostAsync("save?id=a&secret=1", new ByteArrayContent(new byte[20 << 20]))).Content.ReadAsStringAsync();
        Assert.Contains("too long", endless, StringComparison.Ordinal);
        Assert.Contains("successful", await (await game.PostAsync("save?id=a&secret=1", new StringContent("state=x"))).Content.ReadAsStringAsync(), StringComparison.Ordinal);
    }
}
