/*
 * Turns the text of a clip's track into something that can write to a member of an object or
 * component. Bind resolves the names, and Make picks a track that blends numbers or one that holds
 * whole values. ClipPlayer calls Begin at each start of the clip, then Write with the clip's time;
 * Begin has to come first, as it resets what Write relies on. A track whose target is gone is
 * skipped, and bound again at the next start.
 */
namespace Quarrowfall.Engine.Animation;

/// <summary>A clip's track together with the thing that it moves.</summary>
internal abstract class BoundTrack(Entity target)
{
    protected readonly Entity Target = target;

    public bool IsGone => Target.IsGone;

    /// <summary>Takes how things stand as the beginning of a crossing.</summary>
    public abstract void Begin();

    /// <param name="time">Seconds in the clip.</param>
    /// <param name="weight">How far a crossing has come, from 0 to 1.</param>
    public abstract void Write(float time, float weight);

    /// <summary>Finds what the track names, below the given object; a <see cref="FormatException"/> says what is wrong.</summary>
    public static BoundTrack Bind(ClipTrack track, SceneObject root)
    {
        // "window: scale" gives the object "window" and the name "scale". Without a colon the
        // index is -1, so the root is meant and the names start at 0.
        int colon = track.Of.IndexOf(':');
        SceneObject at = colon < 0 ? root
            : root.Find(track.Of[..colon].Trim()) ?? throw new FormatException($"{root.Path} has no \"{track.Of[..colon]}\"");
        string[] names = track.Of[(colon + 1)..].Trim().Split('.');

        // The object's own members are tried first and hide a component type of the same name.
        if (Member.OfObject(names[0]) is { } place)
            return Make(at, place, names.ElementAtOrDefault(1), track.Keys);
        if (TemplateTypes.Find(names[0], typeof(Component)) is not { } type || at.Get(type) is not { } component)
            throw new FormatException($"{at.Path} has no component {names[0]}");
        if (names.Length < 2 || Member.Find(component.GetType(), names[1]) is not { } member)
            throw new FormatException($"{component.GetType().Name} has no member \"{names.ElementAtOrDefault(1)}\"");
        return Make(component, member, names.ElementAtOrDefault(2), track.Keys);
    }

    private static BoundTrack Make(Entity target, Member member, string? part, string keys)
    {
        try
        {
            return member.Count == 0
                ? new HeldTrack(target, member, TrackKeys.ParseHeld(keys, member.Type))
                : new NumberTrack(target, member, TrackKeys.ParseCurves(keys, member, part));
        }
        catch (FormatException error)
        {
            // Adds the keys to the message and keeps the exception's type, which is the one
            // ClipPlayer catches to report a track.
            throw new FormatException($"in \"{keys}\": {error.Message}");
        }
    }

    private sealed class NumberTrack(Entity target, Member member, Curve?[] curves) : BoundTrack(target)
    {
        private Vector4 start;

        public override void Begin() => start = member.Read(Target);

        public override void Write(float time, float weight)
        {
            // Starting from the present value leaves parts without a curve as they are.
            Vector4 now = member.Read(Target), next = now;
            for (int i = 0; i < curves.Length; i++)
                if (curves[i] is { } curve)
                    next[i] = weight < 1 ? start[i] + (curve.Evaluate(time) - start[i]) * weight : curve.Evaluate(time);
            if (next != now)
                member.Write(Target, next);
        }
    }

    private sealed class HeldTrack(Entity target, Member member, (float Time, object? Value)[] keys) : BoundTrack(target)
    {
        /// <summary>
        /// Index of the key last set; -1 makes the first Write after Begin set its value again.
        /// </summary>
        private int shown;

        public override void Begin() => shown = -1;

        public override void Write(float time, float weight)
        {
            // Searches backwards, so keys must be in order of time: with keys at 0, 1 and 2, time
            // 1.5 finds the second. A time before the first key still takes the first.
            int key = keys.Length - 1;
            while (key > 0 && keys[key].Time > time)
                key--;
            // The member is set when the key changes, not each frame. The weight plays no part, so
            // a crossing switches held values at once.
            if (key == shown)
                return;
            shown = key;
            member.Set(Target, keys[key].Value);
        }
    }
}
