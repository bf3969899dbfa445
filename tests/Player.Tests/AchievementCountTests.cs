using Game;
using Game.Social;
using Quarrowfall.Engine.Assets;
using Quarrowfall.Engine.Scenes;

namespace Quarrowfall.Player.Tests;

/// <summary>What players are known for by doing it often.</summary>
public sealed class AchievementCountTests : IDisposable
{
    private const string EachDay = "levels_each_day", PlayTime = "play_2_days";

    private readonly MemoryAssets assets = new(new()
    {
        ["achievements.xml"] = $"""
            <object name="achievements">
              <Achievements />
              <Achievement id="{EachDay}" count="7" perDayCount="3" />
              <Achievement id="{PlayTime}" count="48" />
            </object>
            """,
    });

    private readonly GameRun run = new();

    public AchievementCountTests() => Resources.Load<SceneObject>("achievements")!.Clone();

    public void Dispose()
    {
        run.Dispose();
        assets.Dispose();
    }

    private static int Earned(string id) => Achievements.Instance.All.Single(known => known.Key == id).EarnedCount;

    /// <summary>Three levels make a day, and a day without them begins the row anew.</summary>
    [Fact]
    public void DaysInARowNeedTheirWholeCount()
    {
        (int DaysLater, int[] Wins, int Earned)[] play = [(0, [2, 2, 3], 1), (1, [3], 2), (1, [2], 2), (1, [3], 2), (1, [3], 2), (1, [1, 1, 1], 3), (2, [3], 3)];
        foreach ((int later, int[] wins, int earned) in play)
        {
            World.Current.Clock.Rest(later * 86400);
            foreach (int count in wins)
                Achievements.Increment(EachDay, count);
            Assert.Equal(earned, Earned(EachDay));
        }
    }

    /// <summary>Only what is played counts, each whole hour once.</summary>
    [Fact]
    public void PlayTimeCountsWholeHours()
    {
        run.Play(70);
        World.Current.Clock.Rest(1.5 * 3600);
        run.Play(70);
        Assert.Equal(1, Earned(PlayTime));
        World.Current.Pause(true);
        World.Current.Clock.Rest(10 * 3600);
        World.Current.Pause(false);
        run.Play(130);
        Assert.Equal(1, Earned(PlayTime));

        // The device's clock is set while the player is in a level.
        World.Current.Clock.MoveDeviceClock(TimeSpan.FromHours(10));
        GameClock.Current.FollowDevice();
        run.Play(70);
        Assert.Equal(1, Earned(PlayTime));
    }
}
