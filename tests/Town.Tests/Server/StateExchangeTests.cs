/*
 * Checks how the player's state travels to the server and back, using answers that the tests put
 * into Answers under "save" or "load". Calls into the game mostly go through Do, WaitUntil then
 * waits for their callbacks or requests, and HeardBy shows what was sent. Starting the player
 * already sends one save, so tests wait for that request before they count later ones. The last
 * test exchanges nothing and only looks at which addresses get a ServerIO.
 */
using Game;
using Quarrowfall.Engine.Logging;
using Quarrowfall.Kit.Messages;
using Quarrowfall.Town.Server;

namespace Quarrowfall.Town.Tests.Server;

public sealed class StateExchangeTests : ServerStand
{
    /// <summary>
    /// The members are pasted right before the closing brace, so they must bring their own leading
    /// comma, as in , "error":"nobody".
    /// </summary>
    private static string Timed(string members) => $"{{\"time\":\"1.7e9\"{members}}}";

    private void StartPlayer()
    {
        bool isThere = false;
        Do(() => State.Player.Synchronize(() => isThere = true, error => Assert.Fail($"{error}")));
        WaitUntil(() => isThere);
    }

    [Fact]
    public void WhatIsSavedCanBeVisited()
    {
        Answers["save"] = static _ => "{}";
        StartPlayer();
        // The start sends the first save; waiting for it here makes index 1 below the explicit
        // one, with the new name and level.
        WaitUntil(() => HeardBy("save").Length == 1);
        // An unescaped ampersand would end the name early in the query.
        State.Player.Name = "Mill & Town";
        State.Player.Level = 12;
        State.Player.PrestigeRank = 3;
        // The cast keeps the low eight bits: 50 gives 2500 >> 3 = 312, stored as 56.
        State.Player.Set("noise", Enumerable.Range(0, 3000).Select(static i => (byte)(i * i >> 3)).ToArray());
        Do(() => State.Save());
        WaitUntil(() => HeardBy("save").Length == 2);
        Request saved = HeardBy("save")[1];
        Assert.Equal(("Mill & Town", "12", "en", State.Player.GameId, Key),
            (saved.Query["name"], saved.Query["level"], saved.Query["language"], saved.Query["id"], saved.Query["key"]));

        // The state goes back exactly as it was received, so name, level, prestige and noise can
        // reach the friend only through it.
        Answers["load"] = request => Timed($$""","deviceid":"{{request.Query["id"]}}", "services":{"guild":"7"}, "state":"{{saved.Form["state"]}}" """);
        GameState friend = new("friend");
        Do(() => friend.Synchronize(() => { }, error => Assert.Fail($"{error}")));
        WaitUntil(() => friend.Synchronized);
        Assert.Equal(("Mill & Town", 12, 3, "7"), (friend.Name, friend.Level, friend.PrestigeRank, friend.ConnectedServices["guild"]));
        Assert.Equal(1.7e9, friend.RealTime, 60.0);
        Assert.Equal(State.Player.Get<byte[]>("noise", []), friend.Get<byte[]>("noise", []));
    }

    [Fact]
    public void WhatCantBeVisitedSaysWhy()
    {
        (string? Answer, MessageBox.Error? Error)[] cases =
        [
            (null, MessageBox.Error.ConnectionProblem),
            ("", MessageBox.Error.ServerError),
            ("[]", MessageBox.Error.ServerError),
            ("{\"time\":", MessageBox.Error.ServerError),
            (Timed(""", "error":"nobody" """), MessageBox.Error.ServerError),
            ("""{"time":5, "version":{"google":1000}}""", MessageBox.Error.ServerError),
            (Timed(""", "version":{"google":1000}"""), MessageBox.Error.UpdateRequired),
            (Timed(""", "version":{"apple":1000}, "error":null"""), null),
            (Timed(""", "state":"%%%" """), null),
            (Timed(""", "state":"4P8A4P8A" """), null),
        ];
        // A null answer leaves "load" without a handler. The version entry for google asks for an
        // update only beside the time from Timed; with a time of 5 it ends in ServerError. An
        // entry for apple, a null error and unreadable states still let the visit succeed.
        foreach ((string? answer, MessageBox.Error? expected) in cases)
        {
            Answers.Clear();
            if (answer != null)
                Answers["load"] = _ => answer;
            GameState friend = new("friend");
            (bool IsDone, MessageBox.Error? Error) end = default;
            // Both callbacks set IsDone, so the wait ends on failure too and the error can be
            // compared.
            Do(() => friend.Synchronize(() => end = (true, null), error => end = (true, error)));
            WaitUntil(() => end.IsDone);
            // Synchronized must be true exactly when no error is expected: "[]" has to give
            // ServerError and false.
            Assert.True((expected, expected == null) == (end.Error, friend.Synchronized), $"{answer} ended in {end.Error}.");
        }
    }

    /// <summary>Players send their log to others, and servers repeat what they were asked.</summary>
    [Fact]
    public void TheDevicesSecretStandsInNoLog()
    {
        // The answer repeats the secret inside its error text, so masking must also cover what
        // comes back from the server.
        Answers["load"] = static request => $$"""{"error":"there is no /load?id={{request.Query["id"]}}&secret={{request.Query["secret"]}}"}""";
        List<string> told = [];
        Action<string, string, LogKind> note = (message, _, _) => told.Add(message);
        Log.IsOn = true;
        Log.Written += note;
        Assert.Null(ErrorOf(Server.UpdateGameState));
        Log.Written -= note;
        Assert.Contains(told, static line => line.Contains("&secret=***", StringComparison.Ordinal));
    }

    /// <summary>The device has lost the secret that belongs to the player's id.</summary>
    [Fact]
    public void WhoIsAStrangerToTheServerGoesOnUnderAnotherId()
    {
        // Read before the start, because the refusal makes the player change his id.
        string taken = State.Player.GameId;
        Answers["save"] = request => (string)request.Query["id"]! == taken ? """{"error":"this is another player's", "stranger":true}""" : "{}";
        StartPlayer();
        WaitUntil(() => HeardBy("save").Any(request => (string)request.Query["id"]! != taken));
        Assert.Equal((State.Player.GameId, true), (HeardBy("save")[^1].Query["id"], HeardBy("save")[^1].Form.ContainsKey("state")));
        // The new id must have been stored, or reloading would bring the old one back.
        Do(State.Reload);
        Assert.NotEqual(taken, State.Player.GameId);
    }

    [Fact]
    public void ASilentServerNeitherStopsTheGameNorHidesANewerState()
    {
        using ManualResetEventSlim opened = new();
        // Holds every request until the event is set, so the saves below pile up behind the first.
        Answers["save"] = _ =>
        {
            opened.Wait();
            return "";
        };
        StartPlayer();
        WaitUntil(() => HeardBy("save").Length == 1);
        Answers["load"] = Answers["save"];
        for (int level = 2; level < 6; level++)
        {
            State.Player.Level = level;
            Do(() => State.Save());
        }
        Assert.Equal(typeof(ServerConnectionProblemException), ErrorOf(() => Server.GetGameState("friend")));
        opened.Set();
        WaitUntil(() => HeardBy("save").Length == 2);
        // Leaves time for a surplus third save to show itself. Levels 2 to 4 must be skipped: only
        // the first state and the newest are sent.
        Host.Run(1);
        Assert.Equal(["1", "5"], HeardBy("save").Select(static request => request.Query["level"]));
    }

    [Theory]
    [InlineData("https://play.example.org/api", true)]
    [InlineData("http://localhost:8080/", true)]
    [InlineData("http://play.example.org/", false)]
    [InlineData("ftp://localhost/", false)]
    [InlineData("play.example.org", false)]
    public void TheKeyIsOnlyTrustedToSafeAddresses(string address, bool isSafe)
    {
        // Clears the server first, so that a ServerIO found afterwards can only come from this
        // Connect.
        Services.Server = new NoServer();
        ServerIO.Connect(address, Key);
        Assert.Equal(isSafe, Services.Server is ServerIO);
    }
}
