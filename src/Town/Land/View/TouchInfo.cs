namespace Quarrowfall.Town.Land.View;

/// <summary>A finger that moves the town.</summary>
internal sealed class TouchInfo(Touch touch)
{
    public Touch Touch => touch;

    /// <summary>Where the finger was last heard to drag to, in pixels.</summary>
    public Vector2 ScreenPoint { get; set; } = touch.Position;

    /// <summary>How far the second finger was, and how much was seen, when the two began to pinch.</summary>
    public float PairDistance { get; set; }
    public float StartScale { get; set; }
}
