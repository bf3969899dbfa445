/*
 * Entries for what a level leaves to chance or to its clocks; the three element lists share one
 * base, so LevelCheck can go through them together.
 */
namespace MatchGame;

public sealed record RandomColorDescription
{
    public GameElementColor.Color m_color { get; init; }
    public int m_weight { get; init; }
}

/// <summary>An element and how many of it there are.</summary>
public abstract record ElementQuantity
{
    public ElementDescription Description { get; init; } = new();
    public int Quantity { get; init; }
}

public sealed record RandomElementDescription : ElementQuantity;

public sealed record WhiteElementDescription : ElementQuantity;

public sealed record BlackElementDescription : ElementQuantity;
