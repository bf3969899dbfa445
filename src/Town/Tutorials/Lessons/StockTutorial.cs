using Quarrowfall.Town.Land.Shop;

namespace Tutorials;

/// <summary>What stands in the way can be put into the stock, and comes back from there for nothing.</summary>
public sealed class StockTutorial : Suggestion
{
    private const float FlightTime = 1, WindowTime = 0.5f;

    protected override IEnumerator<Wait> Run()
    {
        yield return Wait.For(WaitForTime());

        // Most likely something that the player has bought himself.
        MapObject? example = map.MapObjectsController.Objects.LastOrDefault(known => known.storable && known.isDecoration && !known.IsFlat && known.LocationId <= map.LocationsManager.CurrentLocationId);
        if (example == null)
            yield break;
        yield return Wait.For(Suggest(() =>
        {
            map.mapPanZoom.ZoomTo(map.mapPanZoom.Pinch, example.Cell.Position, FlightTime);
            PointAt(example);
            Say("Tutorial/tutorial_step_150.10");
        }, () => example == null || IsChosen(static thing => thing.storable)));
        if (Selected == null)
            yield break;
        MapObject stored = Selected;
        yield return Wait.For(HintWhile(() => Selected == stored, () => Say("Tutorial/tutorial_step_150.20", PartOf(HudPart.ToStock), PictureOf(stored))));
        if (map.MapObjectsController.Objects.Contains(stored))
            yield break;
        yield return Wait.For(Suggest(() => Say("Tutorial/tutorial_step_150.30", PartOf(HudPart.Shop)), static () => IsShopOpen));
        if (!IsShopOpen)
            yield break;
        yield return Wait.Seconds(WindowTime);
        DecorationsWindow shop = DialogsManager.GetWindowReference<DecorationsWindow>(DecorationsWindow.WindowName)!;
        yield return Wait.For(HintWhile(() => IsShopOpen && !shop.GetTab(ShopTab.Stock).IsOn, () => Say("Tutorial/tutorial_step_150.40", shop.GetTab(ShopTab.Stock).Node)));
        Node? kept = IsShopOpen ? shop.FirstToBuy : null;
        yield return Wait.For(HintWhile(() => IsShopOpen && !IsPlacing && kept != null && kept.Object.IsActiveInScene, () => tutorial.arrow.Highlight(kept!)));
        yield return Wait.Until(static () => !IsShopOpen);
        yield return Wait.For(HintWhile(() => IsPlacing, () => ExplainPlacing(CitizenName.WarehouseKeeper)));

        void Say(string term, Node? toTap = null, Node? about = null) => Explain(CitizenName.WarehouseKeeper, term, toTap, about);
    }
}
