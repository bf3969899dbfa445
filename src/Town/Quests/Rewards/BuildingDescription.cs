using Game.Cutscenes;

namespace Quests;

/// <summary>A building or decoration that a reward places or improves.</summary>
public sealed record BuildingDescription([property: JsonPropertyName("id")] string Id)
{
    [JsonPropertyName("level")] public int Level { get; init; } = 1;
    [JsonPropertyName("count")] public int Count { get; init; }

    [Spread("positionX", "positionY")] public Cell Position { get; init; }

    /// <summary>Otherwise any free ground will do.</summary>
    [JsonIgnore] public bool HasPlace => Position != default;

    /// <summary>More of the same, which come one after another.</summary>
    [JsonPropertyName("row")] public IReadOnlyList<Cell> Row { get; init; } = [];

    /// <summary>It stands already and only rises to the level.</summary>
    [JsonPropertyName("isupgrade")] public bool IsUpgrade { get; init; }

    /// <summary>Scrolls of the building are dropped on the map as well.</summary>
    [JsonPropertyName("m_dropScroll")] public bool DropScroll { get; init; }

    /// <summary>A moment that nothing may disturb: no card announces it, nothing bounces, and what the quest pays flies after the last word.</summary>
    [JsonPropertyName("quiet")] public bool IsQuiet { get; init; }
    [JsonPropertyName("premiumCoinsCount")] public int PremiumCoinsCount { get; init; }

    /// <summary>As the town will have it, so a house that stands already is shown with what it will grow to.</summary>
    [JsonIgnore]
    public Sprite? Picture
    {
        get
        {
            MapObject? standing = Map.Instance!.FindStanding(this), thing = standing != null ? standing : MapObjectsController.FindObject(CutsceneCaller.ThingOf(Id));
            return thing == null ? null : thing.PortraitAt(Position, Level);
        }
    }
}
