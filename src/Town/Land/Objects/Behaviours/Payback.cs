using StoreType = Game.DecorationsInStore.StoreType;

namespace Quarrowfall.Town.Land.Objects.Behaviours;

/// <summary>What the player has given for a work that takes its time. He gets it back, and no more, when he gives the work up.</summary>
/// <param name="Shelf">Where the thing came from when it was his already.</param>
public readonly record struct Payback(CurrencyType Type, int Cost, StoreType? Shelf = null)
{
    private const string TypeKey = "paidType", CostKey = "paid", ShelfKey = "paidFrom";

    public static Payback Of(Currency price) => new(price.Type, price.Cost);

    public void Return(string identifier)
    {
        Reward.Money(Type, Cost).Give();
        if (Shelf is { } shelf)
            State.Player.DecorationsInStore.AddInStore(shelf, identifier);
    }

    internal void Write(Table record)
    {
        record[CostKey] = Cost;
        record[TypeKey] = (int)Type;
        if (Shelf is { } shelf)
            record[ShelfKey] = (int)shelf;
    }

    /// <summary>Null in saves that don't tell.</summary>
    internal static Payback? Read(Table record) => !record.ContainsKey(CostKey) ? null
        : new((CurrencyType)record.Int(TypeKey), record.Int(CostKey), record.ContainsKey(ShelfKey) ? (StoreType)record.Int(ShelfKey) : null);
}
