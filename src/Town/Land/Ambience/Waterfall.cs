namespace Quarrowfall.Town.Land.Ambience;

/// <summary>What moves in falling water: light runs down in it, glints come and go, spray flickers, and rings of foam spread at its foot.</summary>
public sealed class Waterfall : Component
{
    /// <summary>Seconds for which a streak of light runs, and between two flickers of the spray.</summary>
    private const float RunTime = 0.5f, FlickerTime = 0.1f;

    /// <summary>How sudden a flicker is.</summary>
    private const float FlickerSharpness = 3;

    /// <summary>How far a streak runs, and how far beside the first one the second does; in the town's units.</summary>
    private const float FallLength = 0.2f, BrookLength = 0.15f, Beside = 0.05f;

    /// <summary>Seconds in which a ring spreads, and the longest rest before it.</summary>
    private const float RingTime = 1, LongestRest = 3;
    private const float RingSize = 0.75f;

    /// <summary>Two of each, which take turns; the brook leads to the fall, to the lower left.</summary>
    [Setting] private SpriteRenderer[] fall = [], brook = [], spray = [];
    [Setting] private SpriteRenderer glints = null!;
    [Setting] private SpriteRenderer[] rings = [];

    protected override void OnEnabled()
    {
        foreach (SpriteRenderer ring in rings)
            Run(Spread(ring));
    }

    protected override void OnUpdate()
    {
        float way = Time.Endless(1 / RunTime, 1);
        glints.Alpha = Swell(way);
        for (int i = 0; i < 2; i++)
        {
            float own = (way + 0.5f * i) % 1;
            fall[i].Alpha = brook[i].Alpha = Math.Min(2 * Swell(own), 1);
            fall[i].Node.LocalPosition = new(Beside * i, FallLength * (0.5f - own), 0);
            float along = BrookLength * (0.5f - own);
            brook[i].Node.LocalPosition = new(along + Beside * i, along, 0);
        }
        float flicker = Swell(Time.Endless(0.5f / FlickerTime, 1)) * 2 - 1;
        spray[0].Alpha = Math.Clamp(FlickerSharpness * flicker, 0, 1);
        spray[1].Alpha = 1 - spray[0].Alpha;
    }

    private static IEnumerator<Wait> Spread(SpriteRenderer ring)
    {
        for (; ; )
        {
            ring.Alpha = 0;
            yield return Wait.Seconds(Chance.Range(0, LongestRest));
            for (float age = 0; age < RingTime; age += Time.Delta)
            {
                float size = RingSize * age / RingTime;
                ring.Node.LocalScale = new(size, size * Cell.HalfHeight / Cell.HalfWidth, 1);
                ring.Alpha = 1 - age / RingTime;
                yield return Wait.Frame;
            }
        }
    }

    /// <summary>From 0 up to 1 and back.</summary>
    private static float Swell(float part) => 1 - MathF.Abs(2 * part - 1);
}
