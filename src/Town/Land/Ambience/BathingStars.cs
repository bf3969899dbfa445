namespace Quarrowfall.Town.Land.Ambience;

/// <summary>
/// Stars that swim in the water nearest to their bowl, and follow it to another pond. In a town that the player looks at they fall from the sky;
/// the first time, the water foams over.
/// </summary>
public sealed class BathingStars : Drawable
{
    private const int MostStars = 16;

    /// <summary>Between two of them at least, in the town's units.</summary>
    private const float Apart = 0.7f;

    /// <summary>Seconds before the first falls, between two, and until one lands; and how far up and to the side it begins.</summary>
    private const float FirstFall = 0.8f, FallGap = 0.16f, FallTime = 0.8f, FallHeight = 7, FallSide = 2.4f;

    /// <summary>Seconds in which the water's ring spreads, and its width then.</summary>
    private const float RingTime = 1.2f, RingSize = 1.5f;

    /// <summary>How far they drift, in the town's units, and how much they grow and shrink.</summary>
    private const float Drift = 0.11f, Breath = 0.06f;

    [Setting] private Sprite swimming = null!, falling = null!, ring = null!;

    /// <summary>Rises around the bowl when it has come into the town.</summary>
    [Setting] private ParticleSystem foam = null!;

    private List<Vector2> places = [];

    /// <summary>Where each of them swims.</summary>
    public IReadOnlyList<Vector2> Places => places;

    private Rect area;
    private MapObject bowl = null!;
    private Cell? cell;

    /// <summary>The player has seen the town without it.</summary>
    private bool isNew;
    private float start = float.NegativeInfinity;

    public override Rect LocalBounds => new(area.X - Node.WorldPosition.X, area.Y - Node.WorldPosition.Y, area.Width, area.Height);

    protected override void OnCreated() => (bowl, isNew) = (Object.GetInParents<MapObject>()!, Map.Instance!.Loaded);

    protected override void OnUpdate()
    {
        // While the player looks for its place nobody bathes.
        if (bowl.newCreated || bowl.Cell == cell)
            return;
        bool isLoaded = cell is null && !isNew, isFirst = cell is null;
        cell = bowl.Cell;
        List<Vector2> found = FindPlaces();
        if (found.SequenceEqual(places))
            return;
        places = found;
        area = places.Count == 0 ? default : Rect.FromCorners(places.Aggregate(Vector2.Min) - Vector2.One, places.Aggregate(Vector2.Max) + new Vector2(FallSide, FallHeight) + Vector2.One);
        if (isLoaded)
            return;
        start = Time.Now + FirstFall;
        Sound.Play("FlyStarSound");
        if (isFirst)
            foam.Play();
    }

    protected override void Draw(DrawList list)
    {
        for (int i = 0; i < places.Count; i++)
        {
            float time = Time.Now - start - i * FallGap;
            if (time < 0)
                continue;
            if (time < FallTime)
                DrawFalling(list, places[i], time / FallTime);
            else
                DrawSwimming(list, places[i], i, time - FallTime);
        }
    }

    private void DrawFalling(DrawList list, Vector2 place, float progress)
    {
        float left = 1 - progress * progress;
        list.AddSprite(falling, place + new Vector2(FallSide, FallHeight) * left, new(0.5f + 0.5f * progress), Color.White, turn: left * MathF.Tau);
    }

    private void DrawSwimming(DrawList list, Vector2 place, int number, float time)
    {
        if (time < RingTime)
        {
            float spread = time / RingTime, size = RingSize * spread;
            list.AddSprite(ring, place, new(size, size * Cell.HalfHeight / Cell.HalfWidth), Color.White.WithAlpha(1 - spread));
        }

        // Each keeps a pace of its own.
        (float up, float side) = MathF.SinCos(number * 2.4f + Time.Endless(0.35f + 0.05f * (number % 5)));
        list.AddSprite(swimming, place + new Vector2(side, up * Cell.HalfHeight / Cell.HalfWidth) * Drift, new(1 + Breath * MathF.Sin(Time.Endless(1.7f) + number)), Color.White);
    }

    /// <summary>Spread over the whole pond, away from its banks; always the same in the same pond.</summary>
    private List<Vector2> FindPlaces()
    {
        List<Vector2> chosen = [];
        foreach (Cell deep in bowl.Map.MapCellsController.FindDeepWater(bowl.Cell.Position).OrderBy(static water => (water.X * 7919 + water.Y * 104729) % 1009))
            if (chosen.Count < MostStars && chosen.TrueForAll(other => Vector2.Distance(other, deep.Position) >= Apart))
                chosen.Add(deep.Position);
        return chosen;
    }
}
