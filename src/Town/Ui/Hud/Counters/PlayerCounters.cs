namespace Quarrowfall.Town.Ui.Hud.Counters;

// What the player owns, also while another town is visited.

public sealed class CoinsCounter : Counter
{
    protected override int GetValue() => State.Player.PremiumCurrency;
}

/// <summary>Magic dust.</summary>
public sealed class GameCurrencyCounter : Counter
{
    protected override int GetValue() => State.Player.GameCurrency;
}

public sealed class QuestStarsCounter : Counter
{
    /// <summary>On their way to whoever gave the quest. They stay in the player's state until the quest is finished.</summary>
    private int given;

    public void GiveOne() => given++;

    /// <summary>The quest is finished, and the player's state is without them too.</summary>
    public void ForgetGiven() => given = 0;

    protected override int GetValue() => Math.Max(State.Player.QuestStars - given, 0);
}

/// <summary>Lives.</summary>
public sealed class EnergyCounter : Counter
{
    protected override int GetValue() => State.Player.Energy.GetCurrentEnergy();
}
