namespace Quarrowfall.Engine.Animation;

/// <summary>
/// Moves its object and what is below it as a controller's states say. Triggers lead from one state to another; one set while
/// the animator is off waits until it runs. A clip that has reached its end writes nothing more, so code may move the same things.
/// </summary>
public sealed class Animator : Component, IAnimated
{
    private readonly List<string> triggers = [];
    private AnimatorController? controller;
    private Dictionary<AnimatorState, ClipPlayer> players = [];
    private AnimatorState? state;
    private int entries;

    /// <summary>The file of states, "animations/window"; without one every call is harmless.</summary>
    [Setting]
    public AnimatorController? Use
    {
        get => controller;
        set
        {
            controller = value;
            players = [];
            state = null;
        }
    }

    /// <summary>Goes on in its state when its object is switched on again, instead of beginning anew in the first one.</summary>
    [Setting] public bool Keep { get; set; }

    [Setting] public float Speed { get; set; } = 1;

    public bool HasController => controller != null && controller.States.Count > 0;

    /// <summary>The state that runs; empty before the first one has begun.</summary>
    public string State => state?.Name ?? "";

    /// <summary>The state's clip has come to its end.</summary>
    public bool IsAtEnd => Player is not { } player || player.IsAtEnd;

    private ClipPlayer? Player => state is null ? null : players.GetValueOrDefault(state);

    public void SetTrigger(string name)
    {
        if (HasController && !triggers.Contains(name))
            triggers.Add(name);
    }

    /// <summary>Goes to a state at its beginning; without a name to the first one.</summary>
    public void Play(string? name = null)
    {
        if (HasController && (name == null ? controller!.States[0] : controller!.Find(name)) is { } next)
            Enter(next, 0);
    }

    /// <summary>Moves the animation on inside this call; by 0 seconds it takes up waiting triggers at once.</summary>
    public void Advance(float seconds)
    {
        if (!HasController || !IsActive)
            return;
        // A state that begins in this frame shows its beginning first: the frame's time had passed before.
        if (state is null)
            Enter(controller!.States[0], 0);
        else
            Move(seconds * Speed);
        TakeTriggers();
    }

    /// <summary>Says what the controller names and this object lacks; works in templates too, so that a check finds it and no player.</summary>
    public IEnumerable<string> FindFaults()
    {
        if (controller == null)
            yield break;
        foreach (AnimatorTransition way in controller.Transitions)
            if (controller.Find(way.To) is null || way.From != "" && controller.Find(way.From) is null)
                yield return $"{controller.Name} has a transition from \"{way.From}\" to \"{way.To}\", but no such state";
        foreach (AnimatorState candidate in controller.States)
            if (candidate.Clip is { } clip)
                foreach (string fault in ClipPlayer.FindFaults(clip, Object))
                    yield return $"{controller.Name}, {candidate.Name}: {fault}";
    }

    void IAnimated.Animate(float seconds) => Advance(seconds);

    protected internal override void OnEnabled() => Object.World!.Part<AnimationPhase>().Add(this);

    protected internal override void OnDisabled()
    {
        Object.World!.Part<AnimationPhase>().Remove(this);
        if (Keep || Object.IsActiveInScene)
            return;
        Player?.Stop();
        state = null;
        entries++;
    }

    private void Enter(AnimatorState next, float cross)
    {
        int entry = ++entries;
        ClipPlayer? left = Player;
        state = next;
        left?.Leave();
        if (entry != entries || next.Clip is not { } clip)
            return;
        if (!players.TryGetValue(next, out ClipPlayer? player))
            players.Add(next, player = new(clip, Object));
        player.Begin(cross);
    }

    /// <summary>Plays on; where clips end, a long step goes on in the states that follow.</summary>
    private void Move(float seconds)
    {
        for (int passed = 0; passed <= controller!.States.Count; passed++)
        {
            int entry = entries;
            float rest = Player is { } player ? player.Advance(seconds * state!.Speed) / state.Speed : seconds;
            if (entry != entries || !IsAtEnd || controller.FindWay(state!, "") is not { } way || controller.Find(way.To) is not { } next)
                return;
            Enter(next, way.Cross);
            if (entry + 1 != entries)
                return;
            // States without any length could lead to each other for ever.
            if (rest < seconds)
                passed = 0;
            seconds = rest;
        }
    }

    private void TakeTriggers()
    {
        for (int i = 0; i < triggers.Count && state is not null; i++)
        {
            string trigger = triggers[i];
            AnimatorTransition? way = controller!.FindWay(state, trigger);
            if (way == null ? !controller.LeadsTo(state, trigger) : controller.Find(way.To) is null)
                continue;
            triggers.RemoveAt(i);
            i = -1;
            if (way != null && (way.Again || way.To != state.Name))
                Enter(controller.Find(way.To)!, way.Cross);
        }
    }
}
