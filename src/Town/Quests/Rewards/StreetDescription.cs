namespace Quests;

/// <summary>Road from cell to cell, wherever the ground between them is free.</summary>
public sealed record StreetDescription([property: Spread("x", "y")] Cell Start, [property: Spread("toX", "toY")] Cell End);
