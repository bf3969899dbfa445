/*
 * Turns one question into the bytes of its answer: Answer chooses a handler by the method's name,
 * and the handlers read and change the tables of the store. Those that act for a player go through
 * Owner first, which checks his secret and registers him if he is new. A change is only in memory
 * until store.Save has run, which most handlers reach through Done. Nothing here locks the shared
 * tables; GameServer calls Answer under its own lock, so that one question is finished before the
 * next begins.
 */
using System.Globalization;
using System.Text;
using Quarrowfall.Kit.Storage;

namespace Quarrowfall.Server;

/// <summary>What games can ask for. Whatever belongs to a player is changed only by who knows the secret of his device.</summary>
/// <param name="uploadSecret">What operators have to know to replace configurations; empty when nobody may.</param>
public sealed class ServerMethods(ServerStore store, string uploadSecret = "")
{
    /// <summary>
    /// Rows of a board, for each league on its own with prestige; the asker's row comes on top of
    /// these if he stands lower.
    /// </summary>
    private const int BoardLength = 10;

    /// <summary>
    /// Whole days since 1970 in UTC, so a new day begins at midnight UTC. These numbers are the
    /// keys of a player's "days".
    /// </summary>
    private static int Today => (int)(DateTime.UtcNow - DateTime.UnixEpoch).TotalDays;

    /// <summary>Throws a <see cref="RefusedException"/> for what the server doesn't do.</summary>
    public byte[] Answer(ServerRequest request)
    {
        // Handled before the others because its answer is the stored bytes themselves and not a
        // table written as JSON.
        if (request.Method == "loadConfig")
            return store.Configs[request.Query.Text("name")] is string packed ? Convert.FromBase64String(packed) : throw new RefusedException("there is no such configuration");
        // Both social_connect and replacesocialid bind an account, but only the first answers
        // false, and changes nothing, when the account already has another town.
        Table answer = request.Method switch
        {
            "load" => Load(request.Query),
            "save" => Save(request),
            "ping" => new() { ["deviceid"] = Find(request.Query.Text("id"))?.Text("deviceid") ?? "" },
            "prestige" => SavePrestige(request.Query),
            "prestigeboards" => new() { ["prestige"] = PrestigeBoard(request.Query) },
            "leaderboards" => new() { ["scores"] = ScoreBoard(request) },
            "get_friends" => FindFriends((Table)JsonHelper.Parse(request.Form.Text("data"))!),
            "loadgamestatesbytype" => FindAccount(request.Query),
            "social_connect" => HasTown(request.Query) ? new() { ["successful"] = false } : Bind(request.Query),
            "replacesocialid" => Bind(request.Query),
            "social_disconnect" => Release(request.Query),
            "get_gift_info" => Redeem(request),
            "get_bonus_resource" => new() { ["complete"] = 1, ["resources"] = ListPresents(request.Query.Text("game_state_id")) },
            "activate_bonus_resource" => TakePresent(request.Query),
            "load_levels" => new() { ["result"] = store.Levels.Keys.ToList<object?>() },
            "load_level" => new() { ["state"] = store.Levels[request.Query.Text("level")] },
            "save_levels" => Keep(store.Levels, request.Query.Text("level"), request.Form["state"]),
            "saveConfig" => SaveConfig(request),
            "check_ab_testing" => new() { ["result"] = new Table { ["key"] = "none" } },
            "get_ab_test_status" => new() { ["status"] = "DISCARD" },
            "get_activity_list" => new() { ["act_list"] = store.Activities.Values.ToList() },
            "add_activity" => Keep(store.Activities, request.Form.Text("name"), new Table(request.Form) { ["code"] = "magictree" }),
            "get_channel" => new() { ["errcode"] = 0, ["channel"] = new Table() },
            _ => throw new RefusedException($"there is no method {request.Method}"),
        };
        return Encoding.UTF8.GetBytes(JsonHelper.Write(answer));
    }

    private Table? Find(string id) => store.Players.Inner(id);

    /// <summary>The player who asks. The first question from a device tells its secret; later ones have to know it.</summary>
    private Table Owner(string id, Table query)
    {
        // Without this, all who send no id would share one player with an empty name. FindFriends
        // also counts on there being none.
        if (id == "")
            throw new RefusedException("nobody asks");
        // The new player has a secret but no state yet, and lies only in memory until something
        // saves. A handler that refuses after this point still leaves him in the table, to be
        // written with the next save.
        if (Find(id) is not { } player)
            store.Players[id] = player = new() { ["secret"] = query.Text("secret") };
        return player.Text("secret") == query.Text("secret") ? player : throw new RefusedException("this is another player's") { IsStranger = true };
    }

    /// <summary>
    /// A player without a state is as unknown as a missing one: SavePrestige or Bind can have
    /// registered him before his first save. No secret is needed, as players may load each other's
    /// towns; StateFor decides what a visitor sees.
    /// </summary>
    private Table Load(Table query)
    {
        if (Find(query.Text("id")) is not { } player || !player.ContainsKey("state"))
            throw new RefusedException("nobody knows this player") { IsUnknown = true };
        // The time is in seconds since 1970, as text with a decimal point whatever the machine's
        // culture.
        return new()
        {
            ["time"] = (DateTime.UtcNow - DateTime.UnixEpoch).TotalSeconds.ToString(CultureInfo.InvariantCulture),
            ["id"] = query.Text("id"), ["name"] = player["name"], ["deviceid"] = player["deviceid"], ["state"] = StateFor(player, query),
        };
    }

    /// <summary>Whoever visits a town doesn't learn which gift codes its owner is about to redeem.</summary>
    private static object? StateFor(Table player, Table query)
    {
        const string openCodes = "open_codes";
        // The stored state goes out unchanged to its owner, and also when it can't be read or
        // holds no open codes. It is written anew only when Remove has really taken something out.
        if (player.Text("secret") == query.Text("secret") || StateText.Read(player["state"]) is not { } values || !values.Remove(openCodes))
            return player["state"];
        return StateText.Write(values);
    }

    private Table Save(ServerRequest request)
    {
        Table player = Owner(request.Query.Text("id"), request.Query);
        foreach (string key in (string[])["name", "deviceid"])
            player[key] = request.Query.Text(key);
        player["level"] = request.Query.Int("level");
        // A question without a state updates name, device and level, and leaves the kept state
        // alone.
        if (request.Form["state"] is string state)
            player["state"] = state;

        // How far he was at the end of each day, for the boards.
        if (player.Inner("days") is not { } days)
            player["days"] = days = [];
        // Later saves of a day replace the earlier ones: level 5 in the morning and 8 in the
        // evening leave 8. WonWithin relies on this.
        days[$"{Today}"] = player["level"];
        return Done();
    }

    /// <summary>
    /// Here the player's id comes as "gameid". The level changes too, but "days" gets no entry;
    /// only Save writes those.
    /// </summary>
    private Table SavePrestige(Table query)
    {
        Table player = Owner(query.Text("gameid"), query);
        (player["name"], player["prestige"], player["level"]) = (query.Text("name"), query.Int("prestige"), query.Int("level"));
        Done();
        // Counts over all players, not within a league, and equals share a rank: prestige 50, 40
        // and 40 give the ranks 1, 2 and 2.
        return new() { ["rank"] = 1 + store.Players.Values.OfType<Table>().Count(other => other.Int("prestige") > player.Int("prestige")) };
    }

    /// <summary>The first towns of each league, and all that stand around the player's.</summary>
    private List<object?> PrestigeBoard(Table query)
    {
        // The prestige at which each league starts. The leagues are numbered by position in this
        // list, so it has to be in ascending order.
        int[] leagues = [.. (JsonHelper.Parse(query.Text("categories")) as List<object?> ?? []).Select(static start => Convert.ToInt32(start, CultureInfo.InvariantCulture)).Order()];
        // A league's number is how many starts a town has reached. With starts 0, 100 and 500, a
        // prestige of 120 reaches two: category 2, from leagues[1] = 100 to leagues[2] = 500. The
        // last league has no next start and gets 0 as its end. Math.Max puts towns below the first
        // start into league 1, which also keeps the index valid when no starts are sent. Ranks are
        // given before the rows are filtered, so an asker in place 37 is listed after the first
        // ten with his true rank.
        return
        [
            .. store.Players.Where(static player => player.Value is Table { } town && town.ContainsKey("prestige") && town.Text("name") != "")
                .GroupBy(player => Math.Max(leagues.Count(start => start <= ((Table)player.Value!).Int("prestige")), 1))
                .SelectMany(league => league.OrderByDescending(static player => ((Table)player.Value!).Int("prestige"))
                    .Select((player, index) => (Id: (string)player.Key, Town: (Table)player.Value!, Rank: index + 1))
                    .Where(row => row.Rank <= BoardLength || row.Id == query.Text("gameid"))
                    .Select(row => new Table
                    {
                        ["gameid"] = row.Id, ["name"] = row.Town["name"], ["rank"] = row.Rank, ["level"] = row.Town.Int("level"), ["prestige"] = row.Town.Int("prestige"),
                        ["category"] = league.Key, ["startInterval"] = league.Key == 1 ? 0 : leagues[league.Key - 1], ["endInterval"] = leagues.ElementAtOrDefault(league.Key),
                    })),
        ];
    }

    /// <summary>The levels that players have won in a time.</summary>
    private List<object?> ScoreBoard(ServerRequest request)
    {
        // Any other interval means all time: no day is that long ago, so WonWithin counts from the
        // first level.
        int days = request.Query.Text("timeinterval") switch { "day" => 1, "week" => 7, "month" => 30, "year" => 365, _ => int.MaxValue };
        // Null stands for no filter, and the comparison with false below then lets everyone
        // through. The asker is added to his friends so that he finds himself on the board.
        HashSet<string>? friends = request.Query.Text("friendsonly") == "yes" ? [.. request.Form.Text("friends").Split(','), request.Query.Text("gameid")] : null;
        return
        [
            .. store.Players.Where(player => player.Value is Table known && known.Text("name") != "" && friends?.Contains((string)player.Key) != false)
                .Select(player => (Id: (string)player.Key, Player: (Table)player.Value!, Score: WonWithin((Table)player.Value!, days)))
                .OrderByDescending(static row => row.Score).Select((row, index) => (row.Id, row.Player, row.Score, Rank: index + 1))
                .Where(row => row.Rank <= BoardLength || row.Id == request.Query.Text("gameid"))
                .Select(static row => new Table { ["gameid"] = row.Id, ["name"] = row.Player["name"], ["rank"] = row.Rank, ["level"] = row.Player.Int("level"), ["score"] = row.Score }),
        ];
    }

    /// <summary>
    /// Takes the level at the last kept day that is at least the given number of days ago from the
    /// level now. If today is 100, the days 90, 93 and 98 hold the levels 5, 8 and 12, and the
    /// level is 12, a week goes back to day 93 and gives 12 - 8 = 4.
    /// </summary>
    private static int WonWithin(Table player, int days)
    {
        const int firstLevel = 1;
        // The keys are text and are sorted as numbers, because as text "9" would come after "10".
        // A player without a day that old started within the time, and is counted from level 1.
        int before = (player.Inner("days") ?? []).Where(day => Today - int.Parse((string)day.Key, CultureInfo.InvariantCulture) >= days)
            .OrderBy(static day => int.Parse((string)day.Key, CultureInfo.InvariantCulture)).Select(static day => Convert.ToInt32(day.Value, CultureInfo.InvariantCulture)).LastOrDefault(firstLevel);
        // A save may bring a lower level than an earlier one, which would give a negative score.
        return Math.Max(player.Int("level") - before, 0);
    }

    /// <summary>
    /// Gets lists of accounts by service, and returns for each service a table from account to id,
    /// level and name. Accounts that are bound to nobody get an empty id, which no player has, and
    /// drop out. A service whose value isn't a list gets an empty table.
    /// </summary>
    private Table FindFriends(Table asked) => new(asked.Select(service => KeyValuePair.Create(service.Key, (object?)new Table((service.Value as List<object?> ?? [])
        .Select(friend => (Account: Convert.ToString(friend, CultureInfo.InvariantCulture)!, Id: store.Accounts[$"{service.Key}/{friend}"] as string ?? ""))
        .Where(friend => Find(friend.Id) is not null)
        .Select(friend => KeyValuePair.Create<object, object?>(friend.Account, new Table { ["id"] = friend.Id, ["level"] = Find(friend.Id)!.Int("level"), ["name"] = Find(friend.Id)!["name"] }))))));

    /// <summary>
    /// An empty table says that the account has no town: it isn't bound, or its player has never
    /// sent a state. HasTown tells the cases apart by the missing inner table.
    /// </summary>
    private Table FindAccount(Table query) => store.Accounts[Account(query)] is string id && Find(id) is { } player && player.ContainsKey("state")
        ? new() { ["state_by_social_id"] = new Table { ["game_state_id"] = id, ["name"] = player["name"], ["device_id"] = player["deviceid"], ["level"] = player.Int("level"), ["state"] = StateFor(player, query) } }
        : [];

    /// <summary>The account has another player's town, which it doesn't lose by a mistake.</summary>
    private bool HasTown(Table query) => FindAccount(query).Inner("state_by_social_id") is { } town && town.Text("game_state_id") != query.Text("game_state_id");

    /// <summary>
    /// Replaces whatever the account was bound to; the caller has to ask HasTown first where that
    /// matters. Owner is called for its check and to register a new player.
    /// </summary>
    private Table Bind(Table query)
    {
        Owner(query.Text("game_state_id"), query);
        store.Accounts[Account(query)] = query.Text("game_state_id");
        return Done();
    }

    private Table Release(Table query)
    {
        Owner(query.Text("game_state_id"), query);
        // An account that has moved to another town since keeps its new binding; the answer is a
        // success all the same.
        if (store.Accounts[Account(query)] as string == query.Text("game_state_id"))
            store.Accounts.Remove(Account(query));
        return Done();
    }

    /// <summary>
    /// The key of store.Accounts. FindFriends builds the same form by itself, so the two have to
    /// change together.
    /// </summary>
    private static string Account(Table query) => $"{query.Text("social_type")}/{query.Text("social_id")}";

    /// <summary>Each player has what a code brings once. Whoever asks again with the number of his attempt hasn't heard the answer, and gets the same.</summary>
    private Table Redeem(ServerRequest request)
    {
        string code = request.Form.Text("code"), id = request.Query.Text("id"), attempt = request.Form.Text("attempt");
        Table player = Owner(id, request.Query);
        // Has to come before the check of who has had the code: after a first success the player
        // is in that list, and his repeated question would be turned down.
        if (attempt != "" && player.Inner("gifts")?.Inner(attempt) is { } given)
            return new() { ["errcode"] = 0, ["res"] = given };
        List<object?> had = store.Redeemed.List(code);
        // An unknown code and one already used give the same answer, an ordinary one with an error
        // code rather than a refusal.
        if (store.Codes.Inner(code) is not { } reward || had.Contains(id))
            return new() { ["errcode"] = 1, ["errmsg"] = "this code brings nothing" };
        // The mark that the code is used and the reward kept for the attempt go to the file with
        // the one save in Done. If that fails, the store returns to what it last kept, so neither
        // stays and the player can try again.
        store.Redeemed[code] = (List<object?>)[.. had, id];
        if (attempt != "")
            player["gifts"] = new Table(player.Inner("gifts") ?? []) { [attempt] = reward };
        Done();
        return new() { ["errcode"] = 0, ["res"] = reward };
    }

    /// <summary>A game asks for a present by its moment. The second of a moment gets another one, and keeps it.</summary>
    private List<object?> ListPresents(string player)
    {
        List<object?> presents = store.Presents.List(player);
        // Holds each moment once, doubled ones too, so that a new name can't meet one that is
        // already there.
        HashSet<string> taken = [.. presents.OfType<Table>().Select(static present => present.Text("create_bonus_at"))];
        // All but the first present of each moment. They are put in an array before the loop,
        // since renaming while grouping would change the groups.
        Table[] others = [.. presents.OfType<Table>().GroupBy(static present => present.Text("create_bonus_at")).SelectMany(static moment => moment.Skip(1))];
        // Add is true only for a name still free, and takes it at once: three presents of moment
        // "5" become "5", "5 (2)" and "5 (3)". There are as many numbers to try as presents, and
        // fewer names than that are taken before each renaming, so First finds one.
        foreach (Table present in others)
            present["create_bonus_at"] = Enumerable.Range(2, presents.Count).Select(number => $"{present.Text("create_bonus_at")} ({number})").First(taken.Add);
        // The new names have to last, because TakePresent looks a present up by them later. A list
        // without doubles writes nothing.
        if (others.Length > 0)
            store.Save();
        return presents;
    }

    /// <summary>A game asks again for one that is taken only when it hasn't heard the answer.</summary>
    private Table TakePresent(Table query)
    {
        Owner(query.Text("game_state_id"), query);
        List<object?> presents = store.Presents.List(query.Text("game_state_id"));
        // The question says "create_at_bonus" where the present says "create_bonus_at"; both
        // spellings are needed.
        if (presents.OfType<Table>().FirstOrDefault(present => present.Text("create_bonus_at") == query.Text("create_at_bonus")) is not { } taken)
            throw new RefusedException("there is no such present");
        // The present is marked and stays in the list, so a repeated question finds it and gets
        // the same answer.
        taken["is_active"] = 1;
        store.Save();
        return new() { ["complete"] = 1 };
    }

    /// <summary>
    /// With no upload secret set, everyone is refused, even with an empty "secretkey". The body is
    /// kept as Base64 because the store is a JSON file; loadConfig turns it back.
    /// </summary>
    private Table SaveConfig(ServerRequest request) => uploadSecret != "" && request.Query.Text("secretkey") == uploadSecret
        ? Keep(store.Configs, request.Query.Text("name"), Convert.ToBase64String(request.Body))
        : throw new RefusedException("only who knows the operators' secret replaces configurations");

    private Table Keep(Table where, string name, object? value)
    {
        where[name] = value;
        return Done();
    }

    /// <summary>
    /// Saves before it reports success. If the file can't be written, store.Save throws and loads
    /// its tables anew, so a table fetched earlier no longer belongs to the store.
    /// </summary>
    private Table Done()
    {
        store.Save();
        return new() { ["successful"] = true };
    }
}
