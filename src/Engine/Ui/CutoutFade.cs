using System.Runtime.InteropServices;
using SkiaSharp;

namespace Quarrowfall.Engine.Ui;

/// <summary>
/// Darkens its rectangle except for holes over other objects. Holes that touch join into one. They are only seen:
/// whether touches pass through them is up to an <see cref="Inputs.ITouchFilter"/> beside it.
/// </summary>
public sealed class CutoutFade : Graphic
{
    private readonly List<(Node Over, bool IsRound)> holes = [];
    private readonly List<(Rect Place, bool IsRound)> shown = [];
    private Texture? picture;
    private Sprite? sprite;

    public CutoutFade() => CatchesTouches = true;

    /// <summary>How far the holes reach beyond their objects.</summary>
    [Setting] public float Margin { get; set; }

    /// <summary>The radius of the holes' corners.</summary>
    [Setting] public float Corner { get; set; } = 14;

    /// <summary>How wide the passage from light to dark is.</summary>
    [Setting] public float Softness { get; set; } = 3;

    /// <summary>Shows the rectangle of an object, or the circle in it, wherever it moves, until it is destroyed.</summary>
    public void AddHole(Node over, bool isRound = false) => holes.Add((over, isRound));

    public void ClearHoles() => holes.Clear();

    protected internal override void OnDestroyed() => picture?.Dispose();

    protected override void Paint(DrawList list, in Matrix3x2 place, float opacity)
    {
        Rect area = LocalBounds;
        Color color = Color.WithAlpha(Color.A * opacity);
        if (color.A <= 0 || area.Width < 1 || area.Height < 1)
            return;
        holes.RemoveAll(static hole => hole.Over == null);
        if (holes.Count == 0)
        {
            new ImageMesh(list, place, color).Add(area);
            return;
        }
        if (HasChanged(area) || sprite is null)
            Redraw(area);
        list.AddSprite(sprite!, area, place, color);
    }

    /// <summary>Notes where the holes are, and whether the picture still shows them there.</summary>
    private bool HasChanged(Rect area)
    {
        bool isChanged = shown.Count != holes.Count || picture!.Size != Vector2.Round(area.Size);
        if (shown.Count != holes.Count)
            CollectionsMarshal.SetCount(shown, holes.Count);
        for (int i = 0; i < holes.Count; i++)
        {
            (Node hidden, bool isRound) = holes[i];
            Rect over = hidden.UseRect().Local;
            Vector3 a = Node.ToLocal(hidden.ToWorld(new(over.Min, 0))), b = Node.ToLocal(hidden.ToWorld(new(over.Max, 0)));
            Vector2 min = new(MathF.Min(a.X, b.X), MathF.Min(a.Y, b.Y)), max = new(MathF.Max(a.X, b.X), MathF.Max(a.Y, b.Y));
            (Rect, bool) hole = (Rect.FromCorners(min - new Vector2(Margin), max + new Vector2(Margin)), isRound);
            isChanged |= shown[i] != hole;
            shown[i] = hole;
        }
        return isChanged;
    }

    private void Redraw(Rect area)
    {
        Vector2 size = Vector2.Round(area.Size);
        if (picture is null || picture.Size != size)
        {
            picture?.Dispose();
            picture = new((int)size.X, (int)size.Y);
            sprite = Sprite.From(picture);
        }
        picture.Paint(canvas =>
        {
            canvas.Clear(SKColors.White);
            using SKMaskFilter? edge = Softness > 0 ? SKMaskFilter.CreateBlur(SKBlurStyle.Normal, Softness / 2) : null;
            using SKPaint paint = new() { IsAntialias = true, BlendMode = SKBlendMode.DstOut, MaskFilter = edge };

            // Whole pixels join exactly, also around something dark in their midst.
            using SKRegion lit = new();
            foreach ((Rect hole, bool isRound) in shown)
            {
                SKRect place = new(hole.X - area.X, area.Top - hole.Top, hole.Right - area.X, area.Top - hole.Y);
                if (isRound)
                    canvas.DrawOval(place, paint);
                else
                    lit.Op(SKRectI.Round(place), SKRegionOperation.Union);
            }
            if (lit.IsEmpty)
                return;
            using SKPath outline = lit.GetBoundaryPath();
            using SKPathEffect corners = SKPathEffect.CreateCorner(Corner);
            paint.PathEffect = corners;
            canvas.DrawPath(outline, paint);
        });
    }
}
