/*
 * Flies to the water mill, or to the wind power building if there is none, and lets the miller
 * speak there. With neither on the map the camera stays where it is, but the miller still speaks
 * after the same second.
 */
namespace Tutorials;

/// <summary>The miller shows his mill: that on the water, or what the town has instead.</summary>
public sealed class Watermill : Base
{
    private const float Zoom = 4.5f, FlightTime = 1;

    protected override IEnumerator<Wait> Run() => Perform(_ => ShowMill());

    private IEnumerator<Wait> ShowMill()
    {
        MapObject? mill = map.MapObjectsController.FindExistingObject("b_waterMill");
        if (mill == null)
            mill = map.MapObjectsController.FindExistingObject("b_windPower");
        if (mill != null)
            map.mapPanZoom.ZoomTo(Math.Clamp(Zoom, map.mapPanZoom.pinchMin, map.mapPanZoom.pinchMax), mill.Cell.Position + mill.Middle, FlightTime);
        yield return Wait.Seconds(FlightTime);
        yield return Wait.For(Speak(CitizenName.Miller, "tutorial_watermill_1"));
    }
}
