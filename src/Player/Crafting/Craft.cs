namespace Game;

/// <summary>An order in a <see cref="BonusesCrafting"/> queue: some pieces of one bonus, made one after the other.</summary>
public sealed class Craft
{
    private readonly GameClock clock;

    internal Craft(GameClock clock, int bonusType, int craftTime) : this(clock, [])
    {
        Data["bonustype"] = bonusType;
        Data["crafttime"] = craftTime;
        Data["started"] = false;
        Data["starttime"] = Data["startPause"] = Data["pauseTime"] = 0.0;
        Count = 1;
    }

    internal Craft(GameClock clock, Table data)
    {
        this.clock = clock;
        Data = data;
    }

    public int BonusType => Data.Get<int>("bonustype");

    /// <summary>Pieces that are left.</summary>
    public int Count
    {
        get => Data.Get("count", 0);
        internal set => Data["count"] = value;
    }

    /// <summary>Seconds for each piece.</summary>
    public int CraftTime => Data.Get("crafttime", 0);

    public bool IsStarted => Data.Get("started", false);

    /// <summary>Seconds until all pieces are made.</summary>
    public float TotalTime => (float)Math.Max(CraftTime * Count - Elapsed, 0);

    /// <summary>Seconds until the next piece is made.</summary>
    public float CurentLeftTime => (float)Math.Max(CraftTime - Elapsed, 0);

    /// <summary>What the save holds of the order.</summary>
    internal Table Data { get; }

    internal bool IsPaused => PausedAt != 0;

    /// <summary>When the piece that is being made will be there.</summary>
    internal double End => StartTime + CraftTime + PauseTime;

    private double StartTime => Data.Get("starttime", 0.0);
    private double PausedAt => Data.Get("startPause", 0.0);

    /// <summary>Seconds for which the piece was left lying.</summary>
    private double PauseTime => Data.Get("pauseTime", 0.0);

    private double Elapsed => IsStarted ? (IsPaused ? PausedAt : clock.RealTime) - StartTime - PauseTime : 0;

    internal void Start(double at)
    {
        Data["started"] = true;
        Data["starttime"] = at;
        Data["pauseTime"] = 0.0;
    }

    internal void Pause() => Data["startPause"] = clock.RealTime;

    internal void Resume(double at)
    {
        if (IsStarted)
            Data["pauseTime"] = PauseTime + Math.Max(at - PausedAt, 0);
        Data["startPause"] = 0.0;
    }
}
