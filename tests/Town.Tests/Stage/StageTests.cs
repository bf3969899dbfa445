using System.Numerics;
using Quarrowfall.Engine.Inputs;
using Quarrowfall.Engine.Routines;
using Quarrowfall.Engine.Scenes;
using Quarrowfall.Kit.Windows;
using Quarrowfall.Player.Rewards;
using Quarrowfall.Town.Land.Grid;
using Quarrowfall.Town.Land.Objects;
using Quarrowfall.Town.Land.Popups;
using Quarrowfall.Town.Ui.Hud;

namespace Quarrowfall.Town.Tests.Stages;

public sealed class StageTests : PlayedTown
{
    private const string Settings = "SarvikSettingsWindow";

    private readonly List<Act> came = [];

    private static MapObjectsController Things => Place.MapObjectsController;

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

        // He sees first what it is worth.
        Host.Run(3);
        Assert.Single(came);
    }

    /// <summary>Somebody waits until it has landed; he is disturbed only when it is his turn no longer.</summary>
    [Fact]
    public void AFinishedPictureOpensWhileAGiftStillFlies()
    {
        int opened = 0;
        MapObjectPuzzle tavern = Things.FindExistingObject("b_tavern")!.Object.Get<MapObjectPuzzle>()!;
        tavern.PreparePuzzleTouchActivation(() => opened++);
        Host.Run(1);
        new Reward(RewardName.coin, 20).Fly();
        Place.Run(Come(Act.Offer));
        Host.Run(0.5);
        ((IPointerClick)tavern.PopupPuzzleTouchInstance).OnPointerClick(null!);
        Assert.Equal((0, 1), (came.Count, opened));
        while (came.Count == 0)
            Host.Step();
        ((IPointerClick)tavern.PopupPuzzleTouchInstance).OnPointerClick(null!);
        Assert.Equal(1, opened);
    }

    /// <summary>The bench can be moved, the house can't.</summary>
    [Theory]
    [InlineData("d_bench", Act.Wanted)]
    [InlineData("d_bench", Act.Rank)]
    [InlineData("b_cottage", Act.Rank)]
    public void NothingIsSelectedForWhoeverComes(string identifier, Act act)
    {
        MapObject thing = Things.FindExistingObject(identifier)!;
        SceneObject information = Host.World.Find("hud")!.FindDeep("info")!;
        Things.Select(thing);
        Host.Run(1);
        Assert.True(information.IsActive);
        Place.Run(Come(act));
        Host.Run(3);
        Assert.Single(came);
        Assert.Equal((null, false), (Things.SelectedObject, information.IsActive));

        // The next tap selects it as ever.
        Things.Select(thing);
        Assert.True(information.IsActive);
    }

    /// <summary>It hangs over a house and can't be put down there.</summary>
    [Fact]
    public void OnlyWhatThePlayerAsksForTakesAThingFromHisHand()
    {
        ComeBack([Record("d_bench", 46, 58), Record("b_cottage", 42, 52), Record("b_playerHouse", 39, 66, 0)]);
        MapObject bench = Things.FindExistingObject("d_bench")!;
        View.ZoomTo(3, new Cell(46, 56).Position, 0.1f);
        Host.Run(1);
        Vector2 place = OnScreen(bench.Cell.Position + new Vector2(0, 0.15f));
        Tap(place);
        Host.Run(0.3);
        Drag(place, OnScreen(new Cell(43, 53).Position) - OnScreen(bench.Cell.Position));
        Place.Run(Come(Act.Rank));
        Host.Run(2);
        Assert.Equal((bench, 0), (Things.MovingObject, came.Count));
        Place.Run(Come(Act.Wanted));
        Host.Run(3);
        Assert.Equal([Act.Wanted, Act.Rank], came);
        Assert.Equal((null, new(46, 58), bench), (Things.MovingObject, bench.Cell, Place.MapCellsController.GetObject(new(46, 58))));
    }

    [Fact]
    public void TheSameWishTwiceIsOneWish()
    {
        foreach (string list in (string[])["fair", "fair", "harvest", "fair"])
            Place.Run(Want(list));
        Host.Run(4);
        Assert.Equal(2, came.Count);

        // It may be wished for again when it is over.
        Place.Run(Want("fair"));
        Host.Run(2);
        Assert.Equal(3, came.Count);

        IEnumerator<Wait> Want(string matter)
        {
            using Turn? turn = Stage.Current.AskOnce(matter);
            if (turn is null)
                yield break;
            yield return turn.Begin;
            came.Add(turn.Act);
            yield return Wait.Seconds(0.5f);
        }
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
