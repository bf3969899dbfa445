/*
 * Plays a timeline of two clips, read from a template, with short frames and with one long one,
 * and expects the same calls and final values from both.
 */
using System.Text;
using Quarrowfall.Engine.Animation;
using Quarrowfall.Engine.Scenes;
using Quarrowfall.Engine.Templates;

namespace Quarrowfall.Engine.Tests.Animation;

public sealed class TimelineTests
{
    /// <summary>
    /// Eleven frames of 0.1 s reach 1.1 s and one frame 3 s, both past the end at 0.5 + 0.5 = 1 s.
    /// The item listed last begins first, so the calls must follow time, not the text.
    /// </summary>
    [Theory]
    [InlineData(0.1, 11)]
    [InlineData(3, 1)]
    public void EachClipBeginsAtItsMomentHoweverLongTheFrames(double frame, int frames)
    {
        World world = new();
        SceneObject made = TemplateReader.ReadObject("test", Encoding.UTF8.GetBytes("""
            <object>
              <Puppet />
              <timeline>
                <item at="0.5"><clip length="0.5"><track of="Puppet.power" keys="0 5, 0.5 6" /><event call="OnEnd" end="true" /></clip></item>
                <item><clip length="0.7"><event at="0.2" call="OnMiddle(1)" /></clip></item>
              </timeline>
            </object>
            """))!.Clone();
        Timeline timeline = made.Get<Timeline>()!;
        Puppet puppet = made.Get<Puppet>()!;

        // Time that passes before Play must not start anything.
        world.Step(1);
        Assert.Empty(puppet.Calls);
        timeline.Play();
        for (int i = 0; i < frames; i++)
            world.Step(frame);
        Assert.Equal(["middle 1", "end"], puppet.Calls);
        Assert.Equal((6f, false), (puppet.Power, timeline.IsPlaying));
    }
}
