/*
 * Passes what a level asks for on to the state that State.Player gives at that moment, and keeps
 * no values of its own. SaveDataAtapter looks in the scene for such a player, or takes a
 * TrialPlayer for trials. Money is saved by the state itself, lives and hammers by the setters
 * here; quest stars and boosters wait for the next save.
 */
using MatchGame;
using Quarrowfall.Player.Publishing;

namespace Game;

/// <summary>Lets the levels use what the player's state holds.</summary>
public sealed class LevelPlayer : Component, ILevelPlayer
{
    private static GameState Player => State.Player;

    /// <summary>On the disk at once: closing the game doesn't bring a life back.</summary>
    public int Lives
    {
        get => Player.Energy.GetCurrentEnergy();
        set
        {
            // While lives are unlimited this ignores all counts but 0, which ends that time.
            Player.Energy.ChangeEnergy(value);
            Player.Save();
        }
    }

    /// <summary>On the disk at once: closing the game doesn't bring a hammer back.</summary>
    public int Hammers
    {
        get => Player.BombBonusCount;
        set
        {
            Player.BombBonusCount = value;
            Player.Save();
        }
    }

    public bool HasUnlimitedLives => Player.Energy.IsEnergyInfinity;
    public bool KnowsFirstSteps => Player.Get<int[]>(SaveKeys.Tutorials, []) is { Length: > 1 };
    public bool HasPublisher => Services.Publisher.IsThere;
    public int Coins { get => Player.PremiumCurrency; set => Player.PremiumCurrency = value; }
    public int MagicDust { get => Player.GameCurrency; set => Player.GameCurrency = value; }
    public int QuestStars { get => Player.QuestStars; set => Player.QuestStars = value; }

    /// <summary>
    /// Null is stored as an empty table, which reads back as null.
    /// </summary>
    public Table? BoardResult { get => Player.BoardResult; set => Player.BoardResult = value; }

    public GamePushState Reminders => Player.GamePush;

    public WinCounterEvent.Win? CountWin() => WinCounterEvent.Current?.WinCounterSuccess();

    public void SaveTogether(Action change) => Player.SaveTogether(change);

    /// <summary>
    /// The enum's number picks the save key, Star (1) the "second" one; reordering the enum would
    /// swap saved boosters.
    /// </summary>
    public int GetStartingBoosters(Match3StartingBonusType type) => Player.GetStartingBonusCount((int)type);

    public void SetStartingBoosters(Match3StartingBonusType type, int count) => Player.SetStartingBonusCount((int)type, count);

    public int GetStartingBoosterUses(Match3StartingBonusType type) => Player.GetUseBonus((int)type);

    public void AddStartingBoosterUse(Match3StartingBonusType type) =>
        Player.SetUseBonus((int)type, Player.GetUseBonus((int)type) + 1);

    public bool StartLessonOf(Match3StartingBonusType type)
    {
        int shown = Player.GetStartingBonusTutorialShownCount((int)type);
        // A count of 0 becomes 1 and answers true; 3 stays 3 and answers false.
        Player.SetStartingBonusTutorialShownCount((int)type, Math.Max(shown, 1));
        return shown == 0;
    }
}
