using Quarrowfall.Town.Land.Grid;

namespace Quarrowfall.Town.Land.View;

/// <summary>What the transitions and dialogues ask of the town's camera.</summary>
internal sealed class TownCamera(Map map) : ITownView
{
    /// <summary>How close the camera comes to whoever has the next quest, between its nearest and its widest view.</summary>
    private const float QuestZoom = 0.55f;

    private const float Delay = 0.1f, QuestTimeLess = 0.5f;

    /// <summary>A quick curtain opens on a town that still comes nearer.</summary>
    private const float ShortestFlight = 0.8f;

    private MapPanZoom View => map.mapPanZoom;

    public void ZoomOut(float seconds) => View.ZoomTo(View.pinchMax, Vector2.Zero, seconds, Delay);

    public void FlyToQuest(float seconds)
    {
        View.SetPinch(View.pinchMax);
        float zoom = View.pinchMin + (View.pinchMax - View.pinchMin) * QuestZoom;
        View.LongZoomTo(zoom, map.QuestPlace?.Invoke() ?? Vector2.Zero, Math.Max(seconds - QuestTimeLess, ShortestFlight), Delay);
    }

    public void ZoomToCell(int x, int y, float zoom, float seconds) => View.ZoomTo(zoom, new Cell(x, y).Position, seconds);
}
