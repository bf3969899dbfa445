using Quarrowfall.Player.Publishing;

namespace MatchGame;

/// <summary>Plays a level that runs by itself, without a town: full lives, some of everything, and nothing is kept.</summary>
public sealed class TrialPlayer : ILevelPlayer
{
    private readonly int[] startingBoosters = [3, 3, 3];

    public int Lives { get; set; } = 5;
    public bool HasUnlimitedLives => false;
    public bool KnowsFirstSteps => true;

    /// <summary>What is bought or watched would stay after the trial.</summary>
    public bool HasPublisher => false;

    public int Hammers { get; set; } = 3;
    public int Coins { get; set; } = 200;
    public int MagicDust { get; set; }
    public int QuestStars { get; set; }
    public Table? BoardResult { get; set; }
    public GamePushState? Reminders => null;

    public WinCounterEvent.Win? CountWin() => null;

    public void SaveTogether(Action change) => change();

    public int GetStartingBoosters(Match3StartingBonusType type) => startingBoosters[(int)type];

    public void SetStartingBoosters(Match3StartingBonusType type, int count) => startingBoosters[(int)type] = count;

    public int GetStartingBoosterUses(Match3StartingBonusType type) => 0;

    public bool StartLessonOf(Match3StartingBonusType type) => false;

    public void AddStartingBoosterUse(Match3StartingBonusType type)
    {
    }
}
