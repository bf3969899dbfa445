using System.Globalization;
using System.Security.Cryptography;
using System.Text.Json;

namespace Quarrowfall.Engine.Hosting;

/// <summary>Small values that stay on this device. Each change is on the disk when the call returns.</summary>
public static class Preferences
{
    /// <summary>Stands among the values: a single wrong letter in them would go unnoticed otherwise.</summary>
    private const string ChecksumKey = "checksum";

    private static Dictionary<string, string> values = [];
    private static string? file;

    /// <summary>A full disk has refused them. They go there with the next that is set, even if it isn't new.</summary>
    private static bool isRefused;

    /// <summary>All that are set now.</summary>
    public static IReadOnlyList<string> Keys => [.. Values.Keys];

    public static bool Has(string key) => Values.ContainsKey(key);

    public static int GetInt(string key, int missing = 0) =>
        Values.TryGetValue(key, out string? text) && int.TryParse(text, NumberStyles.Integer, CultureInfo.InvariantCulture, out int value) ? value : missing;

    public static string GetText(string key, string missing = "") => Values.GetValueOrDefault(key, missing);

    public static void Set(string key, int value) => Set(key, value.ToString(CultureInfo.InvariantCulture));

    public static void Set(string key, string value)
    {
        if (Values.TryGetValue(key, out string? known) && known == value && !isRefused)
            return;
        Values[key] = value;
        Write();
    }

    public static void Delete(string key)
    {
        if (Values.Remove(key))
            Write();
    }

    public static void Clear()
    {
        if (Values.Count == 0)
            return;
        Values.Clear();
        Write();
    }

    private static Dictionary<string, string> Values
    {
        get
        {
            string current = Path.Combine(Device.DataFolder, "preferences.json");
            if (file != current)
            {
                values = SafeFile.Read(current, Decode, out _) ?? [];
                file = current;
                isRefused = false;
            }
            return values;
        }
    }

    /// <summary>Null for a damaged file. One of an older version has no checksum.</summary>
    private static Dictionary<string, string>? Decode(byte[] json)
    {
        try
        {
            Dictionary<string, string>? read = JsonSerializer.Deserialize(json, PreferencesJson.Default.DictionaryStringString);
            return read is null || read.Remove(ChecksumKey, out string? checksum) && checksum != ChecksumOf(read) ? null : read;
        }
        catch (JsonException)
        {
            return null;
        }
    }

    private static void Write() =>
        isRefused = !SafeFile.Write(file!, JsonSerializer.SerializeToUtf8Bytes(new(values) { [ChecksumKey] = ChecksumOf(values) }, PreferencesJson.Default.DictionaryStringString));

    /// <summary>The order doesn't count: a file may come from a tool that sorts.</summary>
    private static string ChecksumOf(Dictionary<string, string> content) =>
        Convert.ToHexStringLower(SHA256.HashData(JsonSerializer.SerializeToUtf8Bytes(content.OrderBy(static pair => pair.Key, StringComparer.Ordinal), PreferencesJson.Default.IEnumerableKeyValuePairStringString))[..8]);
}
