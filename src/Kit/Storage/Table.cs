using System.Diagnostics.CodeAnalysis;
using System.Globalization;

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

    // Configurations are written by hand and by several tools: a number may stand there in any kind, also as a text.

    public int Int(object key, int missing = 0) => Number(key) is { } number ? (int)number : missing;

    public float Float(object key, float missing = 0) => (float?)Number(key) ?? missing;

    public double Double(object key, double missing = 0) => Number(key) ?? missing;

    public bool Bool(object key, bool missing = false) => this[key] switch
    {
        bool flag => flag,
        string text when bool.TryParse(text, out bool flag) => flag,
        _ => Number(key) is { } number ? number != 0 : missing,
    };

    /// <summary>One of several kinds, as its number or by its name. A name that there isn't stops whoever reads it: it is misspelt.</summary>
    public T Choice<T>(object key, T missing = default) where T : struct, Enum =>
        Number(key) is { } number ? (T)Enum.ToObject(typeof(T), (int)number)
        : this[key] is not string name ? missing
        : Enum.TryParse(name, ignoreCase: true, out T choice) ? choice : throw new InvalidDataException($"\"{name}\" is no {typeof(T).Name}.");

    public string Text(object key, string missing = "") => this[key] is { } value ? Convert.ToString(value, CultureInfo.InvariantCulture)! : missing;

    public Table? Inner(object key) => this[key] as Table;

    public List<object?> List(object key) => this[key] as List<object?> ?? [];

    private double? Number(object key) => this[key] switch
    {
        string text => double.TryParse(text, NumberStyles.Float, CultureInfo.InvariantCulture, out double number) ? number : null,
        IConvertible value and not (bool or char or DateTime) => value.ToDouble(CultureInfo.InvariantCulture),
        _ => null,
    };
}
