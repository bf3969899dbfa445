namespace Quarrowfall.Engine.Templates;

/// <summary>
/// A moment that others can listen to. Listeners are called in order: first those that the template binds by method name,
/// which clones take over, then those added by code, which they don't.
/// </summary>
public sealed class Signal : IClonable
{
    private Binding[] bindings = [];
    private Action[] listeners = [];

    public int ListenerCount => bindings.Length + listeners.Length;

    public void Add(Action listener) => listeners = [.. listeners, listener];

    public void Remove(Action listener) => listeners = Without(listeners, listener);

    /// <summary>Calls everyone who listens as the call begins, even if one of them changes the list or fails.</summary>
    public void Invoke()
    {
        foreach (Binding binding in bindings)
            binding.Invoke(null);
        foreach (Action listener in listeners)
        {
            try
            {
                listener();
            }
            catch (Exception error)
            {
                Log.Exception(error, "listener");
            }
        }
    }

    internal void Bind(Binding binding) => bindings = [.. bindings, binding];

    object IClonable.CloneFor(CloneMap map) => new Signal { bindings = [.. bindings.Select(binding => binding.CloneFor(map))] };

    internal static T[] Without<T>(T[] listeners, T listener) where T : Delegate
    {
        int index = Array.LastIndexOf(listeners, listener);
        return index < 0 ? listeners : [.. listeners[..index], .. listeners[(index + 1)..]];
    }
}

/// <inheritdoc cref="Signal"/>
public sealed class Signal<T> : IClonable
{
    private Binding[] bindings = [];
    private Action<T>[] listeners = [];

    public bool HasListeners => bindings.Length + listeners.Length > 0;

    public void Add(Action<T> listener) => listeners = [.. listeners, listener];

    public void Remove(Action<T> listener) => listeners = Signal.Without(listeners, listener);

    /// <inheritdoc cref="Signal.Invoke"/>
    public void Invoke(T value)
    {
        foreach (Binding binding in bindings)
            binding.Invoke(value);
        foreach (Action<T> listener in listeners)
        {
            try
            {
                listener(value);
            }
            catch (Exception error)
            {
                Log.Exception(error, "listener");
            }
        }
    }

    internal void Bind(Binding binding) => bindings = [.. bindings, binding];

    object IClonable.CloneFor(CloneMap map) => new Signal<T> { bindings = [.. bindings.Select(binding => binding.CloneFor(map))] };
}
