/*
 * Runs the whole game in a HeadlessHost over a temporary data folder and checks what a player
 * would meet. The constructor calls Start, which loads the "game" scene and makes one frame, so a
 * test begins with the splash screen still up. Tests then let frames pass with Run or Step, and
 * most come back to AssertTownIsOpen as their measure of a good end. Calling Start again in a test
 * replaces the host but keeps the folder, so only what was written to disk gets across. Services,
 * State and Main.Instance are reached statically, so they have to be read again after such a
 * restart.
 */
using System.Numerics;
using System.Reflection;
using Game;
using Quarrowfall.Engine.Audio;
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
    /// <summary>
    /// Filled by Start, which the constructor calls, so no test sees it null; Start itself has to
    /// allow for null on that first call.
    /// </summary>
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
        // Read before the old host is disposed. On the first call there is no host, and the
        // default value marks that no time has to be carried over.
        DateTime last = host?.World.Clock.UtcNow ?? default;
        host?.Dispose();
        host = new(folder.Path);
        // Moves the new clock by the difference, so that it shows the old time plus the pause. If
        // the old host stopped at 10:00, the pause is one hour and the new clock says 12:00, it is
        // moved by minus one hour, to 11:00.
        if (last != default)
            host.World.Clock.MoveDeviceClock(last + later - host.World.Clock.UtcNow);
        Assert.True(SceneLoader.Load("game"));
        host.Step();
    }

    private bool IsThere(string name) => host.World.Find(name) != null;

    /// <summary>
    /// Finger down and finger up get a frame each, so the game sees a press and then a release.
    /// </summary>
    private void Tap(Vector2 place)
    {
        Input.Queue.TouchDown(0, place);
        host.Step();
        Input.Queue.TouchUp(0, place);
        host.Step();
    }

    private void AssertTownIsOpen()
    {
        // Waits first, so callers may ask while the splash screen or a transition is still there.
        OpenTown.WaitFor(host);
        Assert.Equal((false, true, false, "Map"), (IsThere("SplashScreen"), IsThere("Town"), IsThere("Match3"), Sound.Music));
        // A transition or window that slowed or stopped the game's time must have given it back by
        // now.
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
        Assert.Equal((false, true, true, "Puzzle"), (IsThere("Town"), IsThere("Match3"), Stage.Current.IsWindowOpen, Sound.Music));
        // One layer of shade: two requests for the board must not darken it twice.
        Assert.Equal(0.43f, host.World.Find("Shade")!.Get<Image>()!.Alpha, 3);

        Main.Instance.synchronizer.SwitchToTown();
        // Asked for while the way to the town has only just begun. The restart must not win, so
        // the test still ends in the town.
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
        // Looked at before waiting for the town, while the message is still up. The expected text
        // comes from the same translation, so the test holds in whatever language is set.
        Assert.Equal(Localization.Translate("level_missing"), host.World.Find<AlertMessage>()!.Object.GetInChildren<Label>()!.Text);
        AssertTownIsOpen();

        // The same on the way from one level to the next.
        Main.Instance.synchronizer.SwitchToMatch3();
        // The level is named after the switch is asked for, but no frame runs between the two
        // calls.
        MatchGame.GameController.InitFromTown(new("loc00q01_1"));
        host.Run(4);
        Assert.True(IsThere("Match3"));
        MatchGame.GameController.InitFromTown(new("no_such_level"));
        Main.Instance.synchronizer.RestartMatchGame();
        host.Run(6);
        AssertTownIsOpen();
    }

    /// <summary>Whatever fails on the way, the player stands in his town and can go again.</summary>
    [Fact]
    public void NoWayEndsBehindTheCase()
    {
        AssertTownIsOpen();
        // The table's delegates are bound to this one synchronizer, so a way that fails must leave
        // it fit for the following rounds.
        Synchronizer ways = Main.Instance.synchronizer;
        (Action Way, bool FromBoard, string[] Steps)[] table =
        [
            (ways.SwitchToMatch3, false, ["m_caseShowInClip", Level, "m_caseShowOutClip"]),
            (ways.SwitchToTown, true, ["m_caseHideInClip", "m_caseHideOutClip"]),
            (ways.RestartMatchGame, true, ["m_restartInClip", Level, "m_restartOutClip"]),
        ];
        // Makes 3 + 2 + 3 = 8 rounds in one running game. Each has to end in the town, because the
        // next one sets out from there.
        foreach ((Action way, bool fromBoard, string[] steps) in table)
            foreach (string step in steps)
            {
                MatchGame.GameController.InitFromTown(new("loc00q01_1"));
                if (fromBoard)
                {
                    ways.SwitchToMatch3();
                    host.Run(4);
                    Assert.Equal((false, true), (IsThere("Town"), IsThere("Match3")));
                }
                // Broken only now: reaching the board uses some of the same steps, and a break
                // before that would stop the round too early.
                Action mend = Break(step);
                way();
                host.Run(6);
                // Mended before the checks, so the next round finds everything whole again.
                mend();
                Assert.Equal((false, CaseTransition.CaseState.Hidden, false), (IsThere("case"), ways.CaseTransition!.State, WindowsLocker.Locked));
                AssertTownIsOpen();
            }
    }

    /// <summary>
    /// Marks the one step that is no field of CaseTransition. Break tests for it first and takes
    /// any other string as a field's name.
    /// </summary>
    private const string Level = "the level";

    /// <summary>Takes away what a step needs; the answer brings it back.</summary>
    private static Action Break(string step)
    {
        if (step == Level)
        {
            // Kept in a variable because the same delegate must be handed to both += and -=.
            Action<string> fail = static _ => throw new InvalidOperationException("This level can't begin.");
            TestAdapter.OnLevelLoadAction += fail;
            return () => TestAdapter.OnLevelLoadAction -= fail;
        }
        CaseTransition box = Main.Instance.synchronizer.CaseTransition!;
        // The names in the table must match private fields of CaseTransition. After a renaming
        // there this gives null, and the next line throws.
        FieldInfo clip = typeof(CaseTransition).GetField(step, BindingFlags.Instance | BindingFlags.NonPublic)!;
        object? whole = clip.GetValue(box);
        clip.SetValue(box, null);
        // Holds on to the box and its old value, so the clip goes back into the very object it was
        // taken from.
        return () => clip.SetValue(box, whole);
    }

    /// <summary>The clouds keep their own time, wherever the player or the game leads the camera meanwhile.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void NothingKeepsTheTownFromOpening(bool withKeys)
    {
        // About forty rounds. A key press adds two more frames to a round, so that case runs a
        // little longer.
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
        // Set after the constructor's single frame and before the check of the user is reached, so
        // the first two tries fail and the third succeeds.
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

        /// <summary>
        /// Not async, so the exception comes out of the call itself and not out of a returned task.
        /// With Faults at 2 the calls see 2, 1 and 0: two throw, the third completes, and later
        /// ones do too.
        /// </summary>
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
        // Needed because Start throws the running game away without saving it.
        State.Save();

        Start(TimeSpan.FromSeconds(2 * GameConfig.LifeRestoreTime));
        host.Run(4);
        Assert.NotSame(player, State.Player);
        // One life was left and two restore times have passed, which makes 3. The queued bonus is
        // finished, and the 50 spent have not come back.
        Assert.Equal((3, 200, 1), (State.Player.Energy.GetCurrentEnergy(), State.Player.PremiumCurrency, State.Player.Bonuses[BonusType.StepPlus1]));
    }

    /// <summary>No frames are made meanwhile. The device's clock may be set as the player likes.</summary>
    [Fact]
    public void TimeGoesOnWhileTheWindowIsMinimised()
    {
        AssertTownIsOpen();
        State.Player.Energy.ChangeEnergy(2);
        // Taken before the pause; both later checks measure from here.
        double before = State.Player.RealTime, day = Math.Floor(State.Player.Clock.Today);
        host.World.Pause(true);
        host.World.Clock.Rest(30 * 3600);
        host.World.Clock.MoveDeviceClock(TimeSpan.FromDays(9));
        host.World.Pause(false);
        host.Run(1);
        // Only the 30 hours of rest count, 108000 seconds, and not the nine days by which the
        // device's clock was moved. The tolerance leaves room for the frames run afterwards.
        Assert.Equal(30 * 3600, State.Player.RealTime - before, 5.0);
        // Thirty hours are 1.25 days, so the whole day goes up by one as long as the day was less
        // than three quarters over.
        Assert.Equal((true, day + 1), (State.Player.Energy.IsEnergyFull, Math.Floor(State.Player.Clock.Today)));
    }

    [Fact]
    public void WhatCameWhileTheGameWasClosedIsOneLineAtTheNextStart()
    {
        AssertTownIsOpen();
        GamePushState wishes = State.Player.GamePush;
        wishes.IsLifePushOn = wishes.IsGiftPushOn = true;
        State.Player.Energy.ChangeEnergy(1);
        // No State.Save here: what the next start needs must be kept by quitting.
        host.World.Quit();
        Start(TimeSpan.FromHours(30));
        string line = Localization.Translate("reminder_lives_text");
        bool isSaid = false;
        // Looks after each frame, since other alerts may come first and the right one may not
        // stay. It gives up after 900 frames, 15 seconds at 60 a second.
        for (int step = 0; step < 900 && !isSaid; step++)
        {
            host.Step();
            isSaid = host.World.Find<AlertMessage>() is { } alert && alert.Object.GetInChildren<Label>()!.Text == line;
        }
        Assert.True(isSaid);
    }
}
