using Quarrowfall.Engine.Assets;

namespace Quarrowfall.Engine.Graphics;

/// <summary>
/// The named layers in which everything is drawn, from the back to the front: one a line in the resource "sorting_layers.txt".
/// Upper and lower case are the same. What names no layer stands in "Default".
/// </summary>
public static class SortingLayers
{
    private const string Default = "Default";

    private static Dictionary<string, int>? ids;

    /// <summary>The layer's place from the back; that of the default layer for an unknown name.</summary>
    public static int IdOf(string name)
    {
        if (name == "")
            name = Default;
        if (Ids.TryGetValue(name, out int id))
            return id;
        Log.Error($"There is no sorting layer \"{name}\".");
        return Ids[name] = Ids[Default];
    }

    private static Dictionary<string, int> Ids
    {
        get
        {
            if (ids is not null)
                return ids;
            ids = new(StringComparer.OrdinalIgnoreCase);
            foreach (string line in (Resources.Load<string>("sorting_layers") ?? Default).Split('\n', StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries))
                ids[line] = ids.Count;
            ids.TryAdd(Default, ids.Count);
            return ids;
        }
    }
}
