using System.Numerics;
using Game;
using Quarrowfall.Engine.Hosting;
using Quarrowfall.Engine.Inputs;
using Quarrowfall.Engine.Scenes;
using Quarrowfall.Engine.Text;
using Quarrowfall.Engine.Ui;
using Quarrowfall.Kit.Messages;
using Quarrowfall.Kit.Storage;
using Quarrowfall.Kit.Windows;
using Quarrowfall.Town.Land;
using Quarrowfall.Town.Ui.Hud;

namespace Quarrowfall.Town.Tests.Start;

/// <summary>The whole program, from its first frame on.</summary>
public sealed class StartUpTests : IDisposable
{
    private readonly DataFolder folder = new();
    private HeadlessHost host = null!;

    public StartUpTests() => Start();

    public void Dispose()
    {
        host.Dispose();
        folder.Dispose();
    }

    /// <summary>What ran before is simply gone, as after a power cut.</summary>
    private void Start(TimeSpan later = default)
    {
        DateTime last = host?.World.Clock.UtcNow ?? default;
        host?.Dispose();
        host = new(folder.Path);
        if (last != default)
            host.World.Clock.MoveDeviceClock(last + later - host.World.Clock.UtcNow);
        Assert.True(SceneLoader.Load("game"));
        host.Step();
    }

    private bool IsThere(string name) => host.World.Find(name) != null;

    private void Tap(Vector2 place)
    {
        Input.Queue.TouchDown(0, place);
        host.Step();
        Input.Queue.TouchUp(0, place);
        host.Step();
    }

    private void AssertTownIsOpen()
    {
        OpenTown.WaitFor(host);
        Assert.Equal((false, true, false), (IsThere("SplashScreen"), IsThere("Town"), IsThere("Match3")));
        Assert.Equal(Main.timeScale, host.World.Clock.Scale);
    }

    [Fact]
    public void ItOpensOnTheTownAndLeadsToTheBoardAndBack()
    {
        Assert.True(IsThere("SplashScreen"));

        // There is nothing yet to cover the screen with; the start must go on as if nobody had asked.
        Main.Instance.synchronizer.SwitchToMatch3();
        AssertTownIsOpen();

        // A second press must not leave anything locked or half-way.
        LguiHud.Current!.PlayQuests();
        Main.Instance.synchronizer.SwitchToMatch3();
        host.Run(5);
        Assert.Equal((false, true, true), (IsThere("Town"), IsThere("Match3"), Stage.Current.IsWindowOpen));

        Main.Instance.synchronizer.SwitchToTown();
        Main.Instance.synchronizer.RestartMatchGame();
        host.Run(6);
        AssertTownIsOpen();
    }

    [Fact]
    public void ALevelThatCantBeLoadedLeadsBackToTheTown()
    {
        AssertTownIsOpen();
        MatchGame.GameController.InitFromTown(new("no_such_level"));
        Main.Instance.synchronizer.SwitchToMatch3();
        host.Run(5);
        Assert.Equal(Localization.Translate("level_missing"), host.World.Find<AlertMessage>()!.Object.GetInChildren<Label>()!.Text);
        AssertTownIsOpen();

        // The same on the way from one level to the next.
        Main.Instance.synchronizer.SwitchToMatch3();
        MatchGame.GameController.InitFromTown(new("loc00q01_1"));
        host.Run(4);
        Assert.True(IsThere("Match3"));
        MatchGame.GameController.InitFromTown(new("no_such_level"));
        Main.Instance.synchronizer.RestartMatchGame();
        host.Run(6);
        AssertTownIsOpen();
    }

    /// <summary>The clouds keep their own time, wherever the player or the game leads the camera meanwhile.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void NothingKeepsTheTownFromOpening(bool withKeys)
    {
        for (double time = 0; time < 4; time += 0.1)
        {
            host.Run(0.1);
            if (withKeys)
                Press(Key.Plus);
            else if (Map.Instance != null)
                Map.Instance.mapPanZoom.ZoomTo(3, Vector2.One, 0.05f);
        }
        AssertTownIsOpen();
        Assert.False(Main.Instance.synchronizer.IsSynchronizing);
    }

    private void Press(Key key)
    {
        Input.Queue.KeyDown(key);
        host.Step();
        Input.Queue.KeyUp(key);
        host.Step();
    }

    [Fact]
    public void AFailedLoadIsToldAndTriedAgain()
    {
        Services.Server = new FaultyServer { Faults = 2 };
        for (int i = 0; i < 2; i++)
        {
            host.Run(2);
            Assert.True(MessageBox.Visible);

            // It lies over the splash screen, and a finger reaches it.
            Tap(new(779, 265));
        }
        host.Run(5);
        AssertTownIsOpen();
    }

    private sealed class FaultyServer : NoServer
    {
        public int Faults { get; set; }

        public override Task CheckUserIsTester() => Faults-- > 0 ? throw new IOException("The connection was lost.") : Task.CompletedTask;
    }

    [Fact]
    public void LivesAndQueuesGoOnWhileTheGameIsClosed()
    {
        host.Run(4);
        GameState player = State.Player;
        player.Energy.ChangeEnergy(1);
        player.Bonuses.Craftings[0].Add((int)BonusType.StepPlus1, 600);
        player.PremiumCurrency -= 50;
        host.Step();
        State.Save();

        Start(TimeSpan.FromSeconds(2 * GameConfig.LifeRestoreTime));
        host.Run(4);
        Assert.NotSame(player, State.Player);
        Assert.Equal((3, 200, 1), (State.Player.Energy.GetCurrentEnergy(), State.Player.PremiumCurrency, State.Player.Bonuses[BonusType.StepPlus1]));
    }

    /// <summary>No frames are made meanwhile. The device's clock may be set as the player likes.</summary>
    [Fact]
    public void TimeGoesOnWhileTheWindowIsMinimised()
    {
        AssertTownIsOpen();
        State.Player.Energy.ChangeEnergy(2);
        double before = State.Player.RealTime, day = Math.Floor(State.Player.Clock.Today);
        host.World.Pause(true);
        host.World.Clock.Rest(30 * 3600);
        host.World.Clock.MoveDeviceClock(TimeSpan.FromDays(9));
        host.World.Pause(false);
        host.Run(1);
        Assert.Equal(30 * 3600, State.Player.RealTime - before, 5.0);
        Assert.Equal((true, day + 1), (State.Player.Energy.IsEnergyFull, Math.Floor(State.Player.Clock.Today)));
    }

    [Fact]
    public void WhatCameWhileTheGameWasClosedIsOneLineAtTheNextStart()
    {
        AssertTownIsOpen();
        GamePushState wishes = State.Player.GamePush;
        wishes.IsLifePushOn = wishes.IsGiftPushOn = true;
        State.Player.Energy.ChangeEnergy(1);
        host.World.Quit();
        Start(TimeSpan.FromHours(30));
        string line = Localization.Translate("reminder_lives_text");
        bool isSaid = false;
        for (int step = 0; step < 900 && !isSaid; step++)
        {
            host.Step();
            isSaid = host.World.Find<AlertMessage>() is { } alert && alert.Object.GetInChildren<Label>()!.Text == line;
        }
        Assert.True(isSaid);
    }
}
