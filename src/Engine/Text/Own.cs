namespace Quarrowfall.Engine.Text;

/// <summary>A part of a label's look that may differ from its style.</summary>
internal struct Own<T> where T : struct, IEquatable<T>
{
    private T value;
    private bool isSet;

    public readonly T Or(T styled) => isSet ? value : styled;

    /// <summary>What is shown while another style stands in for the named one: only the label's own value stays.</summary>
    public readonly T Or(T styled, T named) => isSet && !value.Equals(named) ? value : styled;

    /// <summary>Says whether anything has changed.</summary>
    public bool Set(T to)
    {
        if (isSet && value.Equals(to))
            return false;
        (value, isSet) = (to, true);
        return true;
    }

    /// <summary>The style has changed: what was only a copy of the old or the new style's value isn't the label's own.</summary>
    public void Follow(T? old, T now) => isSet &= !(old is { } before && value.Equals(before)) && !value.Equals(now);
}
