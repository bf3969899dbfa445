namespace Quarrowfall.Town.Land.Ground;

/// <summary>
/// The clouds that lie over all that isn't open yet, and around the town. They stand on the ground like anything else: whatever stands in the light before them is seen before them.
/// </summary>
public sealed class Darkness : Component
{
    private const float FadeTime = 0.7f;

    /// <summary>Seconds until the darkness is pulled off a district, and the part of them that a single cloud takes.</summary>
    public const float OpeningTime = 2.4f;
    private const float CloudsShare = 0.45f;

    /// <summary>How far a cloud is pulled until it is gone.</summary>
    private const float PullLength = 2.2f;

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

    private readonly List<CloudRow> rows = [];

    /// <summary>Of the districts whose clouds aren't whole.</summary>
    private readonly Dictionary<byte, float> alphas = [];

    /// <summary>How far the clouds are that leave, from 0 to 1.</summary>
    private float leaving = 1;

    /// <summary>They are pulled aside, and the nearest to the town's middle go first. Their distances from there.</summary>
    private bool arePulled;
    private FloatRange distances;

    internal bool IsAnyLeaving => leaving < 1;

    /// <summary>Covers everything but the open districts. What was covered before clears slowly, or is pulled aside like a curtain.</summary>
    public void Cover(MapCellsController cells, byte openLocationId, bool isPulledAside = false)
    {
        Random chance = new(7);
        int row = 0;
        for (float y = area.Top; y > area.Y; y -= Step.Y, row++)
        {
            List<Cloud> covering = [];
            for (float x = area.X + row % 2 * Step.X / 2; x < area.Right; x += Step.X)
            {
                Vector2 place = new(x + (chance.NextSingle() - 0.5f) * 0.8f, y + (chance.NextSingle() - 0.5f) * 0.6f);
                float size = 1 + 0.3f * chance.NextSingle();
                Cloud cloud = new(clouds[chance.Next(clouds.Length)], place, new(chance.Next(2) == 0 ? -size : size, size), chance.NextSingle() * MathF.Tau,
                    cells.GetCell(Cell.At(place))?.LocationId ?? 0);
                if (!Touches(cells, place, openLocationId))
                    covering.Add(cloud);
            }
            RowAt(row, y).Cover(covering);
        }
        float[] going = [.. rows.SelectMany(static line => line.Leaving).Select(static cloud => cloud.Place.Length())];
        if (going.Length == 0)
            return;
        (leaving, arePulled, distances) = (0, isPulledAside, new(going.Min(), going.Max()));
        Tween.Value(isPulledAside ? OpeningTime : FadeTime).OnUpdate(progress => leaving = progress).Start();
    }

    /// <summary>Thins the clouds over a district, or closes them again.</summary>
    public Tween Thin(byte locationId, bool isThin)
    {
        float from = alphas.GetValueOrDefault(locationId, 1);
        return Tween.Value(FadeTime).From(from).To(isThin ? TemporaryShowAlpha : 1).OnUpdate(alpha => alphas[locationId] = alpha).Start();
    }

    internal float AlphaOver(byte locationId) => alphas.GetValueOrDefault(locationId, 1);

    /// <summary>How far a leaving cloud is from its place, and how much is left of it.</summary>
    internal (Vector2 Way, float Alpha) Follow(Cloud cloud)
    {
        if (!arePulled)
            return (Vector2.Zero, 1 - leaving);
        float gone = Math.Clamp((leaving - StartAt(cloud.Place)) / CloudsShare, 0, 1);
        return (Vector2.Normalize(cloud.Place) * (PullLength * Easing.EaseInQuad(gone)), 1 - gone);
    }

    /// <summary>Seconds until a place is free from which the darkness has just begun to be pulled.</summary>
    internal float TimeToFree(Vector2 place) => OpeningTime * (StartAt(place) + CloudsShare / 2);

    private float StartAt(Vector2 place) => (1 - CloudsShare) * Math.Clamp((place.Length() - distances.Min) / Math.Max(distances.Max - distances.Min, 1), 0, 1);

    internal Vector2 DriftOf(Cloud cloud)
    {
        float time = Time.Endless(MathF.Tau / driftTime);
        return drift * new Vector2(MathF.Cos(time + cloud.Phase), MathF.Sin(time + cloud.Phase));
    }

    private CloudRow RowAt(int number, float height)
    {
        if (number == rows.Count)
        {
            SceneObject made = new($"row_{number}", Node);
            made.Node.LocalPosition = new(0, 0, Cell.LayerAt(new(0, height)));
            CloudRow row = made.Add<CloudRow>();
            row.Init(this, new(area.X, height, area.Width, 0));
            rows.Add(row);
        }
        return rows[number];
    }

    private static bool Touches(MapCellsController cells, Vector2 place, byte openLocationId)
    {
        for (int x = -1; x <= 1; x++)
            for (int y = -1; y <= 1; y++)
                if (cells.GetCell(Cell.At(place + new Vector2(x, y) * Reach)) is { } cell && cell.LocationId <= openLocationId)
                    return true;
        return false;
    }
}
