using System.Diagnostics.CodeAnalysis;

namespace Quarrowfall.Engine.Scenes;

/// <summary>
/// What can be destroyed: scene objects, their nodes and components, and data assets.
/// A destroyed one equals null in every test made with ==, != or a plain condition, also through a field that still holds it.
/// ?., ?? and "is null" can't see that, so the solution's analyzer forbids them on these types.
/// </summary>
public abstract class Entity
{
    private static int lastId;

    /// <summary>Unique while the program runs.</summary>
    public int Id { get; } = Interlocked.Increment(ref lastId);

    /// <summary>Set once the destruction is carried out, not when it is asked for.</summary>
    public bool IsGone { get; internal set; }

    public static bool operator ==(Entity? a, Entity? b)
    {
        bool aIsNone = a is null || a.IsGone, bIsNone = b is null || b.IsGone;
        return aIsNone || bIsNone ? aIsNone && bIsNone : ReferenceEquals(a, b);
    }

    public static bool operator !=(Entity? a, Entity? b) => !(a == b);

    public static implicit operator bool(Entity? entity) => entity is { IsGone: false };

    /// <summary>Whether something known by an interface is there and, if it can be destroyed, isn't.</summary>
    public static bool Exists([NotNullWhen(true)] object? thing) => thing is not (null or Entity { IsGone: true });

    public override bool Equals(object? other) => ReferenceEquals(this, other);

    public override int GetHashCode() => Id;

    protected void ThrowIfGone()
    {
        if (IsGone)
            throw new DestroyedException(GetType().Name);
    }
}

/// <summary>Something destroyed was read or written.</summary>
public sealed class DestroyedException(string what) : InvalidOperationException($"The {what} has been destroyed.");
