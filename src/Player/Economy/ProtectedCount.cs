namespace Game;

/// <summary>An amount of the player's that is masked in memory and in the save, see <see cref="SafeInt"/>.</summary>
/// <param name="oldKey">Where older saves hold the same amount as a plain number.</param>
internal sealed class ProtectedCount(Prefs.Data prefs, string key, string oldKey = "", int missing = 0)
{
    // Read only once, as the shown amounts are asked for all the time.
    private SafeInt? known;

    public int Value
    {
        get => known ??= SafeInt.TryParse(prefs.Get(key, ""), out SafeInt saved) ? saved : prefs.Get(oldKey, missing);
        set
        {
            if (value == Value)
                return;
            known = value;
            prefs.Set(key, known.Value.ToString());
        }
    }
}
