namespace Quarrowfall.Engine.Animation;

/// <summary>
/// The states that an animator can be in, the first one at the beginning, and the ways between them:
/// <code>
/// &lt;animatorController>
///   &lt;state name="Closed" />
///   &lt;state name="Open" clip="animations/clips/open" />
///   &lt;transition trigger="open" to="Open" cross="0.1" />
/// &lt;/animatorController>
/// </code>
/// </summary>
public sealed class AnimatorController : DataAsset
{
    [Setting] public List<AnimatorState> States { get; set; } = [];
    [Setting] public List<AnimatorTransition> Transitions { get; set; } = [];

    public AnimatorState? Find(string state) => States.Find(candidate => candidate.Name == state);

    /// <summary>The way that a trigger (or, without one, the end of the clip) opens from a state; ways from this very state come first.</summary>
    internal AnimatorTransition? FindWay(AnimatorState from, string trigger)
    {
        AnimatorTransition? fromAny = null;
        foreach (AnimatorTransition way in Transitions)
        {
            if (way.Trigger != trigger)
                continue;
            if (way.From == from.Name)
                return way;
            if (way.From == "" && trigger != "")
                fromAny ??= way;
        }
        return fromAny;
    }

    internal bool LeadsTo(AnimatorState state, string trigger) => Transitions.Exists(way => way.Trigger == trigger && way.To == state.Name);
}
