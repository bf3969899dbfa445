/*
 * Runs animator controllers written as short XML texts and checks states, triggers, events, tracks
 * and crossings. Make puts a Puppet and an Animator on one object, whose tracks then move the
 * Puppet's members and whose events call its methods. Time passes only by world.Step or Advance,
 * and a step of 0 enters the first state and takes waiting triggers without moving on. The
 * Puppet's Calls show what was called and in which order.
 */
using System.Numerics;
using System.Text;
using Quarrowfall.Engine.Animation;
using Quarrowfall.Engine.Logging;
using Quarrowfall.Engine.Maths;
using Quarrowfall.Engine.Scenes;
using Quarrowfall.Engine.Templates;

namespace Quarrowfall.Engine.Tests.Animation;

/// <summary>Has one member of each kind that clips can move, and writes down which of its methods were called.</summary>
public sealed class Puppet : Component
{
    public readonly List<string> Calls = [];
    /// <summary>
    /// Runs after the call is noted and still inside the event, so a test can change things at that
    /// very moment.
    /// </summary>
    public Action<string>? WhenCalled;

    public float Power;
    public Color Tint { get; set; } = Color.White;
    /// <summary>
    /// Three different numbers, so that a track for one axis shows whether the others are left
    /// alone.
    /// </summary>
    public Vector3 Place { get; set; } = new(1, 2, 3);
    public DayOfWeek Day { get; set; }

    /// <summary>
    /// Notes the scale at the moment of the call, which shows whether the tracks had moved the
    /// object before the event came: "start 0.5" is the first key of the scale in Door, "start 1"
    /// an untouched object.
    /// </summary>
    public void OnStart() => Note($"start {Node.LocalScale.X:0.##}");
    public void OnMiddle(int number) => Note($"middle {number}");
    public void OnEnd() => Note("end");
    public void OnClosed() => Note("closed");

    private void Note(string call)
    {
        Calls.Add(call);
        WhenCalled?.Invoke(call);
    }
}

public sealed class AnimatorTests
{
    /// <summary>
    /// A transition without a trigger is taken when its state's clip is over, and one without
    /// "from" can be taken from other states than one named one. An event without "at" comes at the
    /// clip's beginning, and one with end="true" when the state is left, even early.
    /// </summary>
    private const string Door = """
        <animatorController>
          <state name="Closed" />
          <state name="Opening">
            <clip length="1">
              <track of="scale" keys="0 0.5, 1 1" />
              <event call="OnStart" />
              <event at="0.5" call="OnMiddle(7)" />
              <event call="OnEnd" end="true" />
            </clip>
          </state>
          <state name="Open" />
          <state name="Closing"><clip length="0.5"><event at="0.5" call="OnClosed" /></clip></state>
          <transition trigger="open" to="Opening" />
          <transition from="Opening" to="Open" />
          <transition from="Open" trigger="close" to="Closing" />
          <transition trigger="slam" to="Closing" />
        </animatorController>
        """;

    private readonly World world = new();

    private static AnimatorController Read(string xml) => (AnimatorController)TemplateReader.ReadAsset("animations/test", Encoding.UTF8.GetBytes(xml))!;

    private static (Animator, Puppet) Make(string xml = Door)
    {
        SceneObject thing = new("thing");
        Puppet puppet = thing.Add<Puppet>();
        Animator animator = thing.Add<Animator>();
        animator.Use = Read(xml);
        return (animator, puppet);
    }

    [Fact]
    public void AFrameOfThreeSecondsCallsEveryEventInOrderAndGoesOnInTheStatesThatFollow()
    {
        (Animator animator, Puppet puppet) = Make();
        animator.SetTrigger("open");
        world.Step(0);
        Assert.Equal(["start 0.5"], puppet.Calls);

        // What code does in the last event stands, although the clip moves the same thing.
        puppet.WhenCalled = call => animator.Node.LocalScale = call == "end" ? new(3) : animator.Node.LocalScale;
        // The first step passes the middle and the end of the one-second clip and goes on into
        // Open. The second shows that no event comes twice and that the 3 set by the last event
        // isn't overwritten with the clip's final 1.
        world.Step(3);
        world.Step(3);

        Assert.Equal(["start 0.5", "middle 7", "end"], puppet.Calls);
        Assert.Equal("Open", animator.State);
        Assert.Equal(3, animator.Node.LocalScale.X);
    }

    [Fact]
    public void ALoopCallsItsEventsInEveryRoundOfALongFrame()
    {
        (_, Puppet puppet) = Make("""
            <animatorController>
              <state name="Idle"><clip length="1" loop="true"><event at="0.25" call="OnStart" /><event at="1" call="OnEnd" /></clip></state>
            </animatorController>
            """);
        world.Step(0);
        // Two and a half rounds: start at 0.25, end at 1, start at 1.25, end at 2, start at 2.25.
        // The event at 1 lies exactly on the clip's length and still comes in each round that is
        // completed.
        world.Step(2.5);
        Assert.Equal(["start 1", "end", "start 1", "end", "start 1"], puppet.Calls);
    }

    [Fact]
    public void OnlyAnEndEventComesWhenAStateIsCutShort()
    {
        (Animator animator, Puppet puppet) = Make();
        animator.SetTrigger("open");
        world.Step(0);
        world.Step(0.25);
        // At 0.25 s the middle event at 0.5 is still ahead, so it is left out, while the end event
        // is made up for. The 0.125 s that follow are too short to reach OnClosed.
        animator.SetTrigger("slam");
        world.Step(0.125);
        Assert.Equal("Closing", animator.State);
        Assert.Equal(["start 0.5", "end"], puppet.Calls);

        // Switching off calls nothing.
        animator.Object.SetActive(false);
        world.Step(1);
        Assert.Equal(2, puppet.Calls.Count);
    }

    [Fact]
    public void TriggersWaitUntilAWayOpensAndAreUsedUpWhereTheirStateRuns()
    {
        (Animator animator, _) = Make();
        animator.Object.SetActive(false);
        // Both triggers are set while the object is off. "open" is taken from Closed at once, but
        // "close" has a way only from Open, so it has to wait through Opening.
        animator.SetTrigger("close");
        animator.SetTrigger("open");
        world.Step(1);
        Assert.Equal("", animator.State);

        animator.Object.SetActive(true);
        animator.Advance(0);
        Assert.Equal("Opening", animator.State);

        // Opening already runs, so this trigger is used up there. Were it kept, it would lead from
        // Closing back to Opening, which the last step of 5 s would show.
        animator.SetTrigger("open");
        world.Step(0.25);
        // Opening ends 0.75 s into this step. Open then finds "close" still waiting and goes on to
        // Closing within the same step.
        world.Step(1);
        Assert.Equal("Closing", animator.State);
        world.Step(5);
        Assert.Equal("Closing", animator.State);
    }

    [Theory]
    [InlineData(false, "Closed")]
    [InlineData(true, "Opening")]
    public void SwitchingOnBeginsAnewUnlessTheStateIsKept(bool keep, string expected)
    {
        (Animator animator, Puppet puppet) = Make();
        animator.Keep = keep;
        animator.SetTrigger("open");
        world.Step(0);
        // At 0.75 s the start and middle events are over and the end is still to come. Switching
        // off and on must neither call the end nor repeat the start, whether the state is kept or
        // not.
        world.Step(0.75);
        animator.Object.SetActive(false);
        animator.Object.SetActive(true);
        world.Step(0);
        Assert.Equal(expected, animator.State);
        Assert.Equal(["start 0.5", "middle 7"], puppet.Calls);
    }

    [Fact]
    public void TracksMoveEveryKindOfMemberAndACrossingTakesOverSmoothly()
    {
        (Animator animator, Puppet puppet) = Make("""
            <animatorController>
              <state name="First"><clip length="1">
                <track of="Puppet.power" keys="0 0, 1 10" />
                <track of="Puppet.tint" keys="0 #ff0000, 1 #0000ff00" />
                <track of="Puppet.place.y" keys="0 0, 1 4" />
                <track of="Puppet.day" keys="0 monday, 0.5 friday" />
                <track of="arm/hand: at" keys="0 0 0, 1 20 -40" />
                <track of="arm/hand: turn" keys="0 0, 1 90" />
                <track of="arm: active" keys="0 true, 0.9 false" />
                <track of="leg: scale" keys="0 0, 1 1" optional="true" />
              </clip></state>
              <state name="Second"><clip><track of="Puppet.power" keys="0 100, 1 100" /></clip></state>
              <transition trigger="go" to="Second" cross="0.5" />
            </animatorController>
            """);
        // These are made after the animator got its controller but before the first step, so the
        // tracks' paths need to be found only when the state begins. There is no "leg", which its
        // track allows by being optional.
        SceneObject arm = new("arm", puppet.Node), hand = new("hand", arm.Node);
        hand.Node.LocalPosition = new(0, 0, 5);
        world.Step(0);
        // Half of the clip: numbers and colours, with their alpha, are mixed evenly, while the day
        // takes the key just reached. A track for "at" with two numbers leaves z at 5, and "turn"
        // moves only z.
        world.Step(0.5);
        Assert.Equal(5, puppet.Power);
        Assert.Equal(new Color(0.5f, 0, 0.5f, 0.5f), puppet.Tint);
        Assert.Equal(new Vector3(1, 2, 3), puppet.Place);
        Assert.Equal(DayOfWeek.Friday, puppet.Day);
        Assert.Equal(new Vector3(10, -20, 5), hand.Node.LocalPosition);
        Assert.Equal(new Vector3(0, 0, 45), hand.Node.LocalRotation);

        animator.SetTrigger("go");
        world.Step(0);
        Assert.Equal(5, puppet.Power);
        // The crossing starts from the value at which First was left: halfway from 5 to 100 is
        // 52.5. Had First run on to 7.5, it would be 53.75, and arm would be switched off at 0.9
        // s.
        world.Step(0.25);
        Assert.Equal(52.5f, puppet.Power);
        world.Step(0.25);
        Assert.Equal(100, puppet.Power);
        Assert.True(arm.IsActive);
    }

    [Fact]
    public void AWrongNameIsToldOnceAndTheRestPlaysOn()
    {
        List<string> faults = [];
        // Kept in a variable so that the same delegate is taken off again. Log is shared by all
        // tests, hence the finally.
        Action<string> note = faults.Add;
        Log.Faults += note;
        Log.IsOn = false;
        try
        {
            (Animator animator, Puppet puppet) = Make("""
                <animatorController><state name="A"><clip length="1">
                  <track of="Puppet.strength" keys="0 0, 1 1" />
                  <track of="Puppet.power" keys="0 0, 1 1" />
                </clip></state></animatorController>
                """);
            world.Step(0);
            // Begins the state a second time, which must not tell the same fault again.
            animator.Play();
            world.Step(1);
            Assert.Equal(1, puppet.Power);
            Assert.Contains("Puppet has no member \"strength\"", Assert.Single(faults));
        }
        finally
        {
            Log.Faults -= note;
            Log.IsOn = true;
        }
    }

    [Fact]
    public void AnimatorsAtWorkAllocateNothing()
    {
        for (int i = 0; i < 20; i++)
            Make("""
                <animatorController><state name="A"><clip length="1" loop="true">
                  <track of="Puppet.tint" keys="0 #ff0000, 1 #0000ff" /><track of="scale" keys="0 0, 1 1 easeOutBack" />
                </clip></state></animatorController>
                """);
        // Two whole rounds of the loop come first, so that what is made once, on first use, isn't
        // counted. The measured 100 steps are one more round.
        for (int i = 0; i < 200; i++)
            world.Step(0.01);
        Assert.Equal(0, Allocated.By(() =>
        {
            for (int i = 0; i < 100; i++)
                world.Step(0.01);
        }));
    }
}
