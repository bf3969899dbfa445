namespace Game;

/// <summary>How the picture of a thing is corrected where windows show it: its size (0 for its own), and how far it is moved in a frame of 120 x 120.</summary>
public sealed record IconSetting(
    [property: JsonPropertyName("Scale")] float Scale,
    [property: JsonPropertyName("OffsetX")] float OffsetX,
    [property: JsonPropertyName("OffsetY")] float OffsetY);

/// <summary>Corrections for things whose pictures would look too large, too small or out of the middle in a window's frame.</summary>
public sealed class IconConfig : BaseGameConfig
{
    private static readonly IconSetting None = new(0, 0, 0);

    private Dictionary<string, IconSetting> _iconSettings = [];

    public static IconConfig Instance => Load<IconConfig>();

    /// <summary>The id of the thing that a key of the configuration means, or null.</summary>
    public static string? ThingOf(string key) => key.Split([": ", ", "], StringSplitOptions.None) is ["mapObject", string thing, "level", _] ? thing : null;

    public IconSetting GetSetting(string key, int level) => _iconSettings.GetValueOrDefault(KeyOf(key, level), None);

    public void SetSetting(string key, int level, IconSetting setting) => _iconSettings[KeyOf(key, level)] = setting;

    /// <summary>In the form in which it is read: each setting is a text of its own.</summary>
    public string GetJsonData() => JsonHelper.Write(new Table(_iconSettings.Select(static entry => KeyValuePair.Create((object)entry.Key, (object?)JsonHelper.Write(new Table
    {
        ["Scale"] = entry.Value.Scale, ["OffsetX"] = entry.Value.OffsetX, ["OffsetY"] = entry.Value.OffsetY,
    })))), prettyPrint: true);

    protected override string GetName() => "icon_config";

    protected override void ParseJsonData(string json) =>
        _iconSettings = ConfigReader.Read<Dictionary<string, string>>(json).ToDictionary(static entry => entry.Key, static entry => ConfigReader.Read<IconSetting>(entry.Value));

    private static string KeyOf(string id, int level) => $"mapObject: {id}, level: {level}";
}
