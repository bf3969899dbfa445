using Quarrowfall.Player.Payments;

namespace Quarrowfall.Town.Land.Prices;

/// <summary>Sells what the town has to offer. Who may not have it yet hears what he has to do first.</summary>
public static class Purchase
{
    /// <param name="cost">The conditions; none for what is the player's already.</param>
    /// <param name="receive">Hands over what was paid; it comes to the disk together with the payment.</param>
    public static void Pay(Cost? cost, Currency price, Action receive)
    {
        if (cost is { IsAffordable: false })
            Refuse(cost);
        else
            Payment.Pay(price, receive);
    }

    public static void Refuse(Cost cost)
    {
        Sound.Play("not_enought_resources");
        if (cost is { QuestsPassed: true, EnoughLevel: false })
            LevelRequiredMessage.Show(cost.RequiredUserLevel);
        else
            GameScreen.Current.Tell(PriceLock.ReasonOf(cost) ?? "", isAlone: true);
    }
}
