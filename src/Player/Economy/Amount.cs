namespace Game;

/// <summary>How much the player can have of anything. Whatever is added to what he has goes by here, so that too much never turns into less than nothing.</summary>
public static class Amount
{
    public const int Most = 999_999_999;

    /// <summary>A single gift that brings more is a mistake of whoever gives it.</summary>
    public const int MostInAGift = 10_000_000;

    public static int Plus(this int had, int added) => (int)Math.Clamp((long)had + added, int.MinValue, Math.Max(had, Most));
}
