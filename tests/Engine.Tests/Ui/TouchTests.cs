using System.Numerics;
using Quarrowfall.Engine.Graphics;
using Quarrowfall.Engine.Inputs;
using Quarrowfall.Engine.Scenes;
using Quarrowfall.Engine.Ui;

namespace Quarrowfall.Engine.Tests.Ui;

public sealed class TouchTests
{
    private static readonly List<string> Told = [];
    private readonly Stage stage = new();

    public TouchTests() => Told.Clear();

    private class Clicked : Component, IPointerDown, IPointerUp, IPointerClick, IPointerEnter, IPointerExit
    {
        public void OnPointerDown(Touch touch) => Told.Add($"{Name} down");
        public void OnPointerUp(Touch touch) => Told.Add($"{Name} up");
        public void OnPointerClick(Touch touch) => Told.Add($"{Name} click");
        public void OnPointerEnter(Touch touch) => Told.Add($"{Name} enter");
        public void OnPointerExit(Touch touch) => Told.Add($"{Name} exit");
    }

    private sealed class Dragged : Component, IDragBegin, IDrag, IDragEnd
    {
        public void OnDragBegin(Touch touch) => Told.Add($"{Name} begin");
        public void OnDrag(Touch touch) => Told.Add($"{Name} drag {touch.Delta.X}");
        public void OnDragEnd(Touch touch) => Told.Add($"{Name} end");
    }

    private sealed class Filter : Component, ITouchFilter
    {
        public bool IsRaycastLocationValid(Vector2 screenPoint, Camera eventCamera) => screenPoint.X < Screen.Width / 2;
    }

    private static string Take()
    {
        string told = string.Join(", ", Told);
        Told.Clear();
        return told;
    }

    [Fact]
    public void APressStaysWithItsObjectWhereverTheFingerGoes()
    {
        stage.Box("a", -100, 0, 100, 100).Add<Clicked>();
        stage.Box("b", 100, 0, 100, 100).Add<Clicked>();
        stage.Down(-100, 0);
        Assert.Equal("a enter, a down", Take());
        stage.Move(100, 0);
        Assert.Equal("a exit, b enter", Take());
        stage.Up(100, 0);
        Assert.Equal("a up", Take());
        stage.Down(90, 0);
        stage.Move(120, 0);
        stage.Up(120, 0);
        Assert.Equal("b down, b up, b click", Take());
    }

    /// <summary>As buttons are in the first moment of popping up.</summary>
    [Fact]
    public void WhatIsScaledToNothingCatchesNoTouch()
    {
        stage.Box("below", 0, 0, 400, 400).Add<Clicked>();
        SceneObject small = stage.Box("small", 300, 0, 50, 50);
        small.Add<Clicked>();
        small.Node.LocalScale = new(0, 0, 1);
        stage.Tap(0, 0);
        Assert.Contains("below click", Take());
    }

    [Fact]
    public void ADragThatSomebodyAboveTakesEndsThePressWithoutAClick()
    {
        SceneObject list = stage.Box("list", 0, 0, 400, 400);
        list.Add<Dragged>();
        stage.Box("row", 0, 0, 100, 100, list.Node).Add<Clicked>();
        stage.Down(0, 0);
        stage.Move(8, 0);
        Take();
        stage.Move(30, 0);
        stage.Move(45, 0);
        stage.Up(45, 0);
        Assert.Equal("row up, list begin, list drag 22, list drag 15, list end", Take());
    }

    /// <summary>Hands may tremble. Whoever has dragged a list there and back hasn't tapped it.</summary>
    [Theory]
    [InlineData(12, true)]
    [InlineData(40, false)]
    public void AClickMaySlipALittleAlsoWhereThingsAreDragged(float farthest, bool isClick)
    {
        SceneObject list = stage.Box("list", 0, 0, 400, 400);
        list.Add<Dragged>();
        stage.Box("row", 0, 0, 100, 100, list.Node).Add<Clicked>();
        stage.Down(0, 0);
        stage.Move(farthest, 0);
        stage.Move(15, 10);
        stage.Up(15, 10);
        Assert.Equal(isClick, Take().Contains("row click"));
    }

    [Fact]
    public void TheTopmostGraphicCatchesTheTouchUnlessItIsTransparentToItOrSwitchedOff()
    {
        stage.Box("below", 0, 0, 300, 300).Add<Clicked>();
        SceneObject above = stage.Box("above", 0, 0, 300, 300);
        above.Add<Clicked>();
        void Expect(string name, float x = 50)
        {
            stage.Step();
            Take();
            stage.Down(x, 0);
            stage.Up(x, 0);
            Assert.EndsWith($"{name} down, {name} up, {name} click", Take());
        }

        Expect("above");
        above.Get<Image>()!.Alpha = 0;
        Expect("above");
        above.Get<Image>()!.CatchesTouches = false;
        Expect("below");
        above.Get<Image>()!.CatchesTouches = true;
        above.Add<Filter>();
        Expect("below");
        Expect("above", -50);
        above.Get<Filter>()!.Enabled = false;
        above.Add<OpacityGroup>().TakesTouches = false;
        Expect("below");
        above.Get<OpacityGroup>()!.Enabled = false;
        Expect("above");
        SceneObject frame = stage.Box("frame", -100, 0, 200, 200);
        frame.Add<ClipArea>();
        above.Node.SetParent(frame.Node);
        Expect("below");
        Expect("above", -50);
        above.Node.SetParent(stage.Canvas);
        frame.SetActive(false);
        above.Node.MoveToBack();
        Expect("below");
        above.Get<Image>()!.Order = 1;
        Expect("above");
        above.SetActive(false);
        Expect("below");
    }

    [Fact]
    public void CollidersComeAfterTheInterfaceAndTheNearestIsHit()
    {
        Collider Area(string name, float z, float x)
        {
            SceneObject made = new(name);
            made.Node.LocalPosition = new(x, 0, z);
            made.Add<Clicked>();
            return made.Add<BoxCollider>();
        }

        Area("far", 1, 0);
        Collider near = Area("near", -1, 0.2f);
        PolygonCollider triangle = new SceneObject("triangle").Add<PolygonCollider>();
        triangle.Object.Add<Clicked>();
        triangle.Points = [new(2, 0), new(3, 0), new(2, 1)];

        stage.Tap(0, 0);
        Assert.Equal("", Take());
        TouchCamera door = World.Current.Find<Camera>()!.Object.Add<TouchCamera>();
        stage.Tap(0, 0);
        Assert.Equal("near enter, near down, near up, near click", Take());
        near.Enabled = false;
        stage.Tap(0, 0);
        Assert.EndsWith("far down, far up, far click", Take());
        stage.Tap(230, 30);
        Assert.EndsWith("triangle click", Take());
        stage.Tap(280, 80);
        Assert.Equal("triangle exit", Take());
        door.AllowsManyTouches = false;
        stage.Down(-300, 0, touch: 1);
        stage.Down(0, 0, touch: 2);
        Assert.Equal("", Take());
        stage.Up(0, 0, touch: 2);
        door.Enabled = false;
        stage.Tap(0, 0);
        Assert.Equal("", Take());
        stage.Box("window", 0, 0, 100, 100).Add<Clicked>();
        door.Enabled = true;
        Take();
        stage.Tap(0, 0);
        Assert.EndsWith("window down, window up, window click", Take());
    }

    [Theory]
    [InlineData(false, 15, true)]
    [InlineData(false, 30, false)]
    [InlineData(true, 5, false)]
    public void WhatFliesAwayFromAFingerThatRestsWasTappedUnlessTheInterfaceComesBetween(bool hasWindowCome, float slip, bool isTapped)
    {
        World.Current.Find<Camera>()!.Object.Add<TouchCamera>();
        SceneObject bird = new("bird");
        bird.Add<Clicked>();
        bird.Add<BoxCollider>();
        stage.Down(0, 0);
        bird.Node.LocalPosition = new(3, 0, 0);
        if (hasWindowCome)
            stage.Box("window", 0, 0, 100, 100);
        stage.Up(slip, 0);
        Assert.Equal(isTapped, Take().Contains("bird click"));
    }

    [Fact]
    public void ADragOfTheInterfaceGoesOnAboveWhatAnotherCameraShows()
    {
        SceneObject town = new("town camera");
        town.Node.LocalPosition = new(50, 0, 0);
        Camera camera = town.Add<Camera>();
        camera.Order = -1;
        camera.Size = 1;
        town.Add<TouchCamera>();
        SceneObject house = new("house");
        house.Node.LocalPosition = new(50, 0, 0);
        house.Add<BoxCollider>();
        Slider slider = stage.Box("slider", 0, 300, 400, 20).Add<Slider>();
        slider.Fill = stage.Box("fill", 0, 0, 0, 0, slider.Node).Node;

        stage.Down(-200, 300);
        stage.Move(0, 0);
        stage.Move(100, 0);
        Assert.Equal(0.75f, slider.Value, 2);
    }

    [Fact]
    public void TwoFingersAreToldApartAndCanBeTakenAway()
    {
        stage.Box("a", -100, 0, 100, 100).Add<Clicked>();
        stage.Box("b", 100, 0, 100, 100).Add<Clicked>();
        stage.Down(-100, 0, touch: 7);
        stage.Down(100, 0, touch: 3);
        Assert.Equal([7, 3], Input.Touches.Select(touch => touch.Id));
        Take();
        stage.Up(-100, 0, touch: 7);
        Assert.Equal("a up, a click, a exit", Take());
        Input.ReleaseTouches();
        Assert.Equal("b up, b exit", Take());
        Assert.Empty(Input.Touches);
        stage.Up(100, 0, touch: 3);
        Assert.Equal("", Take());
    }

    [Fact]
    public void KeysAreSeenForOneFrameEvenIfTheyWereOnlyTouched()
    {
        Input.Queue.KeyDown(Key.Escape);
        Input.Queue.KeyUp(Key.Escape);
        stage.Step();
        Assert.True(Input.WasPressed(Key.Escape) && !Input.IsDown(Key.Escape));
        stage.Step();
        Assert.False(Input.WasPressed(Key.Escape));
    }
}
