using SkiaSharp;

namespace Quarrowfall.Engine.Graphics.Rendering;

/// <summary>Triangles as Skia takes them; several canvases may draw them at once.</summary>
internal readonly record struct SkiaTriangles(SKVertices Mesh, SKPaint Paint, SKRectI Clip) : IDisposable
{
    public void Draw(SKCanvas canvas)
    {
        canvas.Save();
        canvas.ClipRect(Clip);
        canvas.DrawVertices(Mesh, SKBlendMode.Modulate, Paint);
        canvas.Restore();
    }

    public void Dispose()
    {
        Mesh.Dispose();
        Paint.Dispose();
    }
}
