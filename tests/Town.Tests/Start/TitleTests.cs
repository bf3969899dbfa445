/*
 * Starts the game through Main.Begin, as far as the title screen, and checks what happens there
 * and on the way into the town. Begin makes a host over the test's data folder, WaitFor makes
 * frames until a named object exists, and PressStart leaves the title. The longest test also runs
 * a local web server that hands out a list of resource bundles, and starts the game several times
 * over the same folder to see which bundles are fetched, kept or removed. Whoever calls Begin a
 * second time must dispose the earlier host first.
 */
using System.IO.Compression;
using System.Net;
using System.Security.Cryptography;
using System.Text;
using Game;
using Quarrowfall.Engine.Assets;
using Quarrowfall.Engine.Graphics;
using Quarrowfall.Engine.Hosting;
using Quarrowfall.Engine.Inputs;
using Quarrowfall.Engine.Scenes;
using Quarrowfall.Engine.Tests.Net;
using Quarrowfall.Engine.Text;
using Quarrowfall.Engine.Ui;
using Quarrowfall.Kit.Messages;
using Quarrowfall.Kit.Storage;
using Quarrowfall.Kit.Windows;
using Quarrowfall.Player.Publishing;
using Quarrowfall.Town.DevTools;
using Quests;

namespace Quarrowfall.Town.Tests.Start;

/// <summary>The program as players start it: by way of the title screen.</summary>
public sealed class TitleTests : IDisposable
{
    private readonly DataFolder folder = new();
    /// <summary>
    /// Empty until Begin is called, and replaced by each further call.
    /// </summary>
    private HeadlessHost? host;

    public void Dispose()
    {
        // A static switch that outlives the host; left off, it would reach into later tests.
        Device.IsNetworkReachable = true;
        host?.Dispose();
        folder.Dispose();
    }

    /// <summary>
    /// The host comes first, because the title's objects are looked for in its world. The folder
    /// stays the same, so a second call finds what the first left on disk.
    /// </summary>
    private HeadlessHost Begin()
    {
        host = new(folder.Path);
        Main.Begin();
        return host;
    }

    private SceneObject? Find(string name) => host!.World.Find(name);

    /// <summary>Real time passes too: the network doesn't know the game's.</summary>
    private void WaitFor(string name, double atMost = 10)
    {
        // Counts frames of a sixtieth of a second: the usual 10 allow 600 frames. With at least a
        // millisecond of sleep for each, that is 0.6 seconds or more of real time for the network.
        for (double left = atMost; Find(name) == null; left -= 1 / 60.0)
        {
            Assert.True(left > 0, $"{name} doesn't come.");
            host!.Step();
            Thread.Sleep(1);
        }
    }

    private void PressStart() => Find("BtnStart")!.Get<Button>()!.Press();

    [Fact]
    public void StartLeadsIntoTheTownAtOnce()
    {
        Device.IsNetworkReachable = false;
        Begin();
        // Allows only about six frames, so without a network the title must not wait for any
        // answer.
        WaitFor("BtnStart", 0.1);
        Assert.Equal(Localization.Translate("splash_screen_tip_6"), Find("SplashScreen")!.FindDeep("tip")!.Get<Label>()!.Text);
        host!.Run(3);

        // The player's state may still be replaced, so nobody has looked at it.
        Assert.False(host.World.FindAll<State>(includeInactive: true).Count > 0);
        SceneObject picture = Find("SplashScreen")!;
        Button start = Find("BtnStart")!.Get<Button>()!;
        start.Press();
        // The second press must not open a second town; the single State at the end shows that.
        start.Press();
        WaitFor("Town", 1);
        OpenTown.SkipOpening();
        // The same object, not a new one of that name: the picture stays up while the scenes
        // change beneath it.
        Assert.Same(picture, Find("SplashScreen"));
        Assert.Null(Find("BtnStart"));
        host.Run(1.5);
        Assert.Null(Find("SplashScreen"));
        OpenTown.WaitFor(host);
        Assert.Single(host.World.FindAll<State>());
    }

    /// <summary>What a window of the title gives back while the title goes is given back to the title, and nobody new takes its place in the town.</summary>
    [Fact]
    public void AWindowOnTheTitleTakesNoShadeFromThoseOfTheTown()
    {
        Begin();
        WaitFor("BtnStart");
        Find("BtnShowCadpa")!.Get<Button>()!.Press();
        host!.Run(1);
        // Hidden but not yet gone; the frames that follow let it finish before the title is left.
        DialogsManager.GetActiveWindow()!.Hide();
        host.Run(1);
        PressStart();
        WaitFor("Town", 1);
        OpenTown.SkipOpening();
        OpenTown.WaitFor(host);
        DialogsManager.GetWindowFSMLumoUI("SarvikSettingsWindow").Show();
        host.Run(1);
        // With the window open the shade must be on at its usual strength, and the cameras must
        // not follow a finger.
        Assert.Equal((true, 0.43f), (Find("Shade")!.Get<Image>()!.Enabled, MathF.Round(Find("Shade")!.Get<Image>()!.Alpha, 2)));
        Assert.All(host.World.FindAll<TouchCamera>(), static camera => Assert.False(camera.Enabled));
    }

    /// <summary>The console on the title knows of no story yet, or the town would get a second one.</summary>
    [Fact]
    public void TheConsoleOnTheTitleLeavesTheStoryToTheTown()
    {
        Begin();
        WaitFor("BtnStart");
        // Shows that the console has its commands already, so the single story found later isn't
        // owed to a console that never began.
        Assert.NotEmpty(ConsoleCommands.All);
        PressStart();
        WaitFor("Town", 1);
        OpenTown.SkipOpening();
        Assert.Single(host!.World.FindAll<GameQuestsSingleton>());
    }

    [Fact]
    public void ARefusedLoginLeavesTheButton()
    {
        Begin();
        LocalPublisher publisher = (LocalPublisher)Services.Publisher;
        publisher.RefusesLogin = true;
        WaitFor("BtnStart");
        PressStart();
        host!.Run(1);
        Assert.NotNull(Find("BtnStart"));
        Assert.NotNull(Find("refusal"));
        // The button that stayed must serve for the next try, without a new start.
        publisher.RefusesLogin = false;
        PressStart();
        WaitFor("Town", 1);
    }

    [Fact]
    public void NewerResourcesAreCheckedBeforeTheyCount()
    {
        // The spoilt archive is a proper zip too. Only its digest gives it away, as the list names
        // the good one's throughout.
        byte[] good = Zip(("SarvikCfg/news.json", "new"), ("texts/news.csv", "term,en\nnews,The fair is open!")), spoilt = Zip(("SarvikRes/news.json", "spoilt"));
        // One entry is right, one has a digest its content won't match, one has a path that leads
        // out of the folder, and one names something that is no bundle.
        string list = $$"""
            [{"fileName":"sarvikcfg","md5":"{{Md5(good)}}"}, {"fileName":"sarvikres","md5":"{{Md5(good)}}"},
             {"fileName":"../sarvikiap","md5":"{{Md5(good)}}"}, {"fileName":"program.exe","md5":"{{Md5(good)}}"}]
            """;
        // Filled from the server's callback while the test's own thread runs the game, hence the
        // lock around adding.
        List<string> asked = [];
        using LocalServer server = new(context =>
        {
            string name = Path.GetFileName(context.Request.Url!.AbsolutePath);
            lock (asked)
                asked.Add($"{context.Request.HttpMethod} {name}");
            // The time is told by this header alone; the body of the "time" answer is empty.
            context.Response.AddHeader("Date", "Tue, 05 Jan 2027 10:00:00 GMT");
            // Any name not foreseen gets the spoilt archive, so a file asked for by mistake
            // wouldn't pass the check of its digest.
            context.Response.OutputStream.Write(name switch { "filelist.txt" => Encoding.UTF8.GetBytes(list), "sarvikcfg" => good, "time" => [], _ => spoilt });
            context.Response.Close();
            return Task.CompletedTask;
        });
        // Has to be there before Begin, as it points the services at the local server.
        File.WriteAllText(Path.Combine(folder.Path, ServiceConfig.FileName), $$"""{"time":"{{server.Address}}time","downloads":"{{server.Address}}"}""");
        Prefs.Save(GameState.StoreId, new() { ["level"] = 13 });
        Device.IsNetworkReachable = true;
        Begin();
        WaitFor("BtnStart", 60);
        Assert.Equal(("new", null), (Resources.Load<string>("SarvikCfg/news"), Resources.Load<string>("SarvikRes/news")));
        Assert.Equal("The fair is open!", Localization.Translate("news"));
        // The bundle with the wrong digest leaves nothing behind on disk, not even under another
        // name.
        Assert.Equal(["sarvikcfg"], Directory.GetFiles(Path.Combine(folder.Path, "bundles")).Select(Path.GetFileName));
        Assert.Equal((new DateTime(2027, 1, 5), true), (GameClock.Current.Now.Date, GameClock.Current.IsServerTime));
        // The time, the list, sarvikcfg and sarvikres. The last two entries of the list are never
        // asked for.
        Assert.Equal(4, asked.Count);

        // What is there already isn't fetched again, even if it came too late to take its place then.
        string bundle = Path.Combine(folder.Path, "bundles", "sarvikcfg");
        foreach (string place in (string[])[bundle, bundle + ".new"])
        {
            host!.Dispose();
            // In the first round source and target are the same, so the file stays. In the second
            // it waits as ".new", and the start must put it in its place, since it is copied from
            // there below.
            File.Move(bundle, place);
            asked.Clear();
            Begin();
            WaitFor("BtnStart", 60);
            Assert.DoesNotContain("GET sarvikcfg", asked);
            Assert.Equal("new", Resources.Load<string>("SarvikCfg/news"));
        }

        // Only a list withdraws what it doesn't name, also from a player who has begun anew. Then the game has the resources it came with.
        Prefs.Save(GameState.StoreId, new() { ["level"] = 1 });
        // A bundle still waiting for its turn, which must be withdrawn like one in use.
        File.Copy(bundle, Path.Combine(folder.Path, "bundles", "sarvikres.new"));
        // An error is no list, so it changes nothing. The empty list names nothing, so everything
        // goes. The order matters, because after the second round there is no bundle left to keep.
        foreach ((string answer, string? news) in ((string, string?)[])[("""{"error":"busy"}""", "new"), ("[]", null)])
        {
            host!.Dispose();
            // The server's callback reads this variable at each request, so the running server
            // answers differently from now on.
            list = answer;
            Begin();
            WaitFor("BtnStart", 60);
            Assert.Equal((news, news != null), (Resources.Load<string>("SarvikCfg/news"), Localization.Has("news")));
        }
        Assert.Empty(Directory.GetFiles(Path.Combine(folder.Path, "bundles")));
    }

    private static byte[] Zip(params (string Name, string Content)[] files)
    {
        using MemoryStream file = new();
        using (ZipArchive archive = new(file, ZipArchiveMode.Create))
            foreach ((string name, string content) in files)
            {
                using StreamWriter text = new(archive.CreateEntry(name).Open());
                text.Write(content);
            }
        // Only after the archive is closed, because a zip's directory is written at its end when
        // it is disposed.
        return file.ToArray();
    }

    /// <summary>
    /// Lower-case digits, 32 of them.
    /// </summary>
    private static string Md5(byte[] content) => Convert.ToHexStringLower(MD5.HashData(content));
}
