using System.Numerics;
using Game;
using Quarrowfall.Engine.Inputs;
using Quarrowfall.Engine.Logging;
using Quarrowfall.Engine.Text;
using Quarrowfall.Engine.Ui;
using Quarrowfall.Kit.Messages;
using Quarrowfall.Kit.Storage;
using Quarrowfall.Kit.Windows;
using Quarrowfall.Player.Friends;
using Quarrowfall.Town.Server.Social;

namespace Quarrowfall.Town.Tests.Server;

/// <summary>The player signs in with an account that may have another town.</summary>
public sealed class AccountTests : ServerStand
{
    private static string NameIn(string snapshot)
    {
        Assert.True(Snapshots.Restore(snapshot, snapshot));
        return Prefs.Load(snapshot).Get("name", "")!;
    }

    /// <param name="needed">By the server, for its answer.</param>
    private void SignIn(Table? bound, TimeSpan needed = default)
    {
        Answers["loadgamestatesbytype"] = _ =>
        {
            Thread.Sleep(needed);
            return JsonHelper.Write(new Table { ["state_by_social_id"] = bound });
        };
        Answers["social_connect"] = Answers["replacesocialid"] = static _ => """{"successful":true}""";
        OpenTown.Start(Host);
        SocialService.CurrentSocial = new LocalSocialService(new() { ["user"] = "anna" });
        Do(static () => _ = SocialService.Connect());
    }

    private static Table Bound(Table values) => new()
    {
        ["game_state_id"] = "other", ["device_id"] = "attic", ["name"] = "Hill", ["level"] = 4,
        ["state"] = StateText.Write(values),
    };

    [Fact]
    public void AnAccountWithoutATownGetsThisOneAndGivesItItsName()
    {
        SignIn(null);
        WaitUntil(() => HeardBy("social_connect").Length == 1);
        Assert.Equal(("anna", State.Player.GameId), (HeardBy("social_connect")[0].Query["social_id"], HeardBy("social_connect")[0].Query["game_state_id"]));
        WaitUntil(static () => State.Player.Name == "anna");

        // The first sign-in is worth something. A second one isn't, and there is nothing to choose.
        const string reward = "CommonRewardWindow";
        WaitUntil(static () => DialogsManager.IsWindowActive(reward));
        int coins = State.Player.PremiumCurrency;
        Assert.True(State.Player.GotRewardForAction(GameState.SignedIn));
        Host.Run(3);
        DialogsManager.GetWindowFSMLumoUI(reward).Hide();
        Do(static () => _ = SocialService.Disconnect());
        Do(static () => _ = SocialService.Connect());
        WaitUntil(() => HeardBy("social_connect").Length == 2);
        Host.Run(2);
        Assert.Equal((false, coins), (Stage.Current.IsWindowOpen, State.Player.PremiumCurrency));
    }

    /// <summary>The player may go on meanwhile.</summary>
    [Fact]
    public void AServerThatNeedsLongKnowsAccountsToo()
    {
        Connect(longestAnswer: 0.2f);
        SignIn(null, needed: TimeSpan.FromSeconds(0.5));
        WaitUntil(static () => State.Player.Name == "anna");
        Assert.Single(HeardBy("social_connect"));
    }

    [Fact]
    public void WhateverThePlayerChoosesTheOtherTownIsKept()
    {
        State.Player.Name = State.Player.EnteredName = "Valley";
        Table hill = new() { ["level"] = 1, ["name"] = "Hill", ["entered_name"] = "Hill" };
        SignIn(Bound(hill));
        Press("ReplaceProfileWindow", "device/choose");
        WaitUntil(() => HeardBy("replacesocialid").Length == 1);
        Assert.Equal(("Valley", "Hill"), (State.Player.Name, NameIn("replaced_of_account")));

        // At the next sign-in the account is further, and he is asked to be sure whichever he takes.
        hill["level"] = 4;
        Answers["loadgamestatesbytype"] = _ => JsonHelper.Write(new Table { ["state_by_social_id"] = Bound(hill) });
        Do(static () => _ = SocialService.Connect());
        Press("ReplaceProfileWindow", "device/choose");
        Press("ReplaceProfileConfirmWindow", "close");
        Press("ReplaceProfileWindow", "account/choose");
        Press("ReplaceProfileConfirmWindow", "close");
        Press("ReplaceProfileWindow", "account/choose");
        Press("ReplaceProfileConfirmWindow", "load");
        Host.Run(1);
        Assert.Equal("Valley", State.Player.Name);
        Confirm("Confirm");
        WaitUntil(static () => State.Player is { Synchronized: true, Name: "Hill" });
        WaitUntil(() => HeardBy("replacesocialid").Length == 2);
        Assert.Equal("Valley", NameIn("replaced_by_account"));

        // Another town makes way, and the one before it is still there.
        (hill["level"], hill["name"]) = (1, "Lake");
        OpenTown.WaitFor(Host);
        Do(static () => _ = SocialService.Connect());
        Press("ReplaceProfileWindow", "device/choose");
        WaitUntil(() => HeardBy("replacesocialid").Length == 3);
        Assert.Equal(("Hill", "Lake"), (NameIn("replaced_of_account"), NameIn("replaced_of_account_2")));
    }

    /// <summary>The disk is full, or a scanner holds a file: neither town may make way then, nor the account be given to another one.</summary>
    [Theory]
    [InlineData("account", "prefs-gamestate.txt")]
    [InlineData("account", "SaveConsoleLevels/replaced_by_account.txt")]
    [InlineData("device", "SaveConsoleLevels/replaced_of_account.txt")]
    public void ATownWhoseCopyCantBeKeptStaysWhereItIs(string side, string file)
    {
        State.Player.Name = State.Player.EnteredName = "Valley";
        SignIn(Bound(new() { ["level"] = 4, ["name"] = "Hill", ["entered_name"] = "Hill" }));
        string obstacle = Block(file);
        Choose();
        Reply("OK");
        OpenTown.WaitFor(Host);
        Assert.Equal(("Valley", 0), (State.Player.Name, HeardBy("replacesocialid").Length));

        Directory.Delete(obstacle);
        Do(static () => _ = SocialService.Connect());
        Choose();
        WaitUntil(() => HeardBy("replacesocialid").Length == 1);
        Assert.Equal(side == "account" ? "Hill" : "Valley", State.Player.Name);

        void Choose()
        {
            Press("ReplaceProfileWindow", $"{side}/choose");
            Confirm();
        }
    }

    [Fact]
    public void WhoNamesHisTownMaySignInAndWhoSignsOutStaysInTheSettings()
    {
        const string names = "EnterNameWindow", settings = "SarvikSettingsWindow", button = "ways/account";
        Answers["loadgamestatesbytype"] = static _ => "{}";
        Answers["social_connect"] = static _ => """{"successful":true}""";
        OpenTown.Start(Host);
        State.Player.GiveRewardForAction(GameState.SignedIn);
        DialogsManager.GetWindowFSMLumoUI(names).Show();
        Host.Run(1);
        Assert.False(ButtonOf(names).Object.IsActive);
        DialogsManager.GetWindowFSMLumoUI(names).Hide();
        Host.Run(1);

        SocialService.CurrentSocial = new LocalSocialService(new() { ["user"] = "anna" });
        DialogsManager.GetWindowFSMLumoUI(names).Show();
        Press(names, button);
        WaitUntil(static () => State.Player.Name == "anna");
        Host.Run(1);
        Assert.False(DialogsManager.IsWindowActive(names));
        DialogsManager.GetWindowFSMLumoUI(names).Show();
        Host.Run(1);
        Assert.False(ButtonOf(names).Interactable);
        DialogsManager.GetWindowFSMLumoUI(names).Hide();

        // Also with a slow double click.
        DialogsManager.GetWindowFSMLumoUI(settings).Show();
        Host.Run(1);
        Vector2 place = OnScreen.PlaceOf(ButtonOf(settings).Node).Center;
        for (int click = 0; click < 2; click++)
        {
            Input.Queue.TouchDown(0, place);
            Host.Step();
            Input.Queue.TouchUp(0, place);
            Host.Run(0.35);
        }
        Host.Run(1);
        Assert.Equal((false, true, "Sign in"), (SocialService.CurrentSocial.IsLoggedIn, DialogsManager.IsWindowActive(settings), ButtonOf(settings).Object.GetInChildren<Label>()!.Text));

        Button ButtonOf(string window) => Host.World.Find(window)!.Find($"window/box/{button}")!.Get<Button>()!;
    }

    [Fact]
    public void WhoSignsOutBeforeTheAnswerComesLeavesNothingOfTheAccount()
    {
        using ManualResetEventSlim answered = new();
        Answers["get_friends"] = Answers["loadgamestatesbytype"] = request =>
        {
            answered.Wait();
            return request.Method == "get_friends" ? """{"local_social":{"bert":{"id":"berts", "level":4, "name":"Bert"}}}""" : "{}";
        };
        OpenTown.Start(Host);
        string name = State.Player.Name;
        LocalSocialService social = new(new() { ["user"] = "anna", ["friends"] = (List<object?>)["bert"] });
        SocialService.CurrentSocial = social;
        foreach ((string method, Action ask) in new (string, Action)[] { ("loadgamestatesbytype", static () => _ = SocialService.Connect()), ("get_friends", SocialService.Init) })
        {
            int before = HeardBy(method).Length;
            Do(() => _ = social.Connect());
            Do(ask);
            WaitUntil(() => HeardBy(method).Length > before);
            Do(static () => _ = SocialService.Disconnect());
            answered.Set();
            for (int time = 0; time < 3; time++)
                ErrorOf(Server.GetActivities);
            answered.Reset();
        }
        Assert.Equal((name, 0, 1), (State.Player.Name, State.Player.ConnectedServices.Count, FriendList.Get().Count));
    }

    /// <summary>The player doesn't wait for a slow answer, or asks once more; but the server has counted his code already.</summary>
    [Theory]
    [InlineData(false, false)]
    [InlineData(false, true)]
    [InlineData(true, false)]
    public void AGiftThatComesLateIsntLost(bool isWindowClosed, bool isAskedAgain)
    {
        using ManualResetEventSlim answered = new(), answeredAgain = new();
        int asked = 0;
        Answers["get_gift_info"] = _ =>
        {
            (Interlocked.Increment(ref asked) == 1 ? answered : answeredAgain).Wait();
            return """{"errcode":0, "res":{"coin_icon":50}}""";
        };
        OpenTown.Start(Host);
        int coins = State.Player.PremiumCurrency;
        DialogsManager.GetWindowFSMLumoUI("CouponWindow").Show();
        Host.Run(1);
        Host.World.Find("CouponWindow")!.Find("window/box/field")!.Get<InputField>()!.Text = "WELCOME";
        Press("CouponWindow", "redeem");
        Host.Run(7);
        Do(Host.World.Find("go_on")!.Get<Button>()!.Press);
        Host.Run(1);
        Assert.Equal((coins, true), (State.Player.PremiumCurrency, IsRead("coupon_no_network")));
        if (isWindowClosed)
            DialogsManager.GetWindowFSMLumoUI("CouponWindow").Hide();
        if (isAskedAgain)
        {
            Press("CouponWindow", "redeem");
            WaitUntil(() => asked == 2);
        }
        Host.Run(1);
        answered.Set();
        WaitUntil(() => State.Player.PremiumCurrency == coins + 50);
        WaitUntil(() => isWindowClosed
            ? IsRead("coupon_done")
            : DialogsManager.IsWindowActive("CommonRewardWindow"));
        answeredAgain.Set();
        WaitUntil(static () => !SarvikManagerHint.IsWaiting);
        Assert.False(IsRead("coupon_wrong"));
        Assert.Equal(coins + 50, State.Player.PremiumCurrency);

        bool IsRead(string term) => Host.World.FindAll<AlertMessage>().Any(line => line.Object.GetInChildren<Label>()!.Text == Localization.Translate(term));
    }

    /// <summary>A start on a train; the next one asks again.</summary>
    [Fact]
    public void AStartWithoutAnAnswerSignsNobodyOut()
    {
        OpenTown.Start(Host);
        LocalSocialService social = new(new() { ["user"] = "anna", ["friends"] = (List<object?>)["bert"] });
        SocialService.CurrentSocial = social;
        Do(() => _ = social.Connect());
        bool isTold = false;
        Action<string, string, LogKind> note = (message, _, _) => isTold |= message.StartsWith("The account's progress can't be had", StringComparison.Ordinal);
        Log.IsOn = true;
        Log.Written += note;
        Do(SocialService.Init);
        WaitUntil(() => isTold);
        Log.Written -= note;
        Assert.True(social.IsLoggedIn);
    }
}
