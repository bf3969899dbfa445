using Quarrowfall.Player.Publishing;

namespace MatchGame;

/// <summary>What a level takes from the player and what it gives: lives, boosters and the currencies that its windows show.</summary>
public interface ILevelPlayer
{
    int Lives { get; set; }

    /// <summary>While this is so, levels take no life.</summary>
    bool HasUnlimitedLives { get; }

    /// <summary>The player has been through the first lessons, and may be given finer advice.</summary>
    bool KnowsFirstSteps { get; }

    /// <summary>Coins for pocket money and presents for films are there for him, too.</summary>
    bool HasPublisher { get; }

    int Hammers { get; set; }
    int Coins { get; set; }
    int MagicDust { get; set; }
    int QuestStars { get; set; }

    /// <summary>What the visit to the board has brought so far, until the town has taken it in; saved with all else that the player has.</summary>
    Table? BoardResult { get; set; }

    /// <summary>What he wants to be reminded of; null for a player who can't be.</summary>
    GamePushState? Reminders { get; }

    /// <summary>Counts a won level on the days on which wins pay, and answers which it was there.</summary>
    WinCounterEvent.Win? CountWin();

    /// <summary>Whatever changes within is kept in one piece, or not at all, if the game ends in the middle.</summary>
    void SaveTogether(Action change);

    int GetStartingBoosters(Match3StartingBonusType type);
    void SetStartingBoosters(Match3StartingBonusType type, int count);

    int GetStartingBoosterUses(Match3StartingBonusType type);
    void AddStartingBoosterUse(Match3StartingBonusType type);

    /// <summary>Notes that the player is shown what a starting booster does; true the first time.</summary>
    bool StartLessonOf(Match3StartingBonusType type);
}
