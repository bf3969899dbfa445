/*
 * Teaches the player to put a decoration into the stock and to fetch it again. Run suggests
 * selecting something storable and points at the stock button until the chosen thing has left the
 * map. LeadBack then goes through the shop, its stock tab and the first item there to placing it.
 * Suggest shows the steps that the player may ignore, HintWhile those that follow once he has gone
 * along. Whether the hint WayBack is known decides at the start if the first half is skipped.
 */
using Quarrowfall.Town.Land.Shop;

namespace Tutorials;

/// <summary>What stands in the way can be put into the stock, and comes back from there for nothing.</summary>
public sealed class StockTutorial : Suggestion
{
    public const string Invitation = "Tutorial/tutorial_step_150.10";

    private const string WayBack = "Tutorial/tutorial_step_150.30";

    private const float FlightTime = 1, WindowTime = 0.5f;

    private static IReadOnlyDictionary<string, int> Kept => State.Player.DecorationsInStore.GetDecorations(DecorationsInStore.StoreType.Stock);

    protected override IEnumerator<Wait> Run()
    {
        // Who has left after he put something away only has to hear where it lies.
        if (new Hint(WayBack).IsKnown)
        {
            if (Kept.Count > 0)
                yield return Wait.For(LeadBack());
            yield break;
        }

        // Most likely something that the player has bought himself.
        MapObject? example = map.MapObjectsController.Objects.LastOrDefault(known => known.storable && known.isDecoration && !known.IsFlat && known.LocationId <= map.LocationsManager.CurrentLocationId);
        if (example == null)
            yield break;
        MapObject? chosen = null;
        // Nothing is chosen at first, so the body runs at least once. Who deselects the thing
        // without storing it still has it on the map, and the invitation is tried again.
        while (chosen == null || map.MapObjectsController.Objects.Contains(chosen))
        {
            yield return Wait.For(Suggest(Invitation, () =>
            {
                map.mapPanZoom.ZoomTo(map.mapPanZoom.Pinch, example.Cell.Position, FlightTime);
                PointAt(example);
                Say(Invitation);
            }, () => example == null || Selected is var thing && thing != null && thing.storable));
            // Suggest also returns when the hint is no longer due, so the selection is checked
            // here. Anything storable will do, not just the example.
            chosen = Selected;
            if (chosen == null || !chosen.storable)
                yield break;
            yield return Wait.For(HintWhile(() => Selected == chosen, () => Say("Tutorial/tutorial_step_150.20", PartOf(HudPart.ToStock), PictureOf(chosen))));
        }
        // Having left the map isn't enough: the way back is shown only if the stock holds
        // something with the same identifier.
        if (Kept.ContainsKey(chosen.identifier))
            yield return Wait.For(LeadBack());
    }

    /// <summary>Who closes the shop before he has seen the stock is led there again.</summary>
    private IEnumerator<Wait> LeadBack()
    {
        bool isStockSeen = false;
        while (!isStockSeen)
        {
            yield return Wait.For(Suggest(WayBack, () => Say(WayBack, PartOf(HudPart.Shop)), static () => IsShopOpen));
            // The suggestion ended without the shop being opened, so the player isn't pressed
            // further.
            if (!IsShopOpen)
                yield break;
            yield return Wait.Seconds(WindowTime);
            DecorationsWindow shop = DialogsManager.GetWindowReference<DecorationsWindow>(DecorationsWindow.WindowName)!;
            yield return Wait.For(HintWhile(() => IsShopOpen && !shop.GetTab(ShopTab.Stock).IsOn, () =>
                Say("Tutorial/tutorial_step_150.40", shop.GetTab(ShopTab.Stock).Node), DecorationsWindow.WindowName));
            // The hint before ends either with the stock tab on or with the shop closed, so a shop
            // that is still open means that the stock is in view.
            isStockSeen = IsShopOpen;
            Node? kept = isStockSeen ? shop.FirstToBuy : null;
            // With an empty tab or an unseen stock there is no item, the condition fails at once
            // and no arrow comes.
            yield return Wait.For(HintWhile(() => IsShopOpen && !IsPlacing && kept != null && kept.Object.IsActiveInScene, () => tutorial.arrow.Highlight(kept!), DecorationsWindow.WindowName));
            yield return WhenShopIsLeft;
        }
        // Who left the shop without taking anything isn't placing, and this ends at once.
        yield return Wait.For(HintWhile(() => IsPlacing, () => ExplainPlacing(CitizenName.WarehouseKeeper)));
    }

    private void Say(string term, Node? toTap = null, Node? about = null) => Explain(CitizenName.WarehouseKeeper, term, toTap, about);
}
