using System.Globalization;

namespace Quests;

/// <summary>The story goes by the numbers in the ids: loc2 comes before loc10, and loc01q03 before loc01q12.</summary>
internal static class StoryOrder
{
    public static int NumberOf(string id, string prefix)
    {
        if (int.TryParse(id.Replace(prefix, ""), NumberStyles.None, CultureInfo.InvariantCulture, out int number))
            return number;
        Log.Error($"Error puzzle id {id}, check form loc{{num}}");
        return int.MaxValue;
    }
}
