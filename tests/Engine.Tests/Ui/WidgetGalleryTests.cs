/*
 * Draws the "widgets" scene and checks the result by its pixels, and works its drop-down by
 * touches. Input goes into the shared Input.Queue, and scene.Host is then run or stepped so that
 * queued events are handled before anything is read or drawn. Draws samples single points of one
 * picture, while the button test compares whole bitmaps byte by byte.
 */
using System.Numerics;
using Quarrowfall.Engine.Graphics;
using Quarrowfall.Engine.Inputs;
using Quarrowfall.Engine.Maths;
using Quarrowfall.Engine.Scenes;
using Quarrowfall.Engine.Tests.Gallery;
using Quarrowfall.Engine.Text;
using Quarrowfall.Engine.Ui;

namespace Quarrowfall.Engine.Tests.Ui;

public sealed class WidgetGalleryTests
{
    [Theory]
    [InlineData(1334, 750)]
    [InlineData(2668, 1500)]
    [InlineData(1000, 1334)]
    public void Draws(int width, int height)
    {
        using GalleryScene scene = new("widgets", width, height);
        Node rows = scene.Find<ColumnGroup>("rows").Node;
        for (int i = 1; i <= 30; i++)
        {
            SceneObject row = scene.Root.FindDeep("row")!.Clone(rows);
            row.FindDeep("number")!.Get<Label>()!.Text = $"Row {i}";
            row.SetActive(true);
        }
        CutoutFade fade = scene.Find<CutoutFade>("fade");
        foreach (string name in new[] { "one", "two", "three" })
            fade.AddHole(scene.Root.FindDeep(name)!.Node);
        scene.Host.Run(0.1);

        scene.Find<ScrollView>("frame").Position = new(0, 0.93f);
        Focus.Current = scene.Find<InputField>("name");
        Input.Queue.Text("Mira");
        scene.Host.Step();
        Camera camera = scene.Find<Camera>("camera");
        Input.Queue.TouchDown(1, camera.ToScreen(scene.Root.FindDeep("held")!.Node.WorldPosition));
        scene.Host.Step();
        // Set once more after the touch frame, so that the picture shows the field focused
        // whatever the touch did to it.
        Focus.Current = scene.Find<InputField>("name");
        Texture picture = scene.DrawAsKept();

        // The paper shines through the holes only, and the list ends at its frame.
        Color At(string name, float x, float y)
        {
            // Points are given in the node's own units and pass through the camera, so the same
            // numbers fit all three window sizes.
            Vector2 pixel = camera.ToScreen(scene.Root.FindDeep(name)!.Node.ToWorld(new(x, y, 0)));
            return picture[(int)pixel.X, (int)pixel.Y];
        }
        Assert.True(At("one", 38, 0).R > 0.9f);
        Assert.True(At("four", 42, 0).R < 0.6f);
        Assert.Equal(At("lists", 0, 336), At("lists", 100, 336));
    }

    [Fact]
    public void CaptionsAreGreyOnlyWhileTheirButtonIs()
    {
        using GalleryScene scene = new("widgets");
        Button button = scene.Find<Button>("disabled");

        // Nothing else of it changes.
        (button.DisabledColor, button.Interactable) = (Color.White, false);
        byte[] grey = scene.Draw().Bitmap.Bytes;
        button.Interactable = true;
        byte[] blue = scene.Draw().Bitmap.Bytes;
        Assert.NotEqual(grey, blue);
        button.Interactable = false;
        Assert.Equal(grey, scene.Draw().Bitmap.Bytes);

        // A copy of a grey one gets its own colours back, too.
        SceneObject copy = button.Object.Clone(button.Node.Parent);
        // Hidden so that the copy alone is drawn in its place. A picture equal to grey shows that
        // the copy matches before it is enabled.
        button.Object.SetActive(false);
        Assert.Equal(grey, scene.Draw().Bitmap.Bytes);
        copy.Get<Button>()!.Interactable = true;
        Assert.Equal(blue, scene.Draw().Bitmap.Bytes);
    }

    [Fact]
    public void AnOptionIsChosenFromTheOpenedList()
    {
        using GalleryScene scene = new("widgets");
        DropDown level = scene.Find<DropDown>("level");
        List<string> told = [];
        // Selected is read inside the handler, so told shows both that Changed came once and that
        // the choice was already made by then.
        level.Changed.Add(_ => told.Add(level.Selected));
        void Tap(Node at)
        {
            // Down and up share one point, and the run after them handles both before Tap returns.
            Vector2 point = scene.Find<Camera>("camera").ToScreen(at.WorldPosition);
            Input.Queue.TouchDown(0, point);
            Input.Queue.TouchUp(0, point);
            scene.Host.Run(0.05);
        }

        Tap(level.Node);
        Assert.Equal(3, level.List!.Node.ChildCount);
        // Child counts from 0, so this is the second option, "Level 2".
        Tap(level.List.Node.Child(1));
        Assert.Equal(["Level 2"], told);
        Assert.False(level.List.IsActive);
        Tap(level.Node);
        Tap(scene.Root.FindDeep("lists")!.Node);
        Assert.False(level.List.IsActive);
    }
}
