using System.Globalization;
using System.Text.Json;

namespace Quarrowfall.Kit.Storage;

/// <summary>JSON of records by their field names, and of untyped values.</summary>
public static class JsonHelper
{
    private static readonly JsonSerializerOptions Plain = new() { IncludeFields = true }, Pretty = new(Plain) { WriteIndented = true };

    private sealed class Wrapper<T>
    {
        public T[] Items = [];
    }

    /// <summary>A list of records in the form that saves hold: an object whose only member is "Items".</summary>
    public static string ToJson<T>(IEnumerable<T> items, bool prettyPrint = false) =>
        JsonSerializer.Serialize(new Wrapper<T> { Items = [.. items] }, prettyPrint ? Pretty : Plain);

    /// <summary>The records of <see cref="ToJson{T}"/>; none when the text isn't of that form.</summary>
    public static T[] FromJson<T>(string json)
    {
        try
        {
            return JsonSerializer.Deserialize<Wrapper<T>>(json, Plain)?.Items ?? [];
        }
        catch (JsonException error)
        {
            Log.Error($"A list of {typeof(T).Name} can't be read: {error.Message}");
            return [];
        }
    }

    /// <summary>
    /// Reads any JSON into <see cref="Table"/>, lists, texts and numbers: int where a whole number fits, else double.
    /// Throws a <see cref="JsonException"/> for anything else.
    /// </summary>
    public static object? Parse(string json)
    {
        using JsonDocument document = JsonDocument.Parse(json, new() { AllowTrailingCommas = true, CommentHandling = JsonCommentHandling.Skip });
        return Untyped(document.RootElement);
    }

    /// <summary>Writes tables, lists and plain values.</summary>
    public static string Write(object? value, bool prettyPrint = false) => JsonSerializer.Serialize(Typed(value), prettyPrint ? Pretty : Plain);

    private static object? Untyped(JsonElement element) => element.ValueKind switch
    {
        JsonValueKind.Object => new Table(element.EnumerateObject().Select(static member => KeyValuePair.Create<object, object?>(member.Name, Untyped(member.Value)))),
        JsonValueKind.Array => element.EnumerateArray().Select(Untyped).ToList(),
        JsonValueKind.String => element.GetString(),
        JsonValueKind.Number => element.TryGetInt32(out int whole) ? (object)whole : element.GetDouble(),
        JsonValueKind.True => true,
        JsonValueKind.False => false,
        _ => null,
    };

    private static object? Typed(object? value) => value switch
    {
        Table table => table.ToDictionary(static pair => Convert.ToString(pair.Key, CultureInfo.InvariantCulture)!, static pair => Typed(pair.Value)),
        List<object?> list => list.ConvertAll(Typed),
        _ => value,
    };
}
