namespace Quarrowfall.Kit.Tweens;

/// <summary>
/// Plays steps that stand in a template, one after the other: waiting, moving, turning, scaling, switching things on and off.
/// It ends when its object is switched off.
/// </summary>
public sealed class TweenPath : Component
{
    /// <summary>By which a step of another path starts this one.</summary>
    [Setting] private string pathName = "";

    /// <summary>Given to every tween of the path.</summary>
    [Setting] private string tweenTag = "";

    /// <summary>How often the steps are played; 0 for ever.</summary>
    [Setting] private int playCount = 1;

    [Setting] private bool startOnAwake = true;

    /// <summary>Moves keep to whole numbers.</summary>
    [Setting] private bool snap;

    /// <summary>Seconds before it starts by itself.</summary>
    [Setting] private float wait;

    [Setting] private List<TweenPathStep> steps = [];

    private int index, playedCount;
    private Action? completed;

    // Those that the path doesn't wait for go on beside the later ones.
    private readonly List<Tween> tweens = [];

    public bool IsPlaying { get; private set; }

    /// <summary>Starts with the first step, unless it plays already.</summary>
    public void Play(Action? onComplete = null)
    {
        if (IsPlaying)
            return;
        completed = onComplete;
        index = playedCount = 0;
        IsPlaying = true;
        Next();
    }

    public void Stop()
    {
        IsPlaying = false;
        tweens.ForEach(static tween => tween.Stop());
        tweens.Clear();
    }

    protected override void OnEnabled()
    {
        if (!startOnAwake)
            return;
        if (wait == 0)
            Play();
        else
            tweens.Add(Tween.Delay(wait, () => Play()).Start());
    }

    protected override void OnDisabled() => Stop();

    /// <summary>Runs steps until one has to be waited for.</summary>
    private void Next()
    {
        // A path that repeats steps without any length would never come back from here.
        for (int left = steps.Count; IsPlaying; left--)
        {
            if (index == steps.Count)
            {
                index = 0;
                if (++playedCount == playCount || steps.Count == 0)
                {
                    IsPlaying = false;
                    completed?.Invoke();
                    return;
                }
            }
            if (left == 0)
            {
                tweens.Add(Tween.Delay(0, Next).Start());
                return;
            }
            TweenPathStep step = steps[index++];
            if (Run(step) is not { } tween)
                continue;
            tweens.RemoveAll(static ended => !ended.IsRunning);
            tweens.Add(tween);
            if (tweenTag != "")
                tween.Tags(tweenTag);
            tween.Ease(step.Ease);
            if (step.WaitForEnd)
                tween.OnComplete(Next);
            tween.Start();
            if (step.WaitForEnd)
                return;
        }
    }

    /// <summary>Does what needs no time at once; otherwise answers the tween that does it.</summary>
    private Tween? Run(TweenPathStep step)
    {
        Node target = step.Target != null ? step.Target : Node;
        bool isAtOnce = step.Time == 0 && step.Delay == 0;
        switch (step.Action)
        {
            case TweenPathAction.Activate:
                target.Object.SetActive(step.Active);
                return null;
            case TweenPathAction.Run:
                foreach (TweenPath path in target.Object.GetAll<TweenPath>().Where(path => path.pathName == step.RunName).Take(1))
                    path.Play();
                return null;
            case TweenPathAction.Wait:
                return Tween.Delay(step.Time + step.Delay);
            case TweenPathAction.Move when isAtOnce:
                target.LocalPosition = step.Position;
                return null;
            case TweenPathAction.Rotate when isAtOnce:
                target.LocalRotation = step.Position;
                return null;
            case TweenPathAction.Scale when isAtOnce:
                target.LocalScale = step.Position;
                return null;
            case TweenPathAction.Move:
                return Tween.Move(target, step.Time, step.Delay).Snap(snap).To(step.Position);
            case TweenPathAction.Rotate:
                return Tween.Rotate(target, step.Time, step.Delay).To(step.Position);
            default:
                return Tween.Scale(target, step.Time, step.Delay).To(step.Position);
        }
    }
}
