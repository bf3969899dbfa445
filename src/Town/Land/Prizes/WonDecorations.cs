namespace Quarrowfall.Town.Land.Prizes;

/// <summary>
/// Prizes of feasts are things that nobody can buy. Until there were such, players won things from the shop: those that they haven't placed yet become the prizes of today.
/// </summary>
internal static class WonDecorations
{
    private static readonly Dictionary<string, string> Successors = new() { ["d_lantern"] = "d_lantern_feast" };

    public static string Of(string won) => Successors.GetValueOrDefault(won, won);

    public static void Exchange(GameState player)
    {
        DecorationsInStore store = player.DecorationsInStore;
        foreach ((string won, int count) in store.GetDecorations(DecorationsInStore.StoreType.Gift))
            if (Of(won) != won)
                player.SaveTogether(() =>
                {
                    for (int i = 0; i < count; i++)
                        store.RemoveFromStore(DecorationsInStore.StoreType.Gift, won);
                    store.AddInStore(DecorationsInStore.StoreType.Gift, Of(won), count);
                });
    }
}
