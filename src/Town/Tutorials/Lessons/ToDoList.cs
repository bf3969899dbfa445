/*
 * Has the player restore one of the broken stone statues, starting from the one nearest to the
 * ruins. Run ends silently unless the ruins, at least two statues and the price of the first
 * upgrade are there. After that it alternates between suggesting a statue and pointing at the
 * button of the first form, until one of the statues has left the map, and closes with a few
 * words.
 */
using Quarrowfall.Town.Land.Prices;

namespace Tutorials;

/// <summary>The player makes something broken whole himself: the statue that somebody points at, or another one. Who lacks the dust or the statues isn't bothered.</summary>
public sealed class ToDoList : Suggestion
{
    public const string Ruins = "b_wonderTower_ruins";

    public const string Invitation = "Tutorial/tutorial_step_135.10";

    private const string Statue = "d_statue_stone_broken";
    private const int LeastStatues = 2;
    private const float Closeness = 2.8f, FlightTime = 2;

    protected override IEnumerator<Wait> Run()
    {
        MapObject? ruins = map.MapObjectsController.FindExistingObject(Ruins);
        // This list is taken once and kept, so that the loop can tell from the live objects when a
        // statue is gone.
        MapObject[] statues = [.. map.MapObjectsController.Objects.Where(thing => thing.identifier == Statue && thing.LocationId <= map.LocationsManager.CurrentLocationId)];
        if (ruins == null || statues.Length < LeastStatues)
            yield break;
        MapObject nearest = statues.MinBy(thing => Vector2.Distance(thing.Cell.Position, ruins.Cell.Position))!;
        // Only the nearest statue's price is checked, and having exactly that much is enough.
        if (State.Player.GameCurrency < GameMapObjectsConfig.Instance.GetCost(nearest.possibleUpgrades[0], 1, CostType.Build)!.Currency.Cost)
            yield break;
        // One missing statue ends the loop: with three at the start, it stops as soon as two are
        // left.
        while (statues.All(map.MapObjectsController.Objects.Contains))
        {
            yield return Wait.For(Suggest(Invitation, () =>
            {
                map.mapPanZoom.ZoomTo(Closeness, nearest.Cell.Position, FlightTime);
                PointAt(nearest);
                Explain(CitizenName.Councillor, Invitation);
            }, () => nearest == null || statues.Contains(Selected)));
            MapObject? chosen = Selected;
            // The suggestion can end without a choice, and then the lesson ends too. Any statue of
            // the list counts, not just the nearest.
            if (chosen == null || !statues.Contains(chosen))
                yield break;
            // Deselecting the statue ends this hint; if it is still broken on the map, the loop
            // goes back to the invitation.
            yield return Wait.For(HintWhile(() => chosen != null && Selected == chosen, () =>
                Explain(CitizenName.Councillor, "Tutorial/tutorial_step_135.20", GameScreen.Current.PlaceOf(HudPart.FirstForm), PictureOf(chosen))));
        }
        yield return Wait.Seconds(FlightTime);
        yield return Wait.For(SpeakUp(CitizenName.Councillor, "Tutorial/tutorial_step_135.04"));
    }
}
