namespace Quarrowfall.Match3.Effects.Blasts;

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

    /// <summary>Cells within this radius, or in a band that is this wide to each side of the centre's row (X) or column (Y), are only shaken.</summary>
    public float m_DisplaceR, m_DisplaceX, m_DisplaceY;

    /// <summary>The cells that the wave reaches, seen from its centre, the nearest first.</summary>
    public WaveCell[] Ring()
    {
        int reach = (int)MathF.Round(m_endRadius);
        List<WaveCell> cells = [];
        for (int x = SkipBottom ? 0 : -reach; x <= (SkipTop ? 0 : reach); x++)
            for (int y = SkipLeft ? 0 : -reach; y <= (SkipRight ? 0 : reach); y++)
            {
                float distance = MathF.Sqrt(x * x + y * y);
                bool isDestroyed = distance <= m_DestroyR || Math.Abs(x) < m_DestroyX || Math.Abs(y) < m_DestroyY;
                bool isShaken = distance <= m_DisplaceR || Math.Abs(x) < m_DisplaceX || Math.Abs(y) < m_DisplaceY;
                if (distance >= m_startRadius && distance <= m_endRadius && (isDestroyed || isShaken))
                    cells.Add(new(x, y, distance, isDestroyed));
            }
        return [.. cells.OrderBy(static cell => cell.Distance)];
    }
}

/// <summary>A cell that a wave reaches, and whether it is destroyed there or only shaken.</summary>
public readonly record struct WaveCell(int X, int Y, float Distance, bool IsDestroyed);

/// <summary>A cell that the wave has reached; power is what the effect makes of its distance.</summary>
public delegate void WaveCallback(int x, int y, float power, bool destroy);

/// <summary>Reports the cells around a centre as a growing ring reaches them, each once.</summary>
public sealed class WaveEffectAction(WaveEffectActionSettings settings, Action<WaveCell> onCell) : BaseEffectAction(settings)
{
    private readonly WaveCell[] cells = settings.Ring();
    private int next;

    protected override void Apply(float t)
    {
        float radius = settings.m_startRadius + (settings.m_endRadius - settings.m_startRadius) * t;
        while (next < cells.Length && (cells[next].Distance < radius || t >= 1))
            onCell(cells[next++]);
    }
}
