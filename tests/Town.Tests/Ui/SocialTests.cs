using Game;
using Quarrowfall.Engine.Hosting;
using Quarrowfall.Engine.Logging;
using Quarrowfall.Engine.Scenes;
using Quarrowfall.Engine.Ui;
using Quarrowfall.Kit.Messages;
using Quarrowfall.Kit.Windows;

namespace Quarrowfall.Town.Tests.Ui;

/// <summary>What leads out of the game, for an operator who has named his pages.</summary>
public sealed class SocialTests : IDisposable
{
    private const string Page = "https://example.com/game";

    private readonly DataFolder folder = new();
    private readonly HeadlessHost host;
    private readonly List<string> log = [];

    public SocialTests()
    {
        File.WriteAllText(Path.Combine(folder.Path, ServiceConfig.FileName), $$"""{"page":"{{Page}}"}""");
        host = new(folder.Path);
        OpenTown.Start(host);
        Log.IsOn = true;
        Log.Written += Note;
    }

    public void Dispose()
    {
        Log.Written -= Note;
        host.Dispose();
        folder.Dispose();
    }

    private void Note(string message, string trace, LogKind kind) => log.Add(message);

    private SceneObject Open(string window)
    {
        DialogsManager.GetWindowFSMLumoUI(window).Show();
        host.Run(0.5);
        return DialogsManager.GetWindowFSMLumoUI(window).Object;
    }

    [Theory]
    [InlineData("star5", true)]
    [InlineData("star4", true)]
    [InlineData("star3", false)]
    public void OnlyManyStarsLeadToTheGamesPage(string star, bool isLed)
    {
        SceneObject window = Open("RateTheGameWindow");
        window.FindDeep(star)!.Get<Button>()!.Press();
        window.FindDeep("rate")!.Get<Button>()!.Press();
        host.Run(0.5);
        Assert.Equal((isLed, true, false), (log.Contains($"Open {Page}"), State.Player.RatedApp, Stage.Current.IsWindowOpen));
    }

    [Fact]
    public void AnOldVersionLeadsThereToo()
    {
        MessageBox.Show(MessageBox.Error.UpdateRequired, null);
        host.Run(0.5);
        Assert.DoesNotContain($"Open {Page}", log);
        host.World.Find("MessageBoxWindow")!.FindDeep("middle")!.Get<Button>()!.Press();
        host.Run(1.5);
        Assert.Contains($"Open {Page}", log);
    }

    [Fact]
    public void WhoHasClosedThePrivacyWindowHasReadIt()
    {
        SceneObject window = Open("PrivacyPolicyWindow");
        Assert.False(State.Player.AcceptPolicy);
        Assert.False(window.FindDeep("policy")!.IsActive);
        window.FindDeep("close")!.Get<Button>()!.Press();
        host.Run(1);
        Assert.True(State.Player.AcceptPolicy);
    }
}
