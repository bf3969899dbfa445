namespace Quarrowfall.Engine.Graphics;

/// <summary>The window's drawing area in pixels.</summary>
public static class Screen
{
    public static Vector2 Size { get; internal set; } = new(1334, 750);
    public static float Width => Size.X;
    public static float Height => Size.Y;

    /// <summary>Pixels an interface unit: the reference size just fits into the window.</summary>
    public static float InterfaceScale => MathF.Min(Width / ReferenceSize.X, Height / ReferenceSize.Y);

    /// <summary>The interface is laid out for a screen of so many units; on other shapes one side has more.</summary>
    public static Vector2 ReferenceSize => new(1334, 750);

    /// <summary>How many frames the window draws in a second, whatever its display could do.</summary>
    public static int FrameRate { get; set; } = 60;
}
