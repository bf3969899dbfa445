namespace Quests;

/// <summary>Cells of the map that a reward clears of weeds and rubble before something is built there.</summary>
public sealed record TerritoryDescription(
    [property: JsonPropertyName("isclean")] bool IsCleaned,
    [property: JsonPropertyName("fillCleanedCells")] bool IsFilled,
    [property: JsonIgnore] IReadOnlyList<Cell> Cells)
{
    public static readonly TerritoryDescription None = new(false, false, []);

    /// <summary>Houses that step aside. Nobody loses one.</summary>
    [JsonPropertyName("moves")] public IReadOnlyList<HouseMoveDescription> Moves { get; init; } = [];

    /// <summary>Laid when the building stands.</summary>
    [JsonPropertyName("streets")] public IReadOnlyList<StreetDescription> Streets { get; init; } = [];

    internal sealed record Place([property: Spread("ct_x", "ct_y")] Cell Cell);

    [JsonInclude, JsonPropertyName("ctpositions")]
    internal IReadOnlyList<Place> Positions { init => Cells = [.. value.Select(static place => place.Cell)]; }
}
