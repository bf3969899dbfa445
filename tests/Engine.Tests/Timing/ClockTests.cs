using Quarrowfall.Engine.Timing;

namespace Quarrowfall.Engine.Tests.Timing;

public sealed class ClockTests
{
    /// <summary>The seconds since the start are too many for single precision then. The snow falls on all the same, and over the end of its round.</summary>
    [Fact]
    public void AfterDaysOfPlayWhatNeverStopsStillMovesAsMuchInEachFrame()
    {
        const float speed = 0.6f, round = 7;
        Clock clock = new(DateTime.UnixEpoch);
        for (int days = 0; days < 10; days++)
            for (int seconds = 0; seconds < 86400; seconds += 10)
                clock.Advance(10);
        float last = clock.Endless(speed, round);
        for (int frame = 0; frame < 2000; frame++)
        {
            clock.Advance(Clock.FixedStep);
            float now = clock.Endless(speed, round);
            Assert.Equal(speed * Clock.FixedStep, (now - last + round) % round, 0.0001f);
            last = now;
        }
    }
}
