/*
 * Supplies numbers to the counters: each class overrides only GetValue, which reads the player's
 * state afresh at every call, and leaves the rest to its base class.
 */
namespace Quarrowfall.Town.Ui.Hud.Counters;

// What the player owns, also while another town is visited.

public sealed class CoinsCounter : TownCounter
{
    protected override int GetValue() => State.Player.PremiumCurrency;
}

/// <summary>Magic dust.</summary>
public sealed class GameCurrencyCounter : TownCounter
{
    protected override int GetValue() => State.Player.GameCurrency;
}

public sealed class QuestStarsCounter : Counter
{
    /// <summary>
    /// Stars already given are taken off; 5 owned and 7 given shows 0, not -2.
    /// </summary>
    protected override int GetValue() => Math.Max(State.Player.QuestStars - GameQuestsSingleton.Instance.QuestsManager.QuestRewardsManager.GivenStars, 0);
}

/// <summary>Lives.</summary>
public sealed class EnergyCounter : TownCounter
{
    protected override int GetValue() => State.Player.Energy.GetCurrentEnergy();
}
