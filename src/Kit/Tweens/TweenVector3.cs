namespace Quarrowfall.Kit.Tweens;

/// <summary>
/// Moves, turns or scales a node. Only the coordinates that were given an end or a beginning change; the others stay free for
/// other tweens. A new tween takes over from a running one of its kind that changes one of the same coordinates.
/// </summary>
public abstract class TweenVector3 : Tween
{
    private readonly float?[] givenFrom = new float?[3], givenTo = new float?[3];
    private Vector3 from, to;
    private Action<Vector3>? changed;
    private bool hasToldOfLoss;

    private protected bool IsGlobal { get; private set; }

    private protected abstract Vector3 Current { get; set; }

    /// <summary>Where the tween leads; what it leaves free stays as it is.</summary>
    internal Vector3 Destination => new(givenTo[0] ?? Current.X, givenTo[1] ?? Current.Y, givenTo[2] ?? Current.Z);

    public TweenVector3 FromX(float x) => Give(givenFrom, x, null, null);
    public TweenVector3 FromY(float y) => Give(givenFrom, null, y, null);
    public TweenVector3 FromZ(float z) => Give(givenFrom, null, null, z);
    public TweenVector3 From(float x, float y) => Give(givenFrom, x, y, null);
    public TweenVector3 From(float x, float y, float z) => Give(givenFrom, x, y, z);
    public TweenVector3 From(Vector2 value) => From(value.X, value.Y);
    public TweenVector3 From(Vector3 value) => From(value.X, value.Y, value.Z);

    public TweenVector3 ToX(float x) => Give(givenTo, x, null, null);
    public TweenVector3 ToY(float y) => Give(givenTo, null, y, null);
    public TweenVector3 ToZ(float z) => Give(givenTo, null, null, z);
    public TweenVector3 To(float x, float y) => Give(givenTo, x, y, null);
    public TweenVector3 To(float x, float y, float z) => Give(givenTo, x, y, z);
    public TweenVector3 To(Vector2 value) => To(value.X, value.Y);
    public TweenVector3 To(Vector3 value) => To(value.X, value.Y, value.Z);

    /// <summary>Works in the world's place or turn and not in the parent's.</summary>
    public TweenVector3 Global()
    {
        IsGlobal = true;
        return this;
    }

    /// <summary>Gets the value at each step, before it is set.</summary>
    public TweenVector3 OnUpdate(Action<Vector3> action)
    {
        changed = action;
        return this;
    }

    internal override bool Replaces(Tween other)
    {
        if (other.GetType() != GetType() || TargetNode == null || !ReferenceEquals(other.TargetNode, TargetNode))
            return false;
        TweenVector3 running = (TweenVector3)other;
        for (int axis = 0; axis < 3; axis++)
            if (Drives(axis) && running.Drives(axis))
                return true;
        return false;
    }

    protected override void Begin()
    {
        if (TargetNode == null)
            return;
        Vector3 now = Current;
        for (int axis = 0; axis < 3; axis++)
        {
            from[axis] = givenFrom[axis] ?? now[axis];
            to[axis] = givenTo[axis] ?? now[axis];
        }
        Adjust(ref from, ref to);
    }

    /// <summary>Lets a kind choose another way between the same ends.</summary>
    private protected virtual void Adjust(ref Vector3 from, ref Vector3 to)
    {
    }

    protected override void Apply(float eased)
    {
        // The thing may be gone before its tween; whoever waits for the end still hears of it.
        if (TargetNode == null)
        {
            if (!hasToldOfLoss)
                Log.Warning($"target is null on {GetType().Name}");
            hasToldOfLoss = true;
            return;
        }
        Vector3 value = Current;
        for (int axis = 0; axis < 3; axis++)
            if (Drives(axis))
                value[axis] = from[axis] + (to[axis] - from[axis]) * eased;
        Call(changed, value);
        if (TargetNode != null)
            Current = value;
    }

    private bool Drives(int axis) => givenFrom[axis] != null || givenTo[axis] != null;

    private TweenVector3 Give(float?[] ends, float? x, float? y, float? z)
    {
        ends[0] = x ?? ends[0];
        ends[1] = y ?? ends[1];
        ends[2] = z ?? ends[2];
        return this;
    }
}
