using Quarrowfall.Engine.Routines;
using Quarrowfall.Engine.Scenes;
using Quarrowfall.Kit.Windows;
using Quarrowfall.Town.Land.Objects;
using Quarrowfall.Town.Ui.Hud;

namespace Quarrowfall.Town.Tests.Stages;

public sealed class StageTests : PlayedTown
{
    private const string Settings = "SarvikSettingsWindow";

    private readonly List<Act> came = [];

    private static bool IsTownOpen => Stage.Current.IsFree && LguiHud.Current is { IsHudShown: true, IsHudMoving: false } && !Stage.Current.AreTouchesHeld;

    private IEnumerator<Wait> Come(Act act, double stay = 0.5)
    {
        using Turn turn = Stage.Current.Ask(act);
        yield return turn.Begin;
        came.Add(act);
        yield return Wait.Seconds((float)stay);
    }

    [Fact]
    public void OneComesAfterTheOtherAndTheTownIsNotSeenInBetween()
    {
        foreach (Act act in (Act[])[Act.Offer, Act.Rank, Act.Story, Act.LastLevel])
            Place.Run(Come(act));
        bool isScreenBack = false;
        for (int frame = 0; frame < 600 && came.Count < 4; frame++)
        {
            Host.Step();
            isScreenBack |= came.Count > 0 && LguiHud.Current!.IsHudShown;
        }
        Assert.Equal([Act.LastLevel, Act.Story, Act.Rank, Act.Offer], came);
        Assert.False(isScreenBack);
        Host.Run(2);
        Assert.True(IsTownOpen);
    }

    [Fact]
    public void WhatThePlayerDoesHimselfIsntInterrupted()
    {
        DialogsManager.GetWindowFSMLumoUI(Settings).Show();
        Place.Run(Come(Act.Story));
        Host.Run(2);
        DialogsManager.GetWindowFSMLumoUI(Settings).Hide();
        MapObject inHand = Place.MapBuildingProcessController.Start("d_bench")!;
        Host.Run(2);
        Assert.Empty(came);
        Place.MapObjectsController.Build(inHand);
        Host.Run(2);
        Assert.Single(came);
    }

    /// <summary>Nobody has to remember to give anything back.</summary>
    [Theory]
    [InlineData("broken off")]
    [InlineData("failed")]
    [InlineData("destroyed")]
    [InlineData("left behind in the town")]
    public void HoweverSomebodyEndsEverythingIsAsBefore(string end)
    {
        // He lives on when the town is switched off.
        SceneObject owner = new("Somebody");
        Routine routine = owner.Add<Runner>().Run(end == "failed" ? Fail() : Come(Act.Story, 1000));
        Host.Run(1);
        Assert.True(Stage.Current.IsTaken && Stage.Current.AreTouchesHeld && !LguiHud.Current!.IsHudShown);
        switch (end)
        {
            case "broken off":
                routine.Stop();
                break;
            case "destroyed":
                owner.Destroy();
                break;
            case "left behind in the town":
                ComeBack();
                break;
        }
        Host.Run(3);
        Assert.True(IsTownOpen);
        Assert.Equal(end == "failed" ? 1 : 0, Failures.Count);
        Failures.Clear();

        IEnumerator<Wait> Fail()
        {
            yield return Wait.For(Come(Act.Story, 1.5));
            throw new InvalidOperationException("A scene fails.");
        }
    }

    private sealed class Runner : Component;
}
