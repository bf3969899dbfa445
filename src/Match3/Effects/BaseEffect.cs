using Quarrowfall.Match3.Effects.Blasts;

namespace Quarrowfall.Match3.Effects;

/// <summary>
/// A short show on the board, put together from actions and other effects. The template is a data asset; each play uses a copy of its own:
/// take it from the <see cref="EffectsManager"/>, configure it, play it.
/// </summary>
public abstract class BaseEffect : DataAsset
{
    private readonly List<BaseEffectAction> _actions = [];
    private readonly List<BaseEffect> _subEffects = [];
    private readonly List<SceneObject> _shown = [];
    private bool _isStopped;

    protected EffectsManager _manager { get; private set; } = null!;

    /// <summary>The point of the effect's course, from 0 to 1, at which <see cref="OnProgressAction"/> is called, once.</summary>
    public float ProgressDelay { get; set; }

    public Action? OnProgressAction { get; set; }

    /// <summary>It has told its end; what still runs of it runs on by itself.</summary>
    public bool IsFinished { get; private set; }

    internal void Initialize(EffectsManager manager) => _manager = manager;

    /// <summary>Starts the effect. The callback comes once, at its end, unless it is stopped before.</summary>
    public void Play(Action? onPlayCompleted = null) => OnPlay(() =>
    {
        if (IsFinished)
            return;
        IsFinished = true;
        onPlayCompleted?.Invoke();
    });

    protected abstract void OnPlay(Action effectFinished);

    /// <summary>Ends all that runs of the effect. One that has told its end already isn't touched.</summary>
    public void Stop(EStopMode stopMode)
    {
        if (IsFinished)
            return;
        IsFinished = _isStopped = true;
        _actions.ForEach(action => action.Stop(stopMode));
        _subEffects.ForEach(effect => effect.Stop(stopMode));
        _shown.ForEach(_manager.TakeBack);
        _shown.Clear();
    }

    /// <summary>Shows a pooled copy of a template until it is taken back, or the effect stopped.</summary>
    protected SceneObject Show(SceneObject template, Vector3 place, Node layer)
    {
        SceneObject copy = _manager.Show(template, place, layer);
        _shown.Add(copy);
        return copy;
    }

    protected void TakeBack(SceneObject copy)
    {
        if (_shown.Remove(copy))
            _manager.TakeBack(copy);
    }

    /// <summary>Has something done after scaled seconds, unless the effect is stopped before.</summary>
    protected void Delay(float seconds, Action action) => _manager.Delay(seconds, () =>
    {
        if (!_isStopped)
            action();
    });

    /// <summary>Runs an action as a part of this effect.</summary>
    protected void Play(BaseEffectAction action, Action? onCompleted = null)
    {
        _actions.Add(action);
        action.Play(_manager, onCompleted);
    }

    /// <summary>Sends a wave over the board. Its power in a cell follows from how near the centre is: 1 there, 0 at the radius.</summary>
    protected void PlayWave(WaveEffectActionSettings wave, int x, int y, float radius, Curve power, WaveCallback? onCell, Action? onCompleted = null) =>
        Play(new WaveEffectAction(wave, cell => onCell?.Invoke(x + cell.X, y + cell.Y, power.Evaluate((radius - cell.Distance) / radius), cell.IsDestroyed)), onCompleted);

    /// <summary>Takes a copy of another effect that plays as a part of this one.</summary>
    protected T GetEffect<T>(T template) where T : BaseEffect
    {
        T effect = _manager.GetEffect(template);
        _subEffects.Add(effect);
        return effect;
    }

    /// <summary>Shows pictures, if the template has any for the occasion.</summary>
    protected void ShowImages(ShowImageEffect? template, Vector3 place, Node layer)
    {
        if (template != null)
            GetEffect(template).Configuration(place, layer).Play();
    }

    /// <summary>Calls back after the last of so many parts.</summary>
    protected static Action AfterAll(int parts, Action onLast) => () =>
    {
        if (--parts == 0)
            onLast();
    };

    /// <summary>Calls the progress callback when its point has come.</summary>
    protected void ReportProgress(float progress)
    {
        if (progress < ProgressDelay || OnProgressAction is not { } action)
            return;
        OnProgressAction = null;
        action();
    }
}
