using SkiaSharp;

namespace Quarrowfall.Engine.Graphics.Rendering;

/// <summary>Draws on the processor into memory: the same picture on every machine, with nothing installed. Slow, for tests and single pictures.</summary>
internal class SkiaRenderer : Renderer
{
    private SkiaTexture screen, target;

    // Skia takes whole arrays.
    private SKPoint[] positions = [], places = [];
    private SKColor[] colors = [];

    public SkiaRenderer(int width, int height) => target = screen = new(width, height);

    public override int LargestTexture => 8192;

    protected SKBitmap Picture => screen.Bitmap;

    protected SKBitmap Target => target.Bitmap;

    public override CardTexture CreateTexture(int width, int height, bool isTarget) => new SkiaTexture(width, height);

    public override void SetTarget(CardTexture? to) => target = to as SkiaTexture ?? screen;

    public override void Clear(Color color) => target.Canvas.Clear(color.ToSkia());

    public override void Draw(CardTexture? texture, ReadOnlySpan<CardVertex> vertices, ReadOnlySpan<int> indices, SKRectI clip, Blend blend)
    {
        using SkiaTriangles made = Make(texture, vertices, indices, clip, blend);
        made.Draw(target.Canvas);
    }

    /// <param name="inOneColor">Without a colour for each corner they are drawn in half the time, but a shade may shift by a hair.</param>
    protected SkiaTriangles Make(CardTexture? texture, ReadOnlySpan<CardVertex> vertices, ReadOnlySpan<int> indices, SKRectI clip, Blend blend, bool inOneColor = false)
    {
        Vector2 size = texture is null ? Vector2.One : new(texture.Width, texture.Height);
        if (positions.Length != indices.Length)
        {
            positions = new SKPoint[indices.Length];
            places = new SKPoint[indices.Length];
            colors = new SKColor[indices.Length];
        }
        for (int i = 0; i < indices.Length; i++)
        {
            ref readonly CardVertex vertex = ref vertices[indices[i]];
            positions[i] = new(vertex.Position.X, vertex.Position.Y);
            places[i] = new(vertex.Texture.X * size.X, vertex.Texture.Y * size.Y);
            float alpha = vertex.Color.W, whole = alpha > 0 ? 1 / alpha : 0;
            colors[i] = new Color(vertex.Color.X * whole, vertex.Color.Y * whole, vertex.Color.Z * whole, alpha).ToSkia();
        }

        using SKColorFilter? tint = inOneColor && colors[0] != SKColors.White ? SKColorFilter.CreateBlendMode(colors[0], SKBlendMode.Modulate) : null;
        SKPaint paint = new()
        {
            Color = SKColors.White,
            Shader = (texture as SkiaTexture)?.Shader,
            ColorFilter = tint,
            BlendMode = blend switch { Blend.Additive => SKBlendMode.Plus, Blend.Multiplied => SKBlendMode.Multiply, _ => SKBlendMode.SrcOver },
        };
        return new(SKVertices.CreateCopy(SKVertexMode.Triangles, positions, places, inOneColor ? null : colors), paint, clip);
    }

    /// <summary>Gives the screen another size, if it hasn't got that yet.</summary>
    protected void Resize(int width, int height)
    {
        if (screen.Width == width && screen.Height == height)
            return;
        screen.Release();
        target = screen = new(width, height);
    }

    public override SKBitmap Read(CardTexture? from) => ((SkiaTexture?)from ?? screen).Bitmap.Copy();

    public override void Dispose() => screen.Release();

    private sealed class SkiaTexture : CardTexture
    {
        private readonly SKImage image;

        public SkiaTexture(int width, int height) : base(width, height)
        {
            Bitmap = Texture.NewBitmap(width, height);
            Canvas = new(Bitmap);

            // The image looks at the bitmap's own memory, so it always shows the latest pixels.
            using SKPixmap pixels = Bitmap.PeekPixels();
            image = SKImage.FromPixels(pixels);
            Shader = image.ToShader(SKShaderTileMode.Clamp, SKShaderTileMode.Clamp, new SKSamplingOptions(SKFilterMode.Linear));
        }

        public SKBitmap Bitmap { get; }
        public SKCanvas Canvas { get; }
        public SKShader Shader { get; }

        public override void Update(int x, int y, SKPixmap pixels)
        {
            using SKPixmap whole = Bitmap.PeekPixels();
            using SKPixmap part = whole.ExtractSubset(SKRectI.Create(x, y, pixels.Width, pixels.Height))!;
            pixels.ReadPixels(part.Info, part.GetPixels(), part.RowBytes);
        }

        public override void Release()
        {
            if (IsReleased)
                return;
            IsReleased = true;
            Shader.Dispose();
            image.Dispose();
            Canvas.Dispose();
            Bitmap.Dispose();
        }
    }
}
