namespace Quarrowfall.Engine.Templates;

/// <summary>
/// A moment that others can listen to. Listeners are called in order: first those that the template binds by method name,
/// which clones take over, then those added by code, which they don't.
/// </summary>
public abstract class SignalOf<TListener> : IClonable where TListener : Delegate
{
    private Binding[] bindings = [];
    private TListener[] listeners = [];

    public int ListenerCount => bindings.Length + listeners.Length;

    public void Add(TListener listener) => listeners = [.. listeners, listener];

    public void Remove(TListener listener)
    {
        int index = Array.LastIndexOf(listeners, listener);
        if (index >= 0)
            listeners = [.. listeners[..index], .. listeners[(index + 1)..]];
    }

    internal void Bind(Binding binding) => bindings = [.. bindings, binding];

    /// <summary>Calls everyone who listens as the call begins, even if one of them changes the list or fails.</summary>
    private protected void Tell(object? value, Action<TListener> call)
    {
        foreach (Binding binding in bindings)
            binding.Invoke(value);
        foreach (TListener listener in listeners)
        {
            try
            {
                call(listener);
            }
            catch (Exception error)
            {
                Log.Exception(error, "listener");
            }
        }
    }

    object IClonable.CloneFor(CloneMap map)
    {
        SignalOf<TListener> copy = (SignalOf<TListener>)MemberwiseClone();
        copy.bindings = [.. bindings.Select(binding => binding.CloneFor(map))];
        copy.listeners = [];
        return copy;
    }
}

/// <inheritdoc/>
public sealed class Signal : SignalOf<Action>
{
    public void Invoke() => Tell(null, static listener => listener());
}

/// <inheritdoc/>
public sealed class Signal<T> : SignalOf<Action<T>>
{
    public void Invoke(T value) => Tell(value, listener => listener(value));
}
