using System.Numerics;
using Quarrowfall.Engine.Graphics;
using Quarrowfall.Engine.Inputs;
using Quarrowfall.Engine.Scenes;
using Quarrowfall.Engine.Ui;

namespace Quarrowfall.Engine.Tests.Ui;

/// <summary>A world with an empty canvas of the reference size, and fingers to touch it. Places are canvas units from its middle.</summary>
internal sealed class Stage
{
    public Stage()
    {
        SceneObject root = new("canvas");
        root.Add<Canvas>().Camera = new SceneObject("camera").Add<Camera>();
        Canvas = root.Node;
        Step();
    }

    public World World { get; } = new();
    public Node Canvas { get; }

    public void Step(int frames = 1)
    {
        for (; frames > 0; frames--)
            World.Step(1 / 60.0);
    }

    /// <summary>An image of a given size, which catches touches.</summary>
    public SceneObject Box(string name, float x, float y, float width, float height, Node? parent = null)
    {
        SceneObject made = new(name, parent ?? Canvas);
        UiRect rect = made.Node.UseRect();
        rect.SizeDelta = new(width, height);
        rect.AnchoredPosition = new(x, y);
        made.Add<Image>();
        return made;
    }

    public void Down(float x, float y, int touch = 0)
    {
        Input.Queue.TouchDown(touch, Pixel(x, y));
        Step();
    }

    public void Move(float x, float y, int touch = 0)
    {
        Input.Queue.TouchMove(touch, Pixel(x, y));
        Step();
    }

    public void Up(float x, float y, int touch = 0)
    {
        Input.Queue.TouchUp(touch, Pixel(x, y));
        Step();
    }

    public void Tap(float x, float y)
    {
        Down(x, y);
        Up(x, y);
    }

    private static Vector2 Pixel(float x, float y) => Screen.Size / 2 + new Vector2(x, y) * Screen.InterfaceScale;
}
