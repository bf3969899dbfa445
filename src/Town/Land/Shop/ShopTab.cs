namespace Quarrowfall.Town.Land.Shop;

/// <summary>The pages of the decorations shop, in the order of their tabs.</summary>
public enum ShopTab
{
    Trees,
    Lanterns,
    Statues,

    /// <summary>What the player has taken off the map.</summary>
    Stock,

    /// <summary>What he has won and never placed.</summary>
    Event,
}
