using System.Collections;
using System.Collections.Concurrent;
using System.Reflection;
using System.Text.Json;
using System.Text.Json.Serialization;
using System.Text.Json.Serialization.Metadata;

namespace Quarrowfall.Kit.Storage;

/// <summary>
/// Reads configurations into their records, whose members name the keys. What is left out, or null, keeps the value that a new record has;
/// a wrong entry is told with its line.
/// </summary>
public static class ConfigReader
{
    private static readonly JsonSerializerOptions Options = new()
    {
        AllowTrailingCommas = true,
        IncludeFields = true,
        ReadCommentHandling = JsonCommentHandling.Skip,
        Converters =
        {
            new Loose<int>(static value => (int?)LooseValue.Number(value)),
            new Loose<long>(static value => (long?)LooseValue.Number(value)),
            new Loose<float>(static value => (float?)LooseValue.Number(value)),
            new Loose<double>(static value => LooseValue.Number(value)),
            new Loose<bool>(static value => LooseValue.Flag(value)),
            new Loose<SafeInt>(static value => SafeInt.TryParse(LooseValue.Text(value)!, out SafeInt number) ? number : null),
            new Texts(),
            new Tables(),
            new Choices(),
        },
        TypeInfoResolver = new DefaultJsonTypeInfoResolver { Modifiers = { Describe } },
    };

    private static readonly JsonSerializerOptions Strict = new(Options) { UnmappedMemberHandling = JsonUnmappedMemberHandling.Disallow, AllowDuplicateProperties = false };

    /// <summary>For whoever checks the files: keys that nothing reads are errors, too, and so are those that stand twice, and numbers that mean nothing.</summary>
    public static bool IsStrict { get; set; }

    /// <summary>For the same: the enums whose numbers have stood in what was read.</summary>
    public static ConcurrentBag<Type> Enums { get; } = [];

    /// <summary>Throws a <see cref="JsonException"/> that says what is wrong, and in which line.</summary>
    public static T Read<T>(string json)
    {
        try
        {
            return JsonSerializer.Deserialize<T>(json, IsStrict ? Strict : Options) ?? throw new JsonException("There is nothing in it.");
        }
        catch (JsonException error) when (!error.Message.Contains("LineNumber", StringComparison.Ordinal))
        {
            throw new JsonException($"{error.Message} Path: {error.Path} | LineNumber: {error.LineNumber}", error);
        }
    }

    /// <summary>Reads a record that a save or a server's answer holds.</summary>
    public static T Read<T>(Table record) => Read<T>(JsonHelper.Write(record));

    /// <summary>For converters: the serializer itself would count the lines of a part anew.</summary>
    public static T? ReadPart<T>(ref Utf8JsonReader reader, JsonSerializerOptions options) => ((JsonConverter<T>)options.GetConverter(typeof(T))).Read(ref reader, typeof(T), options);

    private static void Describe(JsonTypeInfo info)
    {
        if (info.Kind != JsonTypeInfoKind.Object)
            return;
        JsonPropertyInfo[] spread = [.. info.Properties.Where(static member => SpreadOf(member) is not null)];
        if (!info.Type.IsValueType)
            info.CreateObject = () => MakeEmpty(info.Type, spread);
        JsonPropertyInfo[] read = [.. info.Properties.Where(static member => member.Set is not null && SpreadOf(member) is null)];
        info.Properties.Clear();
        foreach (JsonPropertyInfo member in read)
            AddPart(info, member.PropertyType, info.Type == typeof(Vector2) ? member.Name.ToLowerInvariant() : member.Name, member, member.Set!);
        foreach (JsonPropertyInfo whole in spread)
            AddParts(info, whole);
    }

    private static SpreadAttribute? SpreadOf(JsonPropertyInfo member) => (member.AttributeProvider as MemberInfo)?.GetCustomAttribute<SpreadAttribute>();

    private static void AddPart(JsonTypeInfo owner, Type type, string name, JsonPropertyInfo like, Action<object, object?> set)
    {
        // Only what can be null tells that nothing stands there.
        bool isPlain = type.IsValueType && Nullable.GetUnderlyingType(type) is null;
        JsonPropertyInfo part = owner.CreateJsonPropertyInfo(isPlain ? typeof(Nullable<>).MakeGenericType(type) : type, name);
        part.IsRequired = like.IsRequired;
        part.CustomConverter = like.CustomConverter;
        part.Set = (target, value) =>
        {
            if (value is IList list && list.Contains(null))
                throw new JsonException("A list holds nothing where an item belongs.");
            if (value is not null)
                set(target, value);
        };
        owner.Properties.Add(part);
    }

    private static void AddParts(JsonTypeInfo owner, JsonPropertyInfo whole)
    {
        IReadOnlyList<string> names = SpreadOf(whole)!.Names;
        IList<JsonPropertyInfo> parts = owner.Options.GetTypeInfo(whole.PropertyType).Properties;
        for (int i = 0; i < parts.Count; i++)
        {
            Action<object, object?> set = parts[i].Set!;
            AddPart(owner, parts[i].PropertyType, names.Count > 0 ? names[i] : parts[i].Name, parts[i], (target, value) =>
            {
                object changed = whole.Get!(target)!;
                set(changed, value);
                whole.Set!(target, changed);
            });
        }
    }

    /// <summary>What the constructor wants is empty, too. Values that are filled member by member may not be shared with other records.</summary>
    private static object MakeEmpty(Type type, JsonPropertyInfo[]? spread = null)
    {
        ConstructorInfo constructor = type.GetConstructors(BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic)
            .Where(one => !(one.GetParameters() is [{ ParameterType: var only }] && only == type)).MaxBy(static one => one.GetParameters().Length)!;
        object made = constructor.Invoke([.. constructor.GetParameters().Select(static parameter => EmptyValue(parameter))]);
        foreach (JsonPropertyInfo whole in spread ?? [])
            if (!whole.PropertyType.IsValueType)
                whole.Set!(made, MakeEmpty(whole.PropertyType));
        return made;
    }

    private static object? EmptyValue(ParameterInfo parameter)
    {
        Type type = parameter.ParameterType;
        return parameter is { HasDefaultValue: true, DefaultValue: { } known } ? known
            : type == typeof(string) ? ""
            : type.IsValueType ? Activator.CreateInstance(type)
            : type.IsGenericType && typeof(IEnumerable).IsAssignableFrom(type) ? Array.CreateInstance(type.GetGenericArguments()[0], 0)
            : MakeEmpty(type);
    }

    private abstract class Reading<T> : JsonConverter<T>
    {
        public override bool HandleNull => true;

        public sealed override void Write(Utf8JsonWriter writer, T value, JsonSerializerOptions options) => throw new NotSupportedException();
    }

    private sealed class Loose<T>(Func<object, T?> read) : Reading<T> where T : struct
    {
        public override T Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options) =>
            ReadPlain(ref reader) is { } value and not "" ? read(value) ?? throw new JsonException($"\"{value}\" is no {type.Name}.") : default;
    }

    private sealed class Texts : Reading<string>
    {
        public override string Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options) => LooseValue.Text(ReadPlain(ref reader)) ?? "";
    }

    private sealed class Tables : Reading<Table>
    {
        public override Table? Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options) =>
            JsonHelper.Parse(ReadPart<JsonElement>(ref reader, options).GetRawText()) as Table;
    }

    private sealed class Choices : JsonConverterFactory
    {
        public override bool CanConvert(Type type) => type.IsEnum;

        public override JsonConverter CreateConverter(Type type, JsonSerializerOptions options)
        {
            Enums.Add(type);
            return (JsonConverter)Activator.CreateInstance(typeof(Choice<>).MakeGenericType(type))!;
        }
    }

    private sealed class Choice<T> : Reading<T> where T : struct, Enum
    {
        public override T Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options)
        {
            try
            {
                T read = LooseValue.Choice(ReadPlain(ref reader), type) is T choice ? choice : default;
                return !IsStrict || Enum.IsDefined(read) ? read : throw new JsonException($"{read} is no {type.Name}.");
            }
            catch (InvalidDataException error)
            {
                throw new JsonException(error.Message);
            }
        }
    }

    private static object? ReadPlain(ref Utf8JsonReader reader) => reader.TokenType switch
    {
        JsonTokenType.Number => reader.TryGetInt64(out long whole) ? whole : reader.GetDouble(),
        JsonTokenType.String => reader.GetString(),
        JsonTokenType.True => true,
        JsonTokenType.False => false,
        JsonTokenType.Null => null,
        _ => throw new JsonException("A single value belongs here."),
    };
}
