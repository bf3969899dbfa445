using System.Runtime.InteropServices;
using Quarrowfall.Engine.Graphics.Pictures;
using Quarrowfall.Engine.Graphics.Rendering;
using SkiaSharp;

namespace Quarrowfall.Engine.Graphics;

/// <summary>What one camera is going to draw, in order from the back to the front.</summary>
public sealed class DrawList
{
    /// <summary>Corners of one batch at most: renderers may count them with 16 bits.</summary>
    private const int LargestBatch = 60_000;

    private readonly Stack<Rect> clips = new();
    private readonly List<Batch> batches = [];
    private Renderer renderer = null!;
    private CardVertex[] vertices = new CardVertex[4096];
    private int[] indices = new int[6144];
    private int vertexCount, indexCount;

    private Matrix3x2 toScreen;
    private SKRectI cameraArea, clipArea;

    /// <summary>Triangles that the renderer can take in one go.</summary>
    private struct Batch
    {
        public CardTexture? Texture;
        public SKRectI Clip;
        public Blend Blend;
        public int FirstVertex, FirstIndex;
    }

    /// <summary>How many pixels of the target a world unit takes: texts choose the size of their letters by it.</summary>
    public float PixelsAUnit { get; private set; }

    /// <summary>The part of the world that is being drawn.</summary>
    public Rect View { get; private set; }

    /// <summary>The pixel, counted from the target's lower left corner, on which the world's origin lies.</summary>
    public Vector2 Origin { get; private set; }

    /// <summary>What is left of the world by the clips; none when nothing is cut.</summary>
    public Rect? Clip => clips.TryPeek(out Rect area) ? area : null;

    /// <summary>Adds a whole sprite, stretched into a rectangle of the plane that the matrix takes to the world.</summary>
    public void AddSprite(Sprite sprite, Rect area, in Matrix3x2 toWorld, Color color, Blend blend = Blend.Normal) =>
        AddSprite(sprite, area, new(0, 0, 1, 1), toWorld, color, blend);

    /// <summary>Adds a whole sprite in its own size, or scaled and turned (by radians), with its pivot on a place of the world.</summary>
    public void AddSprite(Sprite sprite, Vector2 place, Vector2 scale, Color color, float turn = 0, Blend blend = Blend.Normal) =>
        AddSprite(sprite, sprite.Bounds, Matrix3x2.CreateScale(scale) * Matrix3x2.CreateRotation(turn) * Matrix3x2.CreateTranslation(place), color, blend);

    /// <summary>Adds a part of a sprite, given in fractions from its lower left corner.</summary>
    public void AddSprite(Sprite sprite, Rect area, Rect part, in Matrix3x2 toWorld, Color color, Blend blend = Blend.Normal)
    {
        if (clipArea.IsEmpty || color.A <= 0)
            return;
        Matrix3x2 matrix = toWorld * toScreen;
        float wide = new Vector2(matrix.M11, matrix.M12).Length() * area.Width / (sprite.Size.X * part.Width);
        float high = new Vector2(matrix.M21, matrix.M22).Length() * area.Height / (sprite.Size.Y * part.Height);
        if (!TryFind(sprite, Math.Max(wide, high), out Source source))
            return;

        Span<CardVertex> corners = Add(source.Texture, blend, 4, 6, out Span<int> triangles, out int first);
        Vector4 premultiplied = new(color.R * color.A, color.G * color.A, color.B * color.A, color.A);
        Vector2 low = source.At(part.Min), top = source.At(part.Max);
        corners[0] = new() { Position = Vector2.Transform(area.Min, matrix), Texture = low, Color = premultiplied };
        corners[1] = new() { Position = Vector2.Transform(new(area.Right, area.Y), matrix), Texture = new(top.X, low.Y), Color = premultiplied };
        corners[2] = new() { Position = Vector2.Transform(new(area.X, area.Top), matrix), Texture = new(low.X, top.Y), Color = premultiplied };
        corners[3] = new() { Position = Vector2.Transform(area.Max, matrix), Texture = top, Color = premultiplied };
        triangles[0] = first;
        triangles[1] = triangles[4] = first + 1;
        triangles[2] = triangles[3] = first + 2;
        triangles[5] = first + 3;
    }

    /// <summary>
    /// Adds triangles, three indices each, that show parts of a sprite, or plain colour without one.
    /// Places are in the world.
    /// </summary>
    public void AddMesh(Sprite? sprite, ReadOnlySpan<Vertex> mesh, ReadOnlySpan<int> triangles, Blend blend = Blend.Normal)
    {
        if (clipArea.IsEmpty || mesh.IsEmpty)
            return;
        if (sprite is null)
            Add(default, mesh, triangles, blend);
        else if (TryFind(sprite, PixelsAUnitOf(sprite, mesh, triangles), out Source source))
            Add(source, mesh, triangles, blend);
    }

    /// <summary>Adds triangles that show parts of a texture which belongs to no sprite, as letters do.</summary>
    public void AddTexturedMesh(Texture texture, ReadOnlySpan<Vertex> mesh, ReadOnlySpan<int> triangles, Blend blend = Blend.Normal)
    {
        if (!clipArea.IsEmpty && !mesh.IsEmpty)
            Add(Source.Whole(renderer.Prepare(texture)), mesh, triangles, blend);
    }

    /// <summary>Adds an upright rectangle of the world in plain colour.</summary>
    public void Fill(Rect area, Color color, Blend blend = Blend.Normal)
    {
        if (color.A <= 0)
            return;
        ReadOnlySpan<Vertex> corners =
        [
            new(area.Min, default, color), new(new(area.Right, area.Y), default, color),
            new(new(area.X, area.Top), default, color), new(area.Max, default, color),
        ];
        AddMesh(null, corners, [0, 1, 2, 2, 1, 3], blend);
    }

    /// <summary>Cuts all that follows in this drawable to an upright rectangle of the world, inside those already set.</summary>
    public void PushClip(Rect area)
    {
        clips.Push(clips.TryPeek(out Rect outer) ? outer.Intersect(area) : area);
        UpdateClip();
    }

    public void PopClip()
    {
        clips.Pop();
        UpdateClip();
    }

    /// <summary>Turns to what a camera sees.</summary>
    internal void Begin(Renderer on, Camera camera)
    {
        renderer = on;
        vertexCount = indexCount = 0;
        batches.Clear();
        clips.Clear();

        Vector2 pixels = camera.PixelSize;
        Vector3 at = camera.Node.WorldPosition;
        PixelsAUnit = camera.PixelsAUnit;
        View = camera.WorldArea;
        Origin = pixels / 2 - new Vector2(at.X, at.Y) * PixelsAUnit;
        toScreen = new(PixelsAUnit, 0, 0, -PixelsAUnit, Origin.X, pixels.Y - Origin.Y);
        cameraArea = new(0, 0, (int)pixels.X, (int)pixels.Y);
        clipArea = cameraArea;
    }

    /// <summary>A drawable that failed between setting and taking back a clip must not cut those after it.</summary>
    internal void ForgetClips()
    {
        if (clips.Count == 0)
            return;
        clips.Clear();
        UpdateClip();
    }

    internal void Submit()
    {
        for (int i = 0; i < batches.Count; i++)
        {
            Batch batch = batches[i];
            bool isLast = i == batches.Count - 1;
            int vertexEnd = isLast ? vertexCount : batches[i + 1].FirstVertex, indexEnd = isLast ? indexCount : batches[i + 1].FirstIndex;
            if (indexEnd > batch.FirstIndex)
                renderer.Draw(batch.Texture, vertices.AsSpan(batch.FirstVertex..vertexEnd), indices.AsSpan(batch.FirstIndex..indexEnd), batch.Clip, batch.Blend);
        }
        renderer.Finish();
    }

    /// <summary>Where a picture lies on a texture.</summary>
    private readonly record struct Source(CardTexture? Texture, Vector2 Place, Vector2 Extent)
    {
        public static Source Whole(CardTexture texture) => new(texture, Vector2.Zero, Vector2.One);

        /// <summary>The place on the texture of a point given in fractions from the picture's lower left corner.</summary>
        public Vector2 At(Vector2 point) => Place + new Vector2(point.X, 1 - point.Y) * Extent;
    }

    private bool TryFind(Sprite sprite, float pixelsAUnit, out Source source)
    {
        if (sprite.Texture is { } texture)
        {
            source = Source.Whole(renderer.Prepare(texture));
            return true;
        }
        SpritePicture? picture = sprite.Svg is null ? null : renderer.Atlas.Find(sprite, pixelsAUnit);
        source = picture is null ? default : new(picture.Page!.Texture, picture.Place, picture.Extent);
        return picture is not null;
    }

    /// <summary>The screen's pixels for each of the sprite's units, from how large the mesh shows its first triangle.</summary>
    private float PixelsAUnitOf(Sprite sprite, ReadOnlySpan<Vertex> mesh, ReadOnlySpan<int> triangles)
    {
        for (int i = 0; i + 2 < triangles.Length; i += 3)
        {
            ref readonly Vertex a = ref mesh[triangles[i]], b = ref mesh[triangles[i + 1]], c = ref mesh[triangles[i + 2]];
            float shown = Area((b.Texture - a.Texture) * sprite.Size, (c.Texture - a.Texture) * sprite.Size);
            if (shown > 0)
                return MathF.Sqrt(Area(b.Position - a.Position, c.Position - a.Position) / shown) * PixelsAUnit;
        }
        return 1;
    }

    private static float Area(Vector2 a, Vector2 b) => MathF.Abs(a.X * b.Y - a.Y * b.X);

    private void Add(in Source source, ReadOnlySpan<Vertex> mesh, ReadOnlySpan<int> triangles, Blend blend)
    {
        Span<CardVertex> corners = Add(source.Texture, blend, mesh.Length, triangles.Length, out Span<int> order, out int first);
        for (int i = 0; i < mesh.Length; i++)
        {
            ref readonly Vertex corner = ref mesh[i];
            Color color = corner.Color;
            corners[i] = new()
            {
                Position = Vector2.Transform(corner.Position, toScreen),
                Texture = source.At(corner.Texture),
                Color = new(color.R * color.A, color.G * color.A, color.B * color.A, color.A),
            };
        }
        for (int i = 0; i < triangles.Length; i++)
            order[i] = first + triangles[i];
    }

    /// <summary>Makes room at the end of the batch, or in a new one if the last one differs. Indices count from the batch's first corner.</summary>
    private Span<CardVertex> Add(CardTexture? texture, Blend blend, int corners, int order, out Span<int> newIndices, out int first)
    {
        Span<Batch> known = CollectionsMarshal.AsSpan(batches);
        if (known.IsEmpty || known[^1].Texture != texture || known[^1].Blend != blend || known[^1].Clip != clipArea
            || vertexCount + corners - known[^1].FirstVertex > LargestBatch)
        {
            batches.Add(new() { Texture = texture, Clip = clipArea, Blend = blend, FirstVertex = vertexCount, FirstIndex = indexCount });
            known = CollectionsMarshal.AsSpan(batches);
        }
        if (vertexCount + corners > vertices.Length)
            Array.Resize(ref vertices, Math.Max(vertexCount + corners, vertices.Length * 2));
        if (indexCount + order > indices.Length)
            Array.Resize(ref indices, Math.Max(indexCount + order, indices.Length * 2));
        first = vertexCount - known[^1].FirstVertex;
        Span<CardVertex> made = vertices.AsSpan(vertexCount, corners);
        newIndices = indices.AsSpan(indexCount, order);
        vertexCount += corners;
        indexCount += order;
        return made;
    }

    private void UpdateClip()
    {
        clipArea = cameraArea;
        if (!clips.TryPeek(out Rect area))
            return;
        Rect onScreen = area.Transform(toScreen);
        SKRectI cut = new((int)MathF.Round(onScreen.X), (int)MathF.Round(onScreen.Y), (int)MathF.Round(onScreen.Right), (int)MathF.Round(onScreen.Top));
        clipArea = SKRectI.Intersect(cameraArea, cut);
    }
}
