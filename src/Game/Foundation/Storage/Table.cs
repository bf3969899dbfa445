using System.Diagnostics.CodeAnalysis;

namespace Quarrowfall.Game.Foundation.Storage;

/// <summary>
/// Named values of any kind, as saves and configurations hold them. Keys are texts or numbers; a key that isn't there reads as null.
/// </summary>
public sealed class Table : Dictionary<object, object?>
{
    public Table()
    {
    }

    public Table(int capacity) : base(capacity)
    {
    }

    public new object? this[object key]
    {
        get => TryGetValue(key, out object? value) ? value : null;
        set => base[key] = value;
    }

    /// <summary>
    /// The value of a key, or the kind's zero value when there is none. Kinds are exact: where an int is asked, a byte or a double is an error.
    /// </summary>
    public T? Get<T>(object key) => this[key] is { } value ? (T)value : default;

    /// <summary>The value of a key; the default when there is none or one of another kind.</summary>
    [return: NotNullIfNotNull(nameof(defaultValue))]
    public T? Get<T>(object key, T? defaultValue) => this[key] is T value ? value : defaultValue;
}
