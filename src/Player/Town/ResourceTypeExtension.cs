namespace Game;

public static class ResourceTypeExtension
{
    private const int HighestLevel = 6;

    /// <summary>For each kind its colour and the house whose level decides how fine the resources can be.</summary>
    private static readonly (string Color, string MasterHouse)[] Kinds =
    [
        ("Yellow", "b_masterHouse_gold"),
        ("Green", "b_masterHouse_emerald"),
        ("Blue", "b_masterHouse_sapphire"),
        ("Red", "b_masterHouse_ruby"),
    ];

    public static int GetLevel(this ResourceType type) => Math.Clamp((int)type % 10, 1, HighestLevel);

    /// <summary>The highest level of this kind that the town can have; 1 for what is no resource.</summary>
    public static int GetMaxLevel(this ResourceType type) => Kinds.ElementAtOrDefault((int)type / 10 - 1).MasterHouse is { } house
        ? Math.Clamp(Services.Town.HighestLevelOf(house) + 1, 1, HighestLevel)
        : 1;

    /// <summary>"Blue3", by which pictures are found.</summary>
    public static string GetColorName(this ResourceType type) => $"{Kinds[(int)type / 10 - 1].Color}{type.GetLevel()}";

    public static bool IsSameCategory(this ResourceType type, ResourceType other) => (int)type / 10 == (int)other / 10;
}
