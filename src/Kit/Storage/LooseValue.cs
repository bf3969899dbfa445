using System.Globalization;

namespace Quarrowfall.Kit.Storage;

/// <summary>Configurations are written by hand and by several tools: a number may stand there in any kind, also as a text. Each answer is null for a value that says nothing.</summary>
internal static class LooseValue
{
    public static double? Number(object? value) => value switch
    {
        string text => double.TryParse(text, NumberStyles.Float, CultureInfo.InvariantCulture, out double number) ? number : null,
        IConvertible one and not (bool or char or DateTime) => one.ToDouble(CultureInfo.InvariantCulture),
        _ => null,
    };

    public static bool? Flag(object? value) => value switch
    {
        bool flag => flag,
        string text when bool.TryParse(text, out bool flag) => flag,
        _ => Number(value) is { } number ? number != 0 : null,
    };

    public static string? Text(object? value) => value is null ? null : Convert.ToString(value, CultureInfo.InvariantCulture);

    /// <summary>One of several kinds, as its number or by its name. A name that there isn't stops whoever reads it: it is misspelt.</summary>
    public static object? Choice(object? value, Type type) =>
        Number(value) is { } number ? Enum.ToObject(type, (int)number)
        : value is not string name ? null
        : Enum.TryParse(type, name, ignoreCase: true, out object? choice) ? choice : throw new InvalidDataException($"\"{name}\" is no {type.Name}.");
}
