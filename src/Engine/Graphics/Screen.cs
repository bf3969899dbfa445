using System.Numerics;

namespace Quarrowfall.Engine.Graphics;

/// <summary>The window's drawing area in pixels.</summary>
public static class Screen
{
    public static Vector2 Size { get; internal set; } = new(1334, 750);
    public static float Width => Size.X;
    public static float Height => Size.Y;
}
