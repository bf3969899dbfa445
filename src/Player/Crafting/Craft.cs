namespace Game;

/// <summary>An order in a <see cref="BonusesCrafting"/> queue: some pieces of one bonus, made one after the other.</summary>
public sealed class Craft
{
    private readonly GameClock clock;

    /// <summary>When the piece was begun and, if it lies still, since when. All times are the game's.</summary>
    private double startTime, pausedAt;

    /// <summary>Seconds for which the piece was left lying.</summary>
    private double pauseTime;

    internal Craft(GameClock clock, int bonusType, int craftTime)
    {
        this.clock = clock;
        (BonusType, CraftTime, Count) = (bonusType, craftTime, 1);
    }

    internal Craft(GameClock clock, Table saved) : this(clock, saved.Int("bonustype"), saved.Int("crafttime"))
    {
        Count = saved.Int("count");
        IsStarted = saved.Bool("started");
        (startTime, pausedAt, pauseTime) = (saved.Double("starttime"), saved.Double("startPause"), saved.Double("pauseTime"));
    }

    public int BonusType { get; }

    /// <summary>Pieces that are left.</summary>
    public int Count { get; internal set; }

    /// <summary>Seconds for each piece.</summary>
    public int CraftTime { get; }

    public bool IsStarted { get; private set; }

    /// <summary>Seconds until all pieces are made.</summary>
    public float TotalTime => (float)Math.Max(CraftTime * Count - Elapsed, 0);

    /// <summary>Seconds until the next piece is made.</summary>
    public float CurentLeftTime => (float)Math.Max(CraftTime - Elapsed, 0);

    internal bool IsPaused => pausedAt != 0;

    /// <summary>When the piece that is being made will be there.</summary>
    internal double End => startTime + CraftTime + pauseTime;

    private double Elapsed => IsStarted ? (IsPaused ? pausedAt : clock.RealTime) - startTime - pauseTime : 0;

    internal void Start(double at) => (IsStarted, startTime, pauseTime) = (true, at, 0);

    internal void Pause() => pausedAt = clock.RealTime;

    internal void Resume(double at)
    {
        if (IsStarted)
            pauseTime += Math.Max(at - pausedAt, 0);
        pausedAt = 0;
    }

    internal Table ToTable() => new()
    {
        ["bonustype"] = BonusType,
        ["crafttime"] = CraftTime,
        ["count"] = Count,
        ["started"] = IsStarted,
        ["starttime"] = startTime,
        ["startPause"] = pausedAt,
        ["pauseTime"] = pauseTime,
    };
}
