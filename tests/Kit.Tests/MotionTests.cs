/*
 * Runs counters, opacity groups, tween paths and a turning component in a world whose time moves
 * only when a test calls Step. Prefabs come from XML kept in memory, which Resources.Load finds by
 * file name and Clone brings to life. Each test gets its own instance of the class and so its own
 * world and assets, and Dispose releases the assets. The numbers of seconds are chosen to land
 * inside or just after a phase of the motion under test.
 */
using System.Numerics;
using Quarrowfall.Engine.Assets;
using Quarrowfall.Engine.Scenes;
using Quarrowfall.Engine.Ui;
using Quarrowfall.Kit.Counters;
using Quarrowfall.Kit.Motion;
using Quarrowfall.Kit.Tweens;

namespace Quarrowfall.Kit.Tests;

/// <summary>
/// The prefab counter.xml names this type as an element and fills m_label by its field name, so
/// renaming either one breaks loading.
/// </summary>
public sealed class TestCounter : Counter
{
    /// <summary>
    /// Tests change the number by writing this field. Nothing announces the change, so the counter
    /// has to notice it by asking GetValue again while the world steps.
    /// </summary>
    public int Amount = 1000;

    public string Text => m_label.Text;

    protected override int GetValue() => Amount;
}

public sealed class MotionTests : IDisposable
{
    private readonly MemoryAssets assets = new(new()
    {
        ["counter.xml"] = """<object size="100 40"><TestCounter m_label="#." /><label /></object>""",
        ["path.xml"] = """
            <object>
              <TweenPath playCount="2" tweenTag="show">
                <steps>
                  <item action="move" time="0" position="5 0 0" />
                  <item action="wait" time="1" delay="0.5" />
                  <item action="move" waitForEnd="false" time="0.5" position="9 0 0" ease="linear" />
                  <item action="scale" time="0.5" position="2 2 1" target="#flag" ease="linear" />
                  <item action="activate" target="#flag" />
                </steps>
              </TweenPath>
              <object name="flag" />
            </object>
            """,
        ["endless.xml"] = """<object><TweenPath playCount="0"><steps><item action="activate" active="true" /></steps></TweenPath></object>""",
    });

    private readonly World world = new();

    public void Dispose() => assets.Dispose();

    private void Step(double seconds)
    {
        // Twenty frames a second. Rounding matters, since a product such as 0.7 * 20 may lie a
        // hair below the whole number and a plain cast would then drop a frame.
        for (int frames = (int)Math.Round(seconds * 20); frames > 0; frames--)
            world.Step(0.05);
    }

    [Fact]
    public void ACounterSwellsRunsAndShrinks()
    {
        TestCounter counter = Resources.Load<SceneObject>("counter")!.Clone().Get<TestCounter>()!;
        int completions = 0;
        counter.CompleteAction = () => completions++;
        Assert.Equal("1000", counter.Text);
        counter.Amount = 1100;
        // After 0.4 s the old number still stands; only after 0.8 s is the text between both
        // numbers, with the label at one and a half times its size.
        Step(0.4);
        Assert.Equal("1000", counter.Text);
        Step(0.4);
        // NumberStyles.Number accepts group separators, which a number above 999 may carry.
        Assert.InRange(int.Parse(counter.Text, System.Globalization.NumberStyles.Number), 1001, 1099);
        Assert.Equal(1.5f, counter.Node.LocalScale.X);
        Step(2);
        Assert.Equal(("1100", 1, 1f), (counter.Text, completions, counter.Node.LocalScale.X));
    }

    /// <summary>It may be seen for the first time while something flies to it: it has no older number to show.</summary>
    [Fact]
    public void ACounterThatWasAwayWaitsForWhatIsOnItsWay()
    {
        SceneObject hidden = new("hidden");
        hidden.SetActive(false);
        // Cloned below an inactive parent, the counter isn't enabled until the parent is switched
        // on.
        TestCounter counter = Resources.Load<SceneObject>("counter")!.Clone(hidden.Node).Get<TestCounter>()!;
        counter.RunsFrom = 1;
        hidden.SetActive(true);
        Assert.Equal("1000", counter.Text);

        hidden.SetActive(false);
        counter.Amount = 1100;
        // Being hidden doesn't make it forget: it returns with the 1000 it showed last and only
        // then runs to 1100.
        hidden.SetActive(true);
        Assert.Equal("1000", counter.Text);
        Step(3);
        Assert.Equal("1100", counter.Text);
    }

    [Fact]
    public void WhatLeavesSoftlyCanTurnRoundAndEndsWhole()
    {
        OpacityGroup part = new SceneObject("part").Add<OpacityGroup>();
        for (int i = 0; i < 3; i++)
        {
            // Whoever decides it anew in each frame doesn't hold it up.
            part.ShowSoftly(false);
            Step(0.05);
        }
        // Three frames in, the fade has to be well under way. Had each repeated call begun it
        // anew, the opacity would still be near 1.
        Assert.InRange(part.Alpha, 0.1f, 0.9f);
        Assert.False(part.TakesTouches);

        float turningPoint = part.Alpha;
        part.ShowSoftly(true);
        // Turning round starts from the opacity reached, without a jump, while touches are
        // accepted again at once.
        Assert.Equal(turningPoint, part.Alpha);
        Assert.True(part.TakesTouches);
        Step(0.4);
        Assert.True(part.Object.IsActive);
        Assert.Equal(1, part.Alpha);

        // Others may switch it on at once the next time.
        part.ShowSoftly(false);
        Step(0.4);
        Assert.False(part.Object.IsActive);
        // Once the object is off, opacity and touches are reset, so that a plain SetActive(true)
        // shows it whole.
        Assert.Equal((1, true), (part.Alpha, part.TakesTouches));

        // It can't be seen yet, but has its place already.
        part.ShowSoftly(true);
        Assert.InRange(part.Alpha, 0.001f, 0.02f);
        Step(0.4);
        Assert.Equal(1, part.Alpha);
    }

    [Fact]
    public void WhatReturnsOnItsWayOutIsNotGone()
    {
        OpacityGroup part = new SceneObject("part").Add<OpacityGroup>();
        int gone = 0;
        part.Leave(0.2f, () => gone++);
        Step(0.1);
        // Return restores full opacity at once and drops the pending callback, so gone stays 0
        // even after the 0.2 s have passed. The later Leave, left undisturbed, calls it once.
        part.Return();
        Assert.Equal((1, true), (part.Alpha, part.TakesTouches));
        Step(0.4);
        Assert.Equal((1, 0), (part.Alpha, gone));
        part.Leave(0.2f, () => gone++);
        Step(0.4);
        Assert.Equal(1, gone);
    }

    [Fact]
    public void APathPlaysItsStepsAsOftenAsItSays()
    {
        SceneObject thing = Resources.Load<SceneObject>("path")!.Clone(), flag = thing.Find("flag")!;
        TweenPath path = thing.Get<TweenPath>()!;
        // The first step takes no time, so its position holds right after cloning, before any
        // frame.
        Assert.Equal(5, thing.Node.LocalPosition.X);
        // One round lasts 2 s: a wait of 0.5 + 1, then 0.5 for the move and the scaling, which run
        // side by side because the move has waitForEnd off. At 1.4 s the wait still goes on; at
        // 2.1 s the flag is scaled and switched off and the second round has begun; at 4.3 s both
        // rounds are over.
        Step(1.4);
        Assert.Equal((5, 1), (thing.Node.LocalPosition.X, flag.Node.LocalScale.X));
        Step(0.7);
        Assert.Equal((2, false, true), (flag.Node.LocalScale.X, flag.IsActive, path.IsPlaying));
        Step(2.2);
        Assert.Equal((9, false), (thing.Node.LocalPosition.X, path.IsPlaying));

        path.Play();
        // At 1.7 s the move from 5 to 9 is under way, so the place compared below is one in
        // between, and a path that ran on while switched off would be noticed.
        Step(1.7);
        thing.SetActive(false);
        Vector3 place = thing.Node.LocalPosition;
        Step(1);
        Assert.Equal(place, thing.Node.LocalPosition);
    }

    [Fact]
    public void APathWithoutAnyLengthDoesntStopTheFrame()
    {
        // With playCount 0 the path repeats until stopped, and its only step takes no time.
        // Playing rounds until some time is used up would never return, so each frame has to end
        // by itself.
        TweenPath path = Resources.Load<SceneObject>("endless")!.Clone().Get<TweenPath>()!;
        Step(1);
        Assert.True(path.IsPlaying);
        path.Stop();
    }

    /// <summary>A board or a window may stay open for as long.</summary>
    [Fact]
    public void RaysTurnOnAfterDays()
    {
        SceneObject rays = new("rays");
        // At this size neighbouring floats lie 1 apart, so adding a frame's 0.05 degrees to the
        // angle would be rounded away. The expected angle is 15,000,036 % 360 = 276, a turn of 36
        // degrees in 36 s.
        rays.Node.LocalRotation = new(0, 0, 15_000_000);
        rays.Add<RotationComp>();
        Step(36);
        Assert.Equal(15_000_036 % 360, rays.Node.LocalRotation.Z, 0.1f);
    }
}
