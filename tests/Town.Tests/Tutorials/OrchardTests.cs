using System.Numerics;
using Game;
using Quarrowfall.Kit.Storage;
using Quarrowfall.Kit.Windows;
using Quarrowfall.Town.Land;
using Quarrowfall.Town.Land.Objects;
using Quarrowfall.Town.Ui.Dialogues;
using Quests;
using ToDoList = Tutorials.ToDoList;
using Tutorial = Tutorials.Tutorial;
using Type = Tutorials.Tutorial.Type;

namespace Quarrowfall.Town.Tests.Tutorials;

/// <summary>The second chapter begins with an orchard that is put in order.</summary>
public sealed class OrchardTests : PlayedGame
{
    private static GameQuestsManager Story => GameQuestsSingleton.Instance.QuestsManager;

    private static Vector2 Orchard => Map.Instance!.LocationsManager.GetCameraPoint(Map.Instance.LocationsManager.CurrentLocationId).Position;

    private static MapObject[] Broken => [.. Map.Instance!.MapObjectsController.Objects.Where(static thing => thing.broken)];

    [Fact]
    public void AllBrokenThingsBecomeWholeButTheHaresThatThePlayerMends()
    {
        StartChapter(Type.ToDoList);
        Assert.Equal(10, Broken.Length);
        for (int step = 0; step < 120 && !IsOver(Type.NewLocationStart); step++)
            GoOn();
        Assert.Equal(["d_statue_stone_broken", "d_statue_stone_broken"], Broken.Select(static thing => thing.identifier));
        OpenTown.WaitFor(Host);

        // A town without anything broken hears nothing of it.
        State.Player.Tutorials = [.. State.Player.Tutorials.Where(static type => type < (int)Type.RestoreAllDecoration || type > (int)Type.NewLocationStart)];
        Assert.True(Tutorial.StartTutorial(Type.RestoreAllDecoration));
        Host.Run(1);
        Assert.Equal((true, true, false), (IsOver(Type.RestoreAllDecoration), IsOver(Type.NewLocationStart), Tutorial.IsTutorialActive()));
    }

    /// <summary>It is over when two people have looked around in the orchard, whenever the game has ended before.</summary>
    [Theory]
    [InlineData(Type.RestoreAllDecoration)]
    [InlineData(Type.NewLocationStart)]
    public void NobodyMissesTheLookAround(Type cutShort)
    {
        StartChapter(Type.ToDoList);
        while (!Tutorial.IsTutorialActive(cutShort) || Map.Instance!.HighestLevelOf(ToDoList.Ruins) == 0)
            GoOn();
        Start();
        double farthest = 0;
        for (int step = 0; step < 120 && !IsOver(Type.NewLocationStart); step++)
        {
            GoOn();
            if (Stage.Current.IsSpeaking && Tutorial.IsTutorialActive(Type.NewLocationStart) && !Map.Instance!.mapPanZoom.IsZooming)
                farthest = Math.Max(farthest, Vector2.Distance(Map.Instance.mapPanZoom.Position, Orchard));
        }
        Assert.True(IsOver(Type.NewLocationStart));
        Assert.InRange(farthest, 0, 2);
    }

    /// <summary>The player has gone straight on, and the lesson about the shop still waits for its time.</summary>
    [Fact]
    public void TheOrchardComesBeforeWhatCanWait()
    {
        Host.Run(4);
        StoryPlayer.FinishQuests(Story.Config.Puzzles[0].Quests.Count - 1);
        Tutorial.CompleteSomeTutorials([.. Enum.GetValues<Type>().Except([Type.RestoreAllDecoration, Type.NewLocationStart, Type.ToDoList, Type.Decoration, Type.DragObject])]);
        State.Player.Save(force: true);
        Start();
        for (int step = 0; step < 80 && !Tutorial.IsTutorialActive(Type.Decoration); step++)
            Host.Run(0.5);
        Assert.True(Tutorial.IsTutorialActive(Type.Decoration));
        for (int step = 0; step < 200 && !Tutorial.IsTutorialActive(Type.RestoreAllDecoration); step++)
            StoryPlayer.PlayOn(Host);
        Assert.Equal(StoryPhase.Offered, Story.Phase);
    }

    /// <summary>The game knows all lessons but those of the second chapter and the one that is named.</summary>
    private void StartChapter(params Type[] had)
    {
        Host.Run(4);
        State.Player.UsedQuests = new() { [Story.Config.Puzzles[0].ID] = "1" };
        Tutorial.CompleteSomeTutorials([.. Enum.GetValues<Type>().Except([Type.RestoreAllDecoration, Type.NewLocationStart, Type.ToDoList]), .. had]);
        State.Player.Save(force: true);
        Start();
        Host.Run(4);
    }

    private void GoOn()
    {
        Host.Run(1.2);
        if (Stage.Current.IsSpeaking)
            CutSceneManager.Instance.ShowNextDialogBox();
        else if (Tutorial.IsTutorialActive())
            Tutorial.Instance.tapCatcher.Click.Invoke();
        if (DialogsManager.IsWindowActive("RankUpWindow"))
            DialogsManager.GetWindowFSMLumoUI("RankUpWindow").Hide();
    }

    private static bool IsOver(Type type) => State.Player.Tutorials.Contains((int)type);
}
