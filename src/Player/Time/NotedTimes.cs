namespace Game;

/// <summary>
/// Puts the times in a save right that were noted while the clock was ahead. Whatever was under way then goes on from where it was when the game was last left;
/// it never has more than its whole time before it. A time that is newly noted in the player's state belongs into the list.
/// </summary>
internal static class NotedTimes
{
    /// <summary>For everything that takes its time the keys of its beginning and of what lies beside that on the clock.</summary>
    private static readonly (string Start, string Beside)[] Works =
    [
        ("life_energy_time", ""),
        ("starttime", "startPause"),
        ("craft_start", "craft_end"),
        ("upgradeStartTime", "upgradeEndTime"),
        ("destroyStartTime", "destroyEndTime"),
        ("timerstart", "timerfinal"),
    ];

    public static void PutRight(Prefs.Data prefs, double now)
    {
        double left = prefs.Get(SaveKeys.LastSaveTime, now);
        PutRight(prefs.Values, left, now);
        if (left > now)
            prefs.Set(SaveKeys.LastSaveTime, now);
    }

    private static void PutRight(Table values, double left, double now)
    {
        foreach ((string start, string beside) in Works)
        {
            double begun = values.Double(start), ahead = Math.Max(left, begun) - now;
            if (begun == 0 || ahead <= 0)
                continue;
            values[start] = begun - ahead;
            if (values.Double(beside) is not 0 and double other)
                values[beside] = other - ahead;
        }
        foreach (object? value in values.Values)
            PutRight(value, left, now);
    }

    private static void PutRight(object? value, double left, double now)
    {
        if (value is Table inner)
            PutRight(inner, left, now);
        else if (value is List<object?> list)
            list.ForEach(item => PutRight(item, left, now));
    }
}
