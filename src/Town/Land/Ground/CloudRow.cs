namespace Quarrowfall.Town.Land.Ground;

/// <summary>A cloud of the darkness, over the district in which its middle lies.</summary>
internal readonly record struct Cloud(Sprite Sprite, Vector2 Place, Vector2 Scale, float Phase, byte LocationId);

/// <summary>The clouds of the <see cref="Darkness"/> that lie equally far back.</summary>
internal sealed class CloudRow : Drawable
{
    /// <summary>Half of what the largest cloud takes with its way.</summary>
    private static readonly Vector2 Margin = new(2.2f, 1.7f);

    private Darkness darkness = null!;
    private Rect line;
    private List<Cloud> covering = [], leaving = [];

    public override Rect LocalBounds => Rect.FromCorners(line.Min - Margin, line.Max + Margin);

    internal void Init(Darkness whole, Rect place) => (darkness, line) = (whole, place);

    /// <summary>Answers whether any of its clouds leave.</summary>
    internal bool Cover(List<Cloud> clouds)
    {
        // Lower clouds lie over higher ones.
        clouds.Sort(static (one, other) => other.Place.Y.CompareTo(one.Place.Y));
        leaving = [.. covering.Except(clouds)];
        covering = clouds;
        return leaving.Count > 0;
    }

    protected override void Draw(DrawList list)
    {
        Draw(list, covering, 1);
        if (darkness.LeavingAlpha > 0)
            Draw(list, leaving, darkness.LeavingAlpha);
    }

    private void Draw(DrawList list, List<Cloud> drawn, float alpha)
    {
        foreach (Cloud cloud in drawn)
        {
            Vector2 size = cloud.Sprite.Size * SpriteRenderer.UnitScale, place = cloud.Place + darkness.DriftOf(cloud);
            Rect picture = new(-size.X / 2, -size.Y / 2, size.X, size.Y);
            Matrix3x2 toWorld = new(cloud.Scale.X, 0, 0, cloud.Scale.Y, place.X, place.Y);
            if (picture.Transform(toWorld).Overlaps(list.View))
                list.AddSprite(cloud.Sprite, picture, toWorld, Color.WithAlpha(alpha * darkness.AlphaOver(cloud.LocationId)));
        }
    }
}
