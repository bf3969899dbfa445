namespace MatchGame;

/// <summary>
/// Leads a value of the board from a start to an end while time goes on. Tweens are filed under any key: a new one replaces the old one
/// of its key, and <see cref="Complete"/> jumps to the end. No callback runs inside the starting call.
/// Unlike the tweens of the interface, one that begins at the end of another loses no time between the two, so a fall over many cells is steady.
/// One whose object goes away skips its steps but still tells its end, so that nobody waits for it for ever.
/// </summary>
public static class BoardTween
{
    private static readonly List<Running> All = [];
    private static World? world;

    /// <summary>The time of this frame that the tween ending just now hasn't used; what begins at its end takes it over.</summary>
    private static float? rest;

    private abstract class Running(SceneObject owner, object key, float seconds, Action? onEnd)
    {
        public readonly object Key = key;
        public bool IsOver;
        private float passed;

        /// <summary>What its first step has of the running frame; none for a whole frame.</summary>
        private float? head = rest;

        public void Advance(float frame)
        {
            passed += head ?? frame;
            head = null;
            if (passed < seconds && owner != null)
            {
                TryStep(passed / seconds);
                return;
            }
            rest = MathF.Max(0, passed - seconds);
            End();
            rest = null;
        }

        public void End()
        {
            IsOver = true;
            TryStep(1);
            try
            {
                onEnd?.Invoke();
            }
            catch (Exception error)
            {
                Log.Exception(error, $"end of tween {Key}");
            }
        }

        private void TryStep(float progress)
        {
            if (owner == null)
                return;
            try
            {
                Step(progress);
            }
            catch (Exception error)
            {
                Log.Exception(error, $"tween {Key}");
            }
        }

        protected abstract void Step(float progress);
    }

    private sealed class Running<T>(
        SceneObject owner, object key, T from, T to, float seconds, Func<T, T, float, T> mix, Action<T> onStep, Action? onEnd)
        : Running(owner, key, seconds, onEnd)
    {
        protected override void Step(float progress) => onStep(mix(from, to, progress));
    }

    public static void Start(SceneObject owner, object key, Vector2 from, Vector2 to, float seconds, Action<Vector2> onStep, Action? onEnd = null) =>
        Add(new Running<Vector2>(owner, key, from, to, seconds, Vector2.Lerp, onStep, onEnd));

    public static void Start(SceneObject owner, object key, Vector3 from, Vector3 to, float seconds, Action<Vector3> onStep, Action? onEnd = null) =>
        Add(new Running<Vector3>(owner, key, from, to, seconds, Vector3.Lerp, onStep, onEnd));

    public static void Start(SceneObject owner, object key, Color from, Color to, float seconds, Action<Color> onStep, Action? onEnd = null) =>
        Add(new Running<Color>(owner, key, from, to, seconds, Color.Lerp, onStep, onEnd));

    /// <summary>Only waits.</summary>
    public static void Delay(SceneObject owner, object key, float seconds, Action onEnd) =>
        Start(owner, key, Vector2.Zero, Vector2.Zero, seconds, static _ => { }, onEnd);

    /// <summary>Jumps to the end inside this call. What the end callback starts under the same key goes on.</summary>
    public static void Complete(object key)
    {
        if (All.Find(tween => !tween.IsOver && tween.Key.Equals(key)) is { } tween)
            tween.End();
    }

    private static void Add(Running tween)
    {
        if (world != World.Current)
        {
            All.Clear();
            world = World.Current;
            world.Tweening += Step;
        }
        if (All.Find(other => !other.IsOver && other.Key.Equals(tween.Key)) is { } replaced)
            replaced.IsOver = true;
        All.Add(tween);
    }

    private static void Step()
    {
        for (int i = 0; i < All.Count; i++)
        {
            Running tween = All[i];
            if (tween.IsOver)
                continue;
            tween.Advance(Time.Delta);
        }
        All.RemoveAll(static tween => tween.IsOver);
    }
}
