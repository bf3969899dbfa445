using System.Numerics;
using Game;
using Quarrowfall.Engine.Inputs;
using Quarrowfall.Engine.Scenes;
using Quarrowfall.Kit.Messages;
using Quarrowfall.Town.Land.Grid;
using Quarrowfall.Town.Land.Objects;

namespace Quarrowfall.Town.Tests.Land;

/// <summary>Each finger goes on with what it has hit, and with nothing else.</summary>
public sealed class FingersInTownTests : PlayedTown
{
    private static readonly Cell Home = new(46, 58), Free = new(48, 60);

    public FingersInTownTests()
    {
        ComeBack([Record("d_bench", Home.X, Home.Y), Record("d_flowers_blue", 46, 54), Record("d_flowers_red", 47, 54), Record("b_cottage", 42, 52), Record("b_playerHouse", 39, 66, 0)]);
        View.ZoomTo(3, new Cell(46, 56).Position, 0.1f);
        Host.Run(1);
    }

    private static MapObjectsController Objects => Place.MapObjectsController;

    private static MapObject The(string identifier) => Objects.FindExistingObject(identifier)!;

    private static Vector2 At(Cell cell) => OnScreen(cell.Position);

    private static SceneObject? Arrows => The("d_bench").Object.FindDeep("marks");

    /// <summary>On the picture, a little above the cell.</summary>
    private static Vector2 On(string identifier) => OnScreen(The(identifier).Cell.Position + new Vector2(0, 0.15f));

    private void Down(int finger, Vector2 place)
    {
        Input.Queue.TouchDown(finger, place);
        Host.Run(0.05);
    }

    private void Move(int finger, Vector2 place)
    {
        Input.Queue.TouchMove(finger, place);
        Host.Run(0.05);
    }

    private void Up(int finger, Vector2 place)
    {
        Input.Queue.TouchUp(finger, place);
        Host.Run(0.05);
    }

    private void Escape()
    {
        Input.Queue.KeyDown(Key.Escape);
        Host.Step();
        Input.Queue.KeyUp(Key.Escape);
        Host.Run(0.5);
    }

    /// <summary>Takes the bench up with a finger, and holds it over another cell.</summary>
    private Vector2 Hold(Cell over)
    {
        Objects.Select(The("d_bench"));
        Vector2 start = On("d_bench"), place = start + At(over) - At(Home);
        Down(1, start);
        Move(1, place);
        Assert.Equal((The("d_bench"), over), (Objects.MovingObject, The("d_bench").Moveable.Candidate));
        return place;
    }

    [Fact]
    public void WhileOneCarriesSomethingAllOthersDoNothing()
    {
        Vector2 place = Hold(Free), view = View.Position;
        foreach (Vector2 other in (Vector2[])[place, At(new(40, 56)), On("d_flowers_red")])
        {
            Down(2, other);
            Move(2, other + new Vector2(60, 30));
            Move(1, place += Vector2.One);
            Up(2, other + new Vector2(60, 30));
            Down(2, other);
            Up(2, other);
            Assert.Equal((The("d_bench"), Free), (Objects.MovingObject, The("d_bench").Moveable.Candidate));
        }
        Host.Run(0.5);
        Assert.Equal(view, View.Position);
        Up(1, place);
        Assert.Equal((null, Free), (Objects.MovingObject, The("d_bench").Cell));
    }

    [Fact]
    public void ASelectedThingKeepsItsArrowsWhenItIsTakenUp()
    {
        Objects.Select(The("d_bench"));
        SceneObject arrows = Arrows!;
        Vector2 place = Hold(Free);
        Assert.Equal(arrows, Arrows);
        Up(1, place);
        Assert.Null(Arrows);
    }

    /// <summary>Else it would leave the finger and be put down out of sight.</summary>
    [Fact]
    public void TheCameraStaysWithWhatIsTakenUpDuringAFlight()
    {
        Objects.Select(The("d_bench"));
        View.ZoomTo(3, View.Position - new Vector2(8, 0), 1);
        Host.Run(0.3);
        Vector2 start = On("d_bench"), place = start + At(Free) - At(Home), view = View.Position;
        Down(1, start);
        Move(1, place);
        Host.Run(1.5);
        Assert.Equal((The("d_bench"), Free), (Objects.MovingObject, The("d_bench").Moveable.Candidate));
        Assert.True(Vector2.Distance(view, View.Position) < 0.5f, $"{view} {View.Position}");
    }

    /// <summary>Else it is put down where the player doesn't see it.</summary>
    [Theory]
    [InlineData(-4)]
    [InlineData(4)]
    public void WhatIsCarriedStaysUnderTheMouseWhileTheWheelZooms(int notches)
    {
        View.ZoomTo(3, new Cell(58, 62).Position, 0.1f);
        Host.Run(1);
        Vector2 place = Hold(Free);
        Input.Queue.Wheel(notches);
        Host.Run(1);
        AssertIsHeldAt(place);

        // Beyond the window's edge it waits for the mouse to come back.
        Move(1, place with { X = -300 });
        AssertIsHeldAt(place with { X = 0 });

        void AssertIsHeldAt(Vector2 finger)
        {
            Vector2 held = At(The("d_bench").Moveable.Candidate);
            Assert.True(Vector2.Distance(held, finger) < View.mapCamera.PixelsAUnit * 0.5f, $"{held} {finger}");
        }
    }

    [Fact]
    public void ATapBesideASelectedThingIsMeantForWhatStandsThere()
    {
        Tap(On("d_flowers_blue"));
        Assert.Equal(The("d_flowers_blue"), Objects.SelectedObject);
        Tap(On("d_flowers_red"));
        Assert.Equal(The("d_flowers_red"), Objects.SelectedObject);
        Tap(At(new(48, 55)));
        Assert.Null(Objects.SelectedObject);

        // The arrows around it are there to be dragged, also over a neighbour.
        Objects.Select(The("d_flowers_blue"));
        Drag(On("d_flowers_red"), At(new(49, 57)) - At(new(46, 54)));
        Assert.Equal((new Cell(49, 57), new Cell(47, 54)), (The("d_flowers_blue").Cell, The("d_flowers_red").Cell));
    }

    /// <summary>Also where cells are so small that it reaches over one, and on the buttons over what waits for its place.</summary>
    [Fact]
    public void ATrembleIsATapAndCarriesNothing()
    {
        View.ZoomTo(View.pinchMax, new Cell(46, 56).Position, 0.1f);
        Host.Run(1);
        Vector2 slip = new(12, 12);
        Objects.Select(The("d_flowers_blue"));
        Drag(On("d_flowers_red"), slip);
        Assert.Equal((The("d_flowers_red"), new Cell(46, 54), new Cell(47, 54)), (Objects.SelectedObject, The("d_flowers_blue").Cell, The("d_flowers_red").Cell));

        State.Player.GameCurrency = 5000;
        MapObject bought = Place.MapBuildingProcessController.Start("d_lantern")!;
        Host.Run(1.5);
        Cell offered = bought.Cell;
        Drag(OnScreen(bought.Object.FindDeep("yes")!.Node.WorldPosition.AsVector2()), slip);
        Assert.Equal((false, offered), (bought.newCreated, bought.Cell));
    }

    [Fact]
    public void TwoFingersZoomWhereverTheyGoDownAndTapNothing()
    {
        Objects.Select(The("d_bench"));
        Vector2 bench = On("d_bench"), house = OnScreen(The("b_cottage").Cell.Position + The("b_cottage").Middle);
        float before = View.Pinch;
        Down(1, bench);
        Down(2, house);
        for (int i = 1; i <= 10; i++)
            Move(1, bench + (house - bench) * i * 0.05f);
        Assert.True(View.Pinch > before + 0.3f, $"{before} {View.Pinch}");
        Up(1, bench + (house - bench) * 0.5f);
        Up(2, house);
        Assert.Equal((The("d_bench"), Home), (Objects.SelectedObject, The("d_bench").Moveable.Candidate));
    }

    /// <summary>The game is minimised in the middle of it.</summary>
    [Fact]
    public void AFingerThatWasTakenAwayPutsNothingDown()
    {
        Vector2 place = Hold(Free);
        Host.World.Pause(true);
        Host.World.Pause(false);
        Move(1, place + new Vector2(80, 0));
        Up(1, place);
        Assert.Equal((The("d_bench"), Home, Free), (Objects.MovingObject, The("d_bench").Cell, The("d_bench").Moveable.Candidate));

        // It waits for another finger.
        Down(1, place);
        Move(1, place + new Vector2(20, 0));
        Move(1, place);
        Up(1, place);
        Assert.Equal((null, Free), (Objects.MovingObject, The("d_bench").Cell));
    }

    [Fact]
    public void EscapePutsDownWhatIsInHandBeforeItAsks()
    {
        Tap(On("d_flowers_red"));
        Escape();
        Assert.Equal((null, false), (Objects.SelectedObject, MessageBox.Visible));

        // Also out of the air, over a free place or a house.
        foreach (Cell over in (Cell[])[Free, new(43, 53)])
        {
            Vector2 place = Hold(over);
            Escape();
            Up(1, place);
            Assert.Equal((null, null, Home, false), (Objects.MovingObject, Objects.SelectedObject, The("d_bench").Cell, MessageBox.Visible));
        }
        Escape();
        Assert.True(MessageBox.Visible);
    }
}
