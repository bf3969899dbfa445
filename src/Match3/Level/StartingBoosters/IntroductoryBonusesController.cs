namespace MatchGame;

/// <summary>The boosters that the player chose before the level, on their way from the start window to the board.</summary>
public sealed class IntroductoryBonusesController : Component
{
    private readonly bool[] chosen = new bool[3];

    /// <summary>The player still owes the chosen boosters: they are taken with the first turn.</summary>
    private bool isUnpaid;
    private Table bonusses = [];

    // Still to be placed on the board.
    public bool IsFirstBonusActive { get; private set; }
    public bool IsSecondBonusActive { get; private set; }
    public bool IsThirdBonusActive { get; private set; }

    /// <summary>The booster that helps most in this level.</summary>
    public Match3StartingBonusType MostEffectiveBonus { get; private set; }

    /// <summary>The player has accepted the offer to use that one at the next start.</summary>
    public bool ApplyMostEffectiveBonus { get; private set; }

    public void SetMostEffectiveBonus(Match3StartingBonusType bonus) => MostEffectiveBonus = bonus;

    public void SetUsingMostEffectiveBonus(bool use) => ApplyMostEffectiveBonus = use;

    /// <summary>Whether the player owns any of a kind.</summary>
    public static bool IsBonusLeft(Match3StartingBonusType type) => SaveDataAtapter.Player.GetStartingBoosters(type) > 0;

    /// <summary>The player's choice for the level that begins.</summary>
    public void SetBonuses(bool lightnings, bool star, bool explosionAndStar)
    {
        (chosen[0], chosen[1], chosen[2]) = (IsFirstBonusActive, IsSecondBonusActive, IsThirdBonusActive) = (lightnings, star, explosionAndStar);
        bonusses = new() { ["First"] = lightnings, ["Second"] = star, ["Third"] = explosionAndStar };
        isUnpaid = true;
    }

    /// <summary>They stand on the board.</summary>
    public void ClearingSelectedBonuses() => IsFirstBonusActive = IsSecondBonusActive = IsThirdBonusActive = false;

    /// <summary>
    /// Takes the chosen boosters from the player, once, when the level has really begun: who leaves before the first turn keeps them,
    /// and what was bought or won meanwhile isn't touched.
    /// </summary>
    public void SaveBonusSettings()
    {
        if (!isUnpaid)
            return;
        isUnpaid = false;
        ILevelPlayer player = SaveDataAtapter.Player;
        foreach (Match3StartingBonusType type in Enum.GetValues<Match3StartingBonusType>())
            if (chosen[(int)type])
            {
                player.SetStartingBoosters(type, Math.Max(player.GetStartingBoosters(type) - 1, 0));
                player.AddStartingBoosterUse(type);
            }
    }

    public Table GetActivateBonusesForAnalytic() => bonusses;
}
