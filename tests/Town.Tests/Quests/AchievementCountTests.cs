using Game.Social;

namespace Quarrowfall.Town.Tests.Quests;

/// <summary>What players are known for by doing it often.</summary>
public sealed class AchievementCountTests : PlayedTown
{
    private const string EachDay = "levels_each_day";

    private static int Earned(string id) => Achievements.Instance.All.Single(known => known.Key == id).EarnedCount;

    /// <summary>Three levels make a day, and a day without them begins the row anew.</summary>
    [Fact]
    public void DaysInARowNeedTheirWholeCount()
    {
        (int DaysLater, int[] Wins, int Earned)[] play = [(0, [2, 2, 3], 1), (1, [3], 2), (1, [2], 2), (1, [3], 2), (1, [3], 2), (1, [1, 1, 1], 3), (2, [3], 3)];
        foreach ((int later, int[] wins, int earned) in play)
        {
            Host.World.Clock.Rest(later * 86400);
            foreach (int count in wins)
                Achievements.Increment(EachDay, count);
            Assert.Equal(earned, Earned(EachDay));
        }
    }

    /// <summary>Only what is played counts, each whole hour once.</summary>
    [Fact]
    public void PlayTimeCountsWholeHours()
    {
        Host.Run(61);
        Host.World.Clock.Rest(1.5 * 3600);
        Host.Run(61);
        Assert.Equal(1, Earned("play_2_days"));
        Host.World.Pause(true);
        Host.World.Clock.Rest(10 * 3600);
        Host.World.Pause(false);
        Host.Run(130);
        Assert.Equal(1, Earned("play_2_days"));
    }
}
