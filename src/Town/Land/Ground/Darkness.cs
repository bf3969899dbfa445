using Quarrowfall.Town.Land.Grid;

namespace Quarrowfall.Town.Land.Ground;

/// <summary>The clouds that lie over all that isn't open yet, and around the town.</summary>
public sealed class Darkness : Drawable
{
    private const float FadeTime = 0.7f;

    /// <summary>What is left of the clouds over a district into which the player looks.</summary>
    private const float TemporaryShowAlpha = 0.3f;

    /// <summary>How far a cloud keeps from what is open.</summary>
    private static readonly Vector2 Reach = new(0.75f, 0.4f);

    private static readonly Vector2 Step = new(1.6f, 0.6f);

    [Setting] private Rect area;
    [Setting] private Sprite[] clouds = [];

    /// <summary>How far they drift, and the seconds for a way there and back.</summary>
    [Setting] private Vector2 drift;
    [Setting] private float driftTime = 1;

    private List<Cloud> covering = [], leaving = [];
    private float leavingAlpha;

    /// <summary>Of the districts whose clouds aren't whole.</summary>
    private readonly Dictionary<byte, float> alphas = [];

    private readonly record struct Cloud(Sprite Sprite, Vector2 Place, Vector2 Scale, float Phase, byte LocationId);

    public override Rect LocalBounds => area;

    /// <summary>Covers everything but the open districts. What was covered before clears slowly.</summary>
    public void Cover(MapCellsController cells, byte openLocationId)
    {
        Random chance = new(7);
        List<Cloud> before = covering;
        covering = [];
        int row = 0;
        for (float y = area.Top; y > area.Y; y -= Step.Y, row++)
            for (float x = area.X + row % 2 * Step.X / 2; x < area.Right; x += Step.X)
            {
                Vector2 place = new(x + (chance.NextSingle() - 0.5f) * 0.8f, y + (chance.NextSingle() - 0.5f) * 0.6f);
                float size = 0.85f + 0.45f * chance.NextSingle();
                Cloud cloud = new(clouds[chance.Next(clouds.Length)], place, new(chance.Next(2) == 0 ? -size : size, size), chance.NextSingle() * MathF.Tau,
                    cells.GetCell(Cell.At(place))?.LocationId ?? 0);
                if (!Touches(cells, place, openLocationId))
                    covering.Add(cloud);
            }

        // Lower clouds lie over higher ones.
        covering.Sort(static (one, other) => other.Place.Y.CompareTo(one.Place.Y));
        if (before.Count > covering.Count)
            Fade([.. before.Except(covering)]);
    }

    /// <summary>Thins the clouds over a district, or closes them again.</summary>
    public Tween Thin(byte locationId, bool isThin)
    {
        float from = alphas.GetValueOrDefault(locationId, 1);
        return Tween.Value(FadeTime).From(from).To(isThin ? TemporaryShowAlpha : 1).OnUpdate(alpha => alphas[locationId] = alpha).Start();
    }

    protected override void Draw(DrawList list)
    {
        Draw(list, covering, 1);
        if (leavingAlpha > 0)
            Draw(list, leaving, leavingAlpha);
    }

    private void Fade(List<Cloud> gone)
    {
        leaving = gone;
        Tween.Value(FadeTime).OnUpdate(progress => leavingAlpha = 1 - progress).Start();
    }

    private static bool Touches(MapCellsController cells, Vector2 place, byte openLocationId)
    {
        for (int x = -1; x <= 1; x++)
            for (int y = -1; y <= 1; y++)
                if (cells.GetCell(Cell.At(place + new Vector2(x, y) * Reach)) is { } cell && cell.LocationId <= openLocationId)
                    return true;
        return false;
    }

    private void Draw(DrawList list, List<Cloud> drawn, float alpha)
    {
        float time = Time.Now / driftTime * MathF.Tau;
        foreach (Cloud cloud in drawn)
        {
            Vector2 size = cloud.Sprite.Size * SpriteRenderer.UnitScale;
            Vector2 place = cloud.Place + drift * new Vector2(MathF.Cos(time + cloud.Phase), MathF.Sin(time + cloud.Phase));
            Rect picture = new(-size.X / 2, -size.Y / 2, size.X, size.Y);
            Matrix3x2 toWorld = new(cloud.Scale.X, 0, 0, cloud.Scale.Y, place.X, place.Y);
            if (picture.Transform(toWorld).Overlaps(list.View))
                list.AddSprite(cloud.Sprite, picture, toWorld, Color.WithAlpha(alpha * alphas.GetValueOrDefault(cloud.LocationId, 1)));
        }
    }
}
