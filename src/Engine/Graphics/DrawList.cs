using System.Numerics;
using Quarrowfall.Engine.Maths;

namespace Quarrowfall.Engine.Graphics;

/// <summary>What one camera is going to draw, in order from the back to the front.</summary>
public sealed class DrawList
{
    private readonly Stack<Rect> clips = new();

    /// <summary>How many pixels of the target a world unit takes: texts choose the size of their letters by it.</summary>
    public float PixelsAUnit { get; private set; } = 100;

    /// <summary>The pixel, counted from the target's lower left corner, on which the world's origin lies.</summary>
    public Vector2 Origin { get; private set; }

    /// <summary>What is left of the world by the clips; none when nothing is cut.</summary>
    public Rect? Clip => clips.TryPeek(out Rect area) ? area : null;

    /// <summary>Adds a whole sprite, stretched into a rectangle of the plane that the matrix takes to the world.</summary>
    public void AddSprite(Sprite sprite, Rect area, in Matrix3x2 toWorld, Color color, Blend blend = Blend.Normal)
    {
    }

    /// <summary>
    /// Adds triangles, three indices each, that show parts of a sprite, or plain colour without one.
    /// Places are in the world.
    /// </summary>
    public void AddMesh(Sprite? sprite, ReadOnlySpan<Vertex> vertices, ReadOnlySpan<int> indices, Blend blend = Blend.Normal)
    {
    }

    /// <summary>Adds triangles that show parts of a texture which belongs to no sprite, as letters do.</summary>
    public void AddTexturedMesh(Texture texture, ReadOnlySpan<Vertex> vertices, ReadOnlySpan<int> indices, Blend blend = Blend.Normal)
    {
    }

    /// <summary>Cuts all that follows in this drawable to an upright rectangle of the world, inside those already set.</summary>
    public void PushClip(Rect area) => clips.Push(clips.TryPeek(out Rect outer) ? outer.Intersect(area) : area);

    public void PopClip() => clips.Pop();
}
