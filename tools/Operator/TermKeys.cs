namespace Quarrowfall.Operator;

/// <summary>Puts new term keys into the translators' table, beside those of the same place in the game.</summary>
public static class TermKeys
{
    /// <summary>Answers which keys the table has already; the others are in it now.</summary>
    public static async Task<IReadOnlyList<string>> Send(ITermSheet sheet, IReadOnlyList<string> keys)
    {
        if (keys.Count == 0)
            return [];
        IReadOnlyList<string> rows = await sheet.Read();
        Dictionary<string, int> firstRows = [], lastOfPlaces = [];
        for (int i = 0; i < rows.Count; i++)
            if (rows[i] != "")
            {
                firstRows.TryAdd(rows[i], i + 1);
                lastOfPlaces[PlaceOf(rows[i])] = i + 1;
            }
        string[] known = [.. keys.Where(firstRows.ContainsKey)], added = [.. keys.Where(key => !firstRows.ContainsKey(key)).Distinct()];
        if (added.Length == 0)
            return known;

        // Right behind a known key of the same batch; or with a free row between, behind its place or at the end.
        if (known.Length > 0)
            await sheet.Insert(firstRows[known[^1]] + 1, added.Length, added);
        else if (lastOfPlaces.TryGetValue(PlaceOf(added[0]), out int last))
            await sheet.Insert(last + 2, added.Length + 1, added);
        else
            await sheet.Insert(rows.Count + 2, added.Length, added);
        return known;
    }

    /// <summary>What stands before the first stroke, as "loc01" in "loc01_title".</summary>
    private static string PlaceOf(string key) => key.Split('_')[0];
}
