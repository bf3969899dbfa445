namespace Quests;

/// <summary>A building or decoration that a reward places or improves.</summary>
public sealed record BuildingDescription(string Id)
{
    public int Level { get; init; } = 1;
    public int Count { get; init; }

    /// <summary>The cell of the map.</summary>
    public Vector2 Position { get; init; }

    /// <summary>It stands already and only rises to the level.</summary>
    public bool IsUpgrade { get; init; }

    /// <summary>Scrolls of the building are dropped on the map as well.</summary>
    public bool DropScroll { get; init; }
    public int PremiumCoinsCount { get; init; }

    internal static BuildingDescription From(Table json) => new(json.Text("id"))
    {
        Level = json.Int("level", 1),
        Count = json.Int("count"),
        Position = new(json.Float("positionX"), json.Float("positionY")),
        IsUpgrade = json.Bool("isupgrade"),
        DropScroll = json.Bool("m_dropScroll"),
        PremiumCoinsCount = json.Int("premiumCoinsCount"),
    };
}
