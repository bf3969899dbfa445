namespace Quests;

/// <summary>A house that makes room for a reward: it moves to another cell.</summary>
public sealed record HouseMoveDescription([property: Spread("x", "y")] Vector2 Start, [property: Spread("toX", "toY")] Vector2 End);
