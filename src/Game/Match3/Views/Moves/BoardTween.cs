namespace MatchGame;

/// <summary>
/// Leads a value of the board from a start to an end while time goes on. Tweens are filed under any key: a new one replaces the old one
/// of its key, and <see cref="Complete"/> jumps to the end. No callback runs inside the starting call.
/// Unlike the tweens of the interface, one that follows another under the same key loses no time between the two, so a fall over many cells is steady.
/// One whose object goes away skips its steps but still tells its end, so that nobody waits for it for ever.
/// </summary>
public static class BoardTween
{
    private static readonly List<Running> All = [];
    private static World? world;

    /// <summary>The time of this frame that the tween ended just now hasn't used; its successor under the same key takes it over.</summary>
    private static (object? Key, float Seconds) rest;

    private abstract class Running(SceneObject owner, object key, float seconds, Func<float, float> scale, Action? onEnd)
    {
        public readonly object Key = key;
        public bool IsOver;
        private float passed;

        /// <summary>Set for a tween that takes over the rest of the frame in which its predecessor ended.</summary>
        public float? Head;

        public void Advance(float delta)
        {
            passed += delta;
            if (passed < seconds && owner != null)
            {
                TryStep(passed / seconds);
                return;
            }
            rest = (Key, MathF.Max(0, passed - seconds));
            End();
            rest = default;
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
                Step(scale(progress), progress);
            }
            catch (Exception error)
            {
                Log.Exception(error, $"tween {Key}");
            }
        }

        protected abstract void Step(float share, float progress);
    }

    private sealed class Running<T>(
        SceneObject owner, object key, T from, T to, float seconds, Func<float, float> scale, Func<T, T, float, T> mix, Action<T, float> onStep, Action? onEnd)
        : Running(owner, key, seconds, scale, onEnd)
    {
        protected override void Step(float share, float progress) => onStep(mix(from, to, share), progress);
    }

    public static float Linear(float t) => t;

    public static float CubicEaseInOut(float t) => t < 0.5f ? 4 * t * t * t : 1 - MathF.Pow(2 - 2 * t, 3) / 2;

    public static void Start(SceneObject owner, object key, Vector2 from, Vector2 to, float seconds, Func<float, float> scale, Action<Vector2, float> onStep, Action? onEnd = null) =>
        Add(new Running<Vector2>(owner, key, from, to, seconds, scale, Vector2.Lerp, onStep, onEnd));

    public static void Start(SceneObject owner, object key, Vector3 from, Vector3 to, float seconds, Func<float, float> scale, Action<Vector3, float> onStep, Action? onEnd = null) =>
        Add(new Running<Vector3>(owner, key, from, to, seconds, scale, Vector3.Lerp, onStep, onEnd));

    public static void Start(SceneObject owner, object key, Color from, Color to, float seconds, Func<float, float> scale, Action<Color, float> onStep, Action? onEnd = null) =>
        Add(new Running<Color>(owner, key, from, to, seconds, scale, Color.Lerp, onStep, onEnd));

    /// <summary>Only waits.</summary>
    public static void Delay(SceneObject owner, object key, float seconds, Action onEnd) =>
        Start(owner, key, Vector2.Zero, Vector2.Zero, seconds, Linear, static (_, _) => { }, onEnd);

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
        if (rest.Key is { } key && key.Equals(tween.Key))
            tween.Head = rest.Seconds;
        All.Add(tween);
    }

    private static void Step()
    {
        for (int i = 0; i < All.Count; i++)
        {
            Running tween = All[i];
            if (tween.IsOver)
                continue;
            float delta = tween.Head ?? Time.Delta;
            tween.Head = null;
            tween.Advance(delta);
        }
        All.RemoveAll(static tween => tween.IsOver);
    }
}
