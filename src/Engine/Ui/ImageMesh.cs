namespace Quarrowfall.Engine.Ui;

/// <summary>Makes the triangles of an image: one quad, nine for a sliced one, a fan for a radial one.</summary>
internal readonly ref struct ImageMesh(DrawList list, Sprite? sprite, Blend blend, Matrix3x2 place, Color color, Rect picture)
{
    private static readonly Rect Whole = new(0, 0, 1, 1);
    private static readonly int[] Quad = [0, 1, 2, 0, 2, 3];
    private static readonly int[] Nine = SpriteMesh.Grid(default, 3, 3).Triangles;
    private static readonly int[] Fan = [0, 1, 2, 0, 2, 3, 0, 3, 4, 0, 4, 5, 0, 5, 6];

    /// <summary>For plain colour.</summary>
    public ImageMesh(DrawList list, in Matrix3x2 place, Color color) : this(list, null, Blend.Normal, place, color, Whole)
    {
    }

    public void Add(Image image)
    {
        Rect area = image.KeepAspect && sprite is not null ? Fit(sprite.Size * picture.Size, image.LocalBounds) : image.LocalBounds;
        float amount = image.Fill == ImageFill.Whole ? 1 : Math.Clamp(image.FillAmount, 0, 1);
        if (area.Width <= 0 || area.Height <= 0 || amount == 0)
            return;
        if (amount < 1 && image.Fill == ImageFill.Radial)
        {
            AddRadial(area, amount);
            return;
        }
        Rect part = image.Fill == ImageFill.Vertical ? new(0, 0, 1, amount) : new(0, 0, amount, 1);
        Vector4 border = image.Slice != Vector4.Zero || sprite is null ? image.Slice : sprite.Border;
        if (border != Vector4.Zero && sprite is not null)
            AddSliced(sprite.Size, border, area, part);
        else if (image.Drift != Vector2.Zero)
            AddDrifted(area, image.Drift);
        else
            AddPart(area, part);
    }

    /// <summary>Fills an area of the node's plane.</summary>
    public void Add(Rect area) => AddPart(area, Whole);

    /// <summary>The largest area of the picture's shape in the middle of the rectangle.</summary>
    private static Rect Fit(Vector2 shape, Rect area)
    {
        if (shape.X <= 0 || shape.Y <= 0)
            return area;
        Vector2 size = shape * MathF.Min(area.Width / shape.X, area.Height / shape.Y);
        Vector2 corner = area.Center - size / 2;
        return new(corner.X, corner.Y, size.X, size.Y);
    }

    /// <summary>A part of the area (as fractions) with the same part of the picture.</summary>
    private void AddPart(Rect area, Rect part)
    {
        ReadOnlySpan<Vertex> corners =
        [
            Corner(area, part.Min), Corner(area, new(part.X, part.Top)), Corner(area, part.Max), Corner(area, new(part.Right, part.Y)),
        ];
        list.AddMesh(sprite, corners, Quad, blend);
    }

    /// <summary>The four pieces of a picture that is shifted around its edges.</summary>
    private void AddDrifted(Rect area, Vector2 drift)
    {
        Vector2 seam = drift - new Vector2(MathF.Floor(drift.X), MathF.Floor(drift.Y));
        for (int piece = 0; piece < 4; piece++)
        {
            Vector2 from = new(piece % 2 == 0 ? 0 : seam.X, piece / 2 == 0 ? 0 : seam.Y);
            Vector2 to = new(piece % 2 == 0 ? seam.X : 1, piece / 2 == 0 ? seam.Y : 1);
            Vector2 shift = new(piece % 2 == 0 ? 1 - seam.X : -seam.X, piece / 2 == 0 ? 1 - seam.Y : -seam.Y);
            if (to.X <= from.X || to.Y <= from.Y)
                continue;
            ReadOnlySpan<Vertex> corners =
            [
                Corner(area, from, shift), Corner(area, new(from.X, to.Y), shift), Corner(area, to, shift), Corner(area, new(to.X, from.Y), shift),
            ];
            list.AddMesh(sprite, corners, Quad, blend);
        }
    }

    private Vertex Corner(Rect area, Vector2 at, Vector2 shift) => Corner(area, at) with { Texture = InPicture(at + shift) };

    private Vertex Corner(Rect area, Vector2 at) => new(Vector2.Transform(area.Min + area.Size * at, place), InPicture(at), color);

    private Vector2 InPicture(Vector2 at) => picture.Min + picture.Size * at;

    private void AddSliced(Vector2 size, Vector4 border, Rect area, Rect part)
    {
        // Borders that don't fit side by side shrink together.
        float shrink = MathF.Min(1, MathF.Min(
            border.X + border.Z > 0 ? area.Width / (border.X + border.Z) : 1,
            border.Y + border.W > 0 ? area.Height / (border.Y + border.W) : 1));
        Span<float> x = [area.X, area.X + border.X * shrink, area.Right - border.Z * shrink, area.Right];
        Span<float> y = [area.Y, area.Y + border.Y * shrink, area.Top - border.W * shrink, area.Top];
        Span<float> u = [0, border.X / size.X, 1 - border.Z / size.X, 1];
        Span<float> v = [0, border.Y / size.Y, 1 - border.W / size.Y, 1];
        Cut(x, u, area.X + area.Width * part.X, area.X + area.Width * part.Right);
        Cut(y, v, area.Y + area.Height * part.Y, area.Y + area.Height * part.Top);
        Span<Vertex> vertices = stackalloc Vertex[16];
        for (int row = 0; row < 4; row++)
            for (int column = 0; column < 4; column++)
                vertices[row * 4 + column] = new(Vector2.Transform(new(x[column], y[row]), place), new(u[column], v[row]), color);
        list.AddMesh(sprite, vertices, Nine, blend);
    }

    /// <summary>Moves the grid lines that lie outside a range to its ends, each with the place in the picture that belongs there.</summary>
    private static void Cut(Span<float> lines, Span<float> inPicture, float from, float to)
    {
        for (int i = 1; i < lines.Length && lines[i - 1] < from; i++)
            (lines[i - 1], inPicture[i - 1]) = (from, lines[i] <= from ? inPicture[i] : Between(lines, inPicture, i, from));
        for (int i = lines.Length - 2; i >= 0 && lines[i + 1] > to; i--)
            (lines[i + 1], inPicture[i + 1]) = (to, lines[i] >= to ? inPicture[i] : Between(lines, inPicture, i + 1, to));

        static float Between(Span<float> lines, Span<float> inPicture, int upper, float place) =>
            inPicture[upper - 1] + (inPicture[upper] - inPicture[upper - 1]) * (place - lines[upper - 1]) / (lines[upper] - lines[upper - 1]);
    }

    /// <summary>A fan around the middle from the top to the angle that the amount stands for, by way of the corners between.</summary>
    private void AddRadial(Rect area, float amount)
    {
        ReadOnlySpan<float> corners = [0.125f, 0.375f, 0.625f, 0.875f];
        Span<Vertex> vertices = stackalloc Vertex[7];
        vertices[0] = Corner(area, new(0.5f));
        vertices[1] = Corner(area, OnEdge(0));
        int count = 2;
        foreach (float corner in corners)
            if (corner < amount)
                vertices[count++] = Corner(area, OnEdge(corner));
        vertices[count++] = Corner(area, OnEdge(amount));
        list.AddMesh(sprite, vertices[..count], Fan.AsSpan(0, (count - 2) * 3), blend);
    }

    /// <summary>Where a hand that has made a part of its round meets the edge of the unit square.</summary>
    private static Vector2 OnEdge(float turn)
    {
        (float x, float y) = MathF.SinCos(turn * MathF.Tau);
        float reach = 0.5f / MathF.Max(MathF.Abs(x), MathF.Abs(y));
        return new(0.5f + x * reach, 0.5f + y * reach);
    }
}
