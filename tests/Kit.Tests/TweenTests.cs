/*
 * Checks the timing, callbacks and takeover rules of tweens by stepping a world frame by frame. A
 * tween is described by chained calls and begins with Start; from then on each world step moves
 * it, until it completes, is stopped or is replaced by another on the same property. Telling
 * records the callbacks in the list told, so that tests can compare their order. Expected values
 * depend on the exact number of steps, because an ordinary tween spends its first step showing its
 * start.
 */
using System.Numerics;
using Quarrowfall.Engine.Animation;
using Quarrowfall.Engine.Scenes;
using Quarrowfall.Kit.Tweens;

namespace Quarrowfall.Kit.Tests;

public class TweenTests
{
    /// <summary>
    /// An eighth is exact in binary, so sums of frames carry no rounding error and the tests can
    /// compare floats for equality.
    /// </summary>
    private const float Frame = 0.125f;

    private readonly World world = new();
    private readonly SceneObject thing = new("thing");
    private readonly List<string> told = [];

    private void Step(int frames = 1)
    {
        for (int i = 0; i < frames; i++)
            world.Step(Frame);
    }

    /// <summary>
    /// Returns the tween with its own type, so that calls special to that type can still follow in
    /// the chain.
    /// </summary>
    private T Telling<T>(T tween) where T : Tween =>
        tween.OnStart(() => told.Add("start")).OnComplete(() => told.Add("complete")).OnFinal(() => told.Add("final"));

    [Fact]
    public void AMoveShowsItsStartFirstAndItsExactEndLast()
    {
        List<float> seen = [];
        Telling(Tween.Move(thing, 4 * Frame)).ToX(8).Ease(Easing.Linear).Start();
        Assert.Equal(["start"], told);
        for (int i = 0; i < 6; i++)
        {
            Step();
            seen.Add(thing.Node.LocalPosition.X);
        }
        // Four frames of length need five steps: the first shows 0, the fifth exactly 8, and the
        // sixth changes nothing.
        Assert.Equal([0, 2, 4, 6, 8, 8], seen);
        Assert.Equal(["start", "final", "complete"], told);
    }

    [Fact]
    public void WhatIsStoppedEarlyNeverCompletes()
    {
        Telling(Tween.Value(1)).Target(thing).Start();
        Telling(Tween.Delay(0)).Target(thing).Start();
        Tween.Stop(thing);
        Step(20);
        // A stop brings final but not complete, also for a delay of zero that hasn't been stepped
        // yet.
        Assert.Equal(["start", "start", "final", "final"], told);
    }

    [Fact]
    public void LegsThatFollowEachOtherLoseNoTime()
    {
        int ended = 0;
        void Next()
        {
            if (++ended < 12)
                Tween.Leg(thing, 1.5f * Frame).OnComplete(Next).Start();
        }
        // Twelve legs of 1.5 frames take 18 frames; after 17 there is time for 11.33. The half
        // frame left over at a leg's end must pass to the one started in its OnComplete. If it
        // were lost, each leg would take 2 frames and only 8 would be done by then.
        Tween.Leg(thing, 1.5f * Frame).OnComplete(Next).Start();
        Step(17);
        Assert.Equal(11, ended);
        Step();
        Assert.Equal(12, ended);
    }

    [Fact]
    public void ALegCanBeFinishedAtOnceAndEndsWithItsThing()
    {
        List<float> seen = [];
        TweenLeg leg = Telling(Tween.Leg(thing, 1)).OnUpdate(seen.Add).Start();
        Step();
        leg.Finish();
        // The first Finish reports 1 and completes; a second call has no effect.
        leg.Finish();
        Assert.Equal([Frame, 1], seen);
        Telling(Tween.Leg(thing, 1)).OnUpdate(seen.Add).Start();
        thing.DestroyNow();
        Step();
        // With its thing destroyed the second leg sends no more updates, yet it still completes,
        // so whoever waits for it isn't left hanging.
        Assert.Equal((2, 2), (seen.Count, told.Count(static what => what == "complete")));
    }

    [Fact]
    public void ADelayedTweenStartsFromWhereItsThingIsByThen()
    {
        Tween.Move(thing, 2 * Frame, delay: 2 * Frame).ToX(10).Start();
        // Moved after Start but during the delay: the tween has to read its starting point when
        // the delay ends. It shows 6 in the third step and is halfway to 10 in the fourth.
        thing.Node.LocalPosition = new(6, 0, 0);
        Step(3);
        Assert.Equal(6, thing.Node.LocalPosition.X);
        Step(1);
        Assert.Equal(8, thing.Node.LocalPosition.X);
    }

    [Fact]
    public void ADelayWaitsForItsOwnTimeAndTheStartDelay()
    {
        // Both delays add up to six frames. Even a delay of zero isn't called from within Start,
        // only in the next step.
        Tween.Delay(4 * Frame, () => told.Add("called")).Start(delay: 2 * Frame);
        Tween.Delay(0, () => told.Add("at once")).Start();
        Assert.Empty(told);
        Step(5);
        Assert.Equal(["at once"], told);
        Step();
        Assert.Equal(["at once", "called"], told);
    }

    [Fact]
    public void PingPongTurnsAtBothEndsUntilStopped()
    {
        Tween swing = Telling(Tween.Move(thing, 2 * Frame).ToX(10).Ease(Easing.Linear).PingPong()).Start();
        List<float> seen = [];
        for (int i = 0; i < 7; i++)
        {
            Step();
            seen.Add(thing.Node.LocalPosition.X);
        }
        // Each way begins by showing its own start, so the values at the turning points appear
        // twice. Complete is told at every turn, final only when the swing is stopped.
        Assert.Equal([0, 5, 10, 10, 5, 0, 0], seen);
        swing.Stop();
        Assert.Equal(["start", "complete", "complete", "final"], told);
    }

    [Fact]
    public void ANewMoveTakesOverOnlyWhatItMovesItself()
    {
        Tween x = Tween.Move(thing, 1).ToX(1).Start(), y = Tween.Move(thing, 1).ToY(1).Start(), scale = Tween.Scale(thing, 1).ToX(1).Start();
        // The target is the node here and the scene object above, yet both move the same thing.
        // This one sets all axes and so ends the moves on x and y, while the scaling goes on.
        // Moves on different axes, as below, don't disturb each other.
        Tween.Move(thing.Node, 1).To(5, 0, 0).FromZ(3).Start();
        Assert.Equal([false, false, true], [x.IsRunning, y.IsRunning, scale.IsRunning]);
        Tween onlyX = Tween.Move(thing, 1).ToX(1).Start();
        Tween.Move(thing, 1).ToY(1).Start();
        Assert.True(onlyX.IsRunning);
    }

    [Fact]
    public void StopsCompareTheVeryTarget()
    {
        Tween tween = Tween.Move(thing.Node, 1).ToX(1).Tags("a", "b").Start();
        Tween second = Tween.Value(1).Tags("b").Start();
        // Unlike a takeover, Stop doesn't treat a scene object and its node as the same target.
        Tween.Stop(thing);
        Assert.True(tween.IsRunning);
        Tween.StopTagged("b");
        // One matching tag of several is enough to stop the first tween. The second, which has the
        // tag but no target, goes on.
        Assert.Equal([false, true], [tween.IsRunning, second.IsRunning]);
    }

    [Fact]
    public void RealTimeGoesOnWhileTheGameStandsStill()
    {
        world.Clock.Scale = 0;
        float game = -1, real = -1;
        Tween.Value(1).OnUpdate(value => game = value).Start();
        Tween.Value(1).RealTime().OnUpdate(value => real = value).Start();
        world.Step(0.5);
        world.Step(0.5);
        // The first step shows the start. In the second, the real-time tween counts just 0.1 s of
        // the half second, and the other one stays at 0 because the clock's scale is 0.
        Assert.Equal((0, 0.1f), (game, real));
    }

    [Fact]
    public void ATurnTakesTheShorterWay()
    {
        thing.Node.LocalRotation = new(0, 0, 350);
        Tween.Rotate(thing, 2 * Frame).ToZ(10).Ease(Easing.Linear).Start();
        Step(2);
        // Halfway from 350 to 10 across the full circle is 0; the long way round would pass 180.
        Assert.Equal(0, thing.Node.LocalRotation.Z);
    }

    [Fact]
    public void OneThatStartsAnewWhileItRunsKeepsItsSpeed()
    {
        float value = 0;
        TweenValue tween = Tween.Value(8 * Frame).OnUpdate(now => value = now);
        tween.Start();
        tween.Stop();
        tween.Start();
        Step(3);
        // Three steps are the start and two eighths. If the stopped run were still listed beside
        // the new one, the value would advance twice in each frame.
        Assert.Equal(0.25f, value);
    }

    [Fact]
    public void ATweenOutlivesItsThingAndAFaultyCallback()
    {
        // The callback throws at its first update. That must not end the tween, nor may the later
        // loss of its thing keep final and complete from being told.
        Telling(Tween.Move(thing, Frame)).ToX(1).OnUpdate(_ => throw new InvalidOperationException("on purpose")).Start();
        Step();
        thing.DestroyNow();
        Step(2);
        Assert.Equal(["start", "final", "complete"], told);
    }

    [Fact]
    public void APunchInTheMiddleOfAnotherLeavesTheSizeAsItWas()
    {
        Tween.PunchScale(thing, new(0.5f, 0.5f, 0), 8 * Frame).Start();
        Step(3);
        Assert.NotEqual(Vector3.One, thing.Node.LocalScale);
        // The second punch begins while the scale is off its rest size. Taking the current scale
        // as the one to return to would leave the thing deformed for good.
        Tween.PunchScale(thing, new(0.5f, 0.5f, 0), 8 * Frame).Start();
        Step(12);
        Assert.Equal(Vector3.One, thing.Node.LocalScale);
    }

    [Fact]
    public void WhatSwellsWhileItGrowsIsFullGrownAtOnce()
    {
        thing.Node.LocalScale = Vector3.Zero;
        Tween.Scale(thing.Node, 8 * Frame).To(1, 1, 1).Start();
        Step(3);
        // The growth has reached only part of its way. The punch has to swing around the size it
        // was heading for, 1, and not around the one it finds.
        Tween.PunchScale(thing, new(0.5f, 0.5f, 0), 8 * Frame).Start();
        Step(2);
        Assert.True(thing.Node.LocalScale.X > 0.9f);
        Step(12);
        Assert.Equal(Vector3.One, thing.Node.LocalScale);
    }

    [Fact]
    public void ThousandTweensStepWithoutAllocating()
    {
        // Every tween has a thing of its own, as they would otherwise replace each other, and
        // lasts 800 frames, so none ends during the 200 stepped here.
        for (int i = 0; i < 1000; i++)
            Tween.Move(new SceneObject("thing"), 100).To(5, 5).Start();
        // Lets lists grow and code warm up before allocations are counted.
        Step(100);
        Assert.Equal(0, Allocated.By(() => Step(100)));
    }
}
