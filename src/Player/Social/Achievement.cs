namespace Game.Social;

/// <summary>Something that is reached by doing it often enough. It stands in the scene beside <see cref="Achievements"/>.</summary>
public sealed class Achievement : Component
{
    [Setting] private string id = "";
    [Setting] private int count;

    /// <summary>How often on one day, if it counts days in a row; else 0.</summary>
    [Setting] private int perDayCount;

    public string Key => id;
    public int Count => count;
    public int PerDayCount => perDayCount;
    public int EarnedCount => Achievements.Counts.Get(IdHash.Of(id), 0);
}
