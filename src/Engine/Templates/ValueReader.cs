/*
 * Converts the text of an attribute into a value of the setting's type. Read tries the types in a
 * fixed order, from nullable and simple ones over signals, lists and "#" references to parsable
 * types and, last, resources loaded by path. It calls itself for list items and nullable types,
 * while TemplateReader uses Numbers, ReadVector3 and MakeList directly. Malformed text ends in a
 * FormatException, the one kind that the reader gathers as a fault.
 */
using System.Collections;
using System.Globalization;
using System.Reflection;
using Quarrowfall.Engine.Assets;

namespace Quarrowfall.Engine.Templates;

/// <summary>Turns a template's texts into the values of settings.</summary>
internal static class ValueReader
{
    /// <summary>
    /// Keeps "1.5" the same number whatever the player's language.
    /// </summary>
    private static readonly CultureInfo Invariant = CultureInfo.InvariantCulture;

    /// <summary>Throws a <see cref="FormatException"/> that says what is wrong with the text.</summary>
    public static object? Read(string text, Type type, SceneObject? self, SceneObject? root)
    {
        if (Nullable.GetUnderlyingType(type) is { } inner)
            return text == "" ? null : Read(text, inner, self, root);
        if (type == typeof(string))
            return text;
        if (type == typeof(bool))
            return bool.TryParse(text, out bool flag) ? flag : throw new FormatException($"\"{text}\" is neither true nor false");
        // Flags are separated by spaces in templates but by commas in Enum.TryParse: "Left Top"
        // becomes "Left,Top".
        if (type.IsEnum)
            return Enum.TryParse(type, text.Replace(' ', ','), ignoreCase: true, out object? name) ? name : throw new FormatException($"{type.Name} has no \"{text}\"");
        if (type == typeof(Color))
            return Color.TryParse(text, out Color color) ? color : throw new FormatException($"\"{text}\" is no colour like #ffcc00");
        // A single number serves both axes: "8" gives (8, 8).
        if (type == typeof(Vector2))
            return Numbers(text, 1, 2) is { Length: 2 } two ? new Vector2(two[0], two[1]) : new Vector2(Numbers(text, 1, 2)[0]);
        if (type == typeof(Vector3))
            return ReadVector3(text);
        if (type == typeof(Vector4))
            return Numbers(text, 4, 4) is var four ? new Vector4(four[0], four[1], four[2], four[3]) : default;
        if (type == typeof(Rect))
            return Numbers(text, 4, 4) is var sides ? new Rect(sides[0], sides[1], sides[2], sides[3]) : default;
        if (type == typeof(Signal) || type.IsGenericType && type.GetGenericTypeDefinition() == typeof(Signal<>))
            return ReadSignal(text, type, self, root);
        // Has to precede the IParsable test, which numbers would pass as well.
        if (type.IsPrimitive)
            return ReadNumber(text, type);
        // Commas part the items and spaces the numbers within one: "1 2, 3 4" gives two vectors.
        // Empty text gives an empty list, not one empty item.
        if (ElementOf(type) is { } element)
            return MakeList(type, text == "" ? [] : text.Split(',').Select(item => Read(item.Trim(), element, self, root)));
        // Strings and colours have returned by now, so "#ffcc00" for a Color isn't taken for a
        // reference.
        if (text.StartsWith('#'))
            return ReadReference(text[1..], type, self, root);
        if (type.GetInterfaces().Any(known => known.IsGenericType && known.GetGenericTypeDefinition() == typeof(IParsable<>)))
            return Parse(text, type);
        // Lets a template clear a reference.
        if (text == "")
            return null;
        return Resources.Load(type, text) ?? throw new FormatException($"there is no {type.Name} \"{text}\"");
    }

    /// <summary>The kind of a list's or array's items; null for anything else.</summary>
    public static Type? ElementOf(Type type) =>
        type.IsArray ? type.GetElementType()
        : type.IsGenericType && typeof(IList).IsAssignableFrom(type) ? type.GetGenericArguments()[0]
        : null;

    public static object MakeList(Type type, IEnumerable<object?> items)
    {
        // Runs through the items first: an array needs their count, and a malformed item throws
        // before any list is made.
        List<object?> found = [.. items];
        if (type.IsArray)
        {
            Array array = Array.CreateInstance(type.GetElementType()!, found.Count);
            for (int i = 0; i < found.Count; i++)
                array.SetValue(found[i], i);
            return array;
        }
        IList list = (IList)Activator.CreateInstance(type)!;
        found.ForEach(item => list.Add(item));
        return list;
    }

    public static float[] Numbers(string text, int least, int most)
    {
        // Repeated spaces don't count, and empty text yields no numbers, which the check below
        // refuses if least is 1 or more.
        string[] parts = text.Split(' ', StringSplitOptions.RemoveEmptyEntries);
        float[] numbers = new float[parts.Length];
        for (int i = 0; i < parts.Length; i++)
            if (!float.TryParse(parts[i], NumberStyles.Float, Invariant, out numbers[i]))
                throw new FormatException($"\"{parts[i]}\" is no number");
        return numbers.Length >= least && numbers.Length <= most ? numbers
            : throw new FormatException($"\"{text}\" has {numbers.Length} numbers instead of {(least == most ? $"{least}" : $"{least} to {most}")}");
    }

    public static Vector3 ReadVector3(string text)
    {
        // "3 4" gives (3, 4, 0).
        float[] numbers = Numbers(text, 2, 3);
        return new(numbers[0], numbers[1], numbers.Length > 2 ? numbers[2] : 0);
    }

    private static object ReadNumber(string text, Type type)
    {
        try
        {
            // "300" for a byte overflows, and is reported like text that is no number at all.
            return Convert.ChangeType(text, type, Invariant);
        }
        catch (Exception error) when (error is FormatException or OverflowException or InvalidCastException)
        {
            throw new FormatException($"\"{text}\" is no {type.Name}");
        }
    }

    private static object Parse(string text, Type type)
    {
        try
        {
            // Needs a public static Parse(string, IFormatProvider) on the type. Reflection wraps
            // what it throws, so the message is taken from the inner exception.
            return type.GetMethod("Parse", BindingFlags.Static | BindingFlags.Public, [typeof(string), typeof(IFormatProvider)])!.Invoke(null, [text, Invariant])!;
        }
        catch (TargetInvocationException error)
        {
            throw new FormatException(error.InnerException?.Message ?? error.Message);
        }
    }

    private static object? ReadReference(string path, Type type, SceneObject? self, SceneObject? root)
    {
        // The setting's type decides what "#panel/title" yields: the object title, its node, or a
        // component of that type on it.
        SceneObject? found = FindObject(path, self, root) ?? throw new FormatException($"the template has no object \"{path}\"");
        if (type == typeof(SceneObject))
            return found;
        if (type == typeof(Node))
            return found.Node;
        return found.Get(type) ?? throw new FormatException($"\"{path}\" has no {type.Name}");
    }

    private static SceneObject? FindObject(string path, SceneObject? self, SceneObject? root)
    {
        if (path is "" or ".")
            return self;
        if (root is null)
            return null;
        int slash = path.IndexOf('/');
        string first = slash < 0 ? path : path[..slash];
        // The first name is sought below self, then as the root itself, then anywhere below the
        // root, so the nearest of several equal names wins. The rest of the path is followed from
        // there.
        SceneObject? start = self?.FindDeep(first) ?? (root.Name == first ? root : root.FindDeep(first));
        return slash < 0 || start is null ? start : start.Find(path[(slash + 1)..]);
    }

    private static object ReadSignal(string text, Type type, SceneObject? self, SceneObject? root)
    {
        object signal = Activator.CreateInstance(type)!;
        Type? valueType = type.IsGenericType ? type.GetGenericArguments()[0] : null;
        // Bind is internal and the listener's type is known only at run time, hence the call by
        // reflection.
        MethodInfo bind = type.GetMethod("Bind", BindingFlags.Instance | BindingFlags.NonPublic)!;
        // "Close; #door.Open" binds two methods in this order; empty text gives a signal without
        // bindings.
        foreach (string part in text.Split(';', StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries))
        {
            // The dot is sought backwards from the parenthesis, so that one inside the argument
            // doesn't count: "#door.Open(1.5)" splits at 5 into "door" and "Open(1.5)". Without
            // "#" the method is sought on self, as with "#.Close", whose path is empty.
            int parenthesis = part.IndexOf('('), dot = part.LastIndexOf('.', parenthesis < 0 ? part.Length - 1 : parenthesis);
            SceneObject? on = part[0] == '#' && dot > 0 ? FindObject(part[1..dot], self, root) : self;
            if (on is null)
                throw new FormatException($"the template has no object for \"{part}\"");
            bind.Invoke(signal, [Binding.Find(on, part[(dot + 1)..], valueType, out string? problem) ?? throw new FormatException(problem)]);
        }
        return signal;
    }
}
