using Quarrowfall.Town.Land.Prices;

namespace Quarrowfall.Town.Land.Shop;

/// <summary>A decoration that the player can place.</summary>
/// <param name="Cost">What it costs to build for whoever doesn't have it yet.</param>
/// <param name="Count">How many more of it; <see cref="CountLimit.Infinity"/> for as many as he likes.</param>
/// <param name="From">Where it comes from when it is his already.</param>
public sealed record DecorationDescription(MapObject MapObject, Cost Cost, int Count, DecorationsInStore.StoreType? From = null)
{
    public string Id => MapObject.identifier;

    /// <summary>The more of its kind the town has, the dearer it gets; what the player has taken off the map or won is his already.</summary>
    public Currency Price => From is not null ? new()
        : new() { Type = Cost.Currency.Type, Cost = Cost.GetCoinsCost(Map.Instance!.MapObjectsController.GetBuildingCount(Id)) };

    /// <summary>All that the shop sells on a page, in the order in which it shows them.</summary>
    public static IEnumerable<DecorationDescription> ForSale(ShopGroup page) =>
        from template in MapObjectsController.AvailableObjects
        where template.isDecoration && !template.isGroundObject && !template.isAppearing
        let cost = template.FirstLevel.Cost
        where cost.ShowInStore && PageOf(template, cost) == page
        orderby cost.SortNumber
        select new DecorationDescription(template, cost, CountLimit.LeftOf(template));

    private static ShopGroup PageOf(MapObject template, Cost cost)
    {
        if (cost.Currency.ShopType != ShopGroup.None)
            return cost.Currency.ShopType;
        Log.Error($"{template.identifier} is for sale, but on no page: ShopGroup == None");
        return ShopGroup.Bushes_Trees;
    }

    /// <summary>What lies on a shelf of the player.</summary>
    public static IEnumerable<DecorationDescription> Owned(DecorationsInStore.StoreType type) =>
        from kept in State.Player.DecorationsInStore.GetDecorations(type)
        let template = MapObjectsController.FindObject(kept.Key)
        where template != null
        select new DecorationDescription(template, template.FirstLevel.Cost, kept.Value, type);
}
