/*
 * Plays the town with simulated touches, wheel notches, keys and scripted flights, and checks
 * where the camera ends up. A test brings the view to a known place, queues input, lets the host
 * run so that it takes effect, and then reads View.Position and View.Pinch. Flights started by
 * ZoomTo report their end through a callback, which shows when a new flight or the player's
 * fingers have cut one short.
 */
using System.Numerics;
using Citizens;
using Quarrowfall.Engine.Graphics;
using Quarrowfall.Engine.Inputs;
using Quests;

namespace Quarrowfall.Town.Tests.Land;

/// <summary>
/// Pinch grows as the view moves away, so pinchMin is the nearest view the player can keep and
/// pinchMax the farthest. A drag to the right lowers Position.X.
/// </summary>
public sealed class TownCameraTests : PlayedTown
{
    [Fact]
    public void TheViewSpringsBackIntoTheTown()
    {
        // Twelve drags of 700 are meant to pull the view past the town's edge, so that there is
        // something to spring back from.
        for (int i = 0; i < 12; i++)
            Drag(new(300, 400), new(700, 0));
        float beyond = View.Position.X;
        Host.Run(3);
        float edge = View.Position.X;
        Assert.True(beyond < edge, $"{beyond} {edge}");

        // The way back begins at once, however far the fingers went.
        Drag(new(900, 400), new(-200, 0));
        Host.Run(0.3);
        Assert.True(View.Position.X > edge + 0.5f);
    }

    [Fact]
    public void TwoFingersZoomAndOneGoesOnDragging()
    {
        // Far from the edges, which move the view too.
        View.ZoomTo(View.pinchMin, Vector2.Zero, 0.1f);
        Host.Run(1);
        float before = View.Pinch;
        Vector2 left = new(500, 375), right = new(834, 375);
        // The fingers land in separate moments, so the first is already a drag when the second
        // turns it into a pinch.
        Input.Queue.TouchDown(1, left);
        Host.Run(0.05);
        Input.Queue.TouchDown(2, right);
        Host.Run(0.05);
        // Each finger goes 7 inwards per step, 140 in all, so the gap shrinks from 334 to 54 and
        // the view moves away.
        for (int i = 1; i <= 20; i++)
        {
            Input.Queue.TouchMove(1, left + new Vector2(7 * i, 0));
            Input.Queue.TouchMove(2, right - new Vector2(7 * i, 0));
            Host.Run(0.02);
        }
        Host.Run(0.5);
        // While both fingers hold, the view may stay beyond the limit; it springs back after one
        // is lifted.
        Assert.True(View.Pinch > View.pinchMax, $"{before} {View.Pinch}");

        Vector2 place = View.Position;
        Input.Queue.TouchUp(1, left + new Vector2(140, 0));
        Host.Run(2);
        Assert.Equal(View.pinchMax, View.Pinch, 0.05f);
        // The remaining finger is 27 from the middle of the two. The view must not jump when the
        // drag passes from that middle to the finger.
        Assert.True(Vector2.Distance(place, View.Position) < 0.3f, $"{place} {View.Position}");
        Input.Queue.TouchUp(2, right - new Vector2(140, 0));
        Host.Run(0.1);
    }

    [Fact]
    public void ANewFlightEndsTheOneBefore()
    {
        List<string> told = [];
        View.ZoomTo(2.5f, new(3, 1), 1, 0, () => told.Add("first"));
        Host.Run(0.3);
        View.ZoomTo(3, new(-3, -1), 0.5f, 0, () => told.Add("second"));
        // Checked before the host runs again: the second ZoomTo itself must call the first
        // callback, or whoever waits for that flight would hang.
        Assert.Equal(["first"], told);
        Host.Run(2);
        Assert.Equal(["first", "second"], told);
        Assert.True(Vector2.Distance(new(-3, -1), View.Position) < 0.05f && MathF.Abs(View.Pinch - 3) < 0.05f, $"{View.Position} {View.Pinch}");
    }

    /// <summary>Who waits for the flight goes on, and nothing leads the player back to where it went. What was to be seen from nearer than he may go springs back.</summary>
    [Theory]
    [InlineData(1, 5, 3.5f)]
    [InlineData(2, 5, 3.5f)]
    [InlineData(1, 1.5f, 2.2f)]
    public void WhoeverDragsTheTownDuringAFlightStaysWhereHeIs(int fingers, float from, float to)
    {
        View.CloseUp(from * 2, Vector2.Zero, 0.1f);
        Host.Run(1);
        bool isOver = false;
        View.ZoomTo(to, new(8, 4), 1, 0, () => isOver = true);
        Host.Run(0.5);
        (Vector2 place, float zoom) = (View.Position, View.Pinch);
        for (int finger = 1; finger <= fingers; finger++)
            Input.Queue.TouchDown(finger, new(600 + 100 * finger, 400));
        for (int step = 1; step <= 10; step++)
        {
            // The step comes before the moves, so the touches are known before they travel; the
            // last moves need the extra step after the loop.
            Host.Step();
            for (int finger = 1; finger <= fingers; finger++)
                Input.Queue.TouchMove(finger, new(600 + 100 * finger + 20 * step, 400));
        }
        Host.Step();
        // Read before the fingers lift, since the drag has to end the flight, not the release.
        bool isTakenOver = isOver;
        for (int finger = 1; finger <= fingers; finger++)
            Input.Queue.TouchUp(finger, new(800 + 100 * finger, 400));
        Host.Run(2);
        Assert.True(View.Position.X < place.X && MathF.Abs(View.Position.Y - place.Y) < 0.3f, $"{place} {View.Position}");
        // Two fingers stay 100 apart and so don't zoom. A zoom below pinchMin, caught in
        // mid-flight, is expected to settle at pinchMin.
        Assert.Equal(Math.Max(zoom, View.pinchMin), View.Pinch, 0.1f);
        Assert.True(isTakenOver);
    }

    /// <summary>However long he turns it at the end, the first notch back shows.</summary>
    [Fact]
    public void TheWheelLeadsNearerAndAwayAndBackAtOnce()
    {
        Input.Queue.TouchMove(0, Screen.Size / 2);
        Assert.Equal(View.pinchMin, ViewAfter(20, 1), 0.05f);
        // Turning past the limit must not pile up: one notch back has to change Pinch by at least
        // 0.2.
        Assert.InRange(ViewAfter(1, -1), View.pinchMin + 0.2f, View.pinchMax);
        Assert.Equal(View.pinchMax, ViewAfter(20, -1), 0.05f);
        Assert.InRange(ViewAfter(1, 1), View.pinchMin, View.pinchMax - 0.2f);

        // A swipe to the side is never quite straight.
        float before = View.Pinch;
        Input.Queue.Wheel(0.5f, sideways: 2);
        Host.Run(0.5);
        Assert.Equal(before, View.Pinch, 0.1f);

        float ViewAfter(int notches, float direction)
        {
            for (int notch = 0; notch < notches; notch++)
            {
                Input.Queue.Wheel(direction);
                Host.Run(0.05);
            }
            Host.Run(0.5);
            return View.Pinch;
        }
    }

    [Fact]
    public void AKeyZoomsAlsoWhileAFingerDragsTheTown()
    {
        View.ZoomTo(4, Vector2.Zero, 0.1f);
        Host.Run(1);
        Input.Queue.TouchDown(1, new(600, 400));
        Input.Queue.KeyDown(Key.Plus);
        for (int step = 1; step <= 20; step++)
        {
            Input.Queue.TouchMove(1, new(600 + 10 * step, 400));
            Host.Step();
        }
        // The key stays down for all 20 steps, which bring Pinch from 4 to about 3.6 although the
        // finger is dragging.
        Assert.Equal(3.6f, View.Pinch, 0.05f);
    }

    /// <summary>The camera would go with whoever gives the quest, and the player wants to see something else.</summary>
    [Fact]
    public void NobodyIsFollowedWhenThePlayerHasDraggedTheTownOnTheWayToHim()
    {
        PuzzleQuest quest = GameQuestsSingleton.Instance.QuestsManager.Config.Quests.First(static quest => quest.IsCameraFollowingCharacter);
        View.ZoomTo(4, Vector2.Zero, 0.1f);
        Host.Run(1);
        Place.Run(new CitizensMeetingsDialogsController(Place).FollowGiver(quest));
        Host.Run(0.5);
        Drag(new(900, 400), new(-300, 0));
        // Lets the drag come to rest first, so that movement in the next three seconds can only
        // come from following.
        Host.Run(0.5);
        Vector2 place = View.Position;
        Host.Run(3);
        Assert.True(Vector2.Distance(place, View.Position) < 0.2f, $"{place} {View.Position}");
    }
}
