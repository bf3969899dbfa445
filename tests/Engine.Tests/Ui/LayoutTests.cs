using System.Numerics;
using Quarrowfall.Engine.Graphics;
using Quarrowfall.Engine.Hosting;
using Quarrowfall.Engine.Inputs;
using Quarrowfall.Engine.Maths;
using Quarrowfall.Engine.Scenes;
using Quarrowfall.Engine.Text;
using Quarrowfall.Engine.Ui;
using SDL;

namespace Quarrowfall.Engine.Tests.Ui;

public sealed class LayoutTests
{
    private readonly Stage stage = new();

    private ScrollView AddList(string name, Node? parent, Vector2 size, Vector2 content, bool isVertical)
    {
        ScrollView view = stage.Box(name, 0, 0, size.X, size.Y, parent).Add<ScrollView>();
        view.Content = stage.Box("content", 0, 0, content.X, content.Y, view.Node).Node;
        view.Content.UseRect().Pivot = new(0, 1);
        view.Vertical = isVertical;
        view.Horizontal = !isVertical;
        view.Position = new(0, 1);
        return view;
    }

    [Theory]
    [InlineData(1334, 750, 1334, 750)]
    [InlineData(2668, 1500, 1334, 750)]
    [InlineData(1000, 1000, 1334, 1334)]
    [InlineData(2000, 750, 2000, 750)]
    public void TheCanvasFillsWindowsOfEveryShape(int width, int height, float unitsX, float unitsY)
    {
        Screen.Size = new(width, height);
        try
        {
            stage.Step();
            SceneObject corner = new("corner", stage.Canvas);
            corner.Node.UseRect().AnchorMin = corner.Node.UseRect().AnchorMax = Vector2.One;
            Assert.Equal(new Vector2(unitsX, unitsY), stage.Canvas.Object.Get<Canvas>()!.Size);
            Vector2 seen = World.Current.Find<Camera>()!.ToScreen(corner.Node.WorldPosition);
            Assert.Equal(width, seen.X, 1);
            Assert.Equal(height, seen.Y, 1);
        }
        finally
        {
            Screen.Size = Screen.ReferenceSize;
        }
    }

    [Fact]
    public void GroupsArrangeWhoIsThereWhenSomethingChangesAndLeaveThemFreeOtherwise()
    {
        SceneObject list = stage.Box("list", 0, 0, 200, 10);
        ColumnGroup column = list.Add<ColumnGroup>();
        column.Spacing = 5;
        column.Padding = new(10, 1, 0, 2);
        column.FitsContent = true;
        SceneObject[] rows = [.. Enumerable.Range(0, 4).Select(i => stage.Box($"row {i}", 0, 0, 100, 20, list.Node))];
        rows[1].SetActive(false);
        stage.Step();
        Assert.Equal(3 * 20 + 2 * 5 + 3, list.Node.Rect!.Height);
        Assert.Equal(new Vector3(-40, 24.5f, 0), rows[0].Node.LocalPosition);
        Assert.Equal(new Vector3(-40, -0.5f, 0), rows[2].Node.LocalPosition);

        rows[0].Node.LocalPosition = new(7, 7, 0);
        stage.Step();
        Assert.Equal(7, rows[0].Node.LocalPosition.X);
        rows[2].Destroy();
        rows[3].Add<LayoutItem>().MinHeight = 50;
        column.Arrange();
        Assert.Equal(20 + 5 + 50 + 3, list.Node.Rect!.Height);
        Assert.Equal(-40, rows[0].Node.LocalPosition.X);
    }

    [Fact]
    public void APictureAndItsNumberStandInTheMiddleHoweverLongTheNumberIs()
    {
        SceneObject price = stage.Box("price", 0, 0, 150, 40);
        (price.Add<RowGroup>().Align, price.Get<RowGroup>()!.Spacing) = (new(0.5f), 6);
        Node coin = stage.Box("coin", 0, 0, 34, 34, price.Node).Node;
        Label number = new SceneObject("number", price.Node).Add<Label>();
        number.Node.UseRect().Size = new(70, 36);
        (number.Align, number.Wrap, number.Fit) = (TextAlign.Left, false, false);
        foreach (string text in new[] { "7", "45", "450", "4500", "12" })
        {
            number.Text = text;
            stage.Step();
            Rect written = number.TextBounds;
            float left = coin.LocalPosition.X - 17, right = number.Node.LocalPosition.X + written.Right;
            Assert.Equal(34 + 6 + number.Measure().X, right - left, 0.01f);
            Assert.Equal(0, left + right, 0.01f);
        }

        // One that has to keep to its room keeps it.
        number.Fit = true;
        number.Node.Rect!.Width = 70;
        stage.Step();
        Assert.Equal((70, -55), (number.Node.Rect.Width, coin.LocalPosition.X - 17));
    }

    [Fact]
    public void AGridFillsRowsFromTheTopAndPagesSideways()
    {
        SceneObject shelf = stage.Box("shelf", 0, 0, 100, 100);
        GridGroup grid = shelf.Add<GridGroup>();
        grid.CellSize = new(30, 20);
        grid.Spacing = new(5, 5);
        Node[] cells = [.. Enumerable.Range(0, 4).Select(i => stage.Box("cell", 0, 0, 1, 1, shelf.Node).Node)];
        stage.Step();
        Assert.Equal([(-35, 40), (0, 40), (35, 40), (-35, 15)], cells.Select(cell => ((int)cell.LocalPosition.X, (int)cell.LocalPosition.Y)));
        grid.Rows = 1;
        grid.FitsContent = true;
        stage.Step();
        Assert.Equal(4 * 30 + 3 * 5, shelf.Node.Rect!.Width);
    }

    [Fact]
    public void AGridWithoutACellWidthStandsInTheMiddleByWhatItHolds()
    {
        SceneObject pack = stage.Box("pack", 0, 0, 200, 100);
        GridGroup grid = pack.Add<GridGroup>();
        (grid.CellSize, grid.Spacing, grid.Columns, grid.CentersLastRow, grid.Align) = (new(0, 20), new(10, 0), 2, true, new(0.5f));
        Node[] things = [.. new[] { 30, 50, 40, 20, 24 }.Select(width => stage.Box("thing", 0, 0, width, 1, pack.Node).Node)];
        stage.Step();
        Assert.Equal([(-50, 30), (0, 50), (-50, 40), (0, 20), (-12, 24)], things.Select(thing => ((int)(thing.LocalPosition.X - thing.Rect!.Width / 2), (int)thing.Rect.Width)));
        Assert.Equal([20, 20, 0, 0, -20], things.Select(thing => (int)thing.LocalPosition.Y));

        // A longer word moves them, and the pack can be as wide as they are.
        (things[1].Rect!.Width, grid.FitsContent) = (70, true);
        stage.Step();
        Assert.Equal((-60, 40 + 10 + 70), (things[0].LocalPosition.X - 15, pack.Node.Rect!.Width));
    }

    [Fact]
    public void ADragScrollsTheViewThatMovesInItsDirection()
    {
        ScrollView outer = AddList("outer", null, new(300, 300), new(300, 900), isVertical: true);
        ScrollView inner = AddList("inner", outer.Content, new(300, 100), new(800, 100), isVertical: false);
        inner.Node.LocalPosition = new(150, -150, 0);
        Vector2 PositionsAfterDrag(float x, float y)
        {
            outer.Position = new(0, 1);
            inner.Position = new(0, 0);
            stage.Down(0, 0);
            stage.Move(x, y);
            stage.Move(x, y);
            Vector2 found = new(inner.Position.X * 500, (1 - outer.Position.Y) * 600);
            stage.Up(x, y);
            return found;
        }

        Assert.Equal(new Vector2(50, 0), Vector2.Round(PositionsAfterDrag(-50, 20)));
        Assert.Equal(new Vector2(0, 60), Vector2.Round(PositionsAfterDrag(-50, 60)));
    }

    /// <summary>It never swipes quite straight.</summary>
    [Fact]
    public void ATouchpadScrollsTheViewThatMovesInItsDirection()
    {
        ScrollView outer = AddList("outer", null, new(300, 300), new(300, 900), isVertical: true);
        ScrollView inner = AddList("inner", outer.Content, new(300, 100), new(800, 100), isVertical: false);
        inner.Node.LocalPosition = new(150, -150, 0);
        inner.Position = new(0, 0);
        WindowInput window = new(Input.Queue);
        Vector2 PositionsAfter(float x, float y)
        {
            window.Take(new SDL_Event { wheel = new() { type = SDL_EventType.SDL_EVENT_MOUSE_WHEEL, x = x, y = y } });
            stage.Step(60);
            return Vector2.Round(new(inner.Position.X * 500, (1 - outer.Position.Y) * 600));
        }

        Input.Queue.TouchMove(0, Screen.Size / 2);
        Assert.Equal(new Vector2(120, 0), PositionsAfter(2, -0.5f));
        Assert.Equal(new Vector2(90, 0), PositionsAfter(-0.5f, 0.1f));
        Assert.Equal(new Vector2(90, 120), PositionsAfter(0.5f, -2));

        // Only the outer one lies below the mouse now.
        Assert.Equal(new Vector2(90, 120), PositionsAfter(2, -0.5f));
    }

    [Fact]
    public void AThrownListGlidesOnAndOnePulledTooFarComesBackWithoutSwinging()
    {
        ScrollView list = AddList("list", null, new(300, 300), new(300, 3000), isVertical: true);
        stage.Box("row", 0, 0, 300, 3000, list.Content).Add<Button>();
        float Offset() => (1 - list.Position.Y) * 2700;

        stage.Down(0, -100);
        for (int y = -80; y <= 100; y += 20)
            stage.Move(0, y);
        float released = Offset();
        stage.Up(0, 100);
        stage.Step(30);
        Assert.InRange(Offset(), released + 100, released + 900);
        stage.Down(0, 0);
        float held = Offset();
        stage.Step(10);
        Assert.Equal(held, Offset());
        stage.Up(0, 0);

        list.Position = new(0, 1);
        stage.Down(0, 100);
        stage.Move(0, -100);
        Assert.InRange(Offset(), -120, -50);
        stage.Up(0, -100);
        float last = Offset();
        for (int frame = 0; frame < 60; frame++)
        {
            stage.Step();
            Assert.InRange(Offset(), last - 0.01f, 0.01f);
            last = Offset();
        }
        Assert.Equal(0, last, 2);
    }

    [Fact]
    public void TheFingerThatBeganLastDragsTheList()
    {
        ScrollView list = AddList("list", null, new(300, 300), new(300, 3000), isVertical: true);
        stage.Box("row", 0, 0, 300, 3000, list.Content).Add<Button>();
        float OffsetAfter(float y, int touch)
        {
            stage.Move(0, y, touch);
            return MathF.Round((1 - list.Position.Y) * 2700);
        }

        stage.Down(0, -100);
        Assert.Equal(100, OffsetAfter(0, 0));
        stage.Down(0, -100, 1);
        Assert.Equal(120, OffsetAfter(-80, 1));
        Assert.Equal(120, OffsetAfter(10, 0));
        stage.Up(0, 10, 0);
        Assert.Equal(130, OffsetAfter(-70, 1));
    }

    [Fact]
    public void AListShorterThanItsViewLiesAtItsTopFromTheBeginning()
    {
        ScrollView list = AddList("list", null, new(300, 300), new(300, 100), isVertical: true);
        Assert.Equal(150, list.Content!.LocalPosition.Y);
        stage.Step(60);
        Assert.Equal(150, list.Content.LocalPosition.Y);
    }

    [Fact]
    public void TheWheelMovesAListAsFarAsItReachesButNotInTheMiddleOfADrag()
    {
        ScrollView list = AddList("list", null, new(300, 300), new(300, 600), isVertical: true);
        stage.Box("row", 0, 0, 300, 600, list.Content).Add<Button>();
        float OffsetAfter(params ReadOnlySpan<float> notches)
        {
            foreach (float part in notches)
            {
                Input.Queue.Wheel(part);
                stage.Step();
            }
            stage.Step(60);
            return MathF.Round((1 - list.Position.Y) * 300);
        }

        Input.Queue.TouchMove(0, Screen.Size / 2);
        stage.Step();
        Assert.Equal(120, OffsetAfter(-2));
        Assert.Equal(150, OffsetAfter(-0.1f, -0.3f, -0.1f));
        Assert.Equal(300, OffsetAfter(-4, -4));
        Assert.Equal(240, OffsetAfter(1));

        list.GlideTo(list.Destination - new Vector2(0, 180), 0.3f);
        Assert.Equal(120, OffsetAfter(-1));
        stage.Down(0, 0);
        stage.Move(0, 50);
        Assert.Equal(170, OffsetAfter(3));
        stage.Move(0, 51);
        Assert.Equal(171, OffsetAfter());

        // Pulled beyond its end, it comes back and goes on from there.
        stage.Move(0, -290);
        stage.Up(0, -290);
        Assert.Equal(60, OffsetAfter(-1));
    }

    [Fact]
    public void AListOfTwoHundredRowsAllocatesNothingAtRest()
    {
        ScrollView list = AddList("list", null, new(300, 300), new(300, 100), isVertical: true);
        list.Object.Add<ClipArea>();
        ColumnGroup column = list.Content!.Object.Add<ColumnGroup>();
        column.FitsContent = true;
        for (int i = 0; i < 200; i++)
            stage.Box("row", 0, 0, 300, 50, list.Content).Add<Button>();
        Input.Queue.TouchMove(0, Screen.Size / 2);
        stage.Step(100);
        Assert.Equal(10000, list.Content.Rect!.Height);
        Assert.Equal(0, Allocated.By(() => stage.Step(100)));
    }
}
