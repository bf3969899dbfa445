using Game;
using Quarrowfall.Engine.Graphics;
using Quarrowfall.Engine.Inputs;
using Quarrowfall.Engine.Logging;
using Quarrowfall.Engine.Scenes;
using Quarrowfall.Engine.Text;
using Quarrowfall.Engine.Ui;
using Quarrowfall.Kit.Messages;
using Quarrowfall.Kit.Storage;
using Quarrowfall.Kit.Windows;
using Quarrowfall.Town.Land.Prestige;
using Quarrowfall.Town.Ui.Leaderboards;

namespace Quarrowfall.Town.Tests.Server;

/// <summary>A player looks at the best towns and visits one.</summary>
public sealed class LeaderboardTests : ServerStand
{
    private Node Towns => DialogsManager.GetWindowFSMLumoUI(LeaderboardWindow.WindowName).Object.Find("window/box/list/view/towns")!.Node;

    private IEnumerable<string> Texts => Towns.Children.Select(static row =>
        string.Join(' ', row.Object.GetAllInChildren<Label>(false).Select(static label => label.Text)));

    private void OpenBoard()
    {
        Do(Host.World.Find("leaderboards")!.Get<Button>()!.Press);
        WaitUntil(() => DialogsManager.IsWindowActive(LeaderboardWindow.WindowName));
        Host.Run(1);
    }

    /// <summary>What stands in a new town brings prestige already, and no player has done anything for that.</summary>
    private static int FromTheStart => PrestigeRanksConfig.Instance.Ranks[0].PrestigeAmount;

    private static Table Town(string id, string name, int category, int rank, int prestige) => new()
    {
        ["gameid"] = id, ["name"] = name, ["category"] = category, ["rank"] = rank,
        ["prestige"] = FromTheStart + prestige, ["startInterval"] = FromTheStart + (category - 1) * 1000,
    };

    [Fact]
    public void TheBoardShowsTheBestAndThoseAroundThePlayerAndLeadsToThem()
    {
        Assert.True(SceneLoader.Load("game"));
        OpenTown.SkipOpening();
        WaitUntil(static () => State.Player.Synchronized);
        OpenTown.WaitFor(Host);
        List<object?> towns =
        [
            Town("b", "Lower", 2, 8, 2100), Town("a", "Hill", 2, 3, 2900), Town("", "Nobody", 2, 4, 1), Town(State.Player.GameId, "Old name", 2, 7, 2345),
            Town("c", "Far below", 2, 10, 2000), Town("d", "Castle", 3, 1, 3500), Town("e", "Tower", 3, 2, 3400), Town("f", "<size=300>Gate", 2, 6, 2500),
            Town("g", "First below", 1, 1, 900),
        ];
        Answers["prestigeboards"] = _ => JsonHelper.Write(new Table { ["prestige"] = towns });
        OpenBoard();
        WaitUntil(() => Towns.ChildCount > 0);
        Host.Run(2);
        Assert.Equal(["League 3: from 2,000", "1 Castle 3,500", "2 Tower 3,400", "League 2: from 1,000", "1 Hill 2,900", "• • •", $"6 {RichText.Escape("<size=300>")}Gate 2,500", $"7 {State.Player.Name} 2,345", "8 Lower 2,100"], Texts);

        // The first try fails, and the player is at home again.
        Do(Towns.Child(1).Object.Get<Button>()!.Press);
        WaitUntil(static () => MessageBox.Visible);
        Assert.False(State.Current.IsAlien);
        Do(Host.World.Find("MessageBoxWindow")!.GetAllInChildren<Button>(false).First(static button => button.Object.Name == "middle").Press);
        Host.Run(2);
        OpenTown.WaitFor(Host);

        // What others send may be anything; the player can always go home.
        Table nonsense = new() { ["level"] = "seven", ["name"] = 7, ["bonuses"] = 1, ["map"] = new Table { ["objects"] = new List<object?> { 5, "x", null, new Table { ["id"] = -1 } } } };
        string state = StateText.Write(nonsense);
        Answers["load"] = _ => $$"""{"time":"1.7e9", "state":"{{state}}"}""";
        OpenBoard();
        WaitUntil(() => Towns.ChildCount > 0);
        Do(Towns.Child(1).Object.Get<Button>()!.Press);
        WaitUntil(static () => State.Current.IsAlien && State.Current.Synchronized);
        OpenTown.WaitFor(Host);
        Assert.Equal("d", State.Current.GameId);
        Do(Host.World.Find("home")!.Get<Button>()!.Press);
        WaitUntil(static () => !State.Current.IsAlien && State.Current.Synchronized);
        OpenTown.WaitFor(Host);

        // Nobody reads thousands of rows.
        towns = [.. Enumerable.Range(1, 3000).Select(static rank => Town(rank == 2000 ? State.Player.GameId : $"{rank}", $"Town {rank}", 1, rank, 5000 - rank)).Reverse()];
        OpenBoard();
        WaitUntil(() => Towns.ChildCount >= 100);
        Assert.InRange(Towns.ChildCount, 100, 105);
        Assert.Equal(("1 Town 1 4,999", $"2,000 {State.Player.Name} 3,000"), (Texts.ElementAt(1), Texts.Last()));

        // He turns the pages to and fro before the board has moved to his town.
        towns = [.. towns[^30..], Town(State.Player.GameId, "Own", 1, 31, 4000)];
        List<string> faults = [];
        Log.Faults += faults.Add;
        for (int turn = 0; turn < 2; turn++)
        {
            foreach (string tab in (string[])["tab_scores", "tab_prestige"])
                Do(() => Host.World.Find(tab)!.Get<Toggle>()!.IsOn = true);
            WaitUntil(() => Towns.ChildCount > 0);
        }
        Host.Run(1);
        Log.Faults -= faults.Add;
        Assert.Empty(faults);

        // It is still on its way when he turns the wheel to see the best towns.
        Input.Queue.TouchMove(0, Screen.Size / 2);
        Input.Queue.Wheel(100);
        Host.Run(1);
        Assert.Equal(0, MathF.Round(Towns.Rect!.AnchoredPosition.Y));

        // Whoever has left from another page begins with the first one again.
        WindowAnimationController window = DialogsManager.GetWindowFSMLumoUI(LeaderboardWindow.WindowName);
        Do(() => Host.World.Find("tab_scores")!.Get<Toggle>()!.IsOn = true);
        window.Hide();
        Host.Run(1);
        OpenBoard();
        WaitUntil(() => Towns.ChildCount > 0);
        Assert.Equal("tab_prestige", Assert.Single(window.Object.FindDeep("tabs")!.GetAllInChildren<Toggle>(), static tab => tab.IsOn).Name);
    }
}
