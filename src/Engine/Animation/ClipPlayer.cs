namespace Quarrowfall.Engine.Animation;

/// <summary>
/// Plays a clip on an object. However long a step is, all events come in their order, and each finds things as the clip
/// has them at that moment. Methods that the events call may begin this clip anew, or leave it.
/// </summary>
internal sealed class ClipPlayer
{
    private readonly Clip clip;
    private readonly SceneObject root;
    private readonly BoundTrack?[] tracks;
    private readonly Binding?[] calls;
    private readonly ClipEvent[] events;

    private int run, nextEvent;
    private float cross, crossed;
    private bool isSettled;

    public ClipPlayer(Clip clip, SceneObject root)
    {
        this.clip = clip;
        this.root = root;
        tracks = new BoundTrack?[clip.Tracks.Count];
        events = [.. clip.Events.OrderBy(moment => moment.TimeIn(clip))];
        calls = new Binding?[events.Length];
    }

    public float Time { get; private set; }

    private bool Loops => clip.Loop && clip.Length > 0;
    public bool IsAtEnd => !Loops && Time >= clip.Length;

    /// <summary>Goes to the clip's beginning; over the crossing's seconds it takes over from how things stand.</summary>
    public void Begin(float crossing = 0)
    {
        run++;
        Time = crossed = 0;
        nextEvent = 0;
        cross = crossing;
        isSettled = false;
        for (int i = 0; i < tracks.Length; i++)
        {
            if (tracks[i] is not { IsGone: false })
                tracks[i] = Bind(clip.Tracks[i]);
            tracks[i]?.Begin();
        }
        Advance(0);
    }

    /// <summary>Moves on; answers the seconds that are left over when the clip ends on the way.</summary>
    public float Advance(float seconds)
    {
        int thisRun = run;
        crossed += seconds;
        float rest = seconds;
        while (true)
        {
            float target = Time + rest, stop = Math.Min(target, clip.Length);
            while (nextEvent < events.Length && events[nextEvent].TimeIn(clip) <= stop)
            {
                Time = Math.Max(Time, events[nextEvent].TimeIn(clip));
                Write();
                Call(nextEvent++);
                if (run != thisRun)
                    return 0;
            }
            rest = target - clip.Length;
            if (stop > Time)
            {
                Time = stop;
                isSettled = false;
            }
            if (!Loops || rest < 0)
                break;
            Time = 0;
            nextEvent = 0;
        }
        if (!isSettled)
            Write();
        return Math.Max(rest, 0);
    }

    /// <summary>Another state takes over: those who wait for the clip's end hear it now.</summary>
    public void Leave()
    {
        int thisRun = ++run;
        while (nextEvent < events.Length && run == thisRun)
            if (events[nextEvent++].End)
                Call(nextEvent - 1);
    }

    /// <summary>Ends the clip where it is, without any event.</summary>
    public void Stop() => run++;

    /// <summary>Says what the clip names and the object lacks.</summary>
    public static IEnumerable<string> FindFaults(Clip clip, SceneObject root)
    {
        foreach (ClipTrack track in clip.Tracks)
            if (!track.Optional && TryBind(track, root, out string problem) is null)
                yield return problem;
        foreach (ClipEvent moment in clip.Events)
            if (Binding.Find(root, moment.Call, null, out string? problem) is null)
                yield return problem!;
    }

    private void Write()
    {
        float weight = cross > 0 ? Math.Min(crossed / cross, 1) : 1;
        foreach (BoundTrack? track in tracks)
            if (track is { IsGone: false })
                track.Write(Time, weight);
        // Once the clip has come to rest, code may move the same things.
        isSettled = IsAtEnd && weight >= 1;
    }

    private BoundTrack? Bind(ClipTrack track)
    {
        BoundTrack? bound = TryBind(track, root, out string problem);
        if (bound is null && !track.Optional && !track.IsReported)
            Log.Error($"An animation can't move \"{track.Of}\": {problem}.");
        track.IsReported |= bound is null;
        return bound;
    }

    private static BoundTrack? TryBind(ClipTrack track, SceneObject root, out string problem)
    {
        problem = "";
        try
        {
            return BoundTrack.Bind(track, root);
        }
        catch (FormatException error)
        {
            problem = error.Message;
            return null;
        }
    }

    private void Call(int index)
    {
        string call = events[index].Call;
        string? problem = null;
        Binding? binding = calls[index] ??= Binding.Find(root, call, null, out problem);
        if (binding != null)
            binding.Invoke(null);
        else
            Log.Warning($"An animation calls {call}, but {problem}.");
    }
}
