namespace Quarrowfall.Engine.Animation;

/// <summary>Plays several clips on its object, each from its own moment on.</summary>
public sealed class Timeline : Component, IAnimated
{
    private ClipPlayer[] players = [];
    private float time;

    [Setting] public List<TimelineItem> Items { get; set; } = [];

    /// <summary>Begins anew when the last clip has ended.</summary>
    [Setting] public bool Loop { get; set; }

    /// <summary>Starts whenever its object is switched on.</summary>
    [Setting] public bool PlaysAtOnce { get; set; }

    public bool IsPlaying { get; private set; }

    /// <summary>Seconds until the last clip has ended.</summary>
    public float Length
    {
        get
        {
            float end = 0;
            foreach (TimelineItem item in Items)
                end = Math.Max(end, item.At + item.Clip.Length);
            return end;
        }
    }

    /// <summary>Begins at the beginning.</summary>
    public void Play()
    {
        if (players.Length != Items.Count)
            players = [.. Items.Select(item => new ClipPlayer(item.Clip, Object))];
        IsPlaying = true;
        time = 0;
        Begin(from: -1);
    }

    protected internal override void OnEnabled()
    {
        Object.World!.Part<AnimationPhase>().Add(this);
        if (PlaysAtOnce)
            Play();
    }

    protected internal override void OnDisabled()
    {
        Object.World!.Part<AnimationPhase>().Remove(this);
        IsPlaying = false;
    }

    void IAnimated.Animate(float seconds)
    {
        if (!IsPlaying)
            return;
        float from = time;
        time += seconds;
        for (int i = 0; i < players.Length && IsPlaying; i++)
            if (Items[i].At <= from)
                players[i].Advance(seconds);
        Begin(from);
        if (!IsPlaying || time < Length)
            return;
        IsPlaying = false;
        if (Loop)
            Play();
    }

    /// <summary>Begins the clips whose moment has come since then, and brings them up to now.</summary>
    private void Begin(float from)
    {
        for (int i = 0; i < players.Length && IsPlaying; i++)
            if (Items[i].At > from && Items[i].At <= time)
            {
                players[i].Begin();
                players[i].Advance(time - Items[i].At);
            }
    }
}

/// <summary>A clip's place on a timeline.</summary>
public sealed class TimelineItem
{
    /// <summary>Seconds after the timeline's beginning.</summary>
    public float At { get; set; }

    public Clip Clip { get; set; } = new();
}
