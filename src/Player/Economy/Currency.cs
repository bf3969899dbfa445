namespace Game;

/// <summary>An amount of one currency.</summary>
public sealed class Currency
{
    public CurrencyType Type { get; init; }
    public ShopGroup ShopType { get; init; }
    public SafeInt Cost { get; init; }

    internal static Currency Read(Table table) => new()
    {
        Type = table.Choice<CurrencyType>("type"),
        ShopType = table.Choice<ShopGroup>("Shoptype"),
        Cost = global::Game.Cost.Protected(table, "cost"),
    };
}
