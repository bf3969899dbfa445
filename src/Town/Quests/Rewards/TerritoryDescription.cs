namespace Quests;

/// <summary>Cells of the map that a reward clears of weeds and rubble before something is built there.</summary>
public sealed record TerritoryDescription(
    [property: JsonPropertyName("isclean")] bool IsCleaned,
    [property: JsonPropertyName("fillCleanedCells")] bool IsFilled,
    [property: JsonIgnore] IReadOnlyList<Vector2> Cells)
{
    public static readonly TerritoryDescription None = new(false, false, []);

    /// <summary>Houses that step aside. Nobody loses one.</summary>
    [JsonPropertyName("moves")] public IReadOnlyList<HouseMoveDescription> Moves { get; init; } = [];

    /// <summary>Laid when the building stands.</summary>
    [JsonPropertyName("streets")] public IReadOnlyList<StreetDescription> Streets { get; init; } = [];

    internal sealed record Cell([property: JsonPropertyName("ct_x")] float X, [property: JsonPropertyName("ct_y")] float Y);

    [JsonInclude, JsonPropertyName("ctpositions")]
    internal IReadOnlyList<Cell> Positions { init => Cells = [.. value.Select(static cell => new Vector2(cell.X, cell.Y))]; }
}
