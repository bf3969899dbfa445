using System.Numerics;
using Quarrowfall.Engine.Inputs;
using Quarrowfall.Engine.Scenes;
using Quarrowfall.Kit.Windows;
using Quarrowfall.Town.Ui.Dialogues;
using Quests;

namespace Quarrowfall.Town.Tests.Ui;

public sealed class DialogueTests : PlayedTown
{
    private readonly List<string> seen = [];

    private static CutSceneManager Player => CutSceneManager.Instance;

    private void Play(DialogType type, params DialogMessage[] lines) => Player.PlayDialog(
        type, new(lines), showSkip: true, message => seen.Add($"+{message.Message}"), message => seen.Add($"-{message.Message}"));

    private void Tap() => Tap(new(667, 500));

    [Fact]
    public void EachTapBringsTheNextLineAndTheLastOneEndsIt()
    {
        Play(DialogType.PlayLine,
            new(CitizenName.Councillor, "Welcome! The town has waited for you for a long time.") { IsTerm = false },
            new(CitizenName.GirlAssistant, "Look at the old bakery. Its oven has been cold since the storm, and everybody longs for warm bread. Shall we light it again?") { IsTerm = false },
            new(CitizenName.Miller, "I have the flour!") { IsTerm = false });
        Assert.True(Player.IsDialogPlaying && TouchLocker.Locked);
        Host.Run(1);
        Tap();

        // A second tap is too early.
        Tap();
        Assert.Equal(3, seen.Count);
        Host.Run(1);
        Tap();
        Host.Run(1);
        Tap();
        Host.Run(1);
        Assert.False(Player.IsDialogPlaying || TouchLocker.Locked);
        Assert.Equal(6, seen.Count);
        Assert.Null(Host.World.Find("Dialogues"));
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
}
