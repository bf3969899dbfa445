using System.Text.Json;
using Game;

namespace Quarrowfall.Check.Rules;

/// <summary>A key in a configuration that no code ever writes down is misspelt. Names of objects, levels and the like may stand as keys too.</summary>
internal sealed class ConfigurationKeysRule(SourceNames code, ResourceFiles files) : IRule
{
    public IEnumerable<string> Check()
    {
        HashSet<string> known = [.. code.All().Select(static name => name.Text)];
        foreach (string path in Directory.EnumerateFiles(Path.Combine(files.Folder, "configs"), "*.json"))
            foreach ((string key, int line) in KeysOf(path))
                if (!known.Contains(key) && !int.TryParse(key, out _) && !files.Exists($"town/objects/{IconConfig.ThingOf(key) ?? key}"))
                    yield return $"resources/configs/{Path.GetFileName(path)}({line}): nothing reads the key \"{key}\"";
    }

    private static List<(string Key, int Line)> KeysOf(string path)
    {
        byte[] text = File.ReadAllBytes(path);
        Utf8JsonReader reader = new(text, new JsonReaderOptions { AllowTrailingCommas = true, CommentHandling = JsonCommentHandling.Skip });
        List<(string, int)> keys = [];
        int line = 1, at = 0;
        while (reader.Read())
        {
            if (reader.TokenType != JsonTokenType.PropertyName)
                continue;
            line += text.AsSpan(at, (int)reader.TokenStartIndex - at).Count((byte)'\n');
            at = (int)reader.TokenStartIndex;
            keys.Add((reader.GetString()!, line));
        }
        return keys;
    }
}
