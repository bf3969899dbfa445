using System.Diagnostics.CodeAnalysis;

namespace Quarrowfall.Kit.Storage;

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

    /// <summary>Of two values for one key the later counts.</summary>
    public Table(IEnumerable<KeyValuePair<object, object?>> values)
    {
        foreach ((object key, object? value) in values)
            this[key] = value;
    }

    public new object? this[object key] { get => TryGetValue(key, out object? value) ? value : null; set => base[key] = value; }

    /// <summary>
    /// The value of a key, or the kind's zero value when there is none. Kinds are exact: where an int is asked, a byte or a double is an error.
    /// </summary>
    public T? Get<T>(object key) => this[key] is { } value ? (T)value : default;

    /// <summary>The value of a key; the default when there is none or one of another kind.</summary>
    [return: NotNullIfNotNull(nameof(defaultValue))]
    public T? Get<T>(object key, T? defaultValue) => this[key] is T value ? value : defaultValue;

    // What configurations and saves of several versions hold, in whatever kind it stands there.

    public int Int(object key, int missing = 0) => LooseValue.Number(this[key]) is { } number ? (int)number : missing;

    public float Float(object key, float missing = 0) => (float?)LooseValue.Number(this[key]) ?? missing;

    public double Double(object key, double missing = 0) => LooseValue.Number(this[key]) ?? missing;

    public bool Bool(object key, bool missing = false) => LooseValue.Flag(this[key]) ?? missing;

    public string Text(object key, string missing = "") => LooseValue.Text(this[key]) ?? missing;

    public Table? Inner(object key) => this[key] as Table;

    public List<object?> List(object key) => this[key] as List<object?> ?? [];
}
