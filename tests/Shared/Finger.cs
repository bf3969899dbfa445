using System.Numerics;
using Quarrowfall.Engine.Graphics;
using Quarrowfall.Engine.Hosting;
using Quarrowfall.Engine.Inputs;
using Quarrowfall.Engine.Scenes;
using Quarrowfall.Engine.Ui;

namespace Quarrowfall.Tests;

/// <summary>Presses a button as the player does, where he sees it. One that is covered, switched off or beside the screen doesn't feel it, and the test fails.</summary>
internal static class Finger
{
    public static void Press(HeadlessHost host, SceneObject button)
    {
        BringIntoList(host, button);
        Vector2 place = OnScreen.PlaceOf(button.Node).Center;
        Assert.True(place / Screen.Size is { X: > 0 and < 1, Y: > 0 and < 1 }, $"{button.Path} lies beside the screen, at {place}.");
        Input.Queue.TouchDown(0, place);
        host.Step();
        Assert.True(button.Get<Control>()!.IsPressed, $"{button.Path} doesn't feel a finger.");
        Input.Queue.TouchUp(0, place);
        host.Step();
    }

    /// <summary>It may lie further along, where the player has to scroll first.</summary>
    private static void BringIntoList(HeadlessHost host, SceneObject button)
    {
        ScrollView? list = button.GetInParents<ScrollView>();
        if (list == null || OnScreen.PlaceOf(list.Node).Contains(OnScreen.PlaceOf(button.Node).Center))
            return;
        Vector3 way = list.Node.ToLocal(button.Node.WorldPosition);
        list.Content!.UseRect().AnchoredPosition -= new Vector2(list.Horizontal ? way.X : 0, list.Vertical ? way.Y : 0);

        // Not beyond its ends.
        list.Position = Vector2.Clamp(list.Position, Vector2.Zero, Vector2.One);
        host.Step();
    }
}
