using System.Numerics;
using MatchGame;
using Quarrowfall.Engine.Hosting;
using Quarrowfall.Engine.Inputs;
using Quarrowfall.Engine.Scenes;

namespace Quarrowfall.Match3.Tests;

public sealed class SwapInputTests : IDisposable
{
    private readonly BoardStage stage = new("ykw / bgr / rrg", refills: false, new TargetDescription { m_type = TargetBase.Type.Stone, m_quantity = 1 });

    private int turns;

    public SwapInputTests() => TestAdapter.OnTurnStartAction = (_, _) => turns++;

    public void Dispose()
    {
        TestAdapter.OnTurnStartAction = null;
        stage.Dispose();
    }

    /// <summary>A place on the screen, given in cells.</summary>
    private static Vector2 At(float row, float column)
    {
        Node corner = BoardStage.Cell(0, 0).Node;
        Vector3 place = corner.Parent!.ToWorld(new(column * GameConfig.m_CellSpaceX, row * GameConfig.m_CellSpaceY, 0));
        return World.Current.Find<Quarrowfall.Engine.Graphics.Camera>()!.ToScreen(place);
    }

    private void Press(Vector2 place)
    {
        Input.Queue.TouchDown(1, place);
        stage.Run(0.05);
    }

    private void Release(Vector2 place)
    {
        Input.Queue.TouchUp(1, place);
        stage.Run(0.05);
    }

    private int CountTurns()
    {
        Assert.True(stage.Settle());
        return turns;
    }

    [Fact]
    public void AnElementDraggedOutOfItsCellChangesPlaces()
    {
        Press(At(0, 2));
        Input.Queue.TouchMove(1, At(0.45f, 2.2f));
        stage.Run(0.1);
        Assert.False(MatchLogic.Instance.IsActive);
        Input.Queue.TouchMove(1, At(0.6f, 2.2f));
        stage.Run(0.05);
        Assert.True(MatchLogic.Instance.IsActive);
        Release(At(1, 2));
        Assert.Equal(1, CountTurns());
    }

    [Fact]
    public void TwoNeighboursTappedChangePlaces()
    {
        Press(At(1, 2));
        Release(At(1, 2));
        Press(At(0, 2));
        Release(At(0, 2));
        Assert.Equal(SwapElementsController.Direction.donw, GameControllerBase.SwapElementsController.GetDirection());
        Assert.Equal(1, CountTurns());
    }

    /// <summary>Some players double-click everything; others tap a charm again after a moment, and don't want it any more.</summary>
    [Theory]
    [InlineData(0.3, 1)]
    [InlineData(0.6, 0)]
    public void OnlyALaterTapTakesTheFirstBack(double pause, int expected)
    {
        foreach (int row in (int[])[0, 0, 1, 1])
        {
            Press(At(row, 2));
            Release(At(row, 2));
            stage.Run(pause);
        }
        Assert.Equal(expected, CountTurns());
    }

    /// <summary>A short turn is over before a slow double click is.</summary>
    [Fact]
    public void TheDoubleClickThatMakesAMoveSelectsNothing()
    {
        foreach ((int row, int column, char charm) in ((int, int, char)[])[(2, 1, 'y'), (2, 2, 'r'), (1, 2, 'y')])
            BoardStage.Put(row, column, TextBoard.Element(charm));
        foreach (int row in (int[])[2, 1, 1])
        {
            Press(At(row, 2));
            Release(At(row, 2));
            stage.Run(0.35);
        }
        Assert.False(GameControllerBase.SwapElementsController.CancelClick());
        Assert.Equal(1, CountTurns());
    }

    [Fact]
    public void ATapAcrossACornerOrFarAwayOnlyForgetsTheFirst()
    {
        foreach ((int row, int column) in ((int, int)[])[(1, 1), (2, 2), (0, 2)])
        {
            Press(At(0, 2));
            Release(At(0, 2));
            Press(At(row, column));
            Release(At(row, column));
            Assert.False(MatchLogic.Instance.IsActive);
        }
        Assert.Equal(0, CountTurns());
    }

    /// <summary>Far away, or behind a fence, through which nothing moves. Who is in a hurry goes on at once where he has clicked.</summary>
    [Theory]
    [InlineData(2, 0, 1)]
    [InlineData(2, 1, 0)]
    public void ADoubleClickTakesWhatTheFirstElementCannotReach(int first, int second, int third)
    {
        GameControllerBase.FenceController.AddFence(GameControllerBase.GameObjectsFactory.CreateFence(new()
        {
            m_Type = FenceModel.FenceType.Indestructible, m_FirstElementRow = 1, m_FirstElementColumn = 2, m_SecondElementRow = 2, m_SecondElementColumn = 2,
        }));
        foreach (int row in (int[])[first, second, second, third])
        {
            Press(At(row, 2));
            Release(At(row, 2));
        }
        Assert.Equal(1, CountTurns());
    }

    /// <summary>A hole, and the panel.</summary>
    [Theory]
    [InlineData(5, 5)]
    [InlineData(5.6f, -3)]
    public void ATapBesideTheCellsForgetsTheFirst(float row, float column)
    {
        foreach (Vector2 place in (Vector2[])[At(0, 2), At(row, column), At(1, 2)])
        {
            Press(place);
            Release(place);
        }
        Assert.Equal(0, CountTurns());
    }

    [Fact]
    public void ADragAcrossACornerIsRefused()
    {
        Press(At(0, 2));
        Input.Queue.TouchMove(1, At(0.8f, 1.2f));
        stage.Run(0.1);
        Release(At(0.8f, 1.2f));
        Assert.False(MatchLogic.Instance.IsActive);
        Assert.Equal(0, CountTurns());
    }

    /// <summary>On a slow machine the finger is next seen beyond the corner; what counts is the side over which it has left its cell.</summary>
    [Theory]
    [InlineData(0.9f, 1.4f, 1)]
    [InlineData(0.6f, 1.1f, 0)]
    public void ASlantedSwipeGoesToTheSideThatItHasCrossed(float row, float column, int expected)
    {
        Press(At(0, 2));
        Input.Queue.TouchMove(1, At(row, column));
        stage.Step(1 / 8.0);
        Release(At(row, column));
        Assert.Equal(expected, CountTurns());
    }

    /// <summary>Down, across and up between two frames, and not always only as far as the neighbour.</summary>
    [Theory]
    [InlineData(0.8f)]
    [InlineData(1.9f)]
    public void AQuickSwipeIsAMove(float length)
    {
        Input.Queue.TouchDown(1, At(0, 2));
        Input.Queue.TouchMove(1, At(length, 2));
        Input.Queue.TouchUp(1, At(length, 2));
        stage.Run(0.05);
        Assert.Equal(1, CountTurns());
    }

    /// <summary>A second finger moves meanwhile, and the pressed element goes or falls.</summary>
    [Theory]
    [InlineData(2)]
    [InlineData(0)]
    public void ADragEndsWithItsFinger(int row)
    {
        Press(At(row, 0));
        MatchLogic.Instance.Turn(BoardStage.Cell(0, 2), BoardStage.Cell(1, 2));
        stage.Run(0.1);
        Release(At(row, 0));
        Assert.Equal(1, CountTurns());

        // Nor does the next one go on with it.
        Input.Queue.TouchDown(2, At(1, 0));
        stage.Run(0.05);
        Assert.Equal(1, CountTurns());
    }

    /// <summary>One finger rests, wherever it lies; it makes no move and keeps no other from one.</summary>
    [Fact]
    public void ARestingFingerMovesNothing()
    {
        Input.Queue.TouchDown(2, At(1, 2));
        stage.Run(0.05);
        Press(At(0, 2));
        Assert.Equal(0, CountTurns());
        Release(At(0, 2));
        GameControllerBase.SwapElementsController.CancelClick();
        Input.Queue.TouchUp(2, At(1.8f, 2.8f));
        stage.Run(0.05);

        Input.Queue.TouchDown(2, At(1, 1));
        Press(At(0, 2));
        Input.Queue.TouchMove(1, At(1, 2));
        stage.Run(0.05);
        Assert.Equal(1, CountTurns());
        Release(At(1, 2));

        // The turn has ended its press: lifted, it is no tap.
        Input.Queue.TouchUp(2, At(1, 1));
        stage.Run(0.05);
        Press(At(1, 0));
        Release(At(1, 0));
        Assert.Equal(1, CountTurns());
    }

    /// <summary>A window opens over the board, or the game is minimised, and the finger goes on.</summary>
    [Fact]
    public void AFingerThatWasTakenAwayMovesNothing()
    {
        Press(At(0, 2));
        World.Current.Pause(true);
        Input.Queue.TouchMove(1, At(1, 2));
        stage.Run(0.05);
        Release(At(1, 2));
        Assert.Equal(0, CountTurns());

        // It may have left its cell already, faster than a frame.
        Input.Queue.TouchDown(1, At(0, 2));
        Input.Queue.TouchMove(1, At(1, 2));
        Input.Queue.TouchLost(1);
        stage.Run(0.05);
        Assert.Equal(0, CountTurns());
    }

    /// <summary>Another cell lies below the finger then, though it hasn't moved.</summary>
    [Fact]
    public void AWindowOfAnotherSizeTakesTheFingersAway()
    {
        Press(At(0, 2));
        HeadlessHost.Resize(1334, 600);
        stage.Run(0.05);
        Assert.Empty(Input.Touches);
        Release(At(1, 2));
        Assert.Equal(0, CountTurns());
    }

    [Fact]
    public void WhatHasLeftItsCellIsNoTapAnyMore()
    {
        Press(At(0, 2));
        Input.Queue.TouchMove(1, At(0, 2.8f));
        stage.Run(0.05);
        Release(At(0, 2));
        Press(At(1, 2));
        Release(At(1, 2));
        Assert.Equal(0, CountTurns());
    }

    /// <summary>A long look at what a super element would reach costs nothing, however often. A tap that takes its time fires it.</summary>
    [Fact]
    public void ALookIsNoTap()
    {
        BoardStage.Put(0, 2, TextBoard.Element('H'));
        BoardStage.Put(0, 1, TextBoard.Element('V'));
        foreach (int column in (int[])[2, 2, 1, 2])
        {
            Press(At(0, column));
            stage.Run(0.2);
            Assert.NotEqual(0, CountMarks());
            stage.Run(0.4);
            Release(At(0, column));
            Assert.Equal(0, CountMarks());
        }
        Assert.Equal(0, CountTurns());

        for (int tap = 0; tap < 2; tap++)
        {
            Press(At(0, 2));
            stage.Run(0.3);
            Release(At(0, 2));
        }
        Assert.Equal(1, CountTurns());

        static int CountMarks() => UiController.Instance.m_ExplosionArea.Node.Children.Count(static mark => mark.Object is { Name: "BlastMarker", IsActive: true });
    }

    /// <summary>Whoever makes his moves with such long taps can't be looking. Whoever only holds things to see what happens loses nothing by it.</summary>
    [Theory]
    [InlineData(1, 0.7, 2)]
    [InlineData(1, 0.1, 1)]
    [InlineData(2, 0.7, 0)]
    public void SlowHandsFireASuperElementToo(int firstRow, double firstTap, int expected)
    {
        BoardStage.Put(2, 0, TextBoard.Element('H'));
        Tap(firstRow, 2, firstTap);
        Tap(0, 2, 0.7);

        // The move has cleared the lowest row.
        int row = 2 - CountTurns();
        Tap(row, 0, 0.7);
        Tap(row, 0, 0.7);
        Assert.Equal(expected, CountTurns());
    }

    /// <summary>Many move like that after their first taps. A long look must not fire a charged charm for the rest of the day.</summary>
    [Fact]
    public void WhoGoesOnWithQuickDragsOnlyLooksAgain()
    {
        BoardStage.Put(2, 0, TextBoard.Element('H'));
        Tap(1, 2, 0.7);
        Tap(0, 2, 0.7);
        Assert.Equal(1, CountTurns());
        Press(At(0, 0));
        Input.Queue.TouchMove(1, At(0, 1));
        stage.Run(0.05);
        Release(At(0, 1));
        Assert.True(stage.Settle());
        Tap(1, 0, 0.7);
        Tap(1, 0, 0.7);
        Assert.Equal(1, CountTurns());
    }

    private void Tap(int row, int column, double time)
    {
        Press(At(row, column));
        stage.Run(time);
        Release(At(row, column));
    }

    /// <summary>A palm, or the other thumb, on something that can't be moved.</summary>
    [Fact]
    public void AnotherFingerDragsNothing()
    {
        BoardStage.Put(2, 2, new() { m_type = GameElementBase.ElementType.Lamp });
        Press(At(0, 2));
        Input.Queue.TouchDown(2, At(2, 2));
        stage.Run(0.05);
        Input.Queue.TouchUp(2, At(2, 2));
        stage.Run(0.05);
        Assert.Equal(0, CountTurns());
        Input.Queue.TouchMove(1, At(0.6f, 2));
        stage.Run(0.05);
        Release(At(1, 2));
        Assert.Equal(1, CountTurns());
    }

    [Fact]
    public void WhereNothingIsLeftNothingIsDragged()
    {
        Press(At(2, 0));
        BoardStage.Cell(2, 0).EmptyCell(KillBy.Super, false);
        Input.Queue.TouchMove(1, At(1.2f, 0));
        stage.Run(0.1);
        Release(At(1.2f, 0));
        Assert.Empty(stage.Faults);
        Assert.Equal(0, CountTurns());
    }
}
