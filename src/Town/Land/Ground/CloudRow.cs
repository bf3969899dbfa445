namespace Quarrowfall.Town.Land.Ground;

/// <summary>A cloud of the darkness, over the district in which its middle lies.</summary>
internal readonly record struct Cloud(Sprite Sprite, Vector2 Place, Vector2 Scale, float Phase, byte LocationId);

/// <summary>The clouds of the <see cref="Darkness"/> that lie equally far back.</summary>
internal sealed class CloudRow : Drawable
{
    /// <summary>Half of what the largest cloud takes with its way, also when it leaves.</summary>
    private static readonly Vector2 Margin = new(4.4f, 3.9f);

    private Darkness darkness = null!;
    private Rect line;
    private List<Cloud> covering = [];

    /// <summary>Those that have lost their place, until the next change.</summary>
    internal List<Cloud> Leaving { get; private set; } = [];

    public override Rect LocalBounds => Rect.FromCorners(line.Min - Margin, line.Max + Margin);

    internal void Init(Darkness whole, Rect place) => (darkness, line) = (whole, place);

    internal void Cover(List<Cloud> clouds)
    {
        // Lower clouds lie over higher ones.
        clouds.Sort(static (one, other) => other.Place.Y.CompareTo(one.Place.Y));
        Leaving = [.. covering.Except(clouds)];
        covering = clouds;
    }

    protected override void Draw(DrawList list)
    {
        foreach (Cloud cloud in covering)
            Draw(list, cloud, Vector2.Zero, 1);
        if (!darkness.IsAnyLeaving)
            return;
        foreach (Cloud cloud in Leaving)
        {
            (Vector2 way, float alpha) = darkness.Follow(cloud);
            if (alpha > 0)
                Draw(list, cloud, way, alpha);
        }
    }

    private void Draw(DrawList list, Cloud cloud, Vector2 way, float alpha)
    {
        Vector2 place = cloud.Place + way + darkness.DriftOf(cloud);
        Rect picture = Rect.Around(Vector2.Zero, cloud.Sprite.Size * SpriteRenderer.UnitScale);
        Matrix3x2 toWorld = new(cloud.Scale.X, 0, 0, cloud.Scale.Y, place.X, place.Y);
        if (picture.Transform(toWorld).Overlaps(list.View))
            list.AddSprite(cloud.Sprite, picture, toWorld, Color.WithAlpha(alpha * darkness.AlphaOver(cloud.LocationId)));
    }
}
