/*
 * Waits for a calm town, picks the movable, non-flat decoration with the smallest footprint in the
 * locations up to the current one, flies there and points at it until the player has lifted it.
 */
namespace Tutorials;

/// <summary>How something finds a better place.</summary>
public sealed class DragObject : Base
{
    private const float Zoom = 3.8f, FlightTime = 0.7f;

    private MapObject? Moving => map.MapObjectsController.MovingObject;

    protected override IEnumerator<Wait> Run()
    {
        yield return Wait.Until(() => IsTownCalm);

        // Small things are the easiest to carry.
        MapObject? thing = map.MapObjectsController.Objects.Where(known => known.moveable && known.isDecoration && !known.IsFlat && known.LocationId <= map.LocationsManager.CurrentLocationId)
            .MinBy(static known => known.columns * known.rows);
        if (thing == null)
            yield break;
        yield return Wait.For(SpeakUp(CitizenName.Councillor, "Tutorial/tutorial_step_110.10"));
        // pinchMin is the lower bound: were it 4.2, the camera would go to 4.2 and not 3.8.
        map.mapPanZoom.ZoomTo(Math.Max(Zoom, map.mapPanZoom.pinchMin), thing.Cell.Position, FlightTime);
        yield return Wait.Seconds(FlightTime);
        yield return Wait.For(Lead(static () => true, () => thing == null || Moving == thing, () =>
        {
            PointAt(thing!);
            Explain(CitizenName.Councillor, "Tutorial/tutorial_step_110.20");
        }));
        // Lifting the thing ends only the hint; the lesson lasts until it is let go.
        yield return Wait.Until(() => thing == null || Moving != thing);
    }
}
