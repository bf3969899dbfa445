namespace Game;

/// <summary>The look that the player has chosen for each colour of chips, and which new looks the master houses have shown already.</summary>
public sealed class ItemLevel(Prefs.Data prefs)
{
    private const string Key = "element_levels";

    private readonly Table values = prefs.Get<Table>(Key, null) ?? [];

    public enum ElementKey
    {
        Green,
        Red,
        Blue,
        Yellow,
        Black,
        White,
    }

    public int GetLevelByKey(ElementKey key) => values.Get(key.ToString(), 0);

    public void SetLevelByKey(ElementKey key, int level) => Write(key.ToString(), level);

    public bool IsShowElementReminder(ElementKey houseColor, int houseLevel) => values.ContainsKey(Mark(houseColor, houseLevel));

    public void AddShowElementReminder(ElementKey houseColor, int houseLevel) => Write(Mark(houseColor, houseLevel), Mark(houseColor, houseLevel));

    private static string Mark(ElementKey color, int level) => $"MasterHouse_c{color}l{level}";

    private void Write(string key, object value)
    {
        values[key] = value;
        prefs.Set(Key, values);
    }
}
