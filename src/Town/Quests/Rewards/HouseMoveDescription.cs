namespace Quests;

/// <summary>A house that makes room for a reward: it moves to another cell, and a road follows it there.</summary>
public sealed record HouseMoveDescription(Vector2 Start, Vector2 End, IReadOnlyList<Vector2> Road)
{
    internal static HouseMoveDescription From(Table json) => new(new(json.Int("x"), json.Int("y")), new(json.Int("toX"), json.Int("toY")),
        [.. json.List("road").Cast<Table>().Select(static cell => new Vector2(cell.Int("x"), cell.Int("y")))]);
}
