/*
 * Picks one broken thing that the player can pay to restore, flies to it and guides him until it
 * is no longer among the map's objects. The loop in Run reads its state from Selected: with
 * nothing selected the thing itself is lit and pointed at, with the thing selected the arrow goes
 * to the button of the first form. Every wait in the loop also ends when the thing is gone, so
 * that the lesson can't hang on it.
 */
using Quarrowfall.Town.Land.Prices;

namespace Tutorials;

/// <summary>Something broken stands in the light, and the rest of the town in the shade, until the player has made it whole.</summary>
public sealed class Restoration : Base
{
    private const float Zoom = 2.8f, FlightTime = 0.7f, RestoringTime = 2;

    protected override IEnumerator<Wait> Run()
    {
        yield return Wait.Until(() => IsTownCalm);
        yield return Wait.For(SpeakUp(CitizenName.Councillor, "tutorial_restoration_1"));
        MapObject? broken = map.MapObjectsController.Objects.FirstOrDefault(CanBeRestored);
        if (broken == null)
            yield break;
        map.MapObjectsController.CancelMovingAndSelection();
        // CanBeRestored has made sure that there is a first upgrade, so index 0 exists.
        Sprite whole = MapObjectsController.FindObject(broken.possibleUpgrades[0])!.FirstLevel.Picture.Sprite!;
        // Never closer to the lower limit than allowed: with a pinchMin of 3.2 the zoom is 3.2,
        // with 2 it stays 2.8.
        map.mapPanZoom.ZoomTo(Math.Max(Zoom, map.mapPanZoom.pinchMin), broken.Cell.Position + broken.Middle, FlightTime);
        yield return Wait.Seconds(FlightTime);
        yield return Wait.For(SpeakUp(CitizenName.Councillor, "tutorial_restoration_2", whole));
        while (broken != null && map.MapObjectsController.Objects.Contains(broken))
        {
            // While something else is selected the hint waits instead of talking over it.
            yield return Wait.Until(() => broken == null || IsTownFree && (Selected == null || Selected == broken));
            if (broken == null)
                yield break;
            if (Selected == null)
            {
                tutorial.fade.Show(broken);
                PointAt(broken);
                Explain(CitizenName.Councillor, "tutorial_restoration_3");
                yield return Wait.Until(() => broken == null || Selected != null || !IsTownFree);
                tutorial.fade.Hide();
                HideHint();
                // Either something was selected or the town became busy; the start of the loop
                // finds out which.
                continue;
            }

            // The panel needs a moment to come.
            yield return Wait.Seconds(FlightTime);
            Node? button = GameScreen.Current.PlaceOf(HudPart.FirstForm);
            if (button == null)
                yield break;
            tutorial.arrow.Highlight(button);
            // Closing the panel without restoring ends this wait too, and the loop then points at
            // the thing again.
            yield return Wait.Until(() => broken == null || Selected != broken);
            tutorial.arrow.Hide();
        }
        yield return Wait.Seconds(RestoringTime);
    }

    /// <summary>
    /// The cost is that of level 1 of the first upgrade. A thing without such a cost is passed
    /// over, and having exactly the price is enough.
    /// </summary>
    private bool CanBeRestored(MapObject thing) =>
        thing.broken && thing.possibleUpgrades.Length > 0 && thing.LocationId <= map.LocationsManager.CurrentLocationId
        && GameMapObjectsConfig.Instance.GetCost(thing.possibleUpgrades[0], 1, CostType.Build) is { } cost && State.Player.GetMoney(cost.Currency.Type) >= cost.Currency.Cost;
}
