using Quarrowfall.Engine.Inputs;
using Quarrowfall.Engine.Scenes;
using Quarrowfall.Engine.Text;
using Quarrowfall.Engine.Ui;

namespace Quarrowfall.Engine.Tests.Ui;

public sealed class ControlTests
{
    private readonly Stage stage = new();
    private readonly List<string> told = [];

    private string Take()
    {
        string all = string.Join(", ", told);
        told.Clear();
        return all;
    }

    private Toggle AddToggle(string name, ToggleGroup? group, float x = 0)
    {
        Toggle toggle = stage.Box(name, x, 0, 50, 50).Add<Toggle>();
        toggle.Group = group;
        toggle.Changed.Add(on => told.Add($"{name} {on} {toggle.IsOn}"));
        return toggle;
    }

    [Fact]
    public void AButtonThatIsOffOrNotInteractableIsNotClicked()
    {
        Button button = stage.Box("button", 0, 0, 100, 100).Add<Button>();
        button.Click.Add(() => told.Add("first"));
        button.Click.Add(() =>
        {
            told.Add("second");
            button.Object.Destroy();
        });
        button.Click.Add(() => told.Add("third"));
        button.Interactable = false;
        stage.Tap(0, 0);
        button.Interactable = true;
        button.Enabled = false;
        stage.Tap(0, 0);
        Assert.Equal("", Take());
        button.Enabled = true;
        stage.Tap(0, 0);
        Assert.Equal("first, second, third", Take());
        stage.Tap(0, 0);
        Assert.Equal("", Take());
    }

    /// <summary>Things also come and go below a mouse that stands still, and fingers rest nowhere.</summary>
    [Fact]
    public void AButtonRisesWhileAClickOfTheRestingMouseWouldPressIt()
    {
        Button button = stage.Box("button", 0, 0, 100, 100).Add<Button>();
        SceneObject window = stage.Box("window", 0, 0, 400, 400);
        window.SetActive(false);
        void Expect(int height)
        {
            stage.Step();
            Assert.Equal(height, MathF.Sign(Surroundings.Of(button.Node).Shift.Y));
        }

        Expect(0);
        stage.Down(0, 0, touch: 1);
        Expect(-1);
        stage.Up(0, 0, touch: 1);
        Expect(0);
        stage.Move(0, 0);
        Expect(1);
        stage.Down(0, 0);
        Expect(-1);
        stage.Up(0, 0);
        Expect(1);
        window.SetActive(true);
        Expect(0);
        window.SetActive(false);
        Expect(1);
        button.Interactable = false;
        Expect(0);
        button.Interactable = true;
        Expect(1);

        // Whoever drags something over it doesn't mean it.
        stage.Down(300, 0);
        stage.Move(0, 0);
        Expect(0);
        stage.Up(0, 0);
        Expect(1);

        // The pointer stays where it was when the player goes on with a finger.
        stage.Down(300, 0, touch: 1);
        stage.Up(300, 0, touch: 1);
        Expect(0);
        stage.Move(0, 0);
        Expect(1);
        Input.Queue.TouchLost(0);
        Expect(0);
    }

    [Fact]
    public void ToggleEventsRunAtOnceOnlyOnRealChangesAndTheOldOneOfAGroupGoesFirst()
    {
        ToggleGroup group = new SceneObject("group", stage.Canvas).Add<ToggleGroup>();
        Toggle a = AddToggle("a", group, -100), b = AddToggle("b", group, 100), free = AddToggle("free", null, 300);
        a.IsOn = true;
        a.IsOn = true;
        Assert.Equal("a True True", Take());
        stage.Tap(100, 0);
        Assert.Equal("a False False, b True True", Take());
        stage.Tap(100, 0);
        b.IsOn = false;
        Assert.Equal("", Take());
        Assert.True(group.Selected == b);
        stage.Tap(300, 0);
        stage.Step(60);
        stage.Tap(300, 0);
        Assert.Equal("free True True, free False False", Take());
    }

    /// <summary>Some players double-click everything. Whoever goes on clicking, or clicks again after a while, means it.</summary>
    [Fact]
    public void ADoubleClickTakesNothingBack()
    {
        AddToggle("switch", null);
        Button next = stage.Box("next", 100, 0, 50, 50).Add<Button>(), arrow = stage.Box("arrow", 200, 0, 50, 50).Add<Button>();
        next.IgnoresSecondClick = true;
        next.Click.Add(() => told.Add("next"));
        arrow.Click.Add(() => told.Add("arrow"));
        foreach (float place in (float[])[0, 100, 200])
            foreach (int pause in (int[])[24, 24, 60, 60])
            {
                stage.Tap(place, 0);
                stage.Step(pause);
            }
        Assert.Equal("switch True True, switch False False, switch True True, next, next, next, arrow, arrow, arrow, arrow", Take());
    }

    [Fact]
    public void ASliderTellsEveryRealChangeOnceAndFollowsTheFinger()
    {
        SceneObject track = stage.Box("track", 0, 0, 200, 20);
        Slider slider = track.Add<Slider>();
        slider.Handle = stage.Box("handle", 0, 0, 20, 20, track.Node).Node;
        slider.Changed.Add(value => told.Add($"{value:0.##}"));
        slider.Value = 0.5f;
        slider.Value = 0.5f;
        slider.Value = 7;
        slider.Value = 7;
        Assert.Equal("0.5, 1", Take());
        Assert.Equal(100, slider.Handle.LocalPosition.X, 3);
        slider.Max = 4;
        stage.Down(-100, 0);
        stage.Move(-50, 0);
        stage.Move(400, 300);
        stage.Up(400, 300);
        Assert.Equal("0, 1, 4", Take());
        slider.Interactable = false;
        stage.Tap(-100, 0);
        Assert.Equal("", Take());
    }

    [Fact]
    public void TextIsTypedAtTheCaretWithinTheLimitAndNotWhileItIsComposed()
    {
        InputField Field(string name, float y)
        {
            InputField made = stage.Box(name, 0, y, 300, 40).Add<InputField>();
            made.Label = stage.Box("text", 0, 0, 300, 40, made.Node).Add<Label>();
            made.Submitted.Add(text => told.Add($"{name}: {text}"));
            return made;
        }

        InputField field = Field("first", 100), next = Field("next", 0);
        field.CharacterLimit = 5;
        Input.Queue.Text("unheard");
        stage.Tap(0, 100);
        Assert.Equal("", field.Text);
        Assert.True(Focus.WantsText && field.HasFocus);

        Input.Queue.Composition("ni");
        stage.Step();
        Assert.Equal(("", "ni"), (field.Text, field.Label!.Text));
        Input.Queue.Composition("");
        Input.Queue.Text("你a");
        Input.Queue.KeyDown(Key.Left);
        Input.Queue.Text("b🙂");
        Input.Queue.Text("🙂");
        stage.Step();
        Assert.Equal("你b🙂a", field.Text);
        Input.Queue.KeyDown(Key.Backspace);
        Input.Queue.KeyDown(Key.Backspace, isRepeated: true);
        Input.Queue.KeyDown(Key.Enter);
        stage.Step();
        Assert.Equal("first: 你a", Take());

        Focus.Current = next;
        Assert.Equal("", Take());
        Input.Queue.KeyDown(Key.Minus);
        Input.Queue.Text("-");
        stage.Step();
        Assert.False(Input.WasPressed(Key.Minus));

        // Who only leaves the field sends nothing.
        stage.Tap(0, -300);
        Assert.Equal(("-", ""), (next.Text, Take()));
        Assert.False(Focus.Current);

        // What the owner takes out again leaves the caret where it was.
        field.Changed.Add(text => field.Text = text.Replace("7", ""));
        field.Press();
        Input.Queue.KeyDown(Key.Left);
        Input.Queue.Text("7");
        Input.Queue.Text("b");
        stage.Step();
        Assert.Equal("你ba", field.Text);

        field.Object.SetActive(false);
        field.Object.SetActive(true);
        Assert.False(field.HasFocus);
    }
}
