namespace Quests;

/// <summary>A house that makes room for a reward: it moves to another cell.</summary>
public sealed record HouseMoveDescription([property: Spread("x", "y")] Cell Start, [property: Spread("toX", "toY")] Cell End);
