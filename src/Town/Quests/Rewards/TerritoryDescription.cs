namespace Quests;

/// <summary>Cells of the map that a reward clears of weeds and rubble before something is built there.</summary>
public sealed record TerritoryDescription(bool IsCleaned, bool IsFilled, IReadOnlyList<Vector2> Cells)
{
    public static readonly TerritoryDescription None = new(false, false, []);

    /// <summary>Houses that step aside. Nobody loses one.</summary>
    public IReadOnlyList<HouseMoveDescription> Moves { get; init; } = [];

    internal static TerritoryDescription From(Table json) => new(json.Bool("isclean"), json.Bool("fillCleanedCells"),
        [.. json.List("ctpositions").Cast<Table>().Select(static cell => new Vector2(cell.Float("ct_x"), cell.Float("ct_y")))])
    {
        Moves = [.. json.List("moves").Cast<Table>().Select(HouseMoveDescription.From)],
    };
}
