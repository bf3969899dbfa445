using Quarrowfall.Engine.Maths;

namespace Quarrowfall.Engine.Graphics;

/// <summary>What one camera is going to draw, in order from the back to the front.</summary>
public sealed class DrawList
{
    private readonly Stack<Rect> clips = new();

    /// <summary>Adds triangles, three indices each, that show parts of a sprite, or plain colour without one.</summary>
    public void AddMesh(Sprite? sprite, ReadOnlySpan<Vertex> vertices, ReadOnlySpan<int> indices)
    {
    }

    /// <summary>Cuts all that follows to an upright rectangle of the world, inside those already set.</summary>
    public void PushClip(Rect area) => clips.Push(clips.TryPeek(out Rect outer) ? outer.Intersect(area) : area);

    public void PopClip() => clips.Pop();
}
