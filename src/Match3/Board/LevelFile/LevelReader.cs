/*
 * Turns the text of a level into a GameFieldDescription or throws BadLevelException. Read first
 * scans the raw tokens for empty list items, then deserializes with converters that accept only
 * defined enum numbers, and at last hands the result to LevelCheck. Faults in the JSON and faults
 * in the level thus reach the caller as the same exception.
 */
using System.Text;
using System.Text.Json;
using System.Text.Json.Serialization;

namespace MatchGame;

/// <summary>A level file that can't be played, with the reason.</summary>
public sealed class BadLevelException(string reason) : Exception(reason);

/// <summary>Reads a level and answers for it: whatever comes out of here can be built and played.</summary>
public static class LevelReader
{
    /// <summary>
    /// RespectNullableAnnotations refuses null for members that aren't declared nullable, but
    /// doesn't reach into lists; RefuseEmptyItems covers those.
    /// </summary>
    private static readonly JsonSerializerOptions Options = new()
    {
        AllowTrailingCommas = true,
        RespectNullableAnnotations = true,
        ReadCommentHandling = JsonCommentHandling.Skip,
        Converters = { new DefinedEnumConverter() },
    };

    public static GameFieldDescription Read(string text)
    {
        GameFieldDescription? level;
        try
        {
            // Stands inside the try so that its JsonException is turned into a BadLevelException
            // too.
            RefuseEmptyItems(text);
            level = JsonSerializer.Deserialize<GameFieldDescription>(text, Options);
        }
        catch (JsonException error)
        {
            throw new BadLevelException($"Bad file format: {error.Message}");
        }
        if (level is null)
            throw new BadLevelException("Bad file format: the file holds no level");
        if (new LevelCheck(level).FindProblem() is { } problem)
            throw new BadLevelException(problem);
        return level;
    }

    /// <summary>The serializer would let a null into a list whose items are never null.</summary>
    private static void RefuseEmptyItems(string text)
    {
        // Commas and comments must be handled as in Options, or the two passes would disagree
        // about the same file. A null right after a property name passes, as in "m_Ice": null; in
        // [null] the token before it is the start of the list, so it is refused.
        Utf8JsonReader reader = new(Encoding.UTF8.GetBytes(text), new() { AllowTrailingCommas = true, CommentHandling = JsonCommentHandling.Skip });
        for (JsonTokenType last = JsonTokenType.None; reader.Read(); last = reader.TokenType)
            if (reader.TokenType == JsonTokenType.Null && last != JsonTokenType.PropertyName)
                throw new JsonException("a list holds nothing where an item belongs");
    }

    /// <summary>Refuses numbers that stand for nothing; the reader would take any.</summary>
    private sealed class DefinedEnumConverter : JsonConverterFactory
    {
        public override bool CanConvert(Type type) => type.IsEnum;

        /// <summary>
        /// T is known only at run time, so the converter for the enum is put together by
        /// reflection.
        /// </summary>
        public override JsonConverter CreateConverter(Type type, JsonSerializerOptions options) =>
            (JsonConverter)Activator.CreateInstance(typeof(Of<>).MakeGenericType(type))!;

        private sealed class Of<T> : JsonConverter<T> where T : struct, Enum
        {
            public override T Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options)
            {
                // ToObject accepts numbers without a name, hence the test after it: for LevelType
                // 0 and 1 pass, and 2 is refused.
                T value = (T)Enum.ToObject(typeof(T), reader.GetInt32());
                return Enum.IsDefined(value) ? value : throw new JsonException($"{value} is no {typeof(T).Name}");
            }

            public override void Write(Utf8JsonWriter writer, T value, JsonSerializerOptions options) =>
                writer.WriteNumberValue(Convert.ToInt32(value));
        }
    }
}
