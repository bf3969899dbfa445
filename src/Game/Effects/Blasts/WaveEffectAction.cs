namespace Quarrowfall.Game.Effects;

/// <summary>How a wave grows over the board and what it does to the cells that it reaches.</summary>
public sealed class WaveEffectActionSettings : BaseEffectActionSettings
{
    /// <summary>In cells.</summary>
    public float m_startRadius;
    public float m_endRadius = 8;

    /// <summary>Cells on these sides of the centre are left out; x counts up, y to the right.</summary>
    public bool SkipBottom, SkipTop, SkipLeft, SkipRight;

    /// <summary>Cells within the radius are destroyed, and so are those of a band that is this wide to each side of the centre's row (X) or column (Y).</summary>
    public float m_DestroyR, m_DestroyX, m_DestroyY;

    /// <summary>The same for cells that are only shaken.</summary>
    public float m_DisplaceR, m_DisplaceX, m_DisplaceY;
}

/// <summary>A cell that the wave has reached; power is what the effect makes of its distance.</summary>
public delegate void WaveCallback(int x, int y, float power, bool destroy);

/// <summary>Reports the cells around a centre as a growing ring reaches them, each once, the nearest first.</summary>
public sealed class WaveEffectAction(WaveEffectActionSettings settings, int centerX, int centerY, Action<int, int, bool> onCell) : BaseEffectAction(settings)
{
    private readonly List<(float Distance, int X, int Y)> cells = [];
    private int next;

    protected override void Begin()
    {
        int reach = (int)MathF.Round(settings.m_endRadius);
        for (int x = settings.SkipBottom ? 0 : -reach; x <= (settings.SkipTop ? 0 : reach); x++)
            for (int y = settings.SkipLeft ? 0 : -reach; y <= (settings.SkipRight ? 0 : reach); y++)
            {
                float distance = MathF.Sqrt(x * x + y * y);
                if (distance >= settings.m_startRadius && distance <= settings.m_endRadius)
                    cells.Add((distance, x, y));
            }
        cells.Sort();
    }

    protected override void Apply(float t)
    {
        float radius = settings.m_startRadius + (settings.m_endRadius - settings.m_startRadius) * t;
        for (; next < cells.Count && (cells[next].Distance < radius || t >= 1); next++)
        {
            (float distance, int x, int y) = cells[next];
            if (IsWithin(distance, x, y, settings.m_DestroyR, settings.m_DestroyX, settings.m_DestroyY))
                onCell(centerX + x, centerY + y, true);
            else if (IsWithin(distance, x, y, settings.m_DisplaceR, settings.m_DisplaceX, settings.m_DisplaceY))
                onCell(centerX + x, centerY + y, false);
        }
    }

    private static bool IsWithin(float distance, int x, int y, float radius, float bandX, float bandY) =>
        distance <= radius || Math.Abs(x) < bandX || Math.Abs(y) < bandY;
}
