using System.Numerics;
using Quarrowfall.Engine.Hosting;
using Quarrowfall.Engine.Inputs;
using Quarrowfall.Engine.Scenes;
using Quarrowfall.Engine.Text;
using Quarrowfall.Engine.Ui;
using Quarrowfall.Kit.Messages;
using Quarrowfall.Kit.Windows;
using Quarrowfall.Town.Land.Grid;
using Quarrowfall.Town.Ui.Dialogues;
using Quarrowfall.Town.Ui.Hud;
using Quests;

namespace Quarrowfall.Town.Tests.Ui;

public sealed class DialogueTests : PlayedTown
{
    private readonly List<string> seen = [];

    private static CutSceneManager Player => CutSceneManager.Instance;

    private void Play(DialogType type, params DialogMessage[] lines) => Player.PlayDialog(
        type, new(lines), showSkip: true, message => seen.Add($"+{message.Message}"), message => seen.Add($"-{message.Message}"));

    private void Tap() => Tap(new(667, 500));

    private static DialogMessage Line(CitizenName who, string text) => new(who, text) { IsTerm = false };

    private IEnumerable<string> Words => Host.World.FindAll<DialogBox>().Where(static box => box.Get<OpacityGroup>()!.Alpha > 0.5f).Select(static box => box.Object.FindDeep("text")!.Get<Label>()!.Text);

    [Fact]
    public void EachTapBringsTheNextLineAndTheLastOneEndsIt()
    {
        Play(DialogType.PlayLine,
            new(CitizenName.Councillor, "Welcome! The town has waited for you for a long time.") { IsTerm = false },
            new(CitizenName.GirlAssistant, "Look at the old bakery. Its oven has been cold since the storm, and everybody longs for warm bread. Shall we light it again?") { IsTerm = false },
            new(CitizenName.Miller, "I have the flour!") { IsTerm = false });
        Assert.True(Player.IsDialogPlaying && Stage.Current.AreTouchesHeld);
        Assert.False(SaysGoOn());
        Host.Run(1);
        Assert.True(SaysGoOn());
        Tap();

        // A second tap is too early, and nothing invites him to it.
        Tap();
        Assert.Equal(3, seen.Count);
        Host.Run(0.1);
        Assert.False(SaysGoOn());
        Host.Run(1);
        Tap();
        Host.Run(1);
        Tap();
        Host.Run(1);
        Assert.False(Player.IsDialogPlaying || Stage.Current.AreTouchesHeld);
        Assert.Equal(6, seen.Count);
        Assert.Null(Host.World.Find("Dialogues"));

        bool SaysGoOn() => Host.World.Find("Dialogues")!.Find("people/next/mark")!.IsActiveInScene;
    }

    [Fact]
    public void ADoubleClickBringsOneLine()
    {
        Play(DialogType.PlayLine, Line(CitizenName.Goddess, "one"), Line(CitizenName.Goddess, "two"), Line(CitizenName.Goddess, "three"));
        Host.Run(1.5);
        Tap();
        Host.Run(0.4);
        Tap();
        Host.Run(1);
        Assert.Equal(["one", "two"], Words);
    }

    [Fact]
    public void WhoSkipsOneSkipsTheNextOfItsKindToo()
    {
        DialogMessage line = new(CitizenName.Goddess, "line") { IsTerm = false };
        Play(DialogType.Event, line, line);
        Player.ForceStopDialog();
        Assert.Equal(["+line", "-line"], seen);
        Play(DialogType.Event, line);
        Assert.Equal((false, 2), (Player.IsDialogPlaying, seen.Count));
        Play(DialogType.Event, line);
        Assert.Equal((true, 3), (Player.IsDialogPlaying, seen.Count));
        Player.ForceStopDialog();
        Player.ClearSkipValue(DialogType.Event);
        Play(DialogType.Event, line);
        Assert.True(Player.IsDialogPlaying);
    }

    [Fact]
    public void SkippingADialogueLeadsOnlyToItsOwnPlace()
    {
        DialogMessage far = new(CitizenName.Goddess, "line") { IsTerm = false, Zoom = new(30, 60, 3, 0.5f) }, here = new(CitizenName.Goddess, "line") { IsTerm = false };
        Play(DialogType.Event, here, far);
        Player.ForceStopDialog();
        Host.Run(1);
        Vector2 there = OnScreen(new Cell(30, 60).Position);
        View.ZoomTo(3, new Cell(45, 50).Position, 0.1f);
        Host.Run(1);
        Vector2 elsewhere = OnScreen(new Cell(30, 60).Position);
        Assert.NotEqual(there, elsewhere);
        Play(DialogType.PlayLine, here, here);
        Player.ForceStopDialog();
        Host.Run(1);
        Assert.InRange(Vector2.Distance(elsewhere, OnScreen(new Cell(30, 60).Position)), 0, 30);
    }

    /// <summary>Otherwise the third seems to have said them.</summary>
    [Fact]
    public void WhoeverLeavesTakesHisWordsAlong()
    {
        Play(DialogType.PlayLine, Line(CitizenName.Goddess, "one"), Line(CitizenName.Miller, "two"), Line(CitizenName.Councillor, "three"));
        foreach (string[] expected in (string[][])[["one"], ["one", "two"], ["two", "three"]])
        {
            Host.Run(1.5);
            Assert.Equal(expected, Words);
            Tap();
        }
    }

    /// <summary>A download has forgotten them.</summary>
    [Fact]
    public void ALineWithoutWordsIsPassedOver()
    {
        DialogMessage forgotten = new(CitizenName.Miller, "forgotten");
        Play(DialogType.PlayLine, forgotten, Line(CitizenName.Goddess, "one"), forgotten, Line(CitizenName.Goddess, "two"), forgotten);
        Host.Run(1.5);
        Assert.Equal(["one"], Words);
        Tap();
        Host.Run(1.5);
        Assert.Equal(["one", "two"], Words);
        Tap();
        Assert.Equal((false, 10), (Player.IsDialogPlaying, seen.Count));
        Play(DialogType.PlayLine, forgotten);
        Host.Run(1);
        Assert.Equal((false, null), (Player.IsDialogPlaying, Host.World.Find("Dialogues")));
    }

    [Fact]
    public void SpeakersLeaveSoftlyAndTheNextOnesWaitForItInTheDark()
    {
        Play(DialogType.PlayLine, Line(CitizenName.Goddess, "one"));
        Host.Run(1.5);
        SceneObject window = Host.World.Find("Dialogues")!;
        OpacityGroup people = window.Find("people")!.Get<OpacityGroup>()!, shade = window.Find("fade")!.Get<OpacityGroup>()!;
        Engine.Maths.Rect place = Engine.Ui.OnScreen.PlaceOf(window.FindDeep("content")!.Node, window.Node);
        Assert.False(new FreeRoom(window.Node, []).IsFree(place));
        Tap();

        // The next quest's first words come so soon after the last ones of the quest before.
        Host.Run(0.08);
        Assert.InRange(people.Alpha, 0.1f, 0.99f);
        Assert.True(new FreeRoom(window.Node, []).IsFree(place));

        Play(DialogType.PlayLine, Line(CitizenName.Miller, "two"));
        Host.Run(0.05);
        Assert.Equal((1f, "one"), (shade.Alpha, Words.Single()));
        Host.Run(1.5);
        Assert.Equal((1f, 1f, "two"), (shade.Alpha, people.Alpha, Words.Single()));

        // One that is over before it could begin.
        Tap();
        Play(DialogType.PlayLine, Line(CitizenName.Miller, "three"));
        Player.ForceStopDialog();
        Host.Run(0.5);
        Assert.Null(Host.World.Find("Dialogues"));
    }

    /// <summary>It would lie on what the player has just got.</summary>
    [Fact]
    public void TheButtonToSkipWaitsUntilTheCountersHaveLeft()
    {
        Stage.Current.Expect(HudPart.Counters, 2);
        Play(DialogType.Event, Line(CitizenName.Goddess, "one"));
        SceneObject skip = Host.World.Find("Dialogues")!.Find("people/skip")!;
        Host.Run(1.5);
        Assert.False(skip.IsActiveInScene);
        Host.Run(1.5);
        Assert.True(skip.IsActiveInScene);
        skip.Get<Button>()!.Press();
        Host.Run(0.5);
        Play(DialogType.Event, Line(CitizenName.Goddess, "two"));
        Assert.Null(Host.World.Find("Dialogues"));

        // Some have no such button, also in a scene where one before had it.
        using Turn scene = Stage.Current.Ask(Act.Wanted);
        Host.Run(2);
        Play(DialogType.Event, Line(CitizenName.Goddess, "three"));
        Host.Run(1.5);
        Assert.True(skip.IsActiveInScene);
        Tap();
        Host.Run(1);
        Player.PlayDialog(DialogType.CutScene, new([Line(CitizenName.Goddess, "four")]), showSkip: false);
        Host.Run(1.5);
        Assert.False(skip.IsActiveInScene);
    }
}
