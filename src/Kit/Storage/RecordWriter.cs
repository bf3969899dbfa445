/*
 * Turns an object into a Table by reflection: ToTable takes the properties that carry a JSON name,
 * and Plain converts their values, calling ToTable again for nested objects.
 */
using System.Collections;
using System.Reflection;
using System.Text.Json.Serialization;

namespace Quarrowfall.Kit.Storage;

/// <summary>Writes records into saves as <see cref="ConfigReader"/> reads them: whatever names its key is written, in its own kind.</summary>
public static class RecordWriter
{
    private const BindingFlags Members = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic;

    public static Table ToTable(object record)
    {
        Table written = [];
        // Non-public properties count too; one without the attribute is left out, while a null
        // value still gets its key.
        foreach (PropertyInfo member in record.GetType().GetProperties(Members))
            if (member.GetCustomAttribute<JsonPropertyNameAttribute>() is { Name: var key })
                written[key] = Plain(member.GetValue(record));
        return written;
    }

    /// <summary>
    /// Order matters: strings and Tables are enumerable themselves, so they must be caught before
    /// the list case, which would break them into items.
    /// </summary>
    private static object? Plain(object? value) => value switch
    {
        null or string or Table => value,
        Enum choice => Convert.ToInt32(choice),
        SafeInt number => number.ToString(),
        IEnumerable items => items.Cast<object?>().Select(Plain).ToList(),
        _ => value.GetType().IsPrimitive ? value : ToTable(value),
    };
}
