using System.Globalization;
using System.Text.Json;
using Quarrowfall.Engine.Logging;

namespace Quarrowfall.Engine.Hosting;

/// <summary>Small values that stay on this device. Each change is on the disk when the call returns.</summary>
public static class Preferences
{
    private static Dictionary<string, string> values = [];
    private static string? file;

    public static bool Has(string key) => Values.ContainsKey(key);

    public static int GetInt(string key, int missing = 0) =>
        Values.TryGetValue(key, out string? text) && int.TryParse(text, NumberStyles.Integer, CultureInfo.InvariantCulture, out int value) ? value : missing;

    public static float GetFloat(string key, float missing = 0) =>
        Values.TryGetValue(key, out string? text) && float.TryParse(text, NumberStyles.Float, CultureInfo.InvariantCulture, out float value) ? value : missing;

    public static string GetText(string key, string missing = "") => Values.GetValueOrDefault(key, missing);

    public static void Set(string key, int value) => Set(key, value.ToString(CultureInfo.InvariantCulture));

    public static void Set(string key, float value) => Set(key, value.ToString("R", CultureInfo.InvariantCulture));

    public static void Set(string key, string value)
    {
        if (Values.TryGetValue(key, out string? known) && known == value)
            return;
        Values[key] = value;
        Write();
    }

    public static void Delete(string key)
    {
        if (Values.Remove(key))
            Write();
    }

    private static Dictionary<string, string> Values
    {
        get
        {
            string current = Path.Combine(Device.DataFolder, "preferences.json");
            if (file != current)
            {
                file = current;
                values = Read(current);
            }
            return values;
        }
    }

    private static Dictionary<string, string> Read(string path)
    {
        try
        {
            return File.Exists(path) ? JsonSerializer.Deserialize<Dictionary<string, string>>(File.ReadAllBytes(path)) ?? [] : [];
        }
        catch (Exception error) when (error is JsonException or IOException or UnauthorizedAccessException)
        {
            Log.Warning($"{path} can't be read, so the preferences begin anew: {error.Message}");
            return [];
        }
    }

    private static void Write() => SafeFile.Write(file!, JsonSerializer.SerializeToUtf8Bytes(values));
}
